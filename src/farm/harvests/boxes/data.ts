import { useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { createInList, deleteFromLists } from '@/core/listChanges';
import { readFromList } from '@/core/readNow';
import { CREATE_BOX, DELETE_BOX, EDIT_BOX, GET_BOXES } from './documents';

export type Box = Api.BoxFragment;

/**
 * What the farm counts its harvest in. Read again by each form: a harvest keeps what its box holds, and somebody may have
 * corrected that since.
 */
export const useBoxes = () =>
  useQuery(GET_BOXES, { variables: { locationId: useLocation().id }, fetchPolicy: 'cache-and-network' });

/** For the rows of a list: each would ask again. */
export const useHeldBoxes = (skip: boolean) =>
  useQuery(GET_BOXES, { variables: { locationId: useLocation().id }, skip });

export const useCreateBox = createInList(CREATE_BOX, GET_BOXES);

export const useReadBox = readFromList(GET_BOXES, (data) => data.boxes);

export const useUpdateBox = change(EDIT_BOX);

export const useDeleteBox = deleteFromLists(DELETE_BOX);
