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

export const harvests: Resolvers = {
  Harvest: {
    author: one(ACCOUNTS, 'authorId'),
    fields: fieldsOf,
    teamLeads: many(ACCOUNTS, 'teamLeadIds'),
    varietyCategory: ({ categoryId }) => categoryOf(categoryId),
  },
};
