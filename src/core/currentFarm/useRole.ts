import { AccountRoleEnum, LocationTypeEnum } from '../schema/enums';
import { useLocationsContext } from './LocationProvider';
import { getUserPermissions, isManagement, type UserPermissions } from './permissions';

export const useLocationPermissions = (): UserPermissions => getUserPermissions(useLocationsContext()?.userLocation);

export function useUserData() {
  const farm = useLocationsContext()?.userLocation;
  return {
    isManager: isManagement(farm?.relation),
    isAdvisor: farm?.relation === AccountRoleEnum.Advisor,
    isDriver: farm?.relation === AccountRoleEnum.Driver,
    isSIEXLocation: farm?.type === LocationTypeEnum.SIEX,
  };
}

export const useLocationType = (): LocationTypeEnum | undefined => useLocationsContext()?.userLocation?.type;

export function useLocationTypeCheck() {
  const type = useLocationType();
  return {
    isGlobalLocation: type === LocationTypeEnum.Global,
    isSwissLocation: type === LocationTypeEnum.SWISS,
    isSIEXLocation: type === LocationTypeEnum.SIEX,
  };
}
