import { useApolloClient, useMutation, useQuery } from '@apollo/client/react';
import { makesStale } from '@/core/change';
import type * as Api from '@/core/graphql/api';
import { withRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { usePagedList } from '@/core/graphql/usePagedList';
import { forOwner, ownerVariables, useOwner } from '@/core/owner';
import { SortDirectionEnum } from '@/core/schema/enums';
import { withoutEmpty } from '@/lib/records';
import { useQuietValue } from '@/ui/forms/useQuietValue';
import {
  CREATE_ACCOUNT_CAUSE,
  CREATE_LOCATION_CAUSE,
  DELETE_ACCOUNT_CAUSE,
  DELETE_LOCATION_CAUSE,
  GET_ACCOUNT_CAUSES,
  GET_GOVERNMENT_CAUSES,
  GET_LOCATION_CAUSES,
  UPDATE_ACCOUNT_CAUSE,
  UPDATE_LOCATION_CAUSE,
} from './documents';

export type Cause = Api.CauseFragment;

const DEFAULT_CAUSES_LIMIT = 15;
const OFFICIAL_CAUSES_LIMIT = 20;
const CAUSES_SORT_BY_NAME = [{ field: 'name', direction: SortDirectionEnum.Asc }];

// ---------------------------------------------------------------- reading

type CauseListOptions = { filterBy?: Api.CauseFilterInput; limit?: number; skip?: boolean };

const getList = forOwner(GET_LOCATION_CAUSES, GET_ACCOUNT_CAUSES);

/** The farm's own causes; an advisor's are those of his account. */
export function useCauses({ filterBy = {}, limit = DEFAULT_CAUSES_LIMIT, skip }: CauseListOptions = {}) {
  const owner = useOwner();
  const query = useQuery(getList(owner), {
    variables: {
      ...ownerVariables(owner),
      filterBy: withoutEmpty(filterBy),
      pageInput: { limit, offset: 0, sortBy: CAUSES_SORT_BY_NAME },
    },
    fetchPolicy: 'cache-and-network',
    skip,
  });
  return usePagedList(query, (data) => data.causes, 'errors.causes.message');
}

/** Gives a cause as the server has it now, or nothing for one that is gone. */
export function useReadCause() {
  const client = useApolloClient();
  const owner = useOwner();
  return async (causeId: string): Promise<Cause | undefined> => {
    const variables = { ...ownerVariables(owner), filterBy: {}, pageInput: { limit: 0, offset: 0 } }; // all of them
    const { data } = await client.query({ query: getList(owner), variables, ...AS_IT_IS_NOW });
    return data?.causes.content.find(({ id }) => id === causeId);
  };
}

/** The causes of the official catalogue of the farm's country. They follow the name once typing pauses. */
export function useGovernmentCausesPaginated(name: string, skip = false) {
  const { country } = useOwner();
  const [quietName] = useQuietValue(name, 500);
  const query = useQuery(GET_GOVERNMENT_CAUSES, {
    variables: {
      filterBy: withoutEmpty({ country, name: quietName }),
      pageInput: { limit: OFFICIAL_CAUSES_LIMIT, offset: 0, sortBy: CAUSES_SORT_BY_NAME },
    },
    fetchPolicy: 'cache-and-network',
    skip,
  });
  return usePagedList(query, (data) => data.causes, 'errors.causes.message');
}

// ---------------------------------------------------------------- changing

const getCreate = forOwner(CREATE_LOCATION_CAUSE, CREATE_ACCOUNT_CAUSE);
const getUpdate = forOwner(UPDATE_LOCATION_CAUSE, UPDATE_ACCOUNT_CAUSE);
const getDelete = forOwner(DELETE_LOCATION_CAUSE, DELETE_ACCOUNT_CAUSE);

export function useCreateCauseHandler() {
  const owner = useOwner();
  const [create] = useMutation(getCreate(owner), makesStale('causes'));
  return async (input: Api.CauseInput, key?: RecordKey): Promise<Cause> => {
    const { data } = await create({ variables: { ...ownerVariables(owner), input }, ...withRecordKey(key) });
    return data!.cause;
  };
}

export function useUpdateCauseHandler() {
  const owner = useOwner();
  const [update] = useMutation(getUpdate(owner), makesStale('causes', 'products', 'jobs', 'notes'));
  return (causeId: string, input: Api.CauseInput) =>
    update({ variables: { ...ownerVariables(owner), causeId, input } });
}

export function useDeleteCauseHandler() {
  const owner = useOwner();
  const [remove] = useMutation(getDelete(owner), makesStale('causes'));
  return (causeId: string) => remove({ variables: { ...ownerVariables(owner), causeId } });
}
