import { recordOf, requireRole } from '../access';
import type { Context } from '../context';
import { badInput, forbidden, notFound } from '../errors';
import type { JobStatusEnum } from '../schema/types';
import { all, any, isNot, isOneOf, isRecord, type Condition } from '../store/search';
import type { Stored } from '../store/store';
import { canSeeField } from './fields';
import { isOnFields } from './jobFields';
import { JOBS, type JobRecord } from './jobRecords';

/** Drafts wait to be accepted; what is done or declined stays as it is. */
export const OPEN: JobStatusEnum[] = ['NOT_STARTED', 'IN_PROGRESS', 'PAUSED'];

/**
 * The farm's jobs that the caller may see. For an advisor these are the jobs on fields that grow his crops, without the
 * multi-location drafts of others, and all that he wrote, carries out or reviews.
 */
export function visibleJobs(context: Context, farmId: string): Condition {
  const { store, callerId } = context;
  const isOfFarm = isOneOf('farmId', [farmId]);
  if (requireRole(context, farmId).role !== 'ADVISOR') return isOfFarm;
  const isHis = any(
    ['authorId', 'assignedAccountId', 'review.reviewerId'].map((member) => isOneOf(member, [callerId])),
  );
  const isDraft = all([isOneOf('jobType', ['MULTI_LOCATION']), isOneOf('jobStatus', ['DRAFT'])]);
  return all([isOfFarm, any([isHis, all([isNot(isDraft), isOnFields(store, farmId, canSeeField(context, farmId))])])]);
}

/** A job that the caller may see. */
export function jobOf(context: Context, farmId: string, id: string): Stored<JobRecord> {
  const job = recordOf(context, JOBS, farmId, id);
  const isVisible = all([visibleJobs(context, farmId), isRecord(id)]);
  if (!context.store.search(JOBS, isVisible, ['id'], ['farmId']).length) throw notFound(JOBS.name);
  return job;
}

export const isManagedBy = (context: Context, farmId: string) =>
  ['FARMER', 'MANAGER'].includes(requireRole(context, farmId).role);

/** Crew and advisors may do some things with some jobs only. */
export function requireForOthers(context: Context, farmId: string, isAllowed: boolean): void {
  if (!isAllowed && !isManagedBy(context, farmId)) throw forbidden('This job is not yours to change');
}

export function requireOpen({ jobStatus }: JobRecord): void {
  if (!OPEN.includes(jobStatus)) throw badInput('This job is not open');
}
