import { useRef, useState } from 'react';
import type { TextKey } from '@/i18n';
import { useApiErrorHandler } from './useApiErrorHandler';

/**
 * One save at a time: `saving` stays true until the last step has ended, and a failure shows one alert.
 * Leave the form inside the steps, after the server's answer, so that a failed save keeps what was typed.
 */
export function useSave() {
  const handleError = useApiErrorHandler();
  const [saving, setSaving] = useState(false);
  const running = useRef(false); // a second press can come before the button is drawn as disabled
  const save = async (steps: () => Promise<unknown>, messageKey: TextKey): Promise<void> => {
    if (running.current) return;
    running.current = true;
    setSaving(true);
    await steps().catch((error: unknown) => handleError(error, messageKey));
    running.current = false;
    setSaving(false);
  };
  return { saving, save };
}
