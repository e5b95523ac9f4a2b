import type { ApolloCache } from '@apollo/client';
import { useApolloClient, useMutation, useQuery } from '@apollo/client/react';
import { useEffect, useMemo, useState } from 'react';
import { readStale } from '@/core/change';
import { useLocation, useLocationsContext, useLocationType } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { updateFieldLists } from '@/core/graphql/wholeValues';
import { AccountRoleEnum, LocationTypeEnum } from '@/core/schema/enums';
import { compareNames } from '@/i18n';
import { emptyArr, noop } from '@/lib/values';
import { getUniqueLocationCategories, isFieldNotModified } from './crops';
import {
  CREATE_FIELD,
  EDIT_FIELD,
  GET_ADVISOR_FIELDS,
  GET_CATEGORIES,
  GET_FARM_SIZE,
  GET_FIELD_CROPS,
  GET_FIELD_VARIETIES_IN_STORAGE,
  GET_FIELDS,
  UPDATE_FIELD_VARIETIES,
  UPDATE_SIEX_FIELD,
} from './documents';
import { hasValidGeometry } from './geometry';
import type { Field, FieldVariety, VarietyCategory } from './types';

type OfFarm = { locationId?: string };

// ---------------------------------------------------------------- fields

export const useFieldsQuery = (options: useQuery.Options<Api.GetFieldsQuery, Api.GetFieldsQueryVariables>) =>
  useQuery(GET_FIELDS, options);

/** The farm's fields that have an outline; an advisor sees those whose crops he was granted. */
export function useFieldsBasedOnRoleQuery({ skip = false, locationId }: OfFarm & { skip?: boolean } = {}) {
  const farms = useLocationsContext();
  // What he is on that farm counts, not what he is on the current one.
  const farm = locationId ? farms?.userLocations?.find(({ id }) => id === locationId) : farms?.userLocation;
  const isAdvisor = farm?.relation === AccountRoleEnum.Advisor;
  const variables = { locationId: locationId ?? farm?.id ?? '' };
  const isSkipped = skip || !variables.locationId;
  const advisorQuery = useQuery(GET_ADVISOR_FIELDS, { variables, skip: isSkipped || !isAdvisor });
  const farmQuery = useFieldsQuery({ variables, skip: isSkipped || isAdvisor });
  const all = advisorQuery.data?.getFieldsByUsersFieldCategories ?? farmQuery.data?.getFields.content;
  // Effects of many screens depend on the list: it stays the same as long as the answer does.
  const data = useMemo((): Field[] | undefined => all?.filter(hasValidGeometry), [all]);
  const { refetch, error } = isAdvisor ? advisorQuery : farmQuery;
  return {
    data,
    fields: data ?? emptyArr,
    error,
    refetch: async () => {
      await refetch().catch(noop); // `error` tells
    },
  };
}

export function useFieldsData({ locationId }: OfFarm = {}) {
  const { data, fields, refetch } = useFieldsBasedOnRoleQuery({ locationId });
  return {
    refetch,
    loaded: data !== undefined,
    fields,
    fieldMap: Object.fromEntries(fields.map((field) => [field.id, field])) as Record<string, Field | undefined>,
    fieldIds: fields.map(({ id }) => id),
  };
}

/** How many fields the farm has, and their square metres: those of the list, until the server has told them as they are now */
export function useFarmSize(): Api.GetFarmSizeQuery['getFarmSize'] {
  const { fields } = useFieldsBasedOnRoleQuery();
  const { data, refetch } = useQuery(GET_FARM_SIZE, {
    variables: { locationId: useLocation().id },
    fetchPolicy: 'network-only',
  });
  useKeepFresh(refetch);
  const areaSize = fields.reduce((sum, field) => sum + field.areaSize, 0);
  return data?.getFarmSize ?? { fieldCount: fields.length, areaSize };
}

/** Only those who can create fields need to know that there are none. */
export function useHasLocationFields({ skip = false } = {}) {
  const farm = useLocationsContext()?.userLocation;
  const canHaveNone = farm?.relation === AccountRoleEnum.Farmer || farm?.relation === AccountRoleEnum.Manager;
  const { data, loading } = useFieldsQuery({ variables: { locationId: farm?.id ?? '' }, skip: skip || !canHaveNone });
  return { hasLocationFields: !data || data.getFields.content.length > 0, loading };
}

export function useHasLocationNotModifiedFields(): boolean {
  const { fields } = useFieldsBasedOnRoleQuery();
  return fields.length === 0 || fields.some(isFieldNotModified);
}

// ---------------------------------------------------------------- crops

const { SIEX, SWISS, Global } = LocationTypeEnum;

