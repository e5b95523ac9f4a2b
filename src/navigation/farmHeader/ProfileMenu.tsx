import { useLocationPermissions } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { supportChat } from '@/platform/supportChat';
import { calculateDropdownWidth } from '@/ui/forms/dropdown/calculateDropdownWidth';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { hitSlop } from '@/ui/touch/hitSlop';
import { useAppNavigation } from '@/ui/navigation';
import { getInitials, UserPic } from '@/ui/people/UserPic';

/** The user's picture. Who manages the farm gets a menu with the support chat; otherwise it leads to the profile. */
export function ProfileMenu() {
  const { t } = useIntl();
  const profile = useProfile();
  const { canManageFarm } = useLocationPermissions();
  const hasMenu = canManageFarm && supportChat.isSetUp;
  const navigation = useAppNavigation();
  const openProfile = () => navigation.navigate('Profile');
  const options = [
    { label: t('profile.tabName'), onChoose: openProfile },
    { label: t('labels.supportChat'), onChoose: () => void supportChat.openMessenger().catch(noop) },
  ];
  return (
    <DropdownTrigger
      options={options}
      dropdownWidth={calculateDropdownWidth(options)}
      hitSlop={hitSlop(12, 8, 12, 0)}
      accessibilityLabel={`${t('profile.tabName')} ${getInitials(profile)}`}
      {...(!hasMenu && { onPress: openProfile })}
    >
      <UserPic user={profile} />
    </DropdownTrigger>
  );
}
