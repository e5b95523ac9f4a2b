import { requireRole } from '../../access';
import type { Context } from '../../context';
import { toMoment } from '../../days';
import type { Store, Stored } from '../../store/store';
import { isOpen } from './access';
import { JOB_RUNS, JOBS, type JobRecord } from './records';

/**
 * Puts a job into other hands, or into none. Whoever had it may be at work on it without a signal, and hears of it only
 * then: the record goes on knowing him.
 */
export function giveTo(assignedAccountId: string | null, job: JobRecord): Partial<JobRecord> {
  const { assignedAccountId: accountId = null, formerAssignees } = job;
  if (!isOpen(job) || assignedAccountId === accountId) return { assignedAccountId };
  return { assignedAccountId, formerAssignees: [...(formerAssignees ?? []), { accountId, until: toMoment() }] };
}

/** Whose job it was at a moment, or nobody's */
function assigneeAt({ assignedAccountId, formerAssignees }: JobRecord, moment = toMoment()): string | null {
  const former = formerAssignees?.find(({ until }) => moment < until);
  return former ? former.accountId : (assignedAccountId ?? null);
}

/**
 * Whose job it was when the caller did what he now sends. Only his device tells when that was: a moment before the job was
 * there, or he on the farm, is not believed.
 */
export function assigneeThen(context: Context, job: Stored<JobRecord>): string | null {
  const moment = toMoment(context.doneAt);
  const isPossible = moment >= job.createdAt && moment >= requireRole(context, job.farmId).createdAt;
  return assigneeAt(job, isPossible ? moment : undefined);
}

/** An advisor proposes irrigation with himself as assignee: whoever accepts it will do it, and nobody once it is declined. */
export const isToBeTaken = ({ jobType, authorId, assignedAccountId }: JobRecord, given = assignedAccountId): boolean =>
  jobType === 'IRRIGATE_FERTIGATE' && (!given || given === authorId);

/**
 * Who has done a job that ends: whose it is, unless it was given to him while somebody else was at work on it, and he has
 * never begun.
 */
export function findWorkerOf(store: Store, job: Stored<JobRecord>): string | undefined {
  const runs = store.find(JOB_RUNS, { jobId: job.id });
  const isAtWork = runs.some(({ driverId }) => driverId === job.assignedAccountId);
  const before = runs.findLast(({ driverId, startDate }) => assigneeAt(job, startDate) === driverId);
  return (!isAtWork && before?.driverId) || job.assignedAccountId || runs.at(-1)?.driverId;
}

/** Whoever leaves the farm, or everything, no longer does what he was to do there: others can take it. */
export function releaseJobs(store: Store, accountId: string, ofFarm?: { farmId: string }): void {
  for (const job of store.find(JOBS, { ...ofFarm, assignedAccountId: accountId }))
    if (job.jobStatus !== 'COMPLETED') store.change(JOBS, job.id, { ...giveTo(null, job), releasedById: accountId });
}

/** Whoever is taken back, or only gets another role, has his jobs again, but for those that others have taken. */
export function resumeJobs(store: Store, accountId: string, farmId: string): void {
  for (const job of store.find(JOBS, { farmId, releasedById: accountId }))
    if (job.jobStatus !== 'COMPLETED' && !job.assignedAccountId)
      store.change(JOBS, job.id, { ...giveTo(accountId, job), releasedById: null });
}
