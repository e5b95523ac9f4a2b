import { useSave } from '@/core/graphql/useSave';
import { AccountRoleEnum } from '@/core/schema/enums';
import { useDeactivateMember } from '@/farm/members/data';
import type { FarmPerson } from '@/farm/members/logic';
import { useChangeRole } from '@/farm/members/roleChanges';
import { useIntl } from '@/i18n';
import { askToConfirm } from '@/ui/askToConfirm';
import { Spinner } from '@/ui/feedback/Spinner';
import { calculateDropdownWidth } from '@/ui/forms/dropdown/calculateDropdownWidth';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { useAppNavigation } from '@/ui/navigation';

const ROLE_CHANGES = [
  [AccountRoleEnum.Manager, 'changeToManager'],
  [AccountRoleEnum.Advisor, 'changeToAdvisor'],
  [AccountRoleEnum.Driver, 'changeToCrew'],
] as const;
type OptionName = (typeof ROLE_CHANGES)[number][1] | 'viewInfo' | 'deactivateAccount';

/** A look at a member, another role for him, and the end of his time on the farm */
export function MemberMenu({ member }: { member: FarmPerson }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const changeRole = useChangeRole();
  const deactivate = useDeactivateMember();
  const { saving, save } = useSave();

  const { account, roles } = member;
  const option = (name: OptionName, act: () => unknown) => ({
    label: t(`profile.farmDetails.manageMembers.menu.${name}`),
    onChoose: () => void act(),
  });
  const remove = () =>
    askToConfirm('deactivateAccount', () =>
      save(() => deactivate({ accountId: account.id }), 'errors.deactivateAccount.message'),
    );
  const changes = ROLE_CHANGES.filter(([role]) => roles.join() !== role).map(([role, name]) =>
    option(name, () => save(() => changeRole(member, role), 'errors.invitePeople.message')),
  );
  const options = [
    option('viewInfo', () => navigation.navigate('EditMemberModal', { member })),
    { divider: true },
    ...(account.isPending ? [] : [...changes, { divider: true }]),
    { ...option('deactivateAccount', remove), style: 'danger' as const },
  ];
  return (
    <DropdownTrigger options={options} dropdownWidth={calculateDropdownWidth(options)} disabled={saving}>
      {saving ? <Spinner size="small" /> : undefined}
    </DropdownTrigger>
  );
}
