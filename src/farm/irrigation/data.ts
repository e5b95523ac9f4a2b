import { useApolloClient, useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { changeLatest } from '@/core/graphql/changeLatest';
import { inTurn, showMeanwhile } from '@/core/graphql/inTurn';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { readFromList } from '@/core/readNow';
import {
  CREATE_IRRIGATION_ZONE,
  CREATE_VALVE,
  DELETE_IRRIGATION_ZONE,
  GET_IRRIGATION_ZONES,
  GET_VALVES,
  UPDATE_IRRIGATION_ZONE,
  UPDATE_VALVE,
} from './documents';
import { makeZoneInput, type ZoneChanges } from './zoneInput';

export type IrrigationZone = Api.IrrigationZoneFragment;
export type Valve = Api.ValveFragment;

/** `zones` is missing until they are read: a farm without any has an empty list. */
export function useIrrigationZonesData() {
  const variables = { locationId: useLocation().id };
  const { data, error, refetch } = useQuery(GET_IRRIGATION_ZONES, { variables });
  return { zones: data?.getIrrigationZones, error, refetch };
}

export function useValves() {
  const { data, error, refetch } = useQuery(GET_VALVES, { variables: { locationId: useLocation().id } });
  return { valves: data?.getValves, error, refetch };
}

export const useReadValve = readFromList(GET_VALVES, (data) => data.getValves);

// Lists of jobs tell what their zones take of each product.
export const useCreateIrrigationZone = change(CREATE_IRRIGATION_ZONE, 'zones');
const useUpdateIrrigationZone = change(UPDATE_IRRIGATION_ZONE, 'jobs');
export const useDeleteIrrigationZone = change(DELETE_IRRIGATION_ZONE, 'zones', 'jobs');
export const useCreateValve = change(CREATE_VALVE, 'valves');
export const useUpdateValve = change(UPDATE_VALVE, 'jobs');

/**
 * Changes a zone. What can be seen of it changes at once, and back when that fails. One change goes after the other, each
 * laid over the zone as it is by then.
 */
export function useChangeIrrigationZone(id: string) {
  const client = useApolloClient();
  const update = useUpdateIrrigationZone();
  const list = { query: GET_IRRIGATION_ZONES, variables: { locationId: useLocation().id } };

  const read = async () => {
    // Not through the cache: there the changes that wait lie over it.
    const { data } = await client.query({ ...list, ...AS_IT_IS_NOW, fetchPolicy: 'no-cache' });
    return data?.getIrrigationZones.find((zone) => zone.id === id);
  };
  return ({ geometryInputs, ...shown }: ZoneChanges): Promise<IrrigationZone> => {
    const change = (zones: readonly IrrigationZone[]) =>
      zones.map((zone) => (zone.id === id ? { ...zone, ...shown } : zone));
    return showMeanwhile(
      client.cache,
      (cache) =>
        void cache.updateQuery(list, (data) => data && { getIrrigationZones: change(data.getIrrigationZones) }),
      () =>
        inTurn(`irrigation zone ${id}`, () =>
          changeLatest(read, (latest) => update({ id, input: makeZoneInput({ ...latest, ...shown }, geometryInputs) })),
        ),
    );
  };
}
