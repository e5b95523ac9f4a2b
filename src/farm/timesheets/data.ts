import type { TypedDocumentNode } from '@apollo/client';
import { useApolloClient, useQuery } from '@apollo/client/react';
import { endOfMonth } from 'date-fns/endOfMonth';
import { startOfMonth } from 'date-fns/startOfMonth';
import { useState } from 'react';
import { change } from '@/core/change';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { keepPrevious } from '@/core/graphql/keepPrevious';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { usePagedList } from '@/core/graphql/usePagedList';
import { useProfile } from '@/core/profile';
import { readNow } from '@/core/readNow';
import { SortDirectionEnum } from '@/core/schema/enums';
import { dateFromApiFormat, MINUTES_IN_HOUR, SECONDS_IN_MINUTE, toDayKey } from '@/lib/dates';
import { onFarm } from '@/lib/farmCalendar';
import { emptyArr, noop } from '@/lib/values';
import { getRunningPeriods, type RunningPeriod } from '../jobs/track';
import { useReadOpenClockIns, useTimesVariables } from './clockIns';
import {
  CLOCK_IN_TIMESHEETS,
  CLOCK_OUT_TIMESHEETS,
  DELETE_TIMESHEET,
  EDIT_SUBMITTED_TIMESHEETS,
  GET_TIMESHEET,
  GET_TIMESHEET_STATS,
  GET_TIMESHEETS,
  GET_WORK_LOG_JOBS,
  GET_WORKED_DAYS,
  SUBMIT_TIMESHEETS,
} from './documents';
import type { WorkLogJob } from './workLogs';

export type Timesheet = Api.TimesheetFragment;

const TIMESHEET_PAGE_SIZE = 10;
const byStart = (direction: SortDirectionEnum) => [{ field: 'startTime', direction }];

// ---------------------------------------------------------------- reading

/** Crew sees its own hours, and those of the teams that it leads. */
function useOwnHours() {
  const { isDriver } = useUserData();
  const { id } = useProfile();
  return { teamLeadId: isDriver ? id : null };
}

/** Hours page by page, newest first */
export function useTimesheetsPaginated(filter: Api.TimesheetsFilterInput) {
  const query = useQuery(GET_TIMESHEETS, {
    variables: {
      locationId: useLocation().id,
      filterBy: { ...useOwnHours(), ...filter },
      pageInput: { offset: 0, limit: TIMESHEET_PAGE_SIZE, sortBy: byStart(SortDirectionEnum.Desc) },
    },
    fetchPolicy: 'cache-and-network',
  });
  return usePagedList(
    query,
    ({ getTimesheets: { timesheets, totalElements } }) => ({ content: timesheets, totalElements }),
    'errors.getTimesheets.message',
  );
}

/** The sums over the list */
export function useTimesheetStats(filter: Api.TimesheetStatsFilterInput) {
  const query = useQuery(GET_TIMESHEET_STATS, {
    variables: { locationId: useLocation().id, filterBy: { ...useOwnHours(), ...filter } },
  });
  return { stats: keepPrevious(query)?.getTimesheetStats, loading: query.loading, refetch: query.refetch };
}

/** Hours of the server as whole minutes. 8.2 of them, times 60, are a little less than 492. */
export const hoursToMinutes = (hours: number): number => Math.floor(hours * MINUTES_IN_HOUR + 0.000001);

/** When the farm's earliest timesheet starts; undefined until it is known, null when there is none */
export function useFirstTimesheetDate(): string | null | undefined {
  const { data } = useQuery(GET_TIMESHEETS, {
    variables: {
      locationId: useLocation().id,
      filterBy: {},
      pageInput: { offset: 0, limit: 1, sortBy: byStart(SortDirectionEnum.Asc) },
    },
    fetchPolicy: 'cache-and-network',
  });
  return data && (data.getTimesheets.timesheets[0]?.startTime ?? null);
}

/** A timesheet that the user has opened, as it is by now; null when it is gone */
export function useTimesheet(opened: Timesheet): Timesheet | null {
  const { data, refetch } = useQuery(GET_TIMESHEET, {
    variables: { locationId: useLocation().id, id: opened.id },
    fetchPolicy: 'cache-and-network',
  });
  useKeepFresh(refetch);
  return data ? data.getTimesheet : opened;
}

export const useReadTimesheet = readNow(GET_TIMESHEET, (data) => data.getTimesheet);

const whoseHours = ({ teamLead, teamMember }: Timesheet): Api.TimesheetsFilterInput =>
  teamMember ? { teamMemberId: teamMember.id } : { teamLeadId: teamLead?.id, withoutMembers: true };

