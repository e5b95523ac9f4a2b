import { AccountRoleEnum, LocationTypeEnum } from '../schema/enums';

const { Farmer, Manager, Advisor, Driver } = AccountRoleEnum;

/** The owner or a manager. */
export const isManagement = (role: AccountRoleEnum | undefined): boolean => role === Farmer || role === Manager;

/** What the user may do on a farm. Screens read these flags and never test roles themselves. */
export function getUserPermissions(farm: { relation: AccountRoleEnum; type: LocationTypeEnum } | undefined) {
  const role = farm?.relation;
  const isManager = isManagement(role);
  const isNotCrew = farm !== undefined && role !== Driver;
  // The other farms take their fields and causes from a national registry.
  const isOpenFarm = farm?.type === LocationTypeEnum.Global || farm?.type === LocationTypeEnum.SWISS;
  return {
    canManageFarm: isManager,
    canViewHarvest: isManager,
    canCreateField: isManager && isOpenFarm,
    canEditField: isManager,
    canEditMapField: isManager && isOpenFarm,
    canReplantField: isManager && isOpenFarm,
    canDeleteField: isManager && isOpenFarm,
    canCreateJob: isManager,
    canEditJob: isManager,
    canViewJobProgress: farm !== undefined && role !== Advisor,
    canRecommendJob: role === Advisor,
    canViewCustomJobTypes: isNotCrew,
    canViewCauses: isNotCrew,
    canCreateCause: isNotCrew && isOpenFarm,
    canEditCause: isNotCrew && isOpenFarm,
    canRemoveCause: false,
    canCreateEquipment: isManager,
    canViewTimesheet: isManager || role === Driver,
    canViewProducts: isNotCrew,
    canCreateGovernmentTreatments: isManager || role === Advisor,
  };
}

export type UserPermissions = ReturnType<typeof getUserPermissions>;
