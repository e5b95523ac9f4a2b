import type { Resolvers } from '../../schema/types';
import { many, one } from '../../store/references';
import { categoryOf } from '../fields/categories';
import { fieldsOf } from '../fields/fields';
import { ACCOUNTS } from '../people/accounts';

export const harvests: Resolvers = {
  Harvest: {
    author: one(ACCOUNTS, 'authorId'),
    fields: fieldsOf,
    teamLeads: many(ACCOUNTS, 'teamLeadIds'),
    varietyCategory: ({ categoryId }) => categoryOf(categoryId),
  },
};
