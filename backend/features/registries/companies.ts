import { membershipsOf } from '../../access';
import type { Context } from '../../context';
import { badInput, notFound } from '../../errors';
import type { EnterpriseLocationStatusEnum, LocationCompanyAccessInput, Resolvers } from '../../schema/types';
import { one } from '../../store/references';
import { FARMS } from '../farms';
import { categoryOf } from '../fields/categories';
import { COMPANIES } from '../products/libraries';
import { COMPANY_ACCESSES, COMPANY_USERS, type CompanyAccessRecord } from './records';

function accessOf({ store }: Context, farmId: string, companyId: string) {
  const access = store.first(COMPANY_ACCESSES, { farmId, companyId });
  if (!access) throw notFound('company with access to this farm');
  return access;
}

type Named = { locationId: string; companyId: string };

/** Changes a tie that is still in the state from which this can be done: a colleague may have answered meanwhile. */
function changeAccess(
  context: Context,
  { locationId, companyId }: Named,
  from: EnterpriseLocationStatusEnum,
  changes: Partial<CompanyAccessRecord>,
) {
  const access = accessOf(context, locationId, companyId);
  if (access.status !== from) throw badInput(`The access of this company is ${access.status}, not ${from}`);
  return context.store.change(COMPANY_ACCESSES, access.id, changes);
}

function readPermissions({ categoryIds, ...flags }: LocationCompanyAccessInput): Partial<CompanyAccessRecord> {
  if (!categoryIds?.length) throw badInput('A company has access to the data of one crop at least');
  return { ...flags, categoryIds: categoryIds.map((id) => categoryOf(id).id) };
}

const varietyCategories = ({ categoryIds }: CompanyAccessRecord) => categoryIds.map(categoryOf);

export const companies: Resolvers = {
  Query: {
    locationCompanyInvites(_, { filterBy }, context) {
      const run = membershipsOf(context).filter(({ role }) => role === 'FARMER' || role === 'MANAGER');
      const farmIds = [...new Set(run.map(({ farmId }) => farmId))];
      return farmIds
        .flatMap((farmId) => context.store.find(COMPANY_ACCESSES, { farmId }))
        .filter(({ status }) => !filterBy?.status || status === filterBy.status);
    },

    locationEnterpriseCompanyAccess: (_, { locationId, filterBy }, { store }) =>
      store
        .find(COMPANY_ACCESSES, { farmId: locationId })
        .filter(({ status }) => filterBy?.statuses?.includes(status) ?? true),

    locationCompanyMembers(_, { locationId, companyId }, context) {
      accessOf(context, locationId, companyId); // others are none of the farm's business
      return context.store.find(COMPANY_USERS, { companyId });
    },
  },
  Mutation: {
    acceptEnterpriseCompanyAccess: (_, { input, ...named }, context) =>
      changeAccess(context, named, 'PENDING', { ...readPermissions(input), status: 'ACTIVE' }),
    declineEnterpriseCompanyAccess: (_, named, context) =>
      changeAccess(context, named, 'PENDING', { status: 'DECLINED' }),
    updateEnterpriseCompanyAccess: (_, { input, ...named }, context) =>
      changeAccess(context, named, 'ACTIVE', readPermissions(input)),
    revokeEnterpriseCompanyAccess: (_, named, context) =>
      changeAccess(context, named, 'ACTIVE', { status: 'DEACTIVATED' }),
  },
  EnterpriseCompanyAccess: {
    locationId: ({ farmId }) => farmId,
    company: one(COMPANIES, 'companyId'),
    varietyCategories,
  },
  LocationCompanyInvite: {
    location: (access) => access,
    company: one(COMPANIES, 'companyId'),
  },
  EnterpriseCompanyLocation: {
    locationId: ({ farmId }) => farmId,
    name: ({ farmId }, _, { store }) => store.get(FARMS, farmId)!.name,
    permissions: (access) => access,
  },
  EnterpriseCompanyPermissions: { varietyCategories },
  CompanyLocationInviteNotification: {
    locationId: ({ farmId }) => farmId,
    companyName: ({ companyId }, _, { store }) => store.get(COMPANIES, companyId)!.name,
  },
};
