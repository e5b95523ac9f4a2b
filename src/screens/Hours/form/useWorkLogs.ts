import { addDays } from 'date-fns/addDays';
import { endOfDay } from 'date-fns/endOfDay';
import { useCustomJobTypesQuery } from '@/farm/jobs/customTypes/data';
import { useWorkLogJobs } from '@/farm/timesheets/data';
import { getWorkedMinutes } from '@/farm/timesheets/days';
import { useSubtractLunch, useTimesheetSettings } from '@/farm/timesheets/settings';
import {
  getFirstWorkLogs,
  makeWorkLogOptions,
  type SavedWorkLog,
  shareTime,
  type WorkLogChoice,
} from '@/farm/timesheets/workLogs';
import { useWorkTypeNameGetter } from '@/farm/timesheets/workTypes';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, isSameDay } from '@/lib/dates';
import { emptyArr } from '@/lib/values';
import type { Times } from './times';

type WorkLogsOptions = Times & {
  day: string;
  /** Nothing until the user chooses */
  choice: WorkLogChoice | undefined;
  /** Whose jobs are offered: the user's, or those of whose hours he enters */
  assignedAccountId?: string;
  /** Whether the hours are those of whoever did the jobs, and of nobody else */
  areOwnJobs?: boolean;
  /** Those of the timesheet that is being edited */
  saved?: readonly SavedWorkLog[];
};

/** What the hours of a day can be spent on, and how the choice among it divides them */
export function useWorkLogs({
  day,
  startTime,
  endTime,
  choice,
  assignedAccountId,
  areOwnJobs,
  saved,
}: WorkLogsOptions) {
  const { t } = useIntl();
  const { getWorkTypeName } = useWorkTypeNameGetter();
  useTimesheetSettings(); // asks again: somebody may have changed the length of lunch
  const withoutLunch = useSubtractLunch();
  const { customJobTypes, error } = useCustomJobTypesQuery();
  const firstDay = dayFromApiFormat(day);
  const lastDay = endTime && !isSameDay(endTime, day) ? addDays(firstDay, 1) : firstDay;
  const jobs = useWorkLogJobs(firstDay, endOfDay(lastDay), { startTime, endTime }, assignedAccountId);

  const isKnown = jobs && (customJobTypes || error);
  /** What a timesheet with these work logs offers, and how it divides its time */
  const getDivision = (stored = saved) => {
    const options = isKnown
      ? makeWorkLogOptions({
          jobs,
          customJobTypes: customJobTypes ?? emptyArr,
          saved: stored,
          chosenIds: choice?.ids,
          getWorkTypeName,
          getJobTypeName: (jobType) => t(`jobs.types.${jobType}`),
        })
      : emptyArr;
    const chosen: WorkLogChoice = choice ?? { ids: isKnown ? getFirstWorkLogs(options, stored, areOwnJobs) : emptyArr };
    const share = (minutes: number) => shareTime(options, chosen.ids, minutes);
    return { options, chosen, share, divide: (minutes: number) => share(minutes).entries };
  };
  const division = getDivision();
  const totalTime = startTime && endTime ? getWorkedMinutes({ startTime, endTime }, withoutLunch) : 0;
  return { ...division, ...division.share(totalTime), getDivision, totalTime };
}
