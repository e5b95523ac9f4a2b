import { HOURS_OF_NOBODY } from '../../../src/lib/shifts';
import { addDays, readMoment, toMoment } from '../../days';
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

/** When work is over. A clock-out that was forgotten yesterday must not keep anybody from beginning this morning. */
const endOf = ({ startTime, endTime }: TimesheetRecord): string =>
  endTime ?? `${toMoment(readMoment(startTime) + HOURS_OF_NOBODY * 3_600_000)}Z`;

/** Whom a refusal means: among thirty people the foreman would never find him. */
function describe(store: Store, { teamLeadId, teamMemberId }: Worker) {
  if (teamMemberId)
    return { __typename: 'TeamMember', id: teamMemberId, name: store.get(TEAM_MEMBERS, teamMemberId)?.fullName };
  const { firstName, lastName, email } = findWorker(store, teamLeadId) ?? {};
  return { __typename: 'Account', id: teamLeadId, name: [firstName, lastName].filter(Boolean).join(' ') || email };
}

/** With an index over them, the hours of a month are compared without reading those of years. */
const COMPARED = ['teamLeadId', 'startTime', 'endTime', 'teamMemberId', 'farmId'];

/** Nobody works twice at the same time. One piece of work may begin when another ends. */
export function refuseOverlaps(store: Store, timesheets: Stored<TimesheetRecord>[]): void {
  const refused = timesheets.filter((timesheet) => {
    const { id, farmId, startTime } = timesheet;
    const end = endOf(timesheet);
    const isNear = all([
      isOneOf('farmId', [farmId]),
      isHoursOf(timesheet),
      isAtLeast('startTime', addDays(startTime.slice(0, 10), -MOST_DAYS)), // so that nobody reads the hours of years
      isAtMost('startTime', end),
      any([isNot(has('endTime')), isAtLeast('endTime', startTime)]),
    ]);
    const others = store.search(TIMESHEETS, isNear, ['id'], COMPARED).map((otherId) => store.get(TIMESHEETS, otherId)!);
    return others.some((other) => other.id !== id && other.startTime < end && endOf(other) > startTime);
  });
  if (refused.length > 0)
    throw refusal('USER_CANNOT_BE_CLOCKED_IN_TWICE', 'Somebody would work twice at the same time', {
      people: refused.map((timesheet) => describe(store, timesheet)),
    });
}
