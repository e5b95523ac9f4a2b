import type * as Api from '@/core/graphql/api';
import { type LocationMember, splitName } from '@/farm/members/logic';
import { isEmail } from '@/lib/text';

export type Invitation = Api.AccountInput & { email: string };

/** What is sent; null as long as there is no address. */
export const makeInvitation = (name: string, email: string): Invitation | null =>
  isEmail(email) ? { ...splitName(name), email: email.trim() } : null;

export const isMember = (members: readonly LocationMember[], email: string): boolean =>
  members.some(({ account }) => account.email?.toLowerCase() === email.toLowerCase());
