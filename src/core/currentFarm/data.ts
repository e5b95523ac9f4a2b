import { useApolloClient, useMutation, useQuery } from '@apollo/client/react';
import { useEffect } from 'react';
import { noop } from '@/lib/values';
import { device } from '@/platform/device';
import type * as Api from '../graphql/api';
import { changeAtOnce, inTurn } from '../graphql/inTurn';
import { useApiErrorHandler } from '../graphql/useApiErrorHandler';
import { AS_IT_IS_NOW } from '../graphql/useEditedRecord';
import { AccountRoleEnum } from '../schema/enums';
import {
  CREATE_LOCATION,
  GET_ACCOUNT_LOCATION_SETTINGS,
  GET_LOCATION,
  GET_LOCATIONS,
  UPDATE_ACCOUNT_LOCATION_SETTING,
  UPDATE_LOCATION,
} from './documents';
import { DEFAULT_AREA_UNIT } from './defaultAreaUnit';
import type { UserLocation } from './farmChoice';
import { useLocation, useLocationsContext } from './LocationProvider';
import { isManagement } from './permissions';

type FarmQueryOptions = Partial<useQuery.Options<Api.LocationQuery, Api.LocationQueryVariables>>;

/** The whole record of the current farm; by itself only for those who manage it. */
export function useLocationQuery(options?: FarmQueryOptions) {
  const farm = useLocationsContext()?.userLocation;
  return useQuery(GET_LOCATION, {
    variables: { id: farm?.id ?? '' },
    skip: !farm || !isManagement(farm.relation),
    ...options,
  });
}

/** Asks the server for the farm's record as it is now. */
export function useReadLocation() {
  const client = useApolloClient();
  const { id } = useLocation();
  return async (): Promise<Api.LocationFragment | null | undefined> =>
    (await client.query({ query: GET_LOCATION, variables: { id }, ...AS_IT_IS_NOW })).data?.location;
}

/** The farm as a change of it is sent: lay the changed fields over it. */
export const makeLocationInput = (farm: Api.LocationFragment): Api.LocationInput => ({
  name: farm.name,
  orgNumber: farm.orgNumber,
  businessName: farm.businessName,
  address: farm.address,
  city: farm.city,
  zip: farm.zip,
  country: farm.country,
  areaUnit: farm.areaUnit ?? DEFAULT_AREA_UNIT,
  timeZone: farm.timeZone,
  hideProductInventoryPopup: farm.hideProductInventoryPopup,
  seasonCutoffDate: farm.seasonCutoffDate,
});

/** Afterwards the caller reads the farm list again and switches to the new farm. */
export const useCreateLocation = () => useMutation(CREATE_LOCATION)[0];

export const useUpdateLocationMutation = () => useMutation(UPDATE_LOCATION)[0];

/** Changes the current farm. The farm list, held apart from the farm's record, follows. */
export function useUpdateLocation() {
  const farmId = useLocation()?.id;
  const [update] = useMutation(UPDATE_LOCATION, {
    update(cache, { data }) {
      if (!data) return;
      const { id, name, areaUnit, country } = data.updateLocation;
      const update = (farm: UserLocation) => (farm.id === id ? { ...farm, name, areaUnit, country } : farm);
      cache.updateQuery({ query: GET_LOCATIONS }, (held) => held && { locations: held.locations.map(update) });
    },
  });
  return (input: Api.LocationInput) => inTurn(`farm ${farmId}`, () => update({ variables: { id: farmId, input } }));
}

/** What the user wants to see on this farm's map. */
export const useGetAccountLocationSetting = () =>
  useQuery(GET_ACCOUNT_LOCATION_SETTINGS, { variables: { locationId: useLocation().id } });

const useUpdateAccountLocationSetting = () => useMutation(UPDATE_ACCOUNT_LOCATION_SETTING)[0];

type MapSetting = NonNullable<Api.GetAccountLocationSettingQuery['getAccountLocationSetting']>;

/** Changes the map at once, and back again if the server can't be reached. */
export function useAccountLocationSettingHandler() {
  const locationId = useLocation()?.id;
  const handleError = useApiErrorHandler();
  const client = useApolloClient();
  const update = useUpdateAccountLocationSetting();
  const held = { query: GET_ACCOUNT_LOCATION_SETTINGS, variables: { locationId } };
  return ({ monitoringNotes, hazardNotes }: MapSetting): Promise<void> => {
    const input = { monitoringNotes, hazardNotes };
    return changeAtOnce(
      client,
      held,
      () => ({ getAccountLocationSetting: input }),
      () =>
        update({
          variables: { locationId, input },
          update: (cache, { data }) => {
            const getAccountLocationSetting = data?.updateAccountLocationSetting ?? null;
            cache.writeQuery({ ...held, data: { getAccountLocationSetting } });
          },
        }),
    ).catch((error: unknown) => handleError(error, 'errors.updateLocationSettings.message'));
  };
}

/** The owner's device fills in the farm's time zone, once: the farm keeps it wherever he travels. */
export function useSyncLocationTimeZone(): void {
  const role = useLocationsContext()?.userLocation?.relation;
  const { data } = useLocationQuery({ skip: role !== AccountRoleEnum.Farmer });
  const update = useUpdateLocationMutation();
  const farm = data?.location;
  useEffect(() => {
    if (farm?.timeZone !== null) return;
    const timeZone = device.getTimeZone(farm.country);
    if (!timeZone) return;
    const input = { ...makeLocationInput(farm), timeZone };
    inTurn(`farm ${farm.id}`, () => update({ variables: { id: farm.id, input } })).catch(noop);
  }, [farm, update]);
}
