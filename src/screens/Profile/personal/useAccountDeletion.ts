import { useState } from 'react';
import { mayLeave, useAuth } from '@/core/auth';
import { useDeleteAccount } from '@/core/profile';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { askToConfirm } from '@/ui/askToConfirm';

/** Ends the user's account, and his session with it. Where he stays signed in all the same, he can sign out again. */
export function useAccountDeletion() {
  const { t } = useIntl();
  const deleteAccount = useDeleteAccount();
  const { onAccountDeleted } = useAuth();
  const [step, setStep] = useState<'shown' | 'deleting' | 'deleted'>('shown');

  const signOut = async () => {
    setStep('deleting');
    await onAccountDeleted().catch(noop); // he can try again
    setStep('deleted');
  };
  const remove = async () => {
    setStep('deleting');
    try {
      if (!(await mayLeave())) return setStep('shown'); // work that only this device has
      await deleteAccount();
    } catch (error) {
      showAlert(t('errors.generic.title'), (error as Error).message);
      return setStep('shown');
    }
    await signOut();
  };
  const askToDelete = () =>
    askToConfirm('deleteAccountWarning', () => askToConfirm('deleteAccountConfirm', () => void remove()));
  return { step, askToDelete, signOut };
}
