import { noop } from '@/lib/values';
import { supportChat } from '@/platform/supportChat';
import { OutlinedPrimaryButton } from '@/ui/controls/buttons';

/** Leads to the support chat, where there is one */
export const SupportButton = ({ children }: { children: string }) =>
  supportChat.isSetUp && (
    <OutlinedPrimaryButton onPress={() => void supportChat.openMessenger().catch(noop)}>
      {children}
    </OutlinedPrimaryButton>
  );
