import { AccountRoleEnum } from '@/core/schema/enums';

/** What somebody can be invited for. `textPath` names the texts, `title` that of the form. */
export const INVITATIONS = [
  { memberType: AccountRoleEnum.Driver, textPath: 'crew' },
  { memberType: AccountRoleEnum.Advisor, textPath: 'advisor' },
  { memberType: AccountRoleEnum.Manager, textPath: 'manager' },
] as const;
