import { MEMBERS } from '../../access';
import type { Context } from '../../context';
import { badInput, forbidden } from '../../errors';
import { tell } from '../../notices';
import type { Resolvers } from '../../schema/types';
import { ACCOUNTS, findWorker } from '../people/accounts';
import { jobOf, requireRight } from './access';
import { assigneeThen } from './assignees';
import { JOBS, type JobRecord, type JobReviewRecord } from './records';

/** What the schema calls a JobReview. */
const reviewOf = ({ id, farmId, review }: JobRecord & { id: string }) =>
  review ? { ...review, jobId: id, locationId: farmId } : null;

/** The advisor who was asked gives his verdict, and nobody else. */
function answer(context: Context, farmId: string, jobId: string, verdict: Pick<JobReviewRecord, 'status' | 'comment'>) {
  const job = jobOf(context, farmId, jobId);
  const { review } = job;
  if (review?.reviewerId !== context.callerId) throw forbidden('Somebody else was asked to review this job');
  const reviewed = context.store.change(JOBS, job.id, { review: { ...review, ...verdict } });
  const isNews = review.status !== verdict.status;
  const type = verdict.status === 'APPROVED' ? 'JOB_REVIEW_APPROVED' : 'JOB_REVIEW_DECLINED';
  if (isNews) tell(context, [review.requestedById, job.assignedAccountId], type, reviewed);
  return reviewOf(reviewed)!;
}

export const jobReviews: Resolvers = {
  Mutation: {
    requestJobReview(_, { locationId, jobId, reviewerId }, context) {
      const { store, callerId } = context;
      const job = jobOf(context, locationId, jobId);
      if (!store.first(MEMBERS, { farmId: locationId, accountId: reviewerId, role: 'ADVISOR' }))
        throw badInput('Only advisors of the farm review jobs');
      const { id = store.newId(), status, reviewerId: askedId } = job.review ?? {};
      // The answer to the first request was lost.
      if (status === 'PENDING' && askedId === reviewerId) return reviewOf(job)!;
      const review = { id, reviewerId, requestedById: callerId, status: 'PENDING' as const, comment: null };
      const asked = store.change(JOBS, job.id, { review });
      tell(context, [reviewerId], 'JOB_REVIEW_REQUESTED', asked);
      return reviewOf(asked)!;
    },
    approveJobReview: (_, { locationId, jobId, comment }, context) =>
      answer(context, locationId, jobId, { status: 'APPROVED', comment }),
    rejectJobReview: (_, { locationId, jobId, comment }, context) =>
      answer(context, locationId, jobId, { status: 'CHANGES_REQUESTED', comment }),

    updateJobSafetyChecklist(_, { locationId, jobId, input }, context) {
      const job = jobOf(context, locationId, jobId);
      const holder = job.jobStatus === 'NOT_STARTED' ? assigneeThen(context, job) : null;
      const isHis = [job.assignedAccountId, holder].includes(context.callerId);
      requireRight(context, job, job.jobType === 'SPRAYING' && isHis);
      return context.store.change(JOBS, job.id, { safetyChecklist: input, safetyCheckedById: context.callerId });
    },
  },
  Job: {
    review: reviewOf,
    safetyChecklist: ({ safetyChecklist, safetyCheckedById, assignedAccountId }) =>
      safetyCheckedById === assignedAccountId ? (safetyChecklist ?? null) : null,
  },
  JobReview: {
    /** Whoever has gone stands for what he has approved. For all else another one is asked. */
    reviewer: ({ reviewerId, status }, _, { store }) =>
      (status === 'APPROVED' ? findWorker(store, reviewerId) : store.get(ACCOUNTS, reviewerId)) ?? null,
  },
};
