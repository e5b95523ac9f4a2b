import { dayToApiFormat } from '@/lib/dates';
import { getNow, getTrueTime } from '@/lib/farmCalendar';
import type { PlannedJob } from './planned';
import { useJobStore } from './store';

/**
 * A job that was left for a night: what was due on the day that has ended would count as done then. Work of which somebody
 * has said when it began was done on that day.
 */
export function bringToToday(leftAt: number): void {
  const { dueDate, isNewJob, hasChosenStart } = useJobStore.getState();
  const today = dayToApiFormat(getNow());
  if (isNewJob && !hasChosenStart && dueDate < today && dueDate === dayToApiFormat(getTrueTime(leftAt)))
    useJobStore.setState({ dueDate: today, startDate: undefined, movedFrom: dueDate });
}

/** Takes up a job that was being planned when the app ended. It is the same record, should the server have it already. */
export function resumePlannedJob({ draft, keptAt }: PlannedJob): void {
  useJobStore.getState().resetStore(draft.recordKey);
  useJobStore.setState({ ...draft, jobCreationSourceData: { source: 'selectJobType' } });
  bringToToday(keptAt);
}
