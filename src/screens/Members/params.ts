import type { AccountRoleEnum } from '@/core/schema/enums';
import type { FarmPerson } from '@/farm/members/logic';
import type { InvitedRole } from '@/farm/members/RoleChoice';

/** Follows a sent invitation. Without it the list of members does. */
type WhatFollows = { onDone?: () => void };

export type InviteMemberParams = WhatFollows & {
  /** Whom the caller has a use for; without it, everybody who can be invited */
  availableRolesForAssign?: ReadonlySet<AccountRoleEnum>;
};
export type CompleteMemberInvitationParams = WhatFollows & { memberType: InvitedRole };
export type EditMemberParams = { member: FarmPerson };
