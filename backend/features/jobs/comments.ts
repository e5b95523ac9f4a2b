import { requireRole } from '../../access';
import type { Context } from '../../context';
import { toMoment } from '../../days';
import { badInput, forbidden, notFound } from '../../errors';
import { notify } from '../../notices';
import type { Resolvers } from '../../schema/types';
import type { Stored } from '../../store/store';
import { worker } from '../people/accounts';
import { jobOf, requireRight } from './access';
import { JOB_COMMENTS, type JobCommentRecord, type JobRecord } from './records';

/** Who has to do with a job. */
const peopleOf = ({ authorId, assignedAccountId, review }: JobRecord) =>
  [authorId, assignedAccountId, review?.reviewerId].filter((id) => id != null);

function readText(text: string): string {
  if (!text.trim()) throw badInput('A comment needs words');
  return text.trim();
}

/** Only who wrote a comment changes or deletes it. */
function ownComment(context: Context, farmId: string, jobId: string, id: string): Stored<JobCommentRecord> {
  const job = jobOf(context, farmId, jobId);
  const comment = context.store.get(JOB_COMMENTS, id);
  if (comment?.jobId !== job.id) throw notFound(JOB_COMMENTS.name);
  if (comment.accountId !== context.callerId) throw forbidden('Somebody else has written this comment');
  return comment;
}

export const jobComments: Resolvers = {
  Mutation: {
    addNoteToJob(_, { locationId, jobId, input }, context) {
      const { store, callerId } = context;
      const job = jobOf(context, locationId, jobId);
      const people = peopleOf(job);
      const isForAdvisors = job.jobType === 'IRRIGATE_FERTIGATE' && requireRole(context, locationId).role === 'ADVISOR';
      requireRight(context, job, people.includes(callerId) || isForAdvisors);
      const comment = store.add(JOB_COMMENTS, {
        jobId,
        accountId: callerId,
        note: readText(input.note),
        createdAt: toMoment(context.doneAt), // at the end of a run it may wait for a signal
      });

      const earlier = store.find(JOB_COMMENTS, { jobId }).map(({ accountId }) => accountId);
      notify(store, [...people, ...earlier], {
        farmId: locationId,
        type: 'JOB_NOTE_CREATED',
        entityId: comment.id,
        parentId: jobId,
        createdById: callerId,
      });
      return comment;
    },

    updateNoteInJob(_, { locationId, jobId, noteId, input }, context) {
      const { id } = ownComment(context, locationId, jobId, noteId);
      return context.store.change(JOB_COMMENTS, id, { note: readText(input.note) });
    },

    deleteNoteInJob(_, { locationId, jobId, noteId }, context) {
      const comment = ownComment(context, locationId, jobId, noteId);
      context.store.remove(JOB_COMMENTS, comment.id);
      return comment;
    },
  },
  Job: {
    notes: ({ id }, _, { store }) => store.find(JOB_COMMENTS, { jobId: id }),
  },
  Note: {
    account: worker('accountId'),
  },
};
