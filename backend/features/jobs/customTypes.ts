import { recordOf, requireRole } from '../../access';
import type { Context } from '../../context';
import { badInput, forbidden } from '../../errors';
import type { CustomJobTypeInput, Resolvers } from '../../schema/types';
import { one } from '../../store/references';
import type { Stored } from '../../store/store';
import { ACCOUNTS } from '../people/accounts';
import { CUSTOM_JOB_TYPES, type CustomJobTypeRecord } from './records';

function readType({ name, description, enableTracking }: CustomJobTypeInput) {
  if (!name.trim()) throw badInput('A job type needs a name');
  return { name: name.trim(), description, isTrackingEnabled: enableTracking };
}

/** A type to change or delete: not a partner company's, and for an advisor only one that he made. */
function ownType(context: Context, farmId: string, id: string): Stored<CustomJobTypeRecord> {
  const type = recordOf(context, CUSTOM_JOB_TYPES, farmId, id);
  if (type.companyCustomJobId) throw forbidden('This job type belongs to a partner company');
  if (requireRole(context, farmId).role === 'ADVISOR' && type.authorId !== context.callerId)
    throw forbidden('Somebody else has made this job type');
  return type;
}

export const customJobTypes: Resolvers = {
  Query: {
    customJobTypes: (_, { locationId }, { store }) =>
      store.find(CUSTOM_JOB_TYPES, { farmId: locationId }).filter(({ deleted }) => !deleted),
  },
  Mutation: {
    createCustomJobType: (_, { locationId, input }, { store, callerId }) =>
      store.add(CUSTOM_JOB_TYPES, { ...readType(input), farmId: locationId, authorId: callerId }),
    editCustomJobType: (_, { locationId, customJobTypeId, input }, context) =>
      context.store.change(CUSTOM_JOB_TYPES, ownType(context, locationId, customJobTypeId).id, readType(input)),
    deleteCustomJobType: (_, { locationId, customJobTypeId }, context) =>
      context.store.change(CUSTOM_JOB_TYPES, ownType(context, locationId, customJobTypeId).id, { deleted: true }),
  },
  CustomJobType: {
    author: one(ACCOUNTS, 'authorId'),
  },
};
