import { useMutation, useQuery } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { type RecordKey, withRecordKey } from '@/core/graphql/recordKeys';
import { CREATE_BOX, GET_BOXES } from './documents';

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
