import type { TypedDocumentNode } from '@apollo/client';
import { useApolloClient, useQuery } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import { WeatherStationTypeEnum } from '@/core/schema/enums';
import {
  ADD_METOS_CREDENTIALS,
  ADD_SENCROP_EMAIL,
  ADD_WEATHER_LINK_CREDENTIALS,
  GET_ALL_WEATHER_STATIONS_CREDENTIALS,
  GET_LIST_METOS_CREDENTIALS,
  GET_LIST_SENCROP_EMAILS,
  GET_LIST_WEATHER_LINK_CREDENTIALS,
  GET_WEATHER_STATIONS,
  REMOVE_METOS_CREDENTIALS,
  REMOVE_SENCROP_EMAIL,
  REMOVE_WEATHER_LINK_CREDENTIALS,
} from './documents';

/** Opens the grower's own account at a provider. `values` are what he typed, in the order of the form. */
export type StationAccess = { id: string; values: string[] };

type OnFarm = { locationId: string };

/** How one provider's access is read, added and removed. */
const provider = <Data, Added extends OnFarm, Removed extends OnFarm>(operations: {
  list: TypedDocumentNode<Data, OnFarm>;
  read: (data: Data) => StationAccess[];
  add: TypedDocumentNode<unknown, Added>;
  toAdd: (values: string[]) => Omit<Added, 'locationId'>;
  remove: TypedDocumentNode<unknown, Removed>;
  toRemove: (id: string) => Omit<Removed, 'locationId'>;
}) => operations as unknown as Provider;

type Provider = {
  list: TypedDocumentNode<object, OnFarm>;
  read: (data: object) => StationAccess[];
  add: TypedDocumentNode;
  toAdd: (values: string[]) => object;
  remove: TypedDocumentNode;
  toRemove: (id: string) => object;
};

const PROVIDERS: Record<WeatherStationTypeEnum, Provider> = {
  [WeatherStationTypeEnum.WeatherLink]: provider({
    list: GET_LIST_WEATHER_LINK_CREDENTIALS,
    read: ({ listWeatherLinkCredentials }) =>
      listWeatherLinkCredentials.map(({ id, apiKey, apiSecret }) => ({ id, values: [apiKey ?? '', apiSecret ?? ''] })),
    add: ADD_WEATHER_LINK_CREDENTIALS,
    toAdd: ([apiKey, apiSecret]) => ({ input: { apiKey, apiSecret } }),
    remove: REMOVE_WEATHER_LINK_CREDENTIALS,
    toRemove: (id) => ({ id }),
  }),
  [WeatherStationTypeEnum.Sencrop]: provider({
    list: GET_LIST_SENCROP_EMAILS,
    read: ({ listSencropEmails }) => listSencropEmails.map((email) => ({ id: email, values: [email] })),
    add: ADD_SENCROP_EMAIL,
    toAdd: ([email]) => ({ email }),
    remove: REMOVE_SENCROP_EMAIL,
    toRemove: (email) => ({ email }),
  }),
  [WeatherStationTypeEnum.Metos]: provider({
    list: GET_LIST_METOS_CREDENTIALS,
    read: ({ listMetosCredentials }) =>
      listMetosCredentials.map(({ id, publicKey, privateKey }) => ({
        id,
        values: [publicKey ?? '', privateKey ?? ''],
      })),
    add: ADD_METOS_CREDENTIALS,
    toAdd: ([publicKey, privateKey]) => ({ input: { publicKey, privateKey } }),
    remove: REMOVE_METOS_CREDENTIALS,
    toRemove: (id) => ({ id }),
  }),
};

/** Which providers the farm is connected to. Asks each time: another device may have changed it. */
export function useGetConnectedWeatherStationProviders() {
  const { data, error, refetch } = useQuery(GET_ALL_WEATHER_STATIONS_CREDENTIALS, {
    variables: { locationId: useLocation().id },
    fetchPolicy: 'network-only',
  });
  const types = Object.values(WeatherStationTypeEnum);
  return { providers: data && types.filter((type) => PROVIDERS[type].read(data).length > 0), error, refetch };
}

const getFailure = (results: PromiseSettledResult<unknown>[]): unknown =>
  results.find((result) => result.status === 'rejected')?.reason;

/** The farm's access to its account at one provider: one at a time. */
export function useStationAccess(type: WeatherStationTypeEnum) {
  const client = useApolloClient();
  const variables = { locationId: useLocation().id };
  const { list, read, add, toAdd, remove, toRemove } = PROVIDERS[type];
  const { data, error, refetch } = useQuery(list, { variables });

  /** Another device may have changed it. Without a signal nothing is begun. */
  const readStored = async () => read((await refetch()).data!);
  const stationsChange = { refetchQueries: [GET_WEATHER_STATIONS, list].map((query) => ({ query, variables })) };
  const removeAll = (accesses: StationAccess[]) =>
    Promise.allSettled(
      accesses.map(({ id }) =>
        client.mutate({ mutation: remove, variables: { ...variables, ...toRemove(id) }, ...stationsChange }),
      ),
    );

  return {
    stored: data && read(data),
    error,
    refetch,

    /**
     * Puts a new access in the place of all stored ones, and gives the reason if one of these could not be removed. They
     * go last: whether the provider refuses the new one or the line breaks, the farm has one that works.
     */
    async connect(typed: string[]): Promise<unknown> {
      const values = typed.map((value) => value.trim()); // the server keeps an address without its blanks
      const stored = await readStored();
      await client.mutate({ mutation: add, variables: { ...variables, ...toAdd(values) }, ...stationsChange });
      const [account] = values; // the same one may have got a new secret
      return getFailure(await removeAll(stored.filter((access) => access.values[0] !== account)));
    },

    async disconnect(): Promise<void> {
      const failure = getFailure(await removeAll(await readStored()));
      if (failure) throw failure;
    },
  };
}
