import type { TimesheetInput, WorkLog } from '../../schema/types';
import { kind } from '../../store/store';

export interface TimesheetRecord extends Omit<TimesheetInput, 'id'> {
  farmId: string;
  workLogs: WorkLog[];
}

export const TIMESHEETS = kind<TimesheetRecord>('timesheet');
