import type { Store, Stored } from '../../store/store';
import { findAnyField } from '../fields/fields';
import {
  BATCH_WITHDRAWALS,
  HARVEST_BATCHES,
  kilogramsOf,
  type HarvestBatchRecord,
  type HarvestRecord,
} from './records';

/** Steps of one unit in which an amount is shared out: nobody weighs less than a gram, and pieces stay whole. */
const STEPS = { volume: 1000, pieces: 1 };

/** Shares out by area. The first field gets what is left over, so that the parts add up. */
export function shareOut(total: number, areas: number[], steps: number): number[] {
  const whole = areas.reduce((sum, area) => sum + area, 0);
  const others = areas
    .slice(1)
    .map((area) => Math.floor(total * (whole ? area / whole : 1 / areas.length) * steps + 1e-6) / steps);
  const first = total - others.reduce((sum, part) => sum + part, 0);
  return [Number(first.toFixed(6)), ...others];
}

type Share = Pick<HarvestBatchRecord, 'fieldId' | 'areaSize'>;

function makeBatches(harvest: Stored<HarvestRecord>, shares: Share[]): HarvestBatchRecord[] {
  const { id: harvestId, farmId, date, variety, categoryId, pieceData } = harvest;
  const origin = { farmId, harvestId, date, variety, categoryId };
  const areas = shares.map(({ areaSize }) => areaSize);
  const volumes = shareOut(kilogramsOf(harvest), areas, STEPS.volume);
  const pieces = shareOut(pieceData?.count ?? 0, areas, STEPS.pieces);
  return shares.map(({ fieldId, areaSize }, index) => ({
    ...origin,
    fieldId,
    areaSize,
    totalVolume: volumes[index],
    totalPieces: pieces[index],
  }));
}

export const batchesOf = (store: Store, harvestId: string) => store.find(HARVEST_BATCHES, { harvestId });

export function addBatches(store: Store, harvest: Stored<HarvestRecord>): void {
  const shares = harvest.fieldIds.map((fieldId) => ({ fieldId, areaSize: findAnyField(store, fieldId)!.areaSize }));
  for (const batch of makeBatches(harvest, shares)) store.add(HARVEST_BATCHES, batch);
}

/** In their places: what was thrown away of a batch stays booked, also when that is more than it holds by now. */
export function correctBatches(store: Store, harvest: Stored<HarvestRecord>): void {
  const held = batchesOf(store, harvest.id);
  for (const [index, batch] of makeBatches(harvest, held).entries())
    store.change(HARVEST_BATCHES, held[index].id, batch);
}

export function removeBatches(store: Store, harvestId: string): void {
  for (const { id: batchId } of batchesOf(store, harvestId)) {
    for (const { id } of store.find(BATCH_WITHDRAWALS, { batchId })) store.remove(BATCH_WITHDRAWALS, id);
    store.remove(HARVEST_BATCHES, batchId);
  }
}

/** Whether a sale has taken something of it. The buyer's papers say what it was. */
export const isSold = (store: Store, harvestId: string) =>
  batchesOf(store, harvestId).some(({ id: batchId }) =>
    store.find(BATCH_WITHDRAWALS, { batchId }).some(({ saleId }) => saleId),
  );
