import type { StockUnit } from '../../schema/types';
import { all, hasOneOf, isOneOf } from '../../store/search';
import type { Store, Stored } from '../../store/store';
import { dayAt } from '../../days';
import { FARMS } from '../farms';
import { movementsOf, STOCK_MOVEMENTS, stockOf, type StockAccount, type StockMovementRecord } from '../stock/records';
import { convert, round } from '../stock/units';
import { OPEN } from './access';
import { consumptionOf } from './consumption';
import { JOBS, type JobRecord } from './records';

/** What was used up before there was a stock of it came out of no stock. */
function isTakenFrom(store: Store, { id, firstDay }: StockAccount, { farmId, completionId, completedDate }: JobRecord) {
  const wasBegun = Number(id) < Number(completionId ?? 0);
  return wasBegun && dayAt(store.get(FARMS, farmId)!.timeZone, completedDate!) >= firstDay;
}

/** A use has its place where the job was completed, or before a count that somebody has made since it was done. */
function placeOf(store: Store, productId: string, { completionId, completedDate }: JobRecord): string | undefined {
  const count = movementsOf(store, productId).find(({ type, date }) => type === 'RECOUNT' && date > completedDate!);
  return Number(count?.id) < Number(completionId) ? count!.id : completionId;
}

/** What a completed job used up leaves the stock, once, whatever is corrected later. A deleted job gives it back. */
export function bookConsumption(store: Store, jobId: string, job: Stored<JobRecord> | null): void {
  const booked = store.find(STOCK_MOVEMENTS, { jobId });
  for (const { product, amount, unit } of job ? consumptionOf(store, job).products : []) {
    const stock = stockOf(store, product.id);
    if (!job || !amount || !unit || !stock || !isTakenFrom(store, stock, job)) continue;
    if (convert(amount, unit, stock.unit) === null) continue;
    const movement: StockMovementRecord = {
      farmId: job.farmId,
      productId: product.id,
      type: 'CONSUMPTION',
      date: job.completedDate!,
      amount,
      unit,
      jobId,
      countsFrom: placeOf(store, product.id, job),
      stock,
    };
    const index = booked.findIndex(({ productId }) => productId === product.id);
    const [held] = index < 0 ? [] : booked.splice(index, 1);
    if (held) store.change(STOCK_MOVEMENTS, held.id, movement);
    else store.add(STOCK_MOVEMENTS, movement);
  }
  for (const { id } of booked) store.remove(STOCK_MOVEMENTS, id);
}

/** What open jobs will use of a product */
export function plannedUseOf(store: Store, farmId: string, productId: string, unit: StockUnit): number {
  const isMeant = all([
    isOneOf('farmId', [farmId]),
    isOneOf('jobStatus', OPEN),
    hasOneOf('treatments', [productId], 'product.id'),
  ]);
  const uses = store.search(JOBS, isMeant, ['id'], ['farmId', 'jobStatus']).flatMap((id) => {
    const { products } = consumptionOf(store, store.get(JOBS, id)!);
    return products.filter(({ product }) => product.id === productId);
  });
  return round(uses.reduce((sum, use) => sum + (convert(use.amount ?? 0, use.unit ?? unit, unit) ?? 0), 0));
}
