import { useApolloClient, useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { changeLatest } from '@/core/graphql/changeLatest';
import { inTurn, showMeanwhile } from '@/core/graphql/inTurn';
import { startEdits } from '@/core/graphql/startEdits';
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

/** The boundary is one value: an outline that a colleague has drawn is none that the zone has beside another one. */
function toValues(zone: IrrigationZone, drawn?: Api.GeometryInput[]) {
  const { geometryInputs, ...input } = makeZoneInput(zone, drawn);
  return { ...input, boundary: { geometryInputs } };
}

/**
 * Changes a zone as it was `held` by whoever changes it. What can be seen of it changes at once, and back when that fails.
 * One change goes after the other, each laid over the zone as it is by then.
 */
export function useChangeIrrigationZone(held: IrrigationZone) {
  const { id } = held;
  const client = useApolloClient();
  const update = useUpdateIrrigationZone();
  const list = { query: GET_IRRIGATION_ZONES, variables: { locationId: useLocation().id } };

  const read = async () => {
    // Not through the cache: there the changes that wait lie over it.
    const { data } = await client.query({ ...list, ...AS_IT_IS_NOW, fetchPolicy: 'no-cache' });
    if (data) client.writeQuery({ ...list, data }); // below them, so that a refused change leaves the page as it is now
    return data?.getIrrigationZones.find((zone) => zone.id === id);
  };
  const getChanges = startEdits(toValues(held));
  return ({ geometryInputs, ...shown }: ZoneChanges): Promise<IrrigationZone> => {
    const edited = toValues({ ...held, ...shown }, geometryInputs);
    const change = (zones: readonly IrrigationZone[]) =>
      zones.map((zone) => (zone.id === id ? { ...zone, ...shown } : zone));
    return showMeanwhile(
      client.cache,
      (cache) =>
        void cache.updateQuery(list, (data) => data && { getIrrigationZones: change(data.getIrrigationZones) }),
      () =>
        inTurn(`irrigation zone ${id}`, () =>
          changeLatest(read, (latest) => {
            const now = toValues(latest);
            const { boundary, ...input } = { ...now, ...getChanges(edited, now) };
            return update({ id, input: { ...input, ...boundary } });
          }),
        ),
    );
  };
}
