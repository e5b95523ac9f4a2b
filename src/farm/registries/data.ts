import { useApolloClient, useMutation, useQuery } from '@apollo/client/react';
import { useStore } from 'zustand';
import { change } from '@/core/change';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { withRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { GET_FIELDS } from '@/farm/fields/documents';
import { noop } from '@/lib/values';
import {
  GET_CUADERNO_DASHBOARD,
  GET_SIEX_LOCATIONS,
  GET_SIEX_MEMBERS,
  GET_SIEX_REGIONS,
  GET_SWISS_LOCATIONS,
  IMPORT_SIEX_LOCATION,
  IMPORT_SWISS_LOCATION,
  INVITE_SIEX_MEMBERS,
  RE_IMPORT_SIEX_LOCATION,
} from './documents';
import { authCastillaLeonStore } from './token';

/** Somebody whom the Spanish register names with the farm */
export type SiexMember = Api.GetSiexMembersQuery['getSiexMembers'][number];

const getToken = () => authCastillaLeonStore.getState().authCastillaLeonToken;

// ---------------------------------------------------------------- farms that can be taken over

export const useGetSiexRegions = () => useQuery(GET_SIEX_REGIONS, { fetchPolicy: 'network-only' });

/** The farms that a region has registered under the user's personal id */
export function useSiexLocations(region: string) {
  const reaToken = useStore(authCastillaLeonStore, (login) => login.authCastillaLeonToken);
  return useQuery(GET_SIEX_LOCATIONS, { variables: { region, reaToken }, fetchPolicy: 'network-only' });
}

/** The farms that the Swiss register has under the user's e-mail address */
export const useSwissLocations = () => useQuery(GET_SWISS_LOCATIONS, { fetchPolicy: 'network-only' });

const checkImported = (farm: { id: string } | undefined): { id: string } => {
  if (!farm) throw new Error('The server imported no farm');
  return farm;
};

export function useImportSiexLocation() {
  const [importFarm] = useMutation(IMPORT_SIEX_LOCATION);
  return async (farm: Omit<Api.ImportSiexLocationMutationVariables, 'reaToken'>, key: RecordKey) => {
    const { data } = await importFarm({ variables: { ...farm, reaToken: getToken() }, ...withRecordKey(key) });
    return checkImported(data?.importSiexLocation);
  };
}

export function useImportSwissLocation() {
  const [importFarm] = useMutation(IMPORT_SWISS_LOCATION);
  return async (variables: Api.ImportSwissLocationMutationVariables, key: RecordKey) => {
    const { data } = await importFarm({ variables, ...withRecordKey(key) });
    return checkImported(data?.importSwissLocation);
  };
}

// ---------------------------------------------------------------- a farm of the Spanish register

const useReImport = change(RE_IMPORT_SIEX_LOCATION, 'jobs', 'labels', 'farmSize', 'zones', 'economics', 'members');

/** Brings the farm up to date with the register. */
export function useReImportSiexLocation() {
  const client = useApolloClient();
  const locationId = useLocation().id;
  const reImport = useReImport();
  return async (): Promise<void> => {
    await reImport({ reaToken: getToken() });
    // The list of fields changes in one piece: nobody sees the farm without any.
    await client.query({ query: GET_FIELDS, variables: { locationId }, fetchPolicy: 'network-only' }).catch(noop);
  };
}

/** What the farm's official record book counts between two moments */
export const useGetCuadernoDashboard = (range: Pick<Api.CuadernoRequest, 'dateFrom' | 'dateTo'>) =>
  useQuery(GET_CUADERNO_DASHBOARD, {
    variables: { input: { locationId: useLocation().id, ...range } },
    fetchPolicy: 'cache-and-network',
  });

/** Those whom the register names with the farm, and who are no members of it yet. Other farms have none. */
export function useSiexMembers() {
  const { isSIEXLocation, isManager } = useUserData();
  return useQuery(GET_SIEX_MEMBERS, {
    variables: { locationId: useLocation().id, filterBy: { isImported: false } },
    fetchPolicy: 'cache-and-network',
    skip: !isSIEXLocation || !isManager,
  });
}

export const useInviteSiexMembers = change(INVITE_SIEX_MEMBERS, 'members');
