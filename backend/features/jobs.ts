import type { Resolvers } from '../schema/types';
import { one } from '../store/references';
import { ACCOUNTS } from './accounts';
import { fieldsOf } from './fields';
import { FILES } from './files';
import { JOB_COMMENTS } from './jobRecords';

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
