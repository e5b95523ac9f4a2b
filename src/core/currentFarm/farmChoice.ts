import { compareNames } from '@/i18n';
import type * as Api from '../graphql/api';
import { AccountRoleEnum } from '../schema/enums';

/** A farm as one of the signed-in user's own: with his role there. */
export type UserLocation = Api.GetLocationsQuery['locations'][number];

/** The strongest first. Administrators don't work on a farm. */
const ROLES: AccountRoleEnum[] = [
  AccountRoleEnum.Farmer,
  AccountRoleEnum.Manager,
  AccountRoleEnum.Advisor,
  AccountRoleEnum.Driver,
];

/** One entry a farm, with the strongest of the user's roles: an owner may also be listed as his own crew. */
export function offerFarms(entries: readonly UserLocation[]): UserLocation[] {
  const farms = new Map<string, UserLocation>();
  for (const role of ROLES)
    for (const entry of entries) if (entry.relation === role && !farms.has(entry.id)) farms.set(entry.id, entry);
  return entries.filter((entry) => farms.get(entry.id) === entry).sort((a, b) => compareNames(a.name, b.name));
}

/** The farm chosen last; if it is gone, one of the user's own, else the first. */
export const chooseFarm = (farms: readonly UserLocation[], chosenId: string | undefined): UserLocation | undefined =>
  farms.find((farm) => farm.id === chosenId) ??
  farms.find((farm) => farm.relation === AccountRoleEnum.Farmer) ??
  farms[0];