/** The crops of the catalogue that the farm uses, or with `skipFilter` of all catalogues */
export function useAllCategories({ skipFilter = false } = {}) {
  const type = useLocationType();
  const discriminator = type === SIEX || type === SWISS ? type : Global;
  const { data, ...query } = useQuery(GET_CATEGORIES, skipFilter ? {} : { variables: { filterBy: { discriminator } } });
  const { loading, error, refetch } = query;
  return { loading, error, refetch, data: data?.getCategories ?? emptyArr };
}

export function useCategoriesMapById() {
  const { data, loading } = useAllCategories();
  const categoriesMap: Record<string, VarietyCategory | undefined> = Object.fromEntries(
    data.map((category) => [category.id, category]),
  );
  return { categoriesMap, loading };
}

/** Offered to lists of crops, in the order of the ids; those that the catalogue lacks leave a gap. */
export function useGetCategoriesById(ids: readonly string[]): (VarietyCategory | undefined)[] {
  const { categoriesMap } = useCategoriesMapById();
  return ids.map((id) => categoriesMap[id]);
}

/** The crops that grow on the farm */
export function useUniqueFieldCategories({ locationId }: OfFarm = {}) {
  const { fields, loaded } = useFieldsData({ locationId });
  return { categories: getUniqueLocationCategories(fields), loading: !loaded };
}

/** The names of the varieties that grow on the farm */
export function useUniqueFieldVarieties(categoryId?: string | null): string[] {
  const { fields } = useFieldsBasedOnRoleQuery();
  const varieties = fields.flatMap((field) => field.varieties);
  const wanted = varieties.filter(({ varietyCategory }) => !categoryId || varietyCategory.id === categoryId);
  return [...new Set(wanted.map(({ name }) => name))].sort(compareNames);
}

// ---------------------------------------------------------------- what grew on one field, and what lies in storage

/** All that is and was sown on a field */
export const useFieldCropsQuery = (id: string) =>
  useQuery(GET_FIELD_CROPS, { variables: { locationId: useLocation().id, id }, fetchPolicy: 'cache-and-network' });

/** The same of several fields at once, as far as the answers are there. What got lost is asked again. */
export function useCropsOfFields(ids: readonly string[]): Record<string, readonly FieldVariety[] | undefined> {
  const client = useApolloClient();
  const { id: locationId } = useLocation();
  const [crops, setCrops] = useState<Record<string, readonly FieldVariety[]>>({});
  const ask = async () => {
    for (const id of ids.filter((one) => !crops[one]))
      client
        .query({ query: GET_FIELD_CROPS, variables: { locationId, id } })
        .then(({ data }) => setCrops((held) => ({ ...held, [id]: data?.getField?.varietyCrops ?? [] })))
        .catch(noop); // what grows there now is known without it
  };
  const wanted = ids.join();
  useEffect(() => void ask(), [wanted]);
  useKeepFresh(ask, { everyMs: 5000 });
  return crops;
}

export const useFieldVarietiesInStorageQuery = (
  options: useQuery.Options<Api.GetFieldVarietiesInStorageQuery, Api.GetFieldVarietiesInStorageQueryVariables>,
) => useQuery(GET_FIELD_VARIETIES_IN_STORAGE, options);

// ---------------------------------------------------------------- changes; who creates or deletes a field also sees to the list

export const changeInLists = (cache: ApolloCache, id: string, change: Partial<Api.FieldListFragment> | undefined) =>
  updateFieldLists(cache, (rows) => rows.map((row) => (row.id === id ? { ...row, ...change } : row)));

export const removeFromLists = (cache: ApolloCache, id: string) =>
  updateFieldLists(cache, (rows) => rows.filter((row) => row.id !== id));

/** Doses, warnings about products, irrigation zones and costs go by what is known of a field. */
function useReadWhatFollows() {
  const client = useApolloClient();
  return () => readStale(client, 'jobs', 'labels', 'zones', 'stock', 'economics');
}
export const useCreateField = () => useMutation(CREATE_FIELD, { onCompleted: useReadWhatFollows() });
export const useEditField = () =>
  useMutation(EDIT_FIELD, {
    update(cache, { data }, { variables }) {
      if (variables) changeInLists(cache, variables.id, data?.editField);
    },
    onCompleted: useReadWhatFollows(),
  });
/** Offered to forms that change what grows there and nothing else of the field. */
export const useUpdateFieldVarieties = () =>
  useMutation(UPDATE_FIELD_VARIETIES, {
    update(cache, { data }, { variables }) {
      if (data && variables) changeInLists(cache, variables.fieldId, { varieties: data.updateFieldVarieties });
    },
  });
export const useUpdateSIEXField = () =>
  useMutation(UPDATE_SIEX_FIELD, {
    update(cache, { data }, { variables }) {
      if (variables) changeInLists(cache, variables.fieldId, data?.updateSiexField);
    },
    onCompleted: useReadWhatFollows(),
  });
