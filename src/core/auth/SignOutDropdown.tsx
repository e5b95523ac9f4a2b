import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { supportChat } from '@/platform/supportChat';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { hitSlop } from '@/ui/touch/hitSlop';
import { useAuth } from './useAuth';

/** The header's menu on screens that somebody without a farm meets. */
export function SignOutDropdown() {
  const { t } = useIntl();
  const { hideDropdown } = useDropdownControls();
  const { onSignOut, processing } = useAuth();
  const signOut = () => {
    hideDropdown();
    void onSignOut();
  };
  const openChat = () => {
    hideDropdown();
    setTimeout(() => void supportChat.openMessageComposer().catch(noop)); // once the menu has closed
  };
  return (
    <DropdownTrigger
      hitSlop={hitSlop(12)}
      options={[
        { label: t('labels.signOut'), disabled: processing, pressHandler: signOut },
        ...(supportChat.isSetUp ? [{ label: t('labels.supportChat'), pressHandler: openChat }] : []),
      ]}
    />
  );
}
