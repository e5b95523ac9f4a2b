import { type JobsFilterValues } from '@/farm/jobs/filters';
import { RenderJobStatusEnum } from '@/farm/jobs/status';

/** Days of completion say nothing while no completed job is asked for. */
export const canFilterByCompletedDate = ({ jobStatuses }: JobsFilterValues): boolean =>
  jobStatuses.length === 0 || jobStatuses.includes(RenderJobStatusEnum.Completed);

/** One more choice. The days on which jobs are due belong to "Planned today" and leave with it. */
export function changeFilter(values: JobsFilterValues, change: Partial<JobsFilterValues>): JobsFilterValues {
  const changed = { ...values, ...change, dateFrom: undefined, dateTo: undefined };
  return canFilterByCompletedDate(changed)
    ? changed
    : { ...changed, completedDateFrom: undefined, completedDateTo: undefined };
}

/** "Planned today" goes on meaning today when the app was left open overnight: no chip tells which day it was. */
export const followToday = (values: JobsFilterValues, today: string): JobsFilterValues =>
  values.dateFrom ? { ...values, dateFrom: today, dateTo: today } : values;
