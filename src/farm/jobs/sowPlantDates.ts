import { addDays } from 'date-fns/addDays';
import { JobStatusEnum } from '@/core/schema/enums';
import { dateFromApiFormat, dayToApiFormat } from '@/lib/dates';

type DoneJob = { jobStatus: JobStatusEnum; completedDate?: string | null };

/** The first day on which a field can be sown or planted: the one after the last work on it. Jobs come newest first. */
export function getMinDateForSowPlant(jobs: readonly DoneJob[]): string | undefined {
  const last = jobs.find(({ jobStatus, completedDate }) => jobStatus === JobStatusEnum.Completed && completedDate);
  return last ? dayToApiFormat(addDays(dateFromApiFormat(last.completedDate!), 1)) : undefined;
}
