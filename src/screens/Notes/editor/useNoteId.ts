import { useEffect, useEffectEvent, useRef } from 'react';
import { newRecordKey } from '@/core/graphql/recordKeys';
import { useCreateFieldNote } from '@/farm/notes/changes';
import { lookAtClock } from '@/lib/steadyClock';
import { useKeptState } from '@/ui/forms/keptForms';

/**
 * Gives the note that photos go into. A new one is made, still empty, as soon as its editor opens; where that fails,
 * whoever needs it next tries again. It is of the day on which it was begun, however late there is a signal.
 */
export function useNoteId(heldId: string | undefined, onFailure: (error: unknown) => void): () => Promise<string> {
  const createNote = useCreateFieldNote();
  const [recordKey] = useKeptState('recordKey', newRecordKey);
  const [begunAt] = useKeptState('begunAt', lookAtClock);
  const making = useRef<Promise<string>>(undefined);
  const getNoteId = async () => {
    if (heldId) return heldId;
    making.current ??= createNote({}, recordKey, begunAt);
    try {
      return await making.current;
    } catch (error) {
      making.current = undefined;
      throw error;
    }
  };
  const fail = useEffectEvent(onFailure); // by then he may have written something
  const begin = useEffectEvent(() => getNoteId());
  useEffect(() => {
    let isOpen = true; // later he would be told on another screen, and led back from there
    begin().catch((error: unknown) => isOpen && fail(error));
    return () => {
      isOpen = false;
    };
  }, []);
  return getNoteId;
}
