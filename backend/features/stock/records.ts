import type { InventoryMovementTypeEnum, StockUnit } from '../../schema/types';
import { kind, type Store } from '../../store/store';

/** What came into a farm's stock of a product, or left it. */
export interface StockMovementRecord {
  farmId: string;
  productId: string;
  type: InventoryMovementTypeEnum;
  date: string;
  /** Below 0 when the stock shrank. */
  productWeightChange: number;
  productUnit: StockUnit;
  productCostChange: number;
  currency: string;
  /** What a purchase brought, and its price. */
  packages?: { number: number; size: number; price: number };
  comment?: string | null;
  /** The job that used it up. */
  jobId?: string;
}

export const STOCK_MOVEMENTS = kind<StockMovementRecord>('stockMovement');

export const hasStock = (store: Store, productId: string) => store.first(STOCK_MOVEMENTS, { productId }) !== undefined;
