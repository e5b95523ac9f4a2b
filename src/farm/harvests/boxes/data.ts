import { useApolloClient, useMutation, useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { type RecordKey, withRecordKey } from '@/core/graphql/recordKeys';
import { readFromList } from '@/core/readNow';
import { CREATE_BOX, DELETE_BOX, EDIT_BOX, GET_BOXES } from './documents';

export type Box = Api.BoxFragment;

/** What the farm counts its harvest in */
export const useBoxes = (skip = false) => useQuery(GET_BOXES, { variables: { locationId: useLocation().id }, skip });

export function useCreateBox() {
  const locationId = useLocation().id;
  const [create] = useMutation(CREATE_BOX, {
    update(cache, { data }) {
      const list = { query: GET_BOXES, variables: { locationId } };
      // No list held yet: then there is nothing to keep up, and the next screen reads it whole.
      cache.updateQuery(list, (held) => held && data && { boxes: [...held.boxes, data.createBox] });
    },
  });
  return async (boxInput: Api.BoxInput, key: RecordKey): Promise<Box> => {
    const { data } = await create({ variables: { locationId, boxInput }, ...withRecordKey(key) });
    return data!.createBox;
  };
}

export const useReadBox = readFromList(GET_BOXES, (data) => data.boxes);

export const useUpdateBox = change(EDIT_BOX);

export function useDeleteBox() {
  const { cache } = useApolloClient();
  const deleteBox = change(DELETE_BOX)();
  return async (boxId: string) => {
    const box = await deleteBox({ boxId });
    cache.evict({ id: cache.identify(box) }); // the list leaves out what is gone
  };
}
