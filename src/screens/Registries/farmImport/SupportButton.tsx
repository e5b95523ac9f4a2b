import { noop } from '@/lib/values';
import { openUrl } from '@/platform/links';
import { SUPPORT_EMAIL } from '@/platform/settings/contact';
import { supportChat } from '@/platform/supportChat';
import { OutlinedPrimaryButton } from '@/ui/controls/buttons';

/** Where there is no chat, a mail does it: whoever stands here has no other way on. */
const askForHelp = () => (supportChat.isSetUp ? supportChat.openMessenger() : openUrl(`mailto:${SUPPORT_EMAIL}`));

export const SupportButton = ({ children }: { children: string }) => (
  <OutlinedPrimaryButton onPress={() => void askForHelp().catch(noop)}>{children}</OutlinedPrimaryButton>
);
