import { POUND_IN_KILOGRAMS } from '../../../src/lib/units';
import { badInput } from '../../errors';
import { checkAmount, MOST } from '../../limits';
import type { HarvestInput } from '../../schema/types';
import { kind } from '../../store/store';

export interface HarvestRecord extends HarvestInput {
  farmId: string;
  authorId: string;
}

export const HARVESTS = kind<HarvestRecord>('harvest');

/** What one harvest brought into storage from one of its fields. What has left it are records of their own. */
export interface HarvestBatchRecord {
  farmId: string;
  harvestId: string;
  fieldId: string;
  /** As the field was called at that time; earlier batches have none. */
  fieldName?: string;
  /** Square metres on which it grew there at that time: a corrected harvest is shared out as it was at first. */
  areaSize: number;
  /** The day of the harvest */
  date: string;
  variety: string;
  categoryId: string;
  /** Kilograms */
  totalVolume: number;
  totalPieces: number;
}

export const HARVEST_BATCHES = kind<HarvestBatchRecord>('harvestBatch');

/** What has left a batch. How much of it is sold, wasted or in storage is always computed from these. */
export interface BatchWithdrawalRecord {
  farmId: string;
  batchId: string;
  reason: 'SALE' | 'WASTE';
  /** What a sale took names it, also when the buyer never got it and it was thrown away. */
  saleId?: string;
  /** Kilograms */
  volume: number;
  pieces: number;
  date: string;
  comment?: string | null;
}

export const BATCH_WITHDRAWALS = kind<BatchWithdrawalRecord>('batchWithdrawal');

/** Kilograms in one of each unit that a harvest is weighed in */
export const KILOGRAMS = { KILOGRAM: 1, POUND: POUND_IN_KILOGRAMS };

type Amounts = Pick<HarvestRecord, 'boxData' | 'pieceData' | 'weightData'>;

export const kilogramsOf = ({ boxData, weightData }: Amounts): number =>
  weightData
    ? weightData.weight * KILOGRAMS[weightData.unit]
    : boxData
      ? boxData.count * boxData.size * KILOGRAMS[boxData.unit]
      : 0;

/** Harvests and sales have one amount, in their counting unit, and no boxes full of more than there is on earth. */
export function checkCount(counted: Amounts & Pick<HarvestRecord, 'countingUnit'>): void {
  const { countingUnit, boxData, pieceData, weightData } = counted;
  const amounts = { BOXES: boxData, PIECES: pieceData, WEIGHT: weightData };
  if (!amounts[countingUnit] || Object.values(amounts).filter(Boolean).length > 1)
    throw badInput('What is counted has one amount, in its counting unit');
  if (boxData && !(boxData.size > 0)) throw badInput('A box holds more than nothing');
  for (const amount of [boxData?.count, pieceData?.count, kilogramsOf(counted)]) checkAmount(amount, MOST);
}

/** What was picked in all. Boxes count by what they hold. */
export function totalsOf(harvests: Amounts[]) {
  const sum = (amount: (harvest: Amounts) => number | undefined) =>
    harvests.reduce((total, harvest) => total + (amount(harvest) ?? 0), 0);
  return {
    count: harvests.length,
    totalWeight: sum(kilogramsOf),
    totalBoxes: sum(({ boxData }) => boxData?.count),
    totalPieces: sum(({ pieceData }) => pieceData?.count),
  };
}
