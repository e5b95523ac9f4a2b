import type { AccountRoleEnum } from '@/core/schema/enums';
import type { TextKey } from '@/i18n';

/** What somebody is on a farm */
export const roleTexts: Record<AccountRoleEnum, TextKey> = {
  FARMER: 'location.role.FARMER',
  MANAGER: 'location.role.MANAGER',
  ADVISOR: 'location.role.ADVISOR',
  DRIVER: 'location.role.DRIVER',
  ADMIN: 'dataSharing.companyRole.ADMIN',
};
