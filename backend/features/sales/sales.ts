import { recordOf } from '../../access';
import type { Context } from '../../context';
import { badInput, refusal } from '../../errors';
import { checkAmount, checkCurrency, checkPast } from '../../limits';
import { toId } from '../../runs';
import type { AggregatedSalesFilterInput, Resolvers, SaleFilterInput, SaleInput } from '../../schema/types';
import { many, one } from '../../store/references';
import {
  all,
  isAtLeast,
  isAtMost,
  isOneOf,
  passes,
  searchPage,
  type Condition,
  type Filters,
  type LongList,
} from '../../store/search';
import type { Store, Stored } from '../../store/store';
import { FARMS } from '../farms';
import { findAnyField } from '../fields/fields';
import { checkPhotos, FILES, isUploadedFor, saveUpload } from '../files';
import { BATCH_WITHDRAWALS, checkCount, KILOGRAMS, kilogramsOf } from '../harvests/records';
import { storageOf } from '../stock/batches';
import { round } from '../stock/units';
import { draw, inTurn } from './allocation';
import { CUSTOMERS, SALES, type SaleRecord, type SoldPart } from './records';

const SALE_LIST: LongList<SaleRecord> = { kind: SALES, indexed: ['farmId'], sortable: ['date', 'createdAt'] };

type Filter = SaleFilterInput & Omit<AggregatedSalesFilterInput, 'fieldId'>;

const FILTERS: Filters<Filter> = {
  customerId: (id) => isOneOf('customerId', [id]),
  customerIds: (ids) => isOneOf('customerId', ids),
  varieties: (names) => isOneOf('variety', names),
  dateFrom: (day) => isAtLeast('date', day),
  dateTo: (day) => isAtMost('date', day),
};

const matching = (farmId: string, filter: Filter | null | undefined): Condition =>
  all([isOneOf('farmId', [farmId]), passes(FILTERS, filter)]);

// ---------------------------------------------------------------- amounts and prices

/** The one amount that the counting unit names, in kilograms */
function readAmount(input: SaleInput) {
  checkCount(input);
  const { countingUnit, boxData, pieceData, weightData } = input;
  const toKilograms = { unit: 'KILOGRAM' as const };
  return {
    countingUnit,
    boxData: boxData ? { ...boxData, ...toKilograms, size: round(boxData.size * KILOGRAMS[boxData.unit]) } : null,
    weightData: weightData ? { ...toKilograms, weight: round(kilogramsOf({ weightData })) } : null,
    pieceData: pieceData ?? null,
  };
}

/** Prices are told for a pound on farms that weigh in pounds. A piece is a piece. */
const unitOfFarm = (store: Store, { farmId, countingUnit }: Pick<SaleRecord, 'farmId' | 'countingUnit'>): number =>
  countingUnit !== 'PIECES' && store.get(FARMS, farmId)?.areaUnit === 'ACRES' ? KILOGRAMS.POUND : 1;

const priceOf = (store: Store, sale: SaleRecord) => round(sale.unitPrice * unitOfFarm(store, sale));

/** Of a whole sale, or of what it took from one field: so the fields add up to it. */
function revenueOf({ countingUnit, unitPrice, batches }: SaleRecord, fieldId?: string | null) {
  const parts = batches.filter((part) => !fieldId || part.fieldId === fieldId);
  const sum = (member: 'volume' | 'pieceCount') => parts.reduce((total, part) => total + part[member], 0);
  const volume = sum('volume');
  return { parts: parts.length, volume, revenue: unitPrice * (countingUnit === 'PIECES' ? sum('pieceCount') : volume) };
}

// ---------------------------------------------------------------- out of storage