/** Marks the days of a calendar that have hours already, of the same person where a timesheet is being edited. */
export function useTimesheetsHistory(edited?: Timesheet) {
  const client = useApolloClient();
  const getVariables = useTimesVariables();
  const [markedDates, setMarkedDates] = useState<string[]>(emptyArr);
  const readMonth = async (month: Date): Promise<string[]> => {
    const variables = getVariables(
      startOfMonth(onFarm(month)),
      endOfMonth(onFarm(month)),
      edited && whoseHours(edited),
    );
    const { data } = await client.query({ query: GET_WORKED_DAYS, variables });
    return data!.getTimesheets.timesheets.map(({ startTime }) => toDayKey(startTime));
  };
  const onMonthsRendered = (months: Date[]) => {
    const ownDay = edited && toDayKey(edited.startTime);
    void Promise.all(months.map((month) => readMonth(month).catch(() => []))).then((days) =>
      setMarkedDates(days.flat().filter((day) => day !== ownDay)),
    );
  };
  return { markedDates, onMonthsRendered };
}

const MS_IN_MINUTE = SECONDS_IN_MINUTE * 1000;
type CompletedJob = Api.GetWorkLogJobsQuery['getJobs']['content'][number];

const getTime = (moment: string | null) => dateFromApiFormat(moment ?? '').getTime();
const sumMinutes = (periods: readonly RunningPeriod[]): number =>
  periods.reduce((sum, [start, end]) => sum + Math.max(0, Math.floor((end - start) / MS_IN_MINUTE)), 0);

/**
 * What a job took of somebody's hours: as was entered, else as long as it ran meanwhile. Null where it ran before or after
 * them: other hours have it. Where the end of a job was corrected, nobody knows when it ran, only for how long.
 */
function getJobMinutes({ customDuration, runStatusHistory, completedDate }: CompletedJob, hours?: RunningPeriod) {
  if (customDuration) return Math.floor(customDuration / SECONDS_IN_MINUTE);
  const history = runStatusHistory ?? [];
  const periods = getRunningPeriods(history);
  const minutes = sumMinutes(periods);
  const end = getTime(completedDate);
  const isCorrected = !history.some(({ timestamp }) => getTime(timestamp) === end);
  if (!hours || isCorrected || minutes === 0) return minutes;
  return sumMinutes(periods.map(([from, to]) => [Math.max(from, hours[0]), Math.min(to, hours[1])])) || null;
}

/**
 * The jobs that somebody has completed between two moments, with what they took of his hours. Undefined until they are known;
 * after a failure there are none, so that hours can be entered all the same.
 */
export function useWorkLogJobs(
  from: Date,
  to: Date,
  { startTime, endTime }: { startTime?: string; endTime?: string },
  assignedAccountId?: string,
): WorkLogJob[] | undefined {
  const { id: ownId } = useProfile();
  const { data, error } = useQuery(GET_WORK_LOG_JOBS, {
    variables: {
      locationId: useLocation().id,
      completedDateFrom: from.toISOString(),
      completedDateTo: to.toISOString(),
      assignedAccountIds: [assignedAccountId ?? ownId],
    },
    fetchPolicy: 'network-only',
  });
  if (error) return emptyArr;
  // Whoever clocks out at 12:00:40 has worked until "12:00".
  const hours: RunningPeriod | undefined =
    startTime && endTime ? [Date.parse(startTime), Date.parse(endTime) + MS_IN_MINUTE - 1] : undefined;
  return data?.getJobs.content.flatMap((job) => {
    const minutes = getJobMinutes(job, hours);
    if (minutes === null) return [];
    const { id, jobType, customJobType, fields } = job;
    return { id, jobType, customJobType, minutes, fieldIds: fields?.map((field) => field.id) ?? [] };
  });
}

// ---------------------------------------------------------------- changing

/** Hours fill the list, the costs of the fields, and the marks on those who are clocked in. */
const changeHours = <Data extends object, Variables extends { locationId: string }>(
  mutation: TypedDocumentNode<Data, Variables>,
) => {
  const useWrite = change(mutation, 'hours', 'teams', 'economics');
  return function useChangeHours() {
    const write = useWrite();
    const readClockIns = useReadOpenClockIns();
    return async (variables: Omit<Variables, 'locationId'>, key?: RecordKey) => {
      const written = await write(variables, key);
      void readClockIns().catch(noop); // the next look at them reads them, too
      return written;
    };
  };
};

export const useClockInTimesheets = changeHours(CLOCK_IN_TIMESHEETS);
export const useClockOutTimesheets = changeHours(CLOCK_OUT_TIMESHEETS);
export const useSubmitTimesheets = changeHours(SUBMIT_TIMESHEETS);
export const useEditSubmittedTimesheets = changeHours(EDIT_SUBMITTED_TIMESHEETS);
export const useDeleteTimesheet = changeHours(DELETE_TIMESHEET);
