import type { Resolvers, TimesheetInput, WorkLog } from '../schema/types';
import { many, one } from '../store/references';
import { kind } from '../store/store';
import { ACCOUNTS } from './accounts';
import { FIELDS } from './fields';

export interface TimesheetRecord extends Omit<TimesheetInput, 'id'> {
  farmId: string;
  workLogs: WorkLog[];
}

export const TIMESHEETS = kind<TimesheetRecord>('timesheet');

export const timesheets: Resolvers = {
  Timesheet: {
    fields: many(FIELDS, 'fieldIds'),
    teamLead: one(ACCOUNTS, 'teamLeadId'),
  },
};
