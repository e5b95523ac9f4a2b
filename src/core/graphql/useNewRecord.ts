import { useKeptState } from '@/ui/forms/keptForms';
import { useTouchedGuard } from '@/ui/useLeaveGuard';
import { newRecordKey } from './recordKeys';
import { useSave } from './useSave';

/**
 * The form of a new record, on a screen that its save leaves. What was entered outlives the app, and so does the record's
 * key. Whoever leaves without saving is asked first.
 */
export function useNewRecord<Values extends object>(first: Values | (() => Values)) {
  const [values, setValues, isEntered] = useKeptState('values', first);
  useTouchedGuard(isEntered);
  const [recordKey] = useKeptState('recordKey', newRecordKey);
  const change = (changes: Partial<Values>) => setValues((held) => ({ ...held, ...changes }));
  return { values, setValues, change, ...useSave(recordKey) };
}
