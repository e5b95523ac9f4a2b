import { expect, test } from 'vitest';
import { MEMBERS } from '../../access';
import { addDays, dayAt } from '../../days';
import { NOTIFICATIONS } from '../../notices';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';
import { FIELDS } from '../fields/fields';
import { findAccountByEmail } from '../people/accounts';
import { TEAMS, TIMESHEETS } from './records';
import { TIME_SETTINGS } from './settings';

const write = (name: string) => `mutation ($locationId: ID!, $input: [TimesheetInput!]!) {
  rows: ${name}(locationId: $locationId, input: $input) { id startTime endTime closedById fields { id } } }`;
const [CLOCK_IN, CLOCK_OUT, SUBMIT, EDIT] = ['clockIn', 'clockOut', 'submit', 'editSubmitted'].map((name) =>
  write(`${name}Timesheets`),
);

/** The demo farm before anybody has entered any hours */
function openNewHours() {
  const { store } = openBackend();
  for (const { id } of store.find(TIMESHEETS)) store.remove(TIMESHEETS, id);
  return store;
}

function openHours(person?: string, known = openNewHours()) {
  const backend = openBackend(person, known);
  const { store, ask, context } = backend;
  const { id: locationId } = store.first(FARMS, { name: 'Solberg gård' })!;
  const [apples, berries] = store.find(TEAMS, { farmId: locationId });
  const send = async (source: string, input: object[], extensions?: object) =>
    (await ask(source, { locationId, input }, { ...extensions })).rows;
  const memberOf = (team: typeof apples, index = 0) => ({
    teamLeadId: team.teamLeadId,
    teamId: team.id,
    teamMemberId: team.memberIds[index],
  });
  const own = { teamLeadId: context.callerId };
  return { ...backend, locationId, apples, berries, send, memberOf, own };
}

const at = (time: string) => `2025-05-${time.replace(' ', 'T')}:00.000Z`;
const work = (start: string, end?: string) => ({ startTime: at(start), ...(end && { endTime: at(end) }) });

test.each([
  ['ends touch', work('02 06:00', '02 10:00'), work('02 10:00', '02 12:00'), true],
  ['a minute of both', work('02 06:00', '02 10:00'), work('02 09:59', '02 12:00'), false],
  ['one within the other', work('02 06:00', '02 16:00'), work('02 09:00', '02 10:00'), false],
  ['still clocked in the next morning', work('02 20:00'), work('03 06:00', '03 07:00'), false],
  ['a clock-out forgotten yesterday', work('02 06:00'), work('03 06:00'), true],
  ['clocked in before what is written already', work('02 20:00', '02 21:00'), work('02 06:00'), false],
])('nobody works twice at once: %s', async (_, first, second, fits) => {
  const { send, own, memberOf, apples } = openHours('crew');
  const enter = (entry: ReturnType<typeof work>, whose: object) =>
    send(entry.endTime ? SUBMIT : CLOCK_IN, [{ ...entry, ...whose }]);
  for (const whose of [own, memberOf(apples)]) await enter(first, whose); // the hours of a lead are not those of his crew
  const sending = enter(second, memberOf(apples));
  if (fits) await sending;
  else {
    const people = [{ id: memberOf(apples).teamMemberId, name: expect.stringContaining('Marta') }];
    const extensions = { status: 'USER_CANNOT_BE_CLOCKED_IN_TWICE', people };
    await expect(sending).rejects.toMatchObject({ extensions });
  }
});

test('a clock-in that somebody else has closed keeps its end, and the others get theirs', async () => {
  const { send, own, memberOf, apples, store } = openHours('crew');
  const rows = await send(
    CLOCK_IN,
    [own, memberOf(apples)].map((whose) => ({ ...whose, ...work('02 06:00') })),
  );
  const close = (row: any, end: string) => ({ ...own, ...work('02 06:00', end), id: row.id });
  const farmer = openHours('farmer', store);
  await farmer.send(CLOCK_OUT, [close(rows[1], '02 11:00')]);
  const closed = await send(
    CLOCK_OUT,
    rows.map((row: any) => close(row, '02 14:00')),
  );
  expect(closed).toMatchObject([
    { endTime: '2025-05-02T14:00:00Z', closedById: own.teamLeadId },
    { endTime: '2025-05-02T11:00:00Z', closedById: farmer.own.teamLeadId },
  ]);
  expect(store.get(TIMESHEETS, rows[1].id)).toMatchObject(memberOf(apples));
});

