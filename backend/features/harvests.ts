import type { HarvestInput, Resolvers } from '../schema/types';
import { many, one } from '../store/references';
import { kind } from '../store/store';
import { ACCOUNTS } from './accounts';
import { categoryOf } from './categories';
import { fieldsOf } from './fields';

export interface HarvestRecord extends HarvestInput {
  farmId: string;
  authorId: string;
}

export const HARVESTS = kind<HarvestRecord>('harvest');

const KILOGRAMS = { KILOGRAM: 1, POUND: 0.45359237 };

/** What was picked in all. Boxes count by what they hold. */
export function totalsOf(harvests: HarvestRecord[]) {
  const sum = (amount: (harvest: HarvestRecord) => number | null | undefined) =>
    harvests.reduce((total, harvest) => total + (amount(harvest) ?? 0), 0);
  return {
    count: harvests.length,
    totalWeight: sum(({ weightData, boxData }) =>
      weightData
        ? weightData.weight * KILOGRAMS[weightData.unit]
        : boxData && boxData.count * boxData.size * KILOGRAMS[boxData.unit],
    ),
    totalBoxes: sum(({ boxData }) => boxData?.count),
    totalPieces: sum(({ pieceData }) => pieceData?.count),
  };
}

export const harvests: Resolvers = {
  Harvest: {
    author: one(ACCOUNTS, 'authorId'),
    fields: fieldsOf,
    teamLeads: many(ACCOUNTS, 'teamLeadIds'),
    varietyCategory: ({ categoryId }) => categoryOf(categoryId),
  },
};
