import { useRef, useState } from 'react';
import type { TextKey } from '@/i18n';
import { newRecordKey, type RecordKey } from './recordKeys';
import { useApiErrorHandler } from './useApiErrorHandler';

/**
 * One save at a time: `saving` stays true until the last step has ended, and a failure shows one alert.
 * Leave the form inside the steps, after the server's answer, so that a failed save keeps what was typed.
 * The steps are given the key of the record that this form makes. It stays until all of them have succeeded.
 */
export function useSave() {
  const handleError = useApiErrorHandler();
  const [saving, setSaving] = useState(false);
  const running = useRef(false); // a second press can come before the button is drawn as disabled
  const recordKey = useRef<RecordKey>(null);
  const save = async (steps: (key: RecordKey) => Promise<unknown>, messageKey: TextKey): Promise<void> => {
    if (running.current) return;
    running.current = true;
    setSaving(true);
    recordKey.current ??= newRecordKey();
    try {
      await steps(recordKey.current);
      recordKey.current = null;
    } catch (error) {
      handleError(error, messageKey);
    }
    running.current = false;
    setSaving(false);
  };
  return { saving, save };
}
