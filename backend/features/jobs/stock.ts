import type { StockUnit } from '../../schema/types';
import { all, hasOneOf, isOneOf } from '../../store/search';
import type { Store, Stored } from '../../store/store';
import { dayAt } from '../../days';
import { FARMS } from '../farms';
import { DELETED_PRODUCTS, findAnyProduct, PRODUCTS } from '../products/records';
import { movementsOf, STOCK_MOVEMENTS, stockOf, type StockAccount, type StockMovementRecord } from '../stock/records';
import { convert, round } from '../stock/units';
import { OPEN } from './access';
import { consumptionOf } from './consumption';
import { JOBS, type JobRecord, type JobTreatmentRecord } from './records';

/**
 * The product of the farm's stock that a job uses. An advisor recommends from his own copies, and the farm may have deleted
 * its own since: where it has taken the same product from its catalogue, the bags are those of that one.
 */
export function stockedProductOf(
  store: Store,
  farmId: string,
  { id, accountId }: JobTreatmentRecord['product'],
): string {
  const copy = accountId ? findAnyProduct(store, id) : store.get(DELETED_PRODUCTS, id);
  const own = copy && copy.takenFromId && store.first(PRODUCTS, { farmId, takenFromId: copy.takenFromId });
  return own ? own.id : id;
}

/** The product, and all copies of it that others have taken */
export function copiesOf(store: Store, productId: string): string[] {
  const { takenFromId } = store.get(PRODUCTS, productId) ?? {};
  const copies = takenFromId ? [PRODUCTS, DELETED_PRODUCTS].flatMap((kind) => store.find(kind, { takenFromId })) : [];
  return [productId, ...copies.map(({ id }) => id)];
}

const dayOf = (store: Store, { farmId }: JobRecord, moment: string) =>
  dayAt(store.get(FARMS, farmId)!.timeZone, moment);

/** What was used up before there was a stock of it came out of no stock. Of several bills the oldest may be entered last. */
function isTakenFrom(store: Store, productId: string, stock: StockAccount, job: JobRecord): boolean {
  const day = dayOf(store, job, job.completedDate!);
  const bills = movementsOf(store, productId).filter(({ type }) => type === 'PURCHASE');
  return [stock, ...bills.map(({ id, date }) => ({ id, firstDay: dayOf(store, job, date) }))].some(
    ({ id, firstDay }) => Number(id) < Number(job.completionId ?? 0) && firstDay <= day,
  );
}

/**
 * A use has its place where the job was completed, or before a count that somebody has made since it was done. What was
 * ticked off before a count, and done on a later day, comes right behind that: nobody has seen it yet. On the same day its
 * hour says nothing: whoever corrects a day sends its noon.
 */
function placeOf(store: Store, productId: string, job: JobRecord): string | undefined {
  const { completionId, completedDate } = job;
  const counts = movementsOf(store, productId).filter(({ type }) => type === 'RECOUNT');
  const next = counts.find(({ date }) => date > completedDate!);
  const day = dayOf(store, job, completedDate!);
  const last = counts.findLast(({ createdAt }) => dayOf(store, job, createdAt) < day);
  if (Number(last?.id) > Number(completionId)) return String(Number(last!.id) + 1);
  return Number(next?.id) < Number(completionId) ? next!.id : completionId;
}

/** What a completed job has taken out of the stock */
const takenBy = (store: Store, job: Stored<JobRecord>): StockMovementRecord[] =>
  consumptionOf(store, job).products.flatMap(({ product, amount, unit }) => {
    const { farmId, id: jobId } = job;
    const productId = stockedProductOf(store, farmId, product);
    const stock = stockOf(store, productId);
    if (!amount || !unit || !stock || !isTakenFrom(store, productId, stock, job)) return [];
    if (convert(amount, unit, stock.unit) === null) return [];
    const [date, countsFrom] = [job.completedDate!, placeOf(store, productId, job)];
    return { farmId, productId, type: 'CONSUMPTION', date, amount, unit, jobId, countsFrom, stock };
  });

/** What a completed job used up leaves the stock, once, whatever is corrected later. A deleted job gives it back. */
export function bookConsumption(store: Store, jobId: string, job: Stored<JobRecord> | null): void {
  const booked = store.find(STOCK_MOVEMENTS, { jobId });
  for (const movement of job ? takenBy(store, job) : []) {
    const index = booked.findIndex(({ productId }) => productId === movement.productId);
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
    hasOneOf('treatments', copiesOf(store, productId), 'product.id'),
  ]);
  const uses = store.search(JOBS, isMeant, ['id'], ['farmId', 'jobStatus']).flatMap((id) => {
    const { products } = consumptionOf(store, store.get(JOBS, id)!);
    return products.filter(({ product }) => stockedProductOf(store, farmId, product) === productId);
  });
  return round(uses.reduce((sum, use) => sum + (convert(use.amount ?? 0, use.unit ?? unit, unit) ?? 0), 0));
}
