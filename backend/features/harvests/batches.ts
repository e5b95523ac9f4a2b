import { findGrown } from '../../../src/lib/crops';
import { POUND_IN_KILOGRAMS } from '../../../src/lib/units';
import type { Store, Stored } from '../../store/store';
import { areaOn, findAnyField, shareOfVarieties } from '../fields/fields';
import {
  BATCH_WITHDRAWALS,
  HARVEST_BATCHES,
  kilogramsOf,
  type HarvestBatchRecord,
  type HarvestRecord,
} from './records';

/**
 * Steps of one kilogram or piece in which an amount is shared out: a gram, or a thousandth of a pound where it was weighed
 * in pounds; pieces stay whole.
 */
const STEPS = { KILOGRAM: 1000, POUND: 1000 / POUND_IN_KILOGRAMS, pieces: 1 };

/** Shares out by area. The first field gets what is left over, so that the parts add up. */
export function shareOut(total: number, areas: number[], steps: number): number[] {
  const whole = areas.reduce((sum, area) => sum + area, 0);
  const others = areas
    .slice(1)
    .map((area) => Math.floor(total * (whole ? area / whole : 1 / areas.length) * steps + 1e-6) / steps);
  const first = total - others.reduce((sum, part) => sum + part, 0);
  return [first, ...others].map((part) => Number(part.toFixed(6)));
}

type Share = Pick<HarvestBatchRecord, 'fieldId' | 'fieldName' | 'areaSize'>;

function makeBatches(harvest: Stored<HarvestRecord>, shares: Share[]): HarvestBatchRecord[] {
  const { id: harvestId, farmId, date, variety, categoryId, pieceData, weightData, boxData } = harvest;
  const origin = { farmId, harvestId, date, variety, categoryId };
  const areas = shares.map(({ areaSize }) => areaSize);
  const { unit } = weightData ?? boxData ?? { unit: 'KILOGRAM' };
  const volumes = shareOut(kilogramsOf(harvest), areas, STEPS[unit]);
  const pieces = shareOut(pieceData?.count ?? 0, areas, STEPS.pieces);
  return shares.map(({ fieldId, fieldName, areaSize }, index) => ({
    ...origin,
    fieldId,
    fieldName,
    areaSize,
    totalVolume: volumes[index],
    totalPieces: pieces[index],
  }));
}

export const batchesOf = (store: Store, harvestId: string) => store.find(HARVEST_BATCHES, { harvestId });

export function addBatches(store: Store, harvest: Stored<HarvestRecord>): void {
  const { date, variety } = harvest;
  const fields = harvest.fieldIds.map((id) => findAnyField(store, id)!);
  const parts = fields.map(({ varieties }) => shareOfVarieties(findGrown(varieties), ({ name }) => name === variety));
  const isKnown = parts.every(Boolean); // what grew there until then may be gone
  const shares = fields.map((field, index) => ({
    fieldId: field.id,
    fieldName: field.name,
    areaSize: areaOn(field, date) * (isKnown ? parts[index] : 1),
  }));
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