test('farmers and managers hear of each finished timesheet once, but not of their own', async () => {
  const { send, own, store } = openHours('manager');
  const farmer = findAccountByEmail(store, 'farmer@tillora.example')!;
  const [{ id }] = await send(CLOCK_IN, [{ ...own, ...work('02 06:00') }]);
  const told = () => store.find(NOTIFICATIONS, { entityId: id }).map(({ accountId }) => accountId);
  expect(told()).toEqual([]);
  await send(CLOCK_OUT, [{ ...own, ...work('02 06:00', '02 14:00'), id }]);
  await send(EDIT, [{ ...own, ...work('02 06:00', '02 15:00'), id }]);
  expect(told()).toEqual([farmer.id]);
});

test('crew enters and sees hours of himself and his teams, and those who manage the farm all', async () => {
  const crew = openHours('crew');
  const { send, own, memberOf, apples, berries, store, locationId } = crew;
  const manager = openHours('manager', store);
  const [berry] = await manager.send(SUBMIT, [{ ...memberOf(berries), ...work('02 06:00', '02 14:00') }]);
  await send(
    SUBMIT,
    [own, memberOf(apples)].map((whose) => ({ ...whose, ...work('02 06:00', '02 14:00') })),
  );
  for (const entry of [memberOf(berries), manager.own, { ...memberOf(berries), ...own }])
    await expect(send(SUBMIT, [{ ...entry, ...work('03 06:00', '03 14:00') }])).rejects.toThrow('your own teams');
  await expect(send(EDIT, [{ ...own, ...work('02 06:00', '02 07:00'), id: berry.id }])).rejects.toThrow('own teams');

  const COUNT = `query ($locationId: ID!, $id: ID!, $filterBy: TimesheetsFilterInput) {
    getTimesheets(locationId: $locationId, pageInput: {}, filterBy: $filterBy) { totalElements }
    getTimesheet(locationId: $locationId, timesheetId: $id) { id } }`;
  const count = async ({ ask }: typeof crew, filter?: object) => {
    const filterBy = { timeFrom: at('01 00:00'), timeTo: at('02 06:00'), ...filter };
    const { getTimesheets, getTimesheet } = await ask(COUNT, { locationId, id: berry.id, filterBy });
    return [getTimesheets.totalElements, getTimesheet !== null];
  };
  expect(await count(crew)).toEqual([2, false]);
  expect(await count(crew, { teamLeadId: manager.own.teamLeadId })).toEqual([0, false]);
  expect(await count(manager)).toEqual([3, true]);
  expect(await count(manager, own)).toEqual([2, true]);
  expect(await count(manager, { ...own, withoutMembers: true })).toEqual([1, true]);
});

test('what follows after midnight is of the same team, though the member has changed it since', async () => {
  const { send, memberOf, apples, berries, store } = openHours('crew');
  const marta = memberOf(apples);
  await send(SUBMIT, [{ ...marta, ...work('02 20:00', '02 22:00') }]);
  store.change(TEAMS, apples.id, { memberIds: apples.memberIds.slice(1) });
  store.change(TEAMS, berries.id, { memberIds: [...berries.memberIds, marta.teamMemberId] });
  const [{ id }] = await send(SUBMIT, [{ ...marta, ...work('02 22:00', '03 01:00') }]);
  expect(store.get(TIMESHEETS, id)).toMatchObject(marta);
  await expect(send(SUBMIT, [{ ...marta, ...work('03 06:00', '03 07:00') }])).rejects.toThrow('own teams');
});

