import { officeOf, requireRole } from '../../access';
import type { Context } from '../../context';
import { readMoment, toMoment } from '../../days';
import { badInput, forbidden } from '../../errors';
import { tell } from '../../notices';
import { scalars } from '../../scalars';
import type { JobInput, JobStatusEnum, JobTypeEnum, JobUpdateInput, Resolvers } from '../../schema/types';
import type { Stored } from '../../store/store';
import { isDraft, isManagedBy, isUnderWay, jobOf, requireRight } from './access';
import { isToBeTaken } from './assignees';
import { correctRecord, settleCompletion } from './completion';
import { copyFieldsOf } from './fields';
import { checkMember, readJob, readMachine } from './input';
import { removePhotos } from './photos';
import { replacePoints } from './points';
import { JOB_COMMENTS, JOB_POINTS, JOB_RUNS, JOBS, type JobRecord } from './records';
import { renewRule } from './uses';

/** What advisors plan for themselves. All else they recommend to the farm. */
const PLANNED_BY_ADVISORS: JobTypeEnum[] = ['CUSTOM', 'MULTI_LOCATION', 'IRRIGATE_FERTIGATE'];

/** Writes a job down, with its points. */
export function addJob(
  context: Context,
  farmId: string,
  input: JobInput,
  state: { jobStatus: JobStatusEnum; createdAt?: string },
): Stored<JobRecord> {
  const { store, callerId } = context;
  const { jobType, multiLocationJobType } = input;
  const details = readJob(context, farmId, input);
  const fieldIds = details.fieldIds ?? [];
  const job = { ...details, ...state, fieldIds, farmId, jobType, authorId: callerId };
  const added = store.add(JOBS, { ...job, fieldCopyIds: copyFieldsOf(store, job) });
  return multiLocationJobType && jobType === 'MULTI_LOCATION'
    ? replacePoints(context, added, multiLocationJobType)
    : added;
}

/** An advisor gives no orders on the farm. */
function checkAssignee(context: Context, farmId: string, { assignedAccountId }: JobInput): void {
  const isAdvisor = requireRole(context, farmId).role === 'ADVISOR';
  if (isAdvisor && assignedAccountId && assignedAccountId !== context.callerId)
    throw forbidden('Advisors plan jobs for themselves');
}

/** What others than farmers and managers may correct in a job of theirs. */
const keepDates = ({ startDate, completedDate, dueDate }: JobUpdateInput): JobUpdateInput => ({
  startDate,
  completedDate,
  dueDate,
});

/** What an advisor has looked at. Nobody has approved another dose than he saw. */
const getReviewed = ({ fieldIds, treatments, equipment, adjustedWaterPercentage }: JobRecord): string =>
  JSON.stringify([
    fieldIds.toSorted(), // unticked by mistake, a field comes back as the last one
    treatments?.map(({ treatmentId, amount, unit }) => [treatmentId, amount, unit]),
    equipment?.rate,
    adjustedWaterPercentage,
  ]);

/** What differs from the approved job goes back to the advisor. */
export function renewReview(context: Context, job: Stored<JobRecord>, before: JobRecord): Stored<JobRecord> {
  const { review } = job;
  if (review?.status !== 'APPROVED' || getReviewed(job) === getReviewed(before)) return job;
  const renewed = context.store.change(JOBS, job.id, { review: { ...review, status: 'PENDING', comment: null } });
  tell(context, [review.reviewerId], 'JOB_REVIEW_REQUESTED', renewed);
  return renewed;
}

