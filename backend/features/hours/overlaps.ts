import { addDays, dayAt, startOfDay } from '../../days';
import { refusal } from '../../errors';
import { all, any, has, isAtLeast, isAtMost, isNot, isOneOf, type Condition } from '../../store/search';
import type { Store, Stored } from '../../store/store';
import { findWorker } from '../people/accounts';
import { TEAM_MEMBERS, TIMESHEETS, type TimesheetRecord } from './records';

/** The app writes a row for each day: a wrong year would make thousands, and refuse all hours in between. */
export const MOST_DAYS = 31;

type Worker = Pick<TimesheetRecord, 'teamLeadId' | 'teamMemberId'>;

/** The hours of one person: those of a lead are not those of his crew. */
const isHoursOf = ({ teamLeadId, teamMemberId }: Worker): Condition =>
  teamMemberId
    ? isOneOf('teamMemberId', [teamMemberId])
    : all([isOneOf('teamLeadId', [teamLeadId]), isNot(has('teamMemberId'))]);

/**
 * When work is over. Whoever is still clocked in works until the end of the next day at most: one clock-out that was
 * forgotten on Friday must not refuse the whole crew on Monday.
 */
const endOf = ({ startTime, endTime }: TimesheetRecord, timeZone: string | null | undefined): string =>
  endTime ?? `${startOfDay(timeZone, addDays(dayAt(timeZone, startTime), 2))}Z`;

/** Whom a refusal means: among thirty people the foreman would never find him. */
function describe(store: Store, { teamLeadId, teamMemberId }: Worker) {
  if (teamMemberId)
    return { __typename: 'TeamMember', id: teamMemberId, name: store.get(TEAM_MEMBERS, teamMemberId)?.fullName };
  const { firstName, lastName, email } = findWorker(store, teamLeadId) ?? {};
  return { __typename: 'Account', id: teamLeadId, name: [firstName, lastName].filter(Boolean).join(' ') || email };
}

/** Nobody works twice at the same time. One piece of work may begin when another ends. */
export function refuseOverlaps(
  store: Store,
  timeZone: string | null | undefined,
  timesheets: Stored<TimesheetRecord>[],
): void {
  const refused = timesheets.filter((timesheet) => {
    const { id, farmId, startTime } = timesheet;
    const end = endOf(timesheet, timeZone);
    const isNear = all([
      isOneOf('farmId', [farmId]),
      isHoursOf(timesheet),
      isAtLeast('startTime', addDays(startTime.slice(0, 10), -MOST_DAYS)), // so that nobody reads the hours of years
      isAtMost('startTime', end),
      any([isNot(has('endTime')), isAtLeast('endTime', startTime)]),
    ]);
    const others = store.search(TIMESHEETS, isNear).map((otherId) => store.get(TIMESHEETS, otherId)!);
    return others.some((other) => other.id !== id && other.startTime < end && endOf(other, timeZone) > startTime);
  });
  if (refused.length > 0)
    throw refusal('USER_CANNOT_BE_CLOCKED_IN_TWICE', 'Somebody would work twice at the same time', {
      people: refused.map((timesheet) => describe(store, timesheet)),
    });
}
