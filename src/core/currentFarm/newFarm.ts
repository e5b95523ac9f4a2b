import { useAppNavigation } from '@/ui/navigation';
import { useApiErrorHandler } from '../graphql/useApiErrorHandler';
import { useLocationsContext } from './LocationProvider';

/** Reads the farm list again and makes the new farm the current one. Fails when the list can't be read. */
export function useSwitchToNewFarm() {
  const farms = useLocationsContext();
  return async (farmId: string): Promise<void> => {
    await farms?.refetchUserLocations();
    await farms?.setCurrentLocationId(farmId);
  };
}

/**
 * What follows once a farm was created or imported: it becomes the current one, and the app goes to its tabs. The form
 * is left in any case: the farm exists, and another press would create it again.
 */
export function useFarmCreated() {
  const switchToNewFarm = useSwitchToNewFarm();
  const navigation = useAppNavigation();
  const handleError = useApiErrorHandler();
  return async ({ id }: { id: string }): Promise<void> => {
    await switchToNewFarm(id).catch((error: unknown) => handleError(error, 'errors.api.message'));
    navigation.reset({ index: 0, routes: [{ name: 'Main' }] });
  };
}
