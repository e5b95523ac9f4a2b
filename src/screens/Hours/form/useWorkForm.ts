import { getNow } from '@/lib/farmCalendar';
import type { WorkLogChoice } from '@/farm/timesheets/workLogs';
import { toDayKey } from '@/lib/dates';
import { emptyArr } from '@/lib/values';
import { useKeptState } from '@/ui/forms/keptForms';
import { useTouchedGuard } from '@/ui/useLeaveGuard';
import type { WorkDraft } from './inputs';
import { useAddJobFields } from './useAddJobFields';
import { useWorkLogs } from './useWorkLogs';

/**
 * What is entered of new work. `assignedAccountId` is whose jobs it can have been, if not the user's; `areOwnJobs` tells
 * whether it is his alone.
 */
export function useWorkForm(first: WorkDraft, areOwnJobs: boolean, assignedAccountId?: string) {
  const [values, setValues] = useKeptState('work', first);
  const [day, setDay] = useKeptState('day', () => toDayKey(first.startTime ?? getNow()));
  const [choice, chooseWork] = useKeptState<WorkLogChoice | undefined>('workLogs', undefined);
  const [isTouched, setTouched] = useKeptState('isTouched', false);
  useTouchedGuard(isTouched);
  const setAlong = (changes: Partial<WorkDraft>) => setValues((held) => ({ ...held, ...changes }));
  const work = useWorkLogs({ ...values, day, choice, areOwnJobs, assignedAccountId });
  const ofTheseHours = work.totalTime > 0 ? work.entries : emptyArr; // until then the jobs are those of the whole day
  const setFieldIds = (ids: string[]) => setAlong({ fieldIds: ids });
  const { fieldIds, keep } = useAddJobFields(ofTheseHours, values.fieldIds, setFieldIds, !choice);
  // Where jobs name the fields, a clock-out is complete untouched: one that found no signal outlives the app all the same.
  const [isFilled, setFilled] = useKeptState('isFilled', false);
  if (fieldIds.length > 0 && !isFilled) setFilled(true);
  const change = (changes: Partial<WorkDraft>) => {
    setTouched(true);
    if (changes.fieldIds) keep();
    setAlong(changes);
  };
  const setWorkLogs = (chosen: WorkLogChoice | undefined) => {
    setTouched(true);
    if (chosen) keep();
    chooseWork(chosen);
  };
  return { form: { values: { ...values, fieldIds }, change }, day, setDay, work, setWorkLogs };
}
