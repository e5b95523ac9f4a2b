import { requireRole } from '../../access';
import type { Context } from '../../context';
import { forbidden, notFound } from '../../errors';
import type { JobStatusEnum } from '../../schema/types';
import { all, any, isNot, isOneOf, isRecord, type Condition } from '../../store/search';
import type { Stored } from '../../store/store';
import { canSeeField } from '../fields/fields';
import { isOnFields } from './fields';
import { JOBS, type JobRecord } from './records';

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
  const isBeingMarked = all([isOneOf('jobType', ['MULTI_LOCATION']), isOneOf('jobStatus', ['DRAFT'])]);
  return all([
    isOfFarm,
    any([isHis, all([isNot(isBeingMarked), isOnFields(store, farmId, canSeeField(context, farmId))])]),
  ]);
}

export function findJob(context: Context, farmId: string, id: string): Stored<JobRecord> | undefined {
  const isIt = all([isRecord(id), visibleJobs(context, farmId)]);
  return context.store.search(JOBS, isIt).length ? context.store.get(JOBS, id) : undefined;
}

/** A job that the caller may see, to do something with it. */
export function jobOf(context: Context, farmId: string, id: string): Stored<JobRecord> {
  const job = findJob(context, farmId, id);
  if (!job) throw notFound(JOBS.name);
  return job;
}

export const isManagedBy = (context: Context, farmId: string) =>
  ['FARMER', 'MANAGER'].includes(requireRole(context, farmId).role);

/** What farmers and managers may always do, others may only under a condition. */
export function requireRight(context: Context, { farmId }: JobRecord, hasRight: boolean): void {
  if (!hasRight && !isManagedBy(context, farmId)) throw forbidden('This job is not yours to change');
}

export const isOpen = ({ jobStatus }: JobRecord) => OPEN.includes(jobStatus);

export const isDraft = ({ jobStatus }: JobRecord) => jobStatus === 'DRAFT';

export const isUnderWay = ({ jobStatus }: JobRecord) => jobStatus === 'IN_PROGRESS' || jobStatus === 'PAUSED';
