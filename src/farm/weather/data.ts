import { useMutation, useQuery } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { type RecordKey, withRecordKey } from '@/core/graphql/recordKeys';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { CREATE_ORDER_WEATHER_STATION, GET_WEATHER_STATIONS } from './documents';
import { findClosestStations } from './stations';
import { useDevicePosition } from './useDevicePosition';

/** The farm's stations with what they measured last */
export const useWeatherStations = () => useQuery(GET_WEATHER_STATIONS, { variables: { locationId: useLocation().id } });

const NOWHERE = { latitude: 0, longitude: 0 };

/** Whoever looks at it for longer sees what is true then: the wind of this morning says nothing about now. */
export const WEATHER_LASTS_MS = 5 * 60_000;

/** The nearest stations that can tell whether to spray. As long as nobody knows where the device is, some of them. */
export function useClosestWeatherStations() {
  const { data } = useQuery(GET_WEATHER_STATIONS, {
    variables: { locationId: useLocation().id },
    fetchPolicy: 'cache-and-network',
    pollInterval: WEATHER_LASTS_MS,
  });
  const place = useDevicePosition(WEATHER_LASTS_MS) ?? NOWHERE; // who fills his tank in the yard sprays elsewhere
  const now = useCurrentDate();
  return findClosestStations(data?.listWeatherStations ?? [], place, now);
}

export function useCreateOrderWeatherStation() {
  const locationId = useLocation().id;
  const [order] = useMutation(CREATE_ORDER_WEATHER_STATION);
  return (input: Api.OrderWeatherStationInput, key: RecordKey) =>
    order({ variables: { locationId, input }, ...withRecordKey(key) });
}
