import type { TypedDocumentNode } from '@apollo/client';
import { useApolloClient, useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { compareNames } from '@/i18n';
import {
  CREATE_ACCOUNT_LABEL,
  CREATE_LOCATION_LABEL,
  DELETE_ACCOUNT_LABEL,
  DELETE_LOCATION_LABEL,
  GET_ACCOUNT_LABELS,
  GET_LOCATION_LABELS,
  UPDATE_ACCOUNT_LABEL,
  UPDATE_LOCATION_LABEL,
} from './documents';

export type Label = Api.GetLocationLabelsQuery['labels'][number];

/** Notes are grouped by the farm's labels; an advisor has his own, the same on every farm. */
function useLabelList() {
  const { isAdvisor } = useUserData();
  const query: TypedDocumentNode<{ labels: Label[] }, { locationId: string }> = isAdvisor
    ? GET_ACCOUNT_LABELS
    : GET_LOCATION_LABELS;
  return { query, variables: { locationId: useLocation().id } };
}

/** By name. Undefined until they are there. */
export function useLabels() {
  const { query, variables } = useLabelList();
  const { data, error, refetch } = useQuery(query, { variables });
  return { labels: data && [...data.labels].sort((a, b) => compareNames(a.name, b.name)), error, refetch };
}

/** Gives a label as the server has it now, or nothing for one that is gone. */
export function useReadLabel() {
  const client = useApolloClient();
  const list = useLabelList();
  return async (labelId: string): Promise<Label | undefined> => {
    const { data } = await client.query({ ...list, ...AS_IT_IS_NOW });
    return data?.labels.find(({ id }) => id === labelId);
  };
}

/** The change of whichever list is the user's */
const ofOwner = <OfFarm, OfAccount>(useOfFarm: () => OfFarm, useOfAccount: () => OfAccount) =>
  function useChange(): OfFarm | OfAccount {
    const [ofFarm, ofAccount] = [useOfFarm(), useOfAccount()];
    return useUserData().isAdvisor ? ofAccount : ofFarm;
  };

export const useCreateLabelHandler = ofOwner(
  change(CREATE_LOCATION_LABEL, 'noteLabels'),
  change(CREATE_ACCOUNT_LABEL, 'noteLabels'),
);
export const useUpdateLabelHandler = ofOwner(
  change(UPDATE_LOCATION_LABEL, 'noteLabels'),
  change(UPDATE_ACCOUNT_LABEL, 'noteLabels'),
);
export const useDeleteLabelHandler = ofOwner(
  change(DELETE_LOCATION_LABEL, 'noteLabels'),
  change(DELETE_ACCOUNT_LABEL, 'noteLabels'),
);
