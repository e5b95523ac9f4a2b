import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { JobStatusEnum } from '@/core/schema/enums';
import { isAssignedTo } from './assignee';
import type { ListedJob } from './lists';
import { getJobDueDate } from './status';

const UNDER_WAY: JobStatusEnum[] = [JobStatusEnum.InProgress, JobStatusEnum.Paused];
export const OPEN: JobStatusEnum[] = [JobStatusEnum.NotStarted, ...UNDER_WAY];

/** More than anybody does, or looks at, before he has a signal again */
const MOST_READ = 20;

/** Those that somebody will open first: his own before all others, what is under way, and then what is due around today */
export function chooseNextJobs(listed: readonly ListedJob[], userId: string, today: Date): ListedJob[] {
  const rank = (job: ListedJob) => [
    isAssignedTo(job, userId) ? 0 : 1,
    UNDER_WAY.includes(job.jobStatus) ? 0 : 1,
    Math.abs(differenceInCalendarDays(getJobDueDate(job), today)),
  ];
  const jobs = new Map(listed.map((job) => [job.id, job])); // the last list is the newest
  return [...jobs.values()]
    .filter(({ jobStatus }) => OPEN.includes(jobStatus))
    .map((job) => ({ job, rank: rank(job) }))
    .sort((a, b) => a.rank.map((value, index) => value - b.rank[index]).find((difference) => difference !== 0) ?? 0)
    .slice(0, MOST_READ)
    .map(({ job }) => job);
}
