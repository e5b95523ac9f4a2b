import type { JobTypeEnum } from '@/core/schema/enums';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { dateToApiFormat, dayFromApiFormat, dayToApiFormat } from '@/lib/dates';

/**
 * When work on a job of this day began: at its first minute if the day is past, now if it is today. What lies ahead has
 * not begun, and some types are done on a day without a time.
 */
export function getStartOfWork(jobType: JobTypeEnum, day: string, now: Date): string | undefined {
  const today = dayToApiFormat(now);
  if (!JOB_TYPES[jobType].hasStartTime || day > today) return undefined;
  return dateToApiFormat(day === today ? now : dayFromApiFormat(day));
}
