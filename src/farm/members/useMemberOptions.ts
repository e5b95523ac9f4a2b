import { compareNames } from '@/i18n';
import type { OptionEntry } from '@/ui/forms/options/options';
import { formatUserName } from '@/ui/people/UserPic';
import { useRegisteredMembers } from './data';

/** The people by whom lists can be filtered, by name */
export function useMemberOptions(): OptionEntry[] {
  const members = useRegisteredMembers().map(({ account }) => ({
    id: account.id,
    value: formatUserName(account.firstName, account.lastName, account.email),
  }));
  return members.sort((a, b) => compareNames(a.value, b.value));
}
