import { HALF_A_GRAM } from '../../../src/lib/units';
import { recordOf } from '../../access';
import type { Context } from '../../context';
import { badInput, refusal } from '../../errors';
import type { HarvestBatchFilterInput, Resolvers } from '../../schema/types';
import { page } from '../../store/page';
import type { Store } from '../../store/store';
import { namesIn } from '../../tables';
import { categoryOf } from '../fields/categories';
import { findAnyField } from '../fields/fields';
import { BATCH_WITHDRAWALS, HARVEST_BATCHES } from '../harvests/records';
import { amountsNow, storageOf, type HarvestBatch } from './batches';
import { round } from './units';
import { callerOf } from '../people/accounts';

function findBatches(store: Store, farmId: string, filter: HarvestBatchFilterInput | null | undefined) {
  const { varieties, onlySoldBatches, dateFrom, dateTo } = filter ?? {};
  return storageOf(store, farmId).filter(
    ({ batch: { variety, date }, amounts: { isEmpty } }) =>
      (!varieties?.length || varieties.includes(variety)) &&
      (onlySoldBatches == null || onlySoldBatches === isEmpty) &&
      (!dateFrom || date >= dateFrom) &&
      (!dateTo || date <= dateTo),
  );
}

const amount =
  (member: 'soldVolume' | 'wasteVolume' | 'soldPieces' | 'wastePieces') =>
  (batch: HarvestBatch, _: unknown, { store }: Context) =>
    amountsNow(store, batch)[member];

/** What was harvested and has not left the farm yet */
export const storage: Resolvers = {
  Query: {
    getHarvestBatches(_, { locationId, pageInput, filterBy }, { store }) {
      const batches = findBatches(store, locationId, filterBy).map(({ batch }) => batch);
      const isBackwards = pageInput.sortBy?.at(-1)?.direction === 'DESC'; // then of one day, too, the last comes first
      return page(isBackwards ? batches.toReversed() : batches, pageInput, ['date']);
    },
    getAggregatedHarvestBatches(_, { locationId, query }, { store }) {
      const found = findBatches(store, locationId, query?.filterBy);
      const sum = (getAmount: (one: (typeof found)[number]) => number) =>
        round(found.reduce((total, one) => total + getAmount(one), 0));
      const totals = {
        count: found.length,
        totalVolume: sum(({ batch }) => batch.totalVolume),
        soldVolume: sum(({ amounts }) => amounts.soldVolume),
        wasteVolume: sum(({ amounts }) => amounts.wasteVolume),
        totalPieces: sum(({ batch }) => batch.totalPieces),
        soldPieces: sum(({ amounts }) => amounts.soldPieces),
        wastePieces: sum(({ amounts }) => amounts.wastePieces),
      };
      return found.length ? [totals] : [];
    },
    getVarietiesInStorage(_, { locationId, filterBy }, context) {
      const left = findBatches(context.store, locationId, { onlySoldBatches: false, dateFrom: filterBy?.dateFrom });
      const varieties = new Map(
        left.map(({ batch: { variety, categoryId } }) => [`${categoryId} ${variety}`, { name: variety, categoryId }]),
      );
      const compareNames = namesIn(callerOf(context).locale);
      return [...varieties.values()]
        .toSorted((a, b) => compareNames(a.name, b.name))
        .map(({ name, categoryId }) => ({ name, varietyCategory: categoryOf(categoryId) }));
    },
  },
  Mutation: {
    wasteHarvestBatches(_, { locationId, harvestBatchId, input: { wasteVolume, date, comment } }, context) {
      const { store } = context;
      const batch = recordOf(context, HARVEST_BATCHES, locationId, harvestBatchId);
      const { volume: left } = amountsNow(store, batch).left;
      if (!(wasteVolume > 0)) throw badInput('Nobody throws away less than something');
      // The app offers no more than there was: somebody else has sold or written off of it.
      if (left < HALF_A_GRAM || wasteVolume > left + HALF_A_GRAM)
        throw refusal('RECORD_HAS_CHANGED', `Only ${left} kg are in storage`);
      store.add(BATCH_WITHDRAWALS, {
        farmId: locationId,
        batchId: batch.id,
        reason: 'WASTE',
        volume: Math.min(wasteVolume, left),
        pieces: 0,
        date,
        comment,
      });
      return batch;
    },
  },
  HarvestBatch: {
    field: ({ fieldId }, _, { store }) => findAnyField(store, fieldId) ?? null,
    soldVolume: amount('soldVolume'),
    wasteVolume: amount('wasteVolume'),
    soldPieces: amount('soldPieces'),
    wastePieces: amount('wastePieces'),
  },
};
