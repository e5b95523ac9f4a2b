import { dayToApiFormat } from '@/lib/dates';
import type { PlannedJob } from './planned';
import { useJobStore } from './store';

/** Takes up a job that was being planned when the app ended. It is the same record, should the server have it already. */
export function resumePlannedJob({ draft, keptAt }: PlannedJob): void {
  const today = dayToApiFormat(new Date());
  // Work for the day that has ended meanwhile would count as done.
  const isOvernight = draft.dueDate < today && draft.dueDate === dayToApiFormat(new Date(keptAt));
  useJobStore.getState().resetStore(draft.recordKey);
  useJobStore.setState({
    ...draft,
    jobCreationSourceData: { source: 'selectJobType' },
    ...(isOvernight && { dueDate: today, startDate: undefined }),
  });
}
