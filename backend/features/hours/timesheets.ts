import type { Resolvers } from '../../schema/types';
import { one } from '../../store/references';
import { fieldsOf } from '../fields/fields';
import { ACCOUNTS } from '../people/accounts';

export const timesheets: Resolvers = {
  Timesheet: {
    fields: fieldsOf,
    teamLead: one(ACCOUNTS, 'teamLeadId'),
  },
};
