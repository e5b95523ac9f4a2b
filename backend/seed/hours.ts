/*
 * Makes two teams with their members, then fills past working days with timesheets for them and
 * their leads. `addTeams` has to run before `addHours`, for without people the loop would never
 * reach `count`. The farm needs fields as well, since each timesheet picks one. The days are
 * walked from the newest back, but stored the other way round.
 */
import { addDays, dayAt, readMoment, startOfDay, toMoment } from '../days';
import { FIELDS } from '../features/fields/fields';
import { TEAM_MEMBERS, TEAMS, teamsOf, TIMESHEETS, type TimesheetRecord } from '../features/hours/records';
import { TIME_SETTINGS } from '../features/hours/settings';
import type { Store } from '../store/store';
import type { People } from './people';

/** Two crews. The numbers in front of their names are the farm's own. */
export function addTeams(store: Store, farmId: string, { manager, crew }: People): void {
  const addTeam = (name: string, teamLeadId: string, people: string[]) =>
    store.add(TEAMS, {
      farmId,
      name,
      teamLeadId,
      memberIds: people.map((person, position) => {
        // The number takes exactly three characters and a space: '001 Marta Kowalska' splits into
        // '001' and 'Marta Kowalska'.
        const [customId, fullName] = [person.slice(0, 3), person.slice(4)];
        return store.add(TEAM_MEMBERS, { farmId, customId, fullName, position }).id;
      }),
    });
  addTeam('Apple pickers', crew, ['001 Marta Kowalska', '002 Tomasz Zielinski', '003 Ioana Popescu', '004 Linh Tran']);
  addTeam('Berry pickers', manager, ['005 Elena Dimitrova', '006 Andrei Rusu', '007 Olena Bondar']);
}

const TIME_ZONE = 'Europe/Oslo';
/** What happened in the last days is told by `activity.ts`. */
const LATEST_DAYS = 3;
/**
 * 'Harvest' stands here twice, so it gets two turns in five.
 */
const WORK = ['Harvest', 'Pruning', 'Harvest', 'Other', 'Mowing between rows'];

/** Both crews and their leads work from seven to half past three, with an hour more every third day. */
export function addHours(store: Store, farmId: string, count = 90): void {
  store.add(TIME_SETTINGS, {
    farmId,
    pricePerHour: 220,
    currency: 'NOK',
    subtractLunchTime: true,
    minDurationForSubtractingLunch: 360,
    lunchTimeDuration: 45,
  });
  // Leads have no team or member id on their timesheets. The two teams make nine people, so 90
  // timesheets fill ten working days.
  const people = teamsOf(store, farmId).flatMap(({ id: teamId, teamLeadId, memberIds }) => [
    { teamLeadId },
    ...memberIds.map((teamMemberId) => ({ teamLeadId, teamMemberId, teamId })),
  ]);
  const fieldIds = store.find(FIELDS, { farmId }).map(({ id }) => id);
  const timesheets: (TimesheetRecord & { createdAt: string })[] = [];
  for (let daysAgo = LATEST_DAYS; timesheets.length < count; daysAgo++) {
    const day = addDays(dayAt(TIME_ZONE), -daysAgo);
    // A bare date is read as UTC, so its weekday must be asked in UTC too.
    if ([0, 6].includes(new Date(day).getUTCDay())) continue;
    // Minute 420 is seven o'clock, so 510 minutes end at 15:30 and 570 at 16:30. The work log is
    // 45 minutes shorter, as long as the lunch in the settings.
    const minutes = daysAgo % 3 ? 510 : 570;
    const at = (minute: number) => toMoment(readMoment(startOfDay(TIME_ZONE, day)) + minute * 60_000);
    for (const [index, person] of people.entries())
      timesheets.push({
        ...person,
        farmId,
        startTime: `${at(420)}Z`,
        endTime: `${at(420 + minutes)}Z`,
        closedById: person.teamLeadId,
        fieldIds: [fieldIds[(daysAgo + index) % fieldIds.length]],
        workLogs: [{ id: store.newId(), workType: WORK[(daysAgo + index) % WORK.length], duration: minutes - 45 }],
        createdAt: at(420 + minutes),
      });
  }
  // The last round may go past `count`; the cut takes the surplus from the oldest day.
  for (const timesheet of timesheets.slice(0, count).reverse()) store.add(TIMESHEETS, timesheet);
}
