import type { ClockIn } from '@/farm/timesheets/clockIns';
import type { Timesheet } from '@/farm/timesheets/data';

/** Without any of them, work is entered that is already done. */
export type SubmitTimesheetParams = {
  /** To clock out whoever is clocked in, oldest first */
  clockIns?: readonly ClockIn[];
  /** To clock out one of them */
  clockOutTimesheet?: Timesheet;
};

export type TimesheetParams = { timesheet: Timesheet };
