import { NavigationContext } from '@react-navigation/native';
import { use, useRef, useState } from 'react';
import type { TextKey } from '@/i18n';
import { useSavingReport } from '@/ui/savingScreen';
import { newRecordKey, type RecordKey } from './recordKeys';
import { isNotFound, useApiErrorHandler } from './useApiErrorHandler';
import { readAgainInFront } from './useKeepFresh';

/** Waits until a screen is in front again; at once where it is, or where there are no screens. */
async function untilInFront(navigation: React.ContextType<typeof NavigationContext>): Promise<void> {
  if (!navigation || navigation.isFocused()) return;
  await new Promise<void>((resolve) => {
    const stop = navigation.addListener('focus', () => {
      stop();
      resolve();
    });
  });
}

/**
 * One save at a time: `saving` stays true until the last step has ended, and a failure shows one alert.
 * The steps are given the key of the record that this form makes. It stays until all of them have succeeded.
 *
 * `leave` is what follows then, given what the steps gave: it leaves the form. Whoever looks at something else by then,
 * such as a tapped message, stays there, and the form is left as soon as he comes back to it.
 *
 * `firstKey` is for a form that has kept the key of its record over a restart; see `useNewRecord`.
 */
export function useSave(firstKey: RecordKey | null = null) {
  const handleError = useApiErrorHandler();
  const navigation = use(NavigationContext);
  const [saving, setSaving] = useState(false);
  useSavingReport(saving);
  const running = useRef(false); // a second press can come before the button is drawn as busy
  const recordKey = useRef(firstKey);

  const save = async <Result>(
    steps: (key: RecordKey) => Promise<Result>,
    messageKey: TextKey,
    leave?: (result: Result) => unknown,
  ): Promise<void> => {
    if (running.current) return;
    running.current = true;
    setSaving(true);
    recordKey.current ??= newRecordKey();
    try {
      const result = await steps(recordKey.current);
      recordKey.current = null;
      if (leave) {
        await untilInFront(navigation);
        await leave(result);
      }
    } catch (error) {
      handleError(error, messageKey);
      if (isNotFound(error)) readAgainInFront(); // what somebody has deleted must not stay on screen
    }
    running.current = false;
    setSaving(false);
  };
  return { saving, save };
}
