import type { CustomerInput, SaleInput, SaleStatusEnum } from '../../schema/types';
import { kind } from '../../store/store';

export interface CustomerRecord extends Omit<CustomerInput, 'imageName' | 'archived'> {
  farmId: string;
  archived: boolean;
  verified?: boolean;
  imageId?: string | null;
}

export const CUSTOMERS = kind<CustomerRecord>('customer');

/** What a sale took from one batch, with what the batch was then: the field may be gone, and the harvest corrected. */
export interface SoldPart {
  batchId: string;
  /** Kilograms */
  volume: number;
  pieceCount: number;
  date: string;
  variety: string;
  fieldId: string;
}

/** Weights are kilograms, whatever was sent. */
export interface SaleRecord extends Omit<
  SaleInput,
  'estimatedPrice' | 'batchIds' | 'harvestBatchDateFrom' | 'boxData' | 'weightData' | 'pieceData'
> {
  farmId: string;
  status: SaleStatusEnum;
  boxData: SaleInput['boxData'] | null;
  weightData: SaleInput['weightData'] | null;
  pieceData: SaleInput['pieceData'] | null;
  /** For a kilogram, or a piece */
  unitPrice: number;
  batches: SoldPart[];
}

export const SALES = kind<SaleRecord>('sale');
