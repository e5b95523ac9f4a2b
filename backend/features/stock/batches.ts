import { HALF_A_GRAM } from '../../../src/lib/units';
import type { Store, Stored } from '../../store/store';
import {
  BATCH_WITHDRAWALS,
  HARVEST_BATCHES,
  type BatchWithdrawalRecord,
  type HarvestBatchRecord,
} from '../harvests/records';
import { round } from './units';

export type HarvestBatch = Stored<HarvestBatchRecord>;

/**
 * What has become of a batch: weights in kilograms, and pieces. No more was thrown away than there was: a harvest may have
 * been corrected since.
 */
export function amountsOf({ totalVolume, totalPieces }: HarvestBatchRecord, withdrawals: BatchWithdrawalRecord[]) {
  const sum = (wanted: BatchWithdrawalRecord['reason'], member: 'volume' | 'pieces') =>
    round(withdrawals.reduce((total, one) => (one.reason === wanted ? total + one[member] : total), 0));
  const [soldVolume, soldPieces] = [sum('SALE', 'volume'), sum('SALE', 'pieces')];
  const wasteVolume = Math.min(sum('WASTE', 'volume'), round(totalVolume - soldVolume));
  const wastePieces = Math.min(sum('WASTE', 'pieces'), totalPieces - soldPieces);
  const volume = round(totalVolume - soldVolume - wasteVolume);
  const pieces = totalPieces - soldPieces - wastePieces;
  const isEmpty = volume < HALF_A_GRAM && pieces <= 0;
  return { soldVolume, wasteVolume, soldPieces, wastePieces, left: { volume, pieces }, isEmpty };
}

export const amountsNow = (store: Store, batch: HarvestBatch) =>
  amountsOf(batch, store.find(BATCH_WITHDRAWALS, { batchId: batch.id }));

/** All batches of a farm, with what has become of them */
export function storageOf(store: Store, farmId: string) {
  const withdrawals = new Map<string, BatchWithdrawalRecord[]>();
  for (const one of store.find(BATCH_WITHDRAWALS, { farmId }))
    withdrawals.set(one.batchId, [...(withdrawals.get(one.batchId) ?? []), one]);
  return store
    .find(HARVEST_BATCHES, { farmId })
    .map((batch) => ({ batch, amounts: amountsOf(batch, withdrawals.get(batch.id) ?? []) }));
}