/** What the sale takes from which batch; it is booked once the sale has an id. */
function allocate(context: Context, farmId: string, input: SaleInput): SoldPart[] {
  const { store } = context;
  const { variety, batchAllocation, batchIds, harvestBatchDateFrom, boxData, weightData, pieceData } = input;
  const isWeight = input.countingUnit !== 'PIECES';
  const supplies = storageOf(store, farmId)
    .filter(({ batch }) => batch.variety === variety && batch.date >= harvestBatchDateFrom)
    .map(({ batch, amounts: { left } }) => ({
      ...batch,
      batchId: batch.id,
      left: isWeight ? left.volume : left.pieces,
    }));
  const chosen =
    batchAllocation === 'MANUAL'
      ? [...new Set(batchIds)].flatMap((id) => supplies.find(({ batchId }) => batchId === id) ?? [])
      : supplies;
  const amount = isWeight ? kilogramsOf({ boxData, weightData }) : pieceData!.count;
  const taken = amount > 0 ? draw(amount, inTurn(chosen, batchAllocation, input.date), isWeight) : null;
  if (!taken) throw refusal('INVALID_SALE_VOLUME_PASSED', 'There is not as much in storage');
  return taken.map(({ batchId, amount: part }) => {
    const { date, fieldId } = chosen.find((one) => one.batchId === batchId)!;
    const [volume, pieceCount] = isWeight ? [part, 0] : [0, part];
    return { batchId, volume, pieceCount, date, variety, fieldId };
  });
}

/** What is booked for a sale changes: it was thrown away, or comes back. */
function rebook(store: Store, saleId: string, change?: { reason: 'WASTE' } | { saleId: undefined }): void {
  for (const withdrawal of store.find(BATCH_WITHDRAWALS, { saleId })) {
    const { id, ...held } = withdrawal;
    if (change) store.replace(BATCH_WITHDRAWALS, id, { ...held, ...change });
    else store.remove(BATCH_WITHDRAWALS, id);
  }
}

/** Only what was delivered can be cancelled or returned. */
export function endSale(
  context: Context,
  farmId: string,
  id: string,
  status: 'CANCELED' | 'RETURNED',
): Stored<SaleRecord> {
  const sale = recordOf(context, SALES, farmId, id);
  if (sale.status === status) return sale; // the first answer was lost
  if (sale.status !== 'COMPLETED') throw badInput('This sale has ended already');
  rebook(context.store, id, status === 'CANCELED' ? { reason: 'WASTE' } : undefined);
  return context.store.change(SALES, id, { status });
}

type Terms = Pick<SaleInput, 'customerId' | 'estimatedPrice' | 'quality' | 'currency' | 'imageIds'>;

function checkTerms(context: Context, farmId: string, input: Terms, held?: SaleRecord): void {
  recordOf(context, CUSTOMERS, farmId, input.customerId);
  checkPhotos(context.store, farmId, 'sale', input.imageIds, held?.imageIds);
  checkAmount(input.estimatedPrice);
  checkAmount(input.quality, 5);
  checkCurrency(input.currency);
}

/** Writes a sale down and takes it out of storage. */
export function addSale(context: Context, farmId: string, input: SaleInput): Stored<SaleRecord> {
  const { store } = context;
  const { estimatedPrice, batchIds: _ids, harvestBatchDateFrom: _from, ...details } = input;
  checkTerms(context, farmId, input);
  const amounts = readAmount(input);
  const batches = allocate(context, farmId, input);
  const unit = input.boxData?.unit ?? input.weightData?.unit; // the price is for one of these
  const unitPrice = estimatedPrice / (unit ? KILOGRAMS[unit] : 1);
  const sale = store.add(SALES, { ...details, ...amounts, farmId, status: 'COMPLETED', unitPrice, batches });
  for (const { batchId, volume, pieceCount: pieces } of batches)
    store.add(BATCH_WITHDRAWALS, {
      farmId,
      batchId,
      reason: 'SALE',
      saleId: sale.id,
      volume,
      pieces,
      date: input.date,
    });
  return sale;
}

