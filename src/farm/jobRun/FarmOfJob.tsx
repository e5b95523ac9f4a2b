import { use, type ReactNode } from 'react';
import { LocationContext } from '@/core/currentFarm';
import { useJobTrackingStore } from './store';

/**
 * Gives all that deals with the running job the farm of that job, with the user's rights and units there: he may look at
 * another farm meanwhile. Without a running job it is the current one.
 */
export function FarmOfJob({ children }: { children: ReactNode }) {
  const app = use(LocationContext);
  const held = useJobTrackingStore(({ farm }) => farm);
  const farm = app?.userLocations?.find(({ id }) => id === held?.id) ?? held;
  const value = app && farm ? { ...app, userLocation: farm, currentLocationId: farm.id } : app;
  return <LocationContext value={value}>{children}</LocationContext>;
}
