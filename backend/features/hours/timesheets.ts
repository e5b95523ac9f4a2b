import { MEMBERS, officeOf, recordOf, requireRole } from '../../access';
import type { Context } from '../../context';
import { addDays, dayAt, mondayOf, readMoment, seasonOf, startOfDay } from '../../days';
import { badInput, forbidden } from '../../errors';
import { checkPast } from '../../limits';
import { tell } from '../../notices';
import type { Resolvers, TimesheetInput, TimesheetsFilterInput, TimesheetStatsFilterInput } from '../../schema/types';
import { one } from '../../store/references';
import {
  all,
  any,
  has,
  hasOneOf,
  isAtLeast,
  isAtMost,
  isNot,
  isOneOf,
  isRecord,
  searchPage,
  type Condition,
  type LongList,
} from '../../store/search';
import type { Store, Stored } from '../../store/store';
import { farmOf } from '../farms';
import { FIELDS, fieldsOf, findAnyField } from '../fields/fields';
import { isManagedBy } from '../jobs/access';
import { JOBS } from '../jobs/records';
import { findWorker } from '../people/accounts';
import { MOST_DAYS, refuseOverlaps } from './overlaps';
import { TEAM_MEMBERS, TEAMS, teamsOf, TIMESHEETS, type TimesheetRecord } from './records';
import { lunchRuleOf } from './settings';

const TIMESHEET_LIST: LongList<TimesheetRecord> = { kind: TIMESHEETS, sortable: ['startTime'], indexed: ['farmId'] };

/** Moments are stored to the second, so that their texts sort as they do. */
const toSecond = (moment: string) => `${moment.slice(0, 19)}Z`;

// ---------------------------------------------------------------- reading

/** Crew sees its own hours, and those of the teams that it leads; advisors see nothing. */
export function visibleTimesheets(context: Context, farmId: string): Condition {
  const { role } = requireRole(context, farmId);
  const isOfFarm = isOneOf('farmId', [farmId]);
  if (role === 'ADVISOR') return any([]);
  return role === 'DRIVER' ? all([isOfFarm, isOneOf('teamLeadId', [context.callerId])]) : isOfFarm;
}

type Filter = Omit<TimesheetsFilterInput, 'timeFrom' | 'timeTo'>;

function matching(context: Context, farmId: string, filter: Filter = {}): Condition {
  const { teamLeadId, teamMemberId, withoutMembers, isOpen, fieldIds, workTypes } = filter;
  return all([
    visibleTimesheets(context, farmId),
    ...(teamLeadId ? [isOneOf('teamLeadId', [teamLeadId])] : []),
    ...(teamMemberId ? [isOneOf('teamMemberId', [teamMemberId])] : []),
    ...(withoutMembers ? [isNot(has('teamMemberId'))] : []),
    ...(isOpen ? [isNot(has('endTime'))] : []),
    ...(fieldIds?.length ? [hasOneOf('fieldIds', fieldIds)] : []),
    ...(workTypes?.length ? [hasOneOf('workLogs', workTypes, 'workType')] : []),
  ]);
}

const startsBetween = (from: string | null | undefined, to: string | null | undefined): Condition =>
  all([
    ...(from ? [isAtLeast('startTime', toSecond(from))] : []),
    ...(to ? [isAtMost('startTime', toSecond(to))] : []),
  ]);

const MINUTES_IN_DAY = 24 * 60;

const minuteOf = (moment: string) => Math.floor(readMoment(moment) / 60_000);

/** The sum of the rows that the list shows for these days: whoever is still clocked in has no hours yet. */
function readStats(context: Context, farmId: string, { range, ...filter }: TimesheetStatsFilterInput) {
  const { store } = context;
  const { timeZone, seasonCutoffDate } = farmOf(context, farmId);
  const withoutLunch = lunchRuleOf(store, farmId);
  const startOf = (day: string) => `${startOfDay(timeZone, day)}Z`;

  const readRows = (first?: string | null, last?: string | null) =>
    store.pluck(
      TIMESHEETS,
      ['startTime', 'endTime'],
      all([
        matching(context, farmId, filter),
        has('endTime'),
        ...(first ? [isAtLeast('startTime', startOf(first))] : []),
        ...(last ? [isNot(isAtLeast('startTime', startOf(addDays(last, 1))))] : []),
      ]),
      ['farmId', 'startTime', 'endTime'],
    );
  const toHours = (rows: ReturnType<typeof readRows>) =>
    rows.reduce((sum, { startTime, endTime }) => sum + withoutLunch(minuteOf(endTime!) - minuteOf(startTime)), 0) / 60;

  if (range) return [{ period: 'CUSTOM_RANGE', value: toHours(readRows(range.dateFrom, range.dateTo)) }];
  const today = dayAt(timeZone);
  // Only those who manage the farm know when its seasons start. For all others they are the calendar years.
  const [seasonStart] = seasonOf(today, isManagedBy(context, farmId) ? seasonCutoffDate : null);
  const periods = [
    ['CURRENT_WEEK', mondayOf(today)],
    ['CURRENT_MONTH', `${today.slice(0, 8)}01`],
    ['CURRENT_SEASON', seasonStart],
  ] as const;
  const rows = readRows(periods.map(([, first]) => first).toSorted()[0]);
  return periods.map(([period, first]) => {
    const start = startOf(first);
    return { period, value: toHours(rows.filter(({ startTime }) => startTime >= start)) };
  });
}

