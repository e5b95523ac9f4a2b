import { JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { isPlannedAhead } from '../../jobs/jobTypes';
import type { SowPlantEditability } from '../../jobs/sowPlantDates';

type DatedJob = {
  jobType: JobTypeEnum;
  /** A job that is being written has none. */
  jobStatus?: JobStatusEnum;
  isAdvisor: boolean;
  today: string;
  /** Of a sowing that is done */
  editability: SowPlantEditability;
};

/** As the calendar takes them: both limits can be picked themselves. */
type Limits = { disabledTo?: string; disabledFrom?: string; displayMonthsBefore?: number; inverted?: boolean };

/** How far back a calendar leads those who write down what was done */
export const MONTHS_BACK = 24;

/** The days that a job can be given: work that is done lies behind us, what is planned does not. */
export function getCalendarLimits({ jobType, jobStatus, isAdvisor, today, editability }: DatedJob): Limits {
  const isDone = jobStatus === JobStatusEnum.Completed;
  if (jobType === JobTypeEnum.SowPlant) {
    if (!isDone) return { disabledTo: today };
    if (!editability.canEdit) return { disabledTo: today, disabledFrom: today };
    return { disabledTo: editability.minDate, disabledFrom: today, displayMonthsBefore: MONTHS_BACK };
  }
  if (isDone) return { disabledFrom: today, inverted: true };
  return jobStatus || isPlannedAhead(jobType, isAdvisor) ? { disabledTo: today } : { displayMonthsBefore: MONTHS_BACK };
}
