import type { UserLocation } from '@/core/currentFarm';
import { compareNames } from '@/i18n';
import { formatUserName } from '@/ui/people/UserPic';

/** By name, and with the owner's name unless the user is the owner. */
export const listFarms = (farms: readonly UserLocation[] = [], userId: string) =>
  [...farms]
    .sort((a, b) => compareNames(a.name, b.name))
    .map((farm) => {
      const { owner } = farm;
      const isOther = owner && owner.id !== userId;
      return { ...farm, subtitle: isOther ? formatUserName(owner.firstName, owner.lastName, owner.email) : undefined };
    });