// ---------------------------------------------------------------- writing

type Whose = Pick<TimesheetRecord, 'teamLeadId' | 'teamMemberId' | 'teamId'>;
type Work = Pick<TimesheetRecord, 'fieldIds' | 'workLogs'>;

/** On the hours of a crew member, the lead is only his team's. */
const isSamePerson = (a: Whose, b: Whose): boolean =>
  a.teamMemberId ? a.teamMemberId === b.teamMemberId : !b.teamMemberId && a.teamLeadId === b.teamLeadId;

/**
 * Whose hours they are. Those of a crew member belong to the lead whom his team has now; only what follows an earlier
 * timesheet of the same team without a gap, as after midnight, stays where that is. So does what somebody has worked after
 * midnight who was taken from the farm meanwhile.
 */
function readWorker(context: Context, farmId: string, input: TimesheetInput): Whose {
  const { store } = context;
  const { teamLeadId, teamMemberId, teamId, startTime } = input;
  if (!teamMemberId) {
    if (store.first(TIMESHEETS, { farmId, teamLeadId, teamMemberId: null, endTime: toSecond(startTime) }))
      return { teamLeadId, teamMemberId: null, teamId: null };
    const roles = store.find(MEMBERS, { farmId, accountId: teamLeadId }).map(({ role }) => role);
    if (!roles.some((role) => role !== 'ADVISOR')) throw badInput('Only those who work on the farm have hours there');
    return { teamLeadId, teamMemberId: null, teamId: null };
  }
  recordOf(context, TEAM_MEMBERS, farmId, teamMemberId);
  const earlier = store.first(TIMESHEETS, { teamMemberId, teamId: teamId ?? null, endTime: toSecond(startTime) });
  if (earlier) return earlier;
  const present = teamsOf(store, farmId).find(({ memberIds }) => memberIds.includes(teamMemberId));
  const team = present ?? recordOf(context, TEAMS, farmId, teamId ?? '');
  return { teamLeadId: team.teamLeadId, teamMemberId, teamId: team.id };
}

/**
 * Where the jobs were, and he was not. Fields that join a job after his hours were entered are none of these. Nor are those
 * that were deleted before: he could not name them.
 */
function findLeft(store: Store, { fieldIds, workLogs }: Work, held?: TimesheetRecord): string[] {
  const known = [...(held?.fieldIds ?? []), ...(held?.leftFieldIds ?? [])];
  const left = workLogs.flatMap(({ jobId }) => {
    const isNew = !held?.workLogs.some((log) => log.jobId === jobId);
    const isLeft = (id: string) => (isNew ? store.get(FIELDS, id) : !held?.leftFieldIds || known.includes(id));
    return (store.get(JOBS, jobId)?.fieldIds ?? []).filter((id) => !fieldIds?.includes(id) && isLeft(id));
  });
  return [...new Set(left)];
}

/** What was worked on. Fields and jobs that were deleted since stay, or others would be charged for those hours. */
function readWork({ store }: Context, farmId: string, input: TimesheetInput, held?: TimesheetRecord) {
  const { startTime, endTime, comment, fieldIds = [], workLogs = [] } = input;
  checkPast(startTime, endTime);
  const minutes = endTime ? minuteOf(endTime) - minuteOf(startTime) : null;
  if (minutes !== null && minutes <= 0) throw badInput('Work ends after it has begun');
  if (minutes !== null && minutes > MOST_DAYS * MINUTES_IN_DAY)
    throw badInput('Nobody works for a month without a break');
  if (workLogs?.some(({ duration }) => duration < 0)) throw badInput('Nobody works less than nothing');
  const isOfFarm = (record: { farmId: string } | undefined) => record?.farmId === farmId;
  const heldJobIds = held?.workLogs.map(({ jobId }) => jobId) ?? [];
  const deletedIds = held?.fieldIds?.filter((id) => !store.get(FIELDS, id)) ?? [];
  const isKnown = (jobId: string | null | undefined) => heldJobIds.includes(jobId) || isOfFarm(store.get(JOBS, jobId));
  const work = {
    fieldIds: [...new Set([...(fieldIds ?? []).filter((id) => isOfFarm(findAnyField(store, id))), ...deletedIds])],
    workLogs: (workLogs ?? []).map(({ workType, duration, jobId }) => ({
      id: store.newId(),
      workType,
      duration,
      jobId: isKnown(jobId) ? jobId : null,
    })),
  };
  return {
    startTime: toSecond(startTime),
    endTime: endTime ? toSecond(endTime) : null,
    comment,
    ...work,
    leftFieldIds: findLeft(store, work, held),
  };
}

