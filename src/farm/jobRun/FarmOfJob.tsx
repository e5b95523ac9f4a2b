import { use, type ReactNode } from 'react';
import { LocationContext, type UserLocation } from '@/core/currentFarm';
import { useJobTrackingStore } from './store';

/** Gives all inside it this farm, with the user's rights and units there. Without one it is the current one. */
export function WithFarm({ farm, children }: { farm: UserLocation | null | undefined; children: ReactNode }) {
  const app = use(LocationContext);
  const value = app && farm ? { ...app, userLocation: farm, currentLocationId: farm.id } : app;
  return <LocationContext value={value}>{children}</LocationContext>;
}

/** For all that deals with the running job: its driver may look at another farm meanwhile. */
export function FarmOfJob({ children }: { children: ReactNode }) {
  const farms = use(LocationContext)?.userLocations;
  const held = useJobTrackingStore(({ farm }) => farm);
  return <WithFarm farm={farms?.find(({ id }) => id === held?.id) ?? held}>{children}</WithFarm>;
}
