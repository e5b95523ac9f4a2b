import type { TypedDocumentNode } from '@apollo/client';
import { useApolloClient, useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation, useLocationPermissions } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { readJobsOnScreen } from '@/core/graphql/jobsOnScreen';
import { keepPrevious } from '@/core/graphql/keepPrevious';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { usePagedList } from '@/core/graphql/usePagedList';
import { readNow } from '@/core/readNow';
import { SortDirectionEnum } from '@/core/schema/enums';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { usePhotoList } from '@/ui/photos/usePhotoList';
import { useRouteKey } from '@/ui/savingScreen';
import { type Counted, getHarvestAmount } from './amounts';
import { useHeldBoxes } from './boxes/data';
import {
  CREATE_HARVEST,
  DELETE_HARVEST,
  DELETE_HARVEST_IMAGE,
  DELETE_HARVEST_IMAGE_BY_ID,
  EDIT_HARVEST,
  GET_AGGREGATED_HARVEST,
  GET_HARVEST_ITEM,
  GET_HARVEST_PAGINATED,
  UPLOAD_HARVEST_IMAGE,
} from './documents';

/** As lists have it */
export type Harvest = Api.HarvestListFragment;
export type FullHarvest = Api.HarvestFragment;

const HARVEST_PAGE_SIZE = 10;
/** The latest harvest day first */
const HARVEST_DEFAULT_SORT = { field: 'date', direction: SortDirectionEnum.Desc };
/** Registered last first */
export const HARVEST_SORT_CREATED_AT = { field: 'createdAt', direction: SortDirectionEnum.Desc };

// ---------------------------------------------------------------- reading

export function useHarvestPaginated(filterBy?: Api.HarvestFilterInput, sortBy = HARVEST_DEFAULT_SORT) {
  const query = useQuery(GET_HARVEST_PAGINATED, {
    variables: {
      locationId: useLocation().id,
      pageInput: { offset: 0, limit: HARVEST_PAGE_SIZE, sortBy: [sortBy] },
      ...(filterBy && { filterBy }),
    },
    fetchPolicy: 'cache-and-network',
  });
  return usePagedList(query, (data) => data.getHarvest, 'errors.getHarvest.message');
}

type OutermostOptions = { sortBy: Api.SortByInput; filterBy?: Api.HarvestFilterInput; skip?: boolean };

/** The first harvest in an order: undefined until the answer is there, null when there is none. */
function useOutermostHarvest({ sortBy, filterBy, skip }: OutermostOptions) {
  const { data, error, refetch } = useQuery(GET_HARVEST_PAGINATED, {
    variables: {
      locationId: useLocation().id,
      pageInput: { offset: 0, limit: 1, sortBy: [sortBy] },
      ...(filterBy && { filterBy }),
    },
    fetchPolicy: 'cache-and-network',
    skip,
  });
  const harvest: Harvest | null | undefined = data && (data.getHarvest.content[0] ?? null);
  return { harvest, error, refetch };
}

/** The farm's harvest of the earliest day */
export const useFirstHarvest = (skip?: boolean) =>
  useOutermostHarvest({ sortBy: { field: 'date', direction: SortDirectionEnum.Asc }, skip });

/** What was registered last of today's harvests, by whomever */
export function useLastHarvestToday(skip: boolean) {
  const today = useCurrentDay();
  const filterBy = { dateFrom: today, dateTo: today };
  return useOutermostHarvest({ sortBy: HARVEST_SORT_CREATED_AT, filterBy, skip }).harvest;
}

export const useHarvestById = (id: string) =>
  useQuery(GET_HARVEST_ITEM, { variables: { locationId: useLocation().id, id }, fetchPolicy: 'cache-and-network' });

export const useReadHarvest = readNow(GET_HARVEST_ITEM, (data) => data.harvestById);

export function useAggregatedHarvest(filterBy: Api.AggregatedHarvestFilterInput) {
  const query = useQuery(GET_AGGREGATED_HARVEST, {
    variables: { locationId: useLocation().id, filterBy },
    fetchPolicy: 'cache-and-network',
  });
  return { totals: keepPrevious(query)?.getAggregatedHarvest, loading: query.loading, refetch: query.refetch };
}

/** Writes the amount of a harvest. Only those who may look at all harvests need the farm's boxes for old ones. */
export function useHarvestAmount() {
  const { data } = useHeldBoxes(!useLocationPermissions().canViewHarvest);
  return (harvest: Counted) => getHarvestAmount(harvest, data?.boxes);
}

// ---------------------------------------------------------------- changing

/** What is picked lies in storage, belongs to its field's year, and is counted by its job. */
const changeHarvest = <Data extends object, Variables extends { locationId: string }>(
  mutation: TypedDocumentNode<Data, Variables>,
) => {
  const useRequest = change(mutation, 'harvests', 'storage', 'economics', 'jobs');
  return function useChange() {
    const client = useApolloClient();
    const request = useRequest();
    return async (variables: Omit<Variables, 'locationId'>, key?: RecordKey) => {
      const harvest = await request(variables, key);
      readJobsOnScreen(client);
      return harvest;
    };
  };
};

export const useCreateHarvest = changeHarvest(CREATE_HARVEST);
export const useEditHarvest = changeHarvest(EDIT_HARVEST);
export const useDeleteHarvest = changeHarvest(DELETE_HARVEST);

const useUploadImage = change(UPLOAD_HARVEST_IMAGE);
const useDeleteImage = change(DELETE_HARVEST_IMAGE);

/**
 * The photos of a harvest, or of one that is being registered. They go up at once; the harvest has them when it is saved.
 * One that it has already leaves it at once.
 */
export function useHarvestPhotos(harvest?: Pick<FullHarvest, 'id' | 'images'>) {
  const client = useApolloClient();
  const locationId = useLocation().id;
  const form = useRouteKey();
  const uploadImage = useUploadImage();
  const deleteImage = useDeleteImage();
  return usePhotoList(harvest ? `harvest ${harvest.id}` : `new harvest of ${locationId} in ${form}`, harvest?.images, {
    upload: ({ uri, name, type }, key) => uploadImage({ file: { uri, name, type } }, key),
    async remove({ id: fileId }) {
      if (!harvest?.images?.some(({ id }) => id === fileId)) {
        const { data } = await client.mutate({ mutation: DELETE_HARVEST_IMAGE_BY_ID, variables: { fileId } });
        return data?.deleteHarvestImageById;
      }
      const isGone = await deleteImage({ fileId, harvestId: harvest.id });
      if (isGone)
        client.cache.modify<{ images: readonly { __ref: string }[] }>({
          id: client.cache.identify({ __typename: 'Harvest', id: harvest.id }),
          fields: {
            images: (held, { readField }) => held.filter((image) => readField('id', image as never) !== fileId),
          },
        });
      return isGone;
    },
  });
}