/** Crew enters hours for himself and for the teams that he leads. */
function checkCaller(context: Context, farmId: string, { teamLeadId }: Whose): void {
  if (requireRole(context, farmId).role === 'DRIVER' && teamLeadId !== context.callerId)
    throw forbidden('You can enter hours for yourself and your own teams');
}

function ownTimesheet(context: Context, farmId: string, id: string): Stored<TimesheetRecord> {
  const timesheet = recordOf(context, TIMESHEETS, farmId, id);
  checkCaller(context, farmId, timesheet);
  return timesheet;
}

/** Writes new timesheets, and those that an `id` names: these stay with the person whose they are. */
function save(context: Context, farmId: string, inputs: TimesheetInput[]): Stored<TimesheetRecord>[] {
  const { store, callerId } = context;
  const timesheets = inputs.map((input) => {
    const held = input.id ? ownTimesheet(context, farmId, input.id) : undefined;
    const work = readWork(context, farmId, input, held);
    const closedById = work.endTime ? (held?.closedById ?? callerId) : null;
    if (held) return store.change(TIMESHEETS, held.id, { ...work, closedById });
    const { teamLeadId, teamMemberId, teamId } = readWorker(context, farmId, input);
    checkCaller(context, farmId, { teamLeadId });
    return store.add(TIMESHEETS, { farmId, teamLeadId, teamMemberId, teamId, ...work, closedById });
  });
  refuseOverlaps(store, timesheets);
  return timesheets;
}

/** The farm's managers hear of each timesheet that has got its end. */
function saveFinished(context: Context, farmId: string, inputs: TimesheetInput[]): Stored<TimesheetRecord>[] {
  const { store } = context;
  if (inputs.some(({ endTime }) => !endTime)) throw badInput('Finished work has an end');
  const finished = new Set(inputs.flatMap(({ id }) => (store.get(TIMESHEETS, id)?.endTime ? id! : [])));
  const timesheets = save(context, farmId, inputs);
  for (const timesheet of timesheets)
    if (!finished.has(timesheet.id)) tell(context, officeOf(store, farmId), 'TIMESHEET_CLOCKED_OUT', timesheet);
  return timesheets;
}

export const timesheets: Resolvers = {
  Query: {
    getTimesheets(_, { locationId, pageInput, filterBy }, context) {
      const { timeFrom, timeTo, ...filter } = filterBy ?? {};
      const condition = all([matching(context, locationId, filter), startsBetween(timeFrom, timeTo)]);
      const { content, totalElements } = searchPage(context.store, TIMESHEET_LIST, condition, pageInput);
      return { timesheets: content, totalElements };
    },
    getTimesheet(_, { locationId, timesheetId }, context) {
      const isIt = all([isRecord(timesheetId), visibleTimesheets(context, locationId)]);
      const [id] = context.store.search(TIMESHEETS, isIt);
      return context.store.get(TIMESHEETS, id) ?? null;
    },
    getTimesheetStats: (_, { locationId, filterBy }, context) => [
      { name: 'Hours', type: 'TIMESHEET_HOURS', stats: readStats(context, locationId, filterBy ?? {}) },
    ],
  },
  Mutation: {
    clockInTimesheets: (_, { locationId, input }, context) =>
      save(
        context,
        locationId,
        input.map(({ id: _id, endTime: _end, ...entry }) => entry),
      ),
    clockOutTimesheets(_, { locationId, input }, context) {
      const held = input.flatMap(({ id }) => (id ? ownTimesheet(context, locationId, id) : []));
      const open = held.filter(({ endTime }) => !endTime);
      const isOpen = (entry: TimesheetInput) =>
        open.some((timesheet) => (entry.id ? timesheet.id === entry.id : isSamePerson(timesheet, entry)));
      const written = saveFinished(context, locationId, input.filter(isOpen));
      const afterMidnight = written.filter(({ id }) => !held.some((timesheet) => timesheet.id === id));
      return [...held.map((timesheet) => written.find(({ id }) => id === timesheet.id) ?? timesheet), ...afterMidnight];
    },
    submitTimesheets: (_, { locationId, input }, context) =>
      saveFinished(
        context,
        locationId,
        input.map(({ id: _id, ...entry }) => entry),
      ),
    editSubmittedTimesheets: (_, { locationId, input }, context) => saveFinished(context, locationId, input),
    deleteTimesheet(_, { locationId, timesheetId }, context) {
      const timesheet = ownTimesheet(context, locationId, timesheetId);
      context.store.remove(TIMESHEETS, timesheetId);
      return timesheet;
    },
  },
  Timesheet: {
    fields: fieldsOf,
    team: one(TEAMS, 'teamId'),
    teamLead: ({ teamLeadId }, _, { store }) => findWorker(store, teamLeadId)!,
    teamMember: one(TEAM_MEMBERS, 'teamMemberId'),
  },
};
