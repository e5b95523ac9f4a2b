import { addDays } from 'date-fns/addDays';
import { JobStatusEnum } from '@/core/schema/enums';
import { dateFromApiFormat, dayToApiFormat, toDayKey } from '@/lib/dates';

/** What was done or is planned on a field. Lists of them come newest first. */
type FieldJob = {
  id?: string;
  jobStatus: JobStatusEnum;
  completedDate?: string | null;
  dueDate?: string | null;
};

/** The day of a sowing must stay before the other work on its field. */
export type SowPlantEditability = {
  canEdit: boolean;
  canDelete: boolean;
  /** The first day that it can be moved to */
  minDate?: string;
};
export const DEFAULT_SOW_PLANT_EDITABILITY: SowPlantEditability = { canEdit: false, canDelete: false };

/** Whether another job of the field lies on a later day */
function hasJobsAfterDate(jobs: readonly FieldJob[], jobId: string, date: string): boolean {
  const day = toDayKey(date);
  return jobs.some(({ id, completedDate, dueDate }) => {
    const other = completedDate || dueDate;
    return id !== jobId && !!other && toDayKey(other) > day;
  });
}

/**
 * The first day on which a field can be sown or planted: the one after the last work on it. For a sowing that is done it
 * is the one after the work before it; there is none if other work was done last.
 */
export function getMinDateForSowPlant(jobs: readonly FieldJob[], jobId?: string): string | undefined {
  const done = jobs.filter(({ jobStatus, completedDate }) => jobStatus === JobStatusEnum.Completed && completedDate);
  if (jobId && done[0]?.id !== jobId) return undefined;
  const previous = done[jobId ? 1 : 0];
  return previous && dayToApiFormat(addDays(dateFromApiFormat(previous.completedDate!), 1));
}

export function checkSowPlantEditability(
  completedDate: string | null | undefined,
  jobs: readonly FieldJob[],
  jobId: string,
): SowPlantEditability {
  if (!completedDate || hasJobsAfterDate(jobs, jobId, completedDate)) return DEFAULT_SOW_PLANT_EDITABILITY;
  return { canEdit: true, canDelete: true, minDate: getMinDateForSowPlant(jobs, jobId) };
}
