import { useApolloClient, useQuery } from '@apollo/client/react';
import { createContext, useContext, useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { setFarmCalendar } from '@/lib/farmCalendar';
import { noop } from '@/lib/values';
import { storage } from '@/platform/storage';
import { onWrittenElsewhere, tabMemory } from '@/platform/tabs';
import { atSignOut } from '../auth/atSignOut';
import { StartLoader } from '../auth/StartLoader';
import { onRefusal } from '../graphql/refusals';
import { useKeepFresh } from '../graphql/useKeepFresh';
import { GET_LOCATION, GET_LOCATIONS } from './documents';
import { chooseFarm, offerFarms, type UserLocation } from './farmChoice';
import { CURRENT_LOCATION_STORAGE_KEY } from './storageKey';

export type LocationContextValue = {
  /** The current farm; absent while the user has none. */
  userLocation: UserLocation | undefined;
  /** The farms that the user may switch to; absent until the first answer. */
  userLocations: UserLocation[] | undefined;
  currentLocationId: string | undefined;
  /** Settles once the choice is kept on the device. */
  setCurrentLocationId: (id: string) => Promise<void>;
  isUserLocationsLoading: boolean;
  refetchUserLocations: () => Promise<void>;
  firstLoadingLocations: boolean;
};

export const LocationContext = createContext<LocationContextValue | undefined>(undefined);

export const useLocationsContext = () => useContext(LocationContext);

/**
 * The current farm, for everything that is shown only while there is one. What also runs without a farm, such as the
 * onboarding, reads `userLocation` of `useLocationsContext`.
 */
export const useLocation = (): UserLocation => useLocationsContext()?.userLocation as UserLocation;

export const useUserLocations = () => useQuery(GET_LOCATIONS);

function useAvailableLocations() {
  const { data, previousData, loading, error, refetch } = useUserLocations();
  const answer = data ?? previousData;
  return {
    userLocations: answer && offerFarms(answer.locations),
    refetch: async () => void (await refetch()),
    firstLoading: loading && !answer,
    loading,
    error,
  };
}

/**
 * Where a tab of the browser keeps its farm once another one has chosen a different farm: a tab that lies behind may be ended, and
 * goes on later with the forms of its own farm. A new tab shows the farm that was chosen last.
 */
const OWN_LOCATION_KEY = 'ownLocationId';
const forgetOwn = () => tabMemory.remove(OWN_LOCATION_KEY).catch(noop);
let shownId: string | undefined;
onWrittenElsewhere(CURRENT_LOCATION_STORAGE_KEY, (_, id) => {
  if (id === null || id === shownId) void forgetOwn();
  else if (shownId) void tabMemory.set(OWN_LOCATION_KEY, shownId).catch(noop);
});
atSignOut(() => {
  shownId = undefined;
  return forgetOwn();
});

const readLocationId = async () =>
  (await tabMemory.get(OWN_LOCATION_KEY)) ?? (await storage.get(CURRENT_LOCATION_STORAGE_KEY));

function useCurrentLocationId() {
  const [isReady, setReady] = useState(false);
  const [currentLocationId, setId] = useState<string>();
  useEffect(() => {
    void readLocationId()
      .then((stored) => setId((chosen) => chosen ?? (stored || undefined)), noop)
      .then(() => setReady(true));
  }, []);
  const setCurrentLocationId = async (id: string) => {
    setId(id);
    await storage.set(CURRENT_LOCATION_STORAGE_KEY, id).catch(noop);
    await forgetOwn();
  };
  return { isReady, currentLocationId, setCurrentLocationId };
}

/** Others give him a farm, change his role on it, its seasons or its currency, or end his access. */
function useNewsOfFarms(read: () => Promise<void>, farmId = '') {
  const client = useApolloClient();
  const readRecord = async () => {
    const record = { query: GET_LOCATION, variables: { id: farmId } };
    if (client.readQuery(record)) await client.query({ ...record, fetchPolicy: 'network-only' });
  };
  useKeepFresh(() => Promise.all([read(), readRecord()]));
  const readNow = useEffectEvent(() => void read().catch(noop));
  useEffect(() => onRefusal(() => readNow()), []);
}

/** Whatever is drawn below writes days and times as the farm does. */
function useFarmCalendar(farm: UserLocation | undefined): void {
  'use no memo';
  setFarmCalendar(farm && { timeZone: farm.timeZone, isImperial: farm.isImperialUnitSystem });
}

/** Knows the user's farms and the one he works in, and remembers it. */
export function LocationProvider({ children }: { children: ReactNode }) {
  const { userLocations, refetch, firstLoading, loading, error } = useAvailableLocations();
  const { isReady, currentLocationId, setCurrentLocationId } = useCurrentLocationId();
  const userLocation = isReady && userLocations ? chooseFarm(userLocations, currentLocationId) : undefined;
  useNewsOfFarms(refetch, userLocation?.id);

  useFarmCalendar(userLocation);
  const chosenId = userLocation?.id;
  useEffect(() => {
    shownId = chosenId;
    if (chosenId && chosenId !== currentLocationId) void setCurrentLocationId(chosenId);
  }, [chosenId, currentLocationId]);

  // A list that is held stays in use when it can't be read again: there is no signal in many a field.
  if (!isReady || (error && !userLocations)) return <StartLoader error={error} onRetry={refetch} />;
  return (
    <LocationContext
      value={{
        userLocation,
        userLocations,
        currentLocationId,
        setCurrentLocationId,
        isUserLocationsLoading: loading,
        refetchUserLocations: refetch,
        firstLoadingLocations: firstLoading,
      }}
    >
      {children}
    </LocationContext>
  );
}
