import { type SetStateAction, useState } from 'react';
import { useJobStore } from '@/farm/jobDraft/store';
import type { JobDraft } from '@/farm/jobDraft/types';

/**
 * A step's own copy of a part of the draft, until the step is confirmed. It is taken anew when the draft changes: what
 * was corrected in the preview holds for those who go back to the step. A tapped message may lead to a saved job, and its
 * editors are lent the store: of that one, the step takes nothing.
 */
export function useDraftCopy<Value>(select: (draft: JobDraft) => Value, read = (held: Value) => held) {
  const held = useJobStore(select);
  const recordKey = useJobStore((draft) => draft.recordKey);
  const [copy, setCopy] = useState(() => ({ recordKey, held, value: read(held) }));
  if (copy.recordKey === recordKey && copy.held !== held) setCopy({ recordKey, held, value: read(held) });
  const setValue = (next: SetStateAction<Value>) =>
    setCopy(({ value, ...rest }) => ({ ...rest, value: next instanceof Function ? next(value) : next }));
  return [copy.value, setValue] as const;
}