test('who was taken from the farm while he was at work gets all his hours, also those after midnight', async () => {
  const crew = openHours('crew');
  const [{ id }] = await crew.send(CLOCK_IN, [{ ...crew.own, ...work('02 18:00') }]);
  for (const member of crew.store.find(MEMBERS, { accountId: crew.context.callerId }))
    crew.store.remove(MEMBERS, member.id);
  const night = [
    { ...crew.own, ...work('02 18:00', '02 22:00'), id },
    { ...crew.own, ...work('02 22:00', '02 23:30') },
  ];
  expect(await openHours('farmer', crew.store).send(CLOCK_OUT, night)).toHaveLength(2);
});

test('a field that was deleted keeps its hours when the timesheet is corrected', async () => {
  const { send, own, store, locationId } = openHours();
  const [north, south] = store.find(FIELDS, { farmId: locationId });
  const entry = { ...own, ...work('02 06:00', '02 14:00'), fieldIds: [north.id, south.id] };
  const [{ id }] = await send(SUBMIT, [entry]);
  store.remove(FIELDS, north.id);
  const [{ fields }] = await send(EDIT, [{ ...entry, id, fieldIds: [south.id] }]);
  expect(fields).toEqual([{ id: south.id }]); // the app can't name the other one
  expect(store.get(TIMESHEETS, id)!.fieldIds).toEqual([south.id, north.id]);
});

test('the card is the sum of the rows: each without its own lunch, by the day on the farm, open ones not at all', async () => {
  const { send, own, ask, locationId, store } = openHours();
  for (const { id } of store.find(TIMESHEETS)) store.remove(TIMESHEETS, id);
  const SAVE = `mutation ($locationId: ID!, $input: TimesheetSettingsInput!) {
    createTimesheetSettings(locationId: $locationId, input: $input) { id } }`;
  await ask(SAVE, {
    locationId,
    input: { subtractLunchTime: true, minDurationForSubtractingLunch: 360, lunchTimeDuration: 45 },
  });
  const enter = (start: string, end: string) => send(SUBMIT, [{ ...own, startTime: start, endTime: end }]);
  const STATS = `query ($locationId: ID!, $filterBy: TimesheetStatsFilterInput) {
    getTimesheetStats(locationId: $locationId, filterBy: $filterBy) { name type stats { period value } } }`;
  const read = async (filterBy?: object) => {
    const [{ stats }] = (await ask(STATS, { locationId, filterBy })).getTimesheetStats;
    return Object.fromEntries(stats.map(({ period, value }: any) => [period, value * 60]));
  };

  await enter('2025-05-02T22:10:00Z', '2025-05-03T04:09:00Z'); // from 00:10 on the 3rd in Norway, a minute too short
  await enter('2025-05-03T05:00:00Z', '2025-05-03T11:00:59Z');
  const range = (dateFrom?: string, dateTo?: string) => read({ range: { dateFrom, dateTo } });
  expect(await range('2025-05-03', '2025-05-03')).toEqual({ CUSTOM_RANGE: 359 + 315 });
  expect(await range(undefined, '2025-05-02')).toEqual({ CUSTOM_RANGE: 0 });

  const today = dayAt('Europe/Oslo');
  await enter(`${addDays(today, -1)}T10:00:00Z`, `${addDays(today, -1)}T18:12:00Z`);
  await send(CLOCK_IN, [{ ...own, startTime: `${today}T04:00:00Z` }]);
  const isNewSeason = today.endsWith('-01-01');
  expect((await read()).CURRENT_SEASON).toBeCloseTo(isNewSeason ? 0 : 447, 9);
  expect(await read({ teamMemberId: '1' })).toEqual({ CURRENT_WEEK: 0, CURRENT_MONTH: 0, CURRENT_SEASON: 0 });
});

