import { useApolloClient, useMutation, useQuery } from '@apollo/client/react';
import { change, makesStale } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { withRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { useProfile } from '@/core/profile';
import { EnterpriseLocationStatusEnum } from '@/core/schema/enums';
import {
  ACCEPT_ENTERPRISE_COMPANY_ACCESS,
  DECLINE_ENTERPRISE_COMPANY_ACCESS,
  GET_COMPANY_MEMBERS,
  GET_ENTERPRISE_LOCATION_COMPANIES,
  GET_LOCATION_ENTERPRISE_COMPANY_ACCESS,
  REVOKE_ENTERPRISE_COMPANY_ACCESS,
  UPDATE_ENTERPRISE_COMPANY_ACCESS,
} from './documents';
import { sortPeople } from './people';

const { Pending, Active } = EnterpriseLocationStatusEnum;

/** A company's request for access to a farm of the user, which need not be the current one */
export type CompanyInvitation = Api.GetEnterpriseLocationCompaniesQuery['locationCompanyInvites'][number];

/** The requests that the user has not answered yet, on all farms that he runs. The server is asked each time. */
export const useGetEnterpriseLocationCompanies = () =>
  useQuery(GET_ENTERPRISE_LOCATION_COMPANIES, {
    variables: { filterBy: { status: Pending } },
    fetchPolicy: 'network-only',
  });

/** The companies with access to the farm, and those that ask for it */
const useAccessVariables = () => ({ locationId: useLocation().id, filterBy: { statuses: [Pending, Active] } });

export const useGetLocationEnterpriseCompanyAccess = () =>
  useQuery(GET_LOCATION_ENTERPRISE_COMPANY_ACCESS, {
    variables: useAccessVariables(),
    fetchPolicy: 'cache-and-network',
  });

/** Gives what a company may see and do by now, or nothing where somebody has ended it. */
export function useReadCompanyAccess() {
  const client = useApolloClient();
  const variables = useAccessVariables();
  return async (companyId: string) => {
    const { data } = await client.query({
      query: GET_LOCATION_ENTERPRISE_COMPANY_ACCESS,
      variables,
      ...AS_IT_IS_NOW,
    });
    return data?.locationEnterpriseCompanyAccess.find(
      ({ company, status }) => company.id === companyId && status === Active,
    );
  };
}

/** The company's people, without the user himself */
export function useGetCompanyMembers(companyId: string) {
  const { id } = useProfile();
  const { data, ...query } = useQuery(GET_COMPANY_MEMBERS, { variables: { locationId: useLocation().id, companyId } });
  return { ...query, members: data && sortPeople(data.locationCompanyMembers, id) };
}

// ---------------------------------------------------------------- answers; the farm may be another than the current one

export function useAcceptEnterpriseCompanyAccess() {
  const [accept] = useMutation(ACCEPT_ENTERPRISE_COMPANY_ACCESS, makesStale('companies'));
  return (variables: Api.AcceptEnterpriseCompanyAccessMutationVariables, key: RecordKey) =>
    accept({ variables, ...withRecordKey(key) });
}

export function useDeclineEnterpriseCompanyAccess() {
  const [decline] = useMutation(DECLINE_ENTERPRISE_COMPANY_ACCESS, makesStale('companies'));
  return (variables: Api.DeclineEnterpriseCompanyAccessMutationVariables, key: RecordKey) =>
    decline({ variables, ...withRecordKey(key) });
}

export const useUpdateEnterpriseCompanyAccess = change(UPDATE_ENTERPRISE_COMPANY_ACCESS, 'companies', 'members');
export const useRevokeEnterpriseCompanyAccess = change(REVOKE_ENTERPRISE_COMPANY_ACCESS, 'companies', 'members');
