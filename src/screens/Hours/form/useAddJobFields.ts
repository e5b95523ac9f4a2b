import { useLayoutEffect, useRef } from 'react';
import { useFieldsData } from '@/farm/fields/data';
import type { WorkLogEntry } from '@/farm/timesheets/workLogs';
import { useKeptState } from '@/ui/forms/keptForms';

/**
 * The fields of chosen jobs join the others, each once: whoever takes one out again means it. Those of jobs that are only
 * proposed stand among them as long as the proposal does, or until `keep` makes them chosen ones.
 */
export function useAddJobFields(
  entries: readonly WorkLogEntry[],
  chosenIds: readonly string[],
  setFieldIds: (fieldIds: string[]) => void,
  areProposed = false,
) {
  const { fieldMap } = useFieldsData();
  const [joined, setJoined] = useKeptState<readonly string[]>('jobFields', []);
  const news = entries.flatMap((entry) => entry.fieldIds).filter((id) => fieldMap[id] && !joined.includes(id));
  const fieldIds = [...new Set([...chosenIds, ...news])];
  const keep = () => {
    setJoined([...joined, ...news]);
    setFieldIds(fieldIds);
  };
  if (news.length > 0 && !areProposed) keep();
  // Fields are chosen on a screen above: the jobs may be read only while that is open.
  const latest = useRef(keep);
  useLayoutEffect(() => {
    latest.current = keep;
  });
  return { fieldIds, keep: () => latest.current() };
}
