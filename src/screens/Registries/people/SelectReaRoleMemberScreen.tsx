import { RoleChoice } from '@/farm/members/RoleChoice';
import type { ScreenProps } from '@/ui/navigation';

/** What somebody whom the register names is to be on the farm */
export const SelectReaRoleMemberScreen = ({ navigation, route }: ScreenProps<'SelectReaRoleMember'>) => (
  <RoleChoice onChosen={(memberType) => navigation.navigate('SaveReaMember', { ...route.params, memberType })} />
);