export const jobChanges: Resolvers = {
  Mutation: {
    createJob(_, { locationId, data }, context) {
      const isAdvisor = requireRole(context, locationId).role === 'ADVISOR';
      if (isAdvisor && !PLANNED_BY_ADVISORS.includes(data.jobType)) throw forbidden('Advisors recommend such jobs');
      checkAssignee(context, locationId, data);
      const isProposal = isAdvisor && data.jobType === 'IRRIGATE_FERTIGATE';
      const job = addJob(context, locationId, data, { jobStatus: isProposal ? 'DRAFT' : 'NOT_STARTED' });
      if (isProposal) tell(context, officeOf(context.store, locationId), 'JOB_RECOMMENDED', job);
      else tell(context, [job.assignedAccountId], 'JOB_ASSIGNED', job);
      return job;
    },

    saveDraft(_, { locationId, data }, context) {
      if (data.jobType !== 'MULTI_LOCATION') throw badInput('Only multi-location jobs are kept as drafts');
      checkAssignee(context, locationId, data);
      return addJob(context, locationId, data, { jobStatus: 'DRAFT' });
    },

    recommendJob(_, { locationId, input }, context) {
      if (PLANNED_BY_ADVISORS.includes(input.jobType)) throw badInput('Such jobs are planned, not recommended');
      const job = addJob(context, locationId, input, { jobStatus: 'DRAFT' });
      tell(context, officeOf(context.store, locationId), 'JOB_RECOMMENDED', job);
      return job;
    },

    acceptJob(_, { locationId, jobId, acceptJobInput }, context) {
      const { store, callerId } = context;
      const job = jobOf(context, locationId, jobId);
      const given = acceptJobInput?.assignedAccountId ?? job.assignedAccountId;
      const assignedAccountId = isToBeTaken(job, given) ? callerId : given === '' ? null : given;
      const isAdvisor = requireRole(context, locationId).role === 'ADVISOR';
      const isHis = job.jobType === 'MULTI_LOCATION' && job.authorId === callerId;
      const isForHim = [callerId, job.assignedAccountId].includes(assignedAccountId);
      requireRight(context, job, isForHim && (isHis || !isAdvisor));

      // The answer to the first request was lost, or somebody else was faster.
      if (job.jobStatus === 'NOT_STARTED' && job.assignedAccountId === assignedAccountId) return job;
      if (!isDraft(job)) throw badInput('This job was accepted or declined already');
      if (assignedAccountId) checkMember(store, locationId, assignedAccountId);
      const machine = acceptJobInput?.equipment;
      const accepted = store.change(JOBS, job.id, {
        jobStatus: 'NOT_STARTED',
        assignedAccountId,
        equipment: machine && { ...readMachine(store, locationId, machine, job), id: store.newId() },
      });
      tell(context, [job.authorId, assignedAccountId], 'JOB_ASSIGNED', accepted);
      return renewReview(context, accepted, job);
    },

    cancelNotStartedJob(_, { locationId, jobId }, context) {
      const job = jobOf(context, locationId, jobId);
      requireRight(context, job, job.jobType !== 'MULTI_LOCATION' && (isDraft(job) || job.jobStatus === 'CANCELED'));
      if (!['DRAFT', 'NOT_STARTED', 'CANCELED'].includes(job.jobStatus)) throw badInput('This job has begun');
      return context.store.change(JOBS, job.id, {
        jobStatus: 'CANCELED',
        ...(isToBeTaken(job) && { assignedAccountId: null }),
      });
    },

    updateJob(_, { locationId, jobId, input }, context) {
      const { store, callerId } = context;
      const held = jobOf(context, locationId, jobId);
      requireRight(context, held, [held.assignedAccountId, held.completedById].includes(callerId));
      const changes = isManagedBy(context, locationId) ? input : keepDates(input);
      const isDone = held.jobStatus === 'COMPLETED';
      if (isDone && changes.completedDate === null) throw badInput('A completed job has a day on which it was done');

      const { fieldIds, ...details } = readJob(context, locationId, changes, held);
      let job = store.change(JOBS, held.id, details);
      // Those of a multi-location job are the fields that its points lie in. No other has points.
      if (job.jobType === 'MULTI_LOCATION') {
        if (changes.multiLocationJobType) job = replacePoints(context, job, changes.multiLocationJobType);
      } else if (fieldIds)
        job = store.change(JOBS, job.id, { fieldIds, fieldCopyIds: copyFieldsOf(store, { ...job, fieldIds }, isDone) });
      job = renewReview(context, job, held);
      if (isDone && held.fieldIds.some((id) => !job.fieldIds.includes(id)))
        job = store.change(JOBS, job.id, { usesToldApart: renewRule(store, held) });
      if (isDone) job = correctRecord(context, job, held);
      if (job.assignedAccountId !== held.assignedAccountId && !isDone)
        tell(context, [job.assignedAccountId], 'JOB_ASSIGNED', job);
      return job;
    },

    editCompletedDate(_, { locationId, jobId, completedDate }, context) {
      const held = jobOf(context, locationId, jobId);
      requireRight(context, held, held.completedById === context.callerId);
      if (held.jobStatus !== 'COMPLETED') throw badInput('This job is not completed');
      const moment = toMoment(readMoment(scalars.DateTime.parseValue(completedDate)));
      return correctRecord(context, context.store.change(JOBS, held.id, { completedDate: moment }), held);
    },

    deleteJob(_, { locationId, jobId }, context) {
      const { store, callerId } = context;
      const job = jobOf(context, locationId, jobId);
      const isAdvisor = requireRole(context, locationId).role === 'ADVISOR';
      requireRight(
        context,
        job,
        isAdvisor && job.authorId === callerId && isDraft(job) && job.jobType === 'MULTI_LOCATION',
      );
      if (isUnderWay(job)) throw badInput('Somebody is at work on this job');
      for (const { images } of store.find(JOB_POINTS, { jobId })) removePhotos(store, images);
      removePhotos(store, job.productImages);
      for (const kind of [JOB_COMMENTS, JOB_POINTS, JOB_RUNS])
        for (const { id } of store.find<{ jobId: string }>(kind, { jobId })) store.remove(kind, id);
      store.remove(JOBS, job.id);
      if (job.jobStatus === 'COMPLETED') settleCompletion(context, null, job);
      return job;
    },
  },
};