export const sales: Resolvers = {
  Query: {
    getSales: (_, { locationId, pageInput, filterBy }, { store }) =>
      searchPage(store, SALE_LIST, matching(locationId, filterBy), pageInput),
    getSaleById(_, { locationId, id }, { store }) {
      const sale = store.get(SALES, id);
      return sale?.farmId === locationId ? sale : null;
    },
    getAggregatedSales(_, { locationId, query }, { store }) {
      const { filterBy, groupBy } = query ?? {};
      const ids = store.search(SALES, all([matching(locationId, filterBy), isOneOf('status', ['COMPLETED'])]));
      const sums = new Map<
        string,
        { count: number; totalVolume: number; totalRevenue: number; currency: string; month: string | null }
      >();
      for (const id of ids) {
        const sale = store.get(SALES, id)!;
        const { parts, volume, revenue } = revenueOf(sale, filterBy?.fieldId);
        if (!parts) continue;
        const month = groupBy === 'MONTH' ? `${sale.date.slice(0, 7)}-01` : null;
        const key = `${month} ${sale.currency}`;
        const sum = sums.get(key) ?? { count: 0, totalVolume: 0, totalRevenue: 0, currency: sale.currency, month };
        sums.set(key, {
          ...sum,
          count: sum.count + 1,
          totalVolume: round(sum.totalVolume + volume),
          totalRevenue: round(sum.totalRevenue + revenue),
        });
      }
      // Whoever shows one currency takes that of the first.
      const own = store.get(FARMS, locationId)?.currency;
      const rank = ({ currency }: { currency: string }) => (currency === own ? '' : currency);
      return [...sums.values()].toSorted(
        (a, b) => rank(a).localeCompare(rank(b)) || (a.month ?? '').localeCompare(b.month ?? ''),
      );
    },
  },
  Mutation: {
    createSale(_, { locationId, input }, context) {
      checkPast(input.date);
      return addSale(context, locationId, input);
    },

    editSale(_, { locationId, saleId, input: { estimatedPrice, ...input } }, context) {
      const { store } = context;
      const held = recordOf(context, SALES, locationId, saleId);
      checkPast(input.date);
      checkTerms(context, locationId, { ...input, estimatedPrice }, held);
      // One that comes back as it was told has lost its last decimals on the way.
      const isSame = estimatedPrice === priceOf(store, held);
      const unitPrice = isSame ? held.unitPrice : estimatedPrice / unitOfFarm(store, held);
      return store.change(SALES, saleId, { ...input, unitPrice });
    },

    deleteSale(_, { locationId, saleId }, context) {
      const { store } = context;
      const sale = recordOf(context, SALES, locationId, saleId);
      rebook(store, saleId, sale.status === 'COMPLETED' ? undefined : { saleId: undefined });
      for (const id of sale.imageIds ?? []) store.remove(FILES, id);
      store.remove(SALES, saleId);
      return sale;
    },

    cancelSale: (_, { locationId, saleId }, context) => endSale(context, locationId, saleId, 'CANCELED'),
    returnSale: (_, { locationId, saleId }, context) => endSale(context, locationId, saleId, 'RETURNED'),

    uploadSaleImage: (_, { locationId, file }, { store, callerId }) =>
      saveUpload(store, file, { farmId: locationId, accountId: callerId, for: 'sale' }),

    deleteSaleImage(_, { locationId, fileId: idOrKey }, context) {
      const { store } = context;
      const fileId = toId(context, FILES, idOrKey, locationId);
      const isNamed = ({ imageIds }: SaleRecord) => imageIds?.includes(fileId);
      const sale = store.find(SALES, { farmId: locationId }).find(isNamed);
      if (!sale && !isUploadedFor(store.get(FILES, fileId) ?? {}, locationId, 'sale')) return true; // it is gone already
      if (sale) store.change(SALES, sale.id, { imageIds: sale.imageIds!.filter((id) => id !== fileId) });
      store.remove(FILES, fileId);
      return true;
    },
  },
  Sale: {
    customer: one(CUSTOMERS, 'customerId'),
    images: many(FILES, 'imageIds'),
    estimatedPrice: (sale, _, { store }) => priceOf(store, sale),
    batches: ({ batches, status }) =>
      batches.map((part) => ({ ...part, status: status === 'RETURNED' ? 'RETURNED' : 'PREPARED_FOR_SALE' })),
  },
  SaleBatch: {
    field: ({ fieldId }: { fieldId?: string }, _: unknown, { store }: Context) => findAnyField(store, fieldId!) ?? null,
  },
};