test('the crew knows how long lunch is, and not what an hour costs', async () => {
  const { ask, locationId, store } = openHours();
  const READ = `query ($locationId: ID!) {
    getTimesheetSettings(locationId: $locationId) { lunchTimeDuration pricePerHour } }`;
  const { lunchTimeDuration, pricePerHour } = store.first(TIME_SETTINGS, { farmId: locationId })!;
  expect(pricePerHour).toBeGreaterThan(0);
  expect((await ask(READ, { locationId })).getTimesheetSettings).toEqual({ lunchTimeDuration, pricePerHour });
  const crew = openBackend('crew', store);
  expect((await crew.ask(READ, { locationId })).getTimesheetSettings).toEqual({
    lunchTimeDuration,
    pricePerHour: null,
  });
});

test('hours after midnight are written with the clock-out or not at all, and go when it is sent again, corrected', async () => {
  const { send, own, store, locationId: farmId } = openHours();
  const getHours = () => store.find(TIMESHEETS).map(({ startTime, endTime }) => [startTime, endTime]);
  const [{ id }] = await send(CLOCK_IN, [{ ...own, ...work('02 18:00') }]);
  const night = [
    { ...own, ...work('02 18:00', '02 22:00'), id },
    { ...own, ...work('02 22:00', '02 23:30') },
  ];
  const taken = store.add(TIMESHEETS, { ...own, farmId, workLogs: [], ...work('02 23:00', '02 23:50') });
  await expect(send(CLOCK_OUT, night)).rejects.toThrow('twice');
  expect(store.get(TIMESHEETS, id)!.endTime).toBeNull();
  store.remove(TIMESHEETS, taken.id);

  const again = (recordTry: number) => ({ recordKey: 'out', recordTry });
  expect(await send(CLOCK_OUT, night, again(1))).toHaveLength(2);
  expect(getHours()).toHaveLength(2);
  await send(CLOCK_OUT, [{ ...night[0], endTime: at('02 21:00') }], again(2));
  expect(getHours()).toEqual([['2025-05-02T18:00:00Z', '2025-05-02T21:00:00Z']]);
  await send(CLOCK_OUT, night); // somebody else was slower
  expect(getHours()).toHaveLength(1);
});

test('of hours that two have corrected, nobody gets the start of one and the end of the other', async () => {
  const { send, memberOf, apples, store } = openHours();
  const submit = (start: string, end: string, recordTry: number) =>
    send(SUBMIT, [{ ...memberOf(apples, 1), ...work(start, end) }], { recordKey: 'a', recordTry });
  const [{ id }] = await submit('02 08:00', '02 10:00', 1);
  store.change(TIMESHEETS, id, { endTime: at('02 09:00') });
  await submit('02 09:30', '02 10:00', 2);
  const { startTime, endTime } = store.get(TIMESHEETS, id)!;
  expect([startTime, endTime].map((time) => new Date(time!).toISOString())).toEqual([at('02 09:30'), at('02 10:00')]);
});

test('hours of a team that are sent again with somebody more leave each what the office has corrected for him', async () => {
  const { send, memberOf, apples, store } = openHours();
  const submit = (members: number[], recordTry: number) =>
    send(
      SUBMIT,
      members.map((index) => ({ ...memberOf(apples, index), ...work('02 06:00', '02 14:00') })),
      { recordKey: 'a', recordTry },
    );
  const [{ id }] = await submit([1, 2], 1);
  store.change(TIMESHEETS, id, { endTime: at('02 12:00') });
  const rows = await submit([0, 1, 2], 2);
  expect(rows.map(({ endTime }: { endTime: string }) => endTime)).toEqual(
    ['14', '12', '14'].map((hour) => expect.stringContaining(`T${hour}:`)),
  );
});

test('hours that are sent again for somebody else have nothing of what a colleague has entered for the first one', async () => {
  const { send, memberOf, apples, store } = openHours();
  const clockIn = (index: number, recordTry: number) =>
    send(CLOCK_IN, [{ ...memberOf(apples, index), ...work('02 06:00') }], { recordKey: 'in', recordTry });
  const [{ id }] = await clockIn(0, 1);
  store.change(TIMESHEETS, id, { endTime: at('02 12:00') });
  expect(await clockIn(1, 2)).toMatchObject([{ endTime: null }]);
});
