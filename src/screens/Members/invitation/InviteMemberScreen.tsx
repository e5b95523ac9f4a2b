import { RoleChoice } from '@/farm/members/RoleChoice';
import type { ScreenProps } from '@/ui/navigation';

/** What somebody new is to be on the farm */
export function InviteMemberScreen({
  navigation,
  route: { name, params },
}: ScreenProps<'InviteMember'> | ScreenProps<'InviteMemberModal'>) {
  const isModal = name === 'InviteMemberModal';
  return (
    <RoleChoice
      isModal={isModal}
      offered={params?.availableRolesForAssign}
      onChosen={(memberType) =>
        navigation.navigate(isModal ? 'CompleteMemberInvitationModal' : 'CompleteMemberInvitation', {
          memberType,
          onDone: params?.onDone,
        })
      }
    />
  );
}
