import type { Resolvers } from '../schema/types';
import { one } from '../store/references';
import { kind } from '../store/store';
import { ACCOUNTS } from './accounts';
import { fieldsOf } from './fields';
import { FILES } from './files';

/** A comment on a job; the schema calls it a note. */
export interface JobCommentRecord {
  jobId: string;
  accountId: string;
  note: string;
}

export const JOB_COMMENTS = kind<JobCommentRecord>('jobComment');

export const jobs: Resolvers = {
  Job: {
    author: one(ACCOUNTS, 'authorId'),
    fields: fieldsOf,
    notes: ({ id }, _, { store }) => store.find(JOB_COMMENTS, { jobId: id }),
    assignedAccount({ id, assignedAccountId }, _, { store }) {
      const account = store.get(ACCOUNTS, assignedAccountId);
      return account ? { ...account, id, assignedAccountId } : null;
    },
  },
  JobAssignedAccount: {
    profileImage: one(FILES, 'profileImageId'),
  },
  Note: {
    account: one(ACCOUNTS, 'accountId'),
  },
};
