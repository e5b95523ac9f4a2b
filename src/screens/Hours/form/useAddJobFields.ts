import { useFieldsData } from '@/farm/fields/data';
import type { WorkLogEntry } from '@/farm/timesheets/workLogs';
import { useKeptState } from '@/ui/forms/keptForms';

/** The fields of chosen jobs join the others, each once: whoever takes one out again means it. */
export function useAddJobFields(
  entries: readonly WorkLogEntry[],
  fieldIds: readonly string[],
  setFieldIds: (fieldIds: string[]) => void,
): void {
  const { fieldMap } = useFieldsData();
  const [joined, setJoined] = useKeptState<readonly string[]>('jobFields', []);
  const news = entries.flatMap((entry) => entry.fieldIds).filter((id) => fieldMap[id] && !joined.includes(id));
  if (news.length === 0) return;
  setJoined([...joined, ...news]);
  setFieldIds([...new Set([...fieldIds, ...news])]);
}
