import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { supportChat } from '@/platform/supportChat';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { hitSlop } from '@/ui/touch/hitSlop';
import { useAuth } from './useAuth';

/** The header's menu on screens that somebody without a farm meets. */
export function SignOutDropdown() {
  const { t } = useIntl();
  const { onSignOut, processing } = useAuth();
  const openChat = () => void supportChat.openMessageComposer().catch(noop);
  return (
    <DropdownTrigger
      hitSlop={hitSlop(12)}
      options={[
        { label: t('labels.signOut'), disabled: processing, onChoose: () => void onSignOut() },
        ...(supportChat.isSetUp ? [{ label: t('labels.supportChat'), onChoose: openChat }] : []),
      ]}
    />
  );
}
