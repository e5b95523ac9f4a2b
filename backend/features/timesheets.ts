import type { Resolvers, TimesheetInput, WorkLog } from '../schema/types';
import { one } from '../store/references';
import { kind } from '../store/store';
import { ACCOUNTS } from './accounts';
import { fieldsOf } from './fields';

export interface TimesheetRecord extends Omit<TimesheetInput, 'id'> {
  farmId: string;
  workLogs: WorkLog[];
}

export const TIMESHEETS = kind<TimesheetRecord>('timesheet');

export const timesheets: Resolvers = {
  Timesheet: {
    fields: fieldsOf,
    teamLead: one(ACCOUNTS, 'teamLeadId'),
  },
};
