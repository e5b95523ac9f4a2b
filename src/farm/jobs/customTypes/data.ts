import type { Reference } from '@apollo/client';
import { useMutation, useQuery } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { createInList } from '@/core/listChanges';
import { readFromList } from '@/core/readNow';
import { compareNames } from '@/i18n';
import {
  CREATE_CUSTOM_JOB_TYPE,
  DELETE_CUSTOM_JOB_TYPE,
  EDIT_CUSTOM_JOB_TYPE,
  GET_CUSTOM_JOB_TYPES,
} from './documents';

export type CustomJobType = Api.GetCustomJobTypesQuery['customJobTypes'][number];

/** The kinds of work that the farm has named itself, by name. Undefined until they are there. */
export function useCustomJobTypesQuery() {
  const { data, ...query } = useQuery(GET_CUSTOM_JOB_TYPES, { variables: { locationId: useLocation().id } });
  const customJobTypes = data && [...data.customJobTypes].sort((a, b) => compareNames(a.name, b.name));
  return { ...query, customJobTypes };
}

export const useReadCustomJobType = readFromList(GET_CUSTOM_JOB_TYPES, (data) => data.customJobTypes);

export const useCreateCustomJobType = createInList(CREATE_CUSTOM_JOB_TYPE, GET_CUSTOM_JOB_TYPES);

export function useEditCustomJobType() {
  const locationId = useLocation().id;
  const [edit] = useMutation(EDIT_CUSTOM_JOB_TYPE);
  return (customJobTypeId: string, input: Api.CustomJobTypeInput) =>
    edit({ variables: { locationId, customJobTypeId, input } });
}

export function useDeleteCustomJobType() {
  const locationId = useLocation().id;
  const [remove] = useMutation(DELETE_CUSTOM_JOB_TYPE, {
    // The record stays: jobs of this type go on naming it.
    update(cache, { data }) {
      cache.modify<{ customJobTypes: Reference[] }>({
        fields: {
          customJobTypes: (types, { readField }) =>
            (types as Reference[]).filter((type) => readField('id', type) !== data?.deleteCustomJobType.id),
        },
      });
    },
  });
  return (customJobTypeId: string) => remove({ variables: { locationId, customJobTypeId } });
}
