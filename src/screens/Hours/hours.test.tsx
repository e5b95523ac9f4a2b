import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { addDays } from 'date-fns/addDays';
import { addHours } from 'date-fns/addHours';
import { format } from 'date-fns/format';
import { useState } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { FIELDS } from '../../../backend/features/fields/fields';
import { TEAMS, TIMESHEETS } from '../../../backend/features/hours/records';
import { TIME_SETTINGS } from '../../../backend/features/hours/settings';
import { JOB_RUNS, JOBS } from '../../../backend/features/jobs/records';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openFarm, openHook } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { GET_TIMESHEET } from '@/farm/timesheets/documents';
import { onFarm } from '@/lib/farmCalendar';
import { isGrey, press } from '@/lib/testing/press';
import { useKeptForms } from '@/ui/forms/keptForms';
import type { ScreenProps } from '@/ui/navigation';
import { useRouteKey } from '@/ui/savingScreen';
import { ClockInScreen } from './clockIn/ClockInScreen';
import { EditTimesheetScreen } from './form/EditTimesheetScreen';
import { SubmitTimesheetScreen } from './form/SubmitTimesheetScreen';
import { useWorkLogs } from './form/useWorkLogs';
import { HoursScreen } from './list/HoursScreen';
import { TimeSettingsScreen } from './settings/TimeSettingsScreen';
import { TimesheetSummaryScreen } from './summary/TimesheetSummaryScreen';

test('whom a colleague has just clocked in is named and turns grey, and holds up nobody else', async () => {
  const { store, line } = openScreen(ClockInScreen, undefined, { person: 'crew' });
  const [apples] = store.find(TEAMS);
  const [marta] = apples.memberIds;
  const isOpen = ({ endTime }: { endTime?: string | null }) => !endTime;
  fireEvent.click(await screen.findByText('Who are you clocking in'));
  const options = within(await screen.findByRole('dialog'));
  fireEvent.click(await options.findByText('Apple pickers'));
  fireEvent.click(options.getByText('Close'));
  const isTicked = (name: RegExp) => screen.getByRole('checkbox', { name }).getAttribute('aria-checked');
  expect(isTicked(/Marta/)).toBe('true');
  fireEvent.click(screen.getByRole('checkbox', { name: /Linh/ }));

  line.meanwhile.ClockInTimesheets = () => {
    const { farmId, teamLeadId, id: teamId } = apples;
    const startTime = `${addHours(new Date(), -1).toISOString().slice(0, 17)}00Z`;
    store.add(TIMESHEETS, { farmId, teamLeadId, teamId, teamMemberId: marta, startTime, endTime: null, workLogs: [] });
  };
  await press('Submit');
  expect((await screen.findByRole('alertdialog')).textContent).toContain('Marta');
  await press('Leave out');
  await screen.findByText(/already clocked in/);
  expect([isTicked(/Marta/), isTicked(/Linh/), isTicked(/Tomasz/)]).toEqual(['false', 'false', 'true']);
  await press('Submit');
  const getOpen = () => store.find(TIMESHEETS).filter(isOpen);
  await waitFor(() => expect(getOpen().map(({ teamMemberId }) => teamMemberId)).toEqual(apples.memberIds.slice(0, 3)));
});

test('a crew whose clock-in was answered by nobody is clocked in by the next press, and nobody hears of an overlap', async () => {
  const { store, line, sent } = openScreen(ClockInScreen, undefined, { person: 'crew' });
  fireEvent.click(await screen.findByText('Who are you clocking in'));
  const options = within(await screen.findByRole('dialog'));
  fireEvent.click(await options.findByText('Apple pickers'));
  fireEvent.click(options.getByText('Close'));
  line.losesAnswers = true;
  await press('Submit');
  await press('OK');
  line.losesAnswers = false;
  await press('Submit');
  const people = store.find(TEAMS)[0].memberIds.length;
  await screen.findByText(new RegExp(`^Clocked in at .* · ${people} members$`)); // the button turns grey: all are at work
  expect(sent.filter((name) => name === 'ClockInTimesheets')).toHaveLength(2);
  expect(screen.queryByRole('alertdialog')).toBeNull();
  expect(store.find(TIMESHEETS).filter(({ endTime }) => !endTime)).toHaveLength(people);
});

test('whoever finds the form to clock in open on a shared tablet begins when he looks at it', async () => {
  const { store } = openScreen(ClockInScreen, undefined, { person: 'crew' });
  await screen.findByText('Who are you clocking in');
  const tomorrow = addDays(new Date(), 1);
  vi.useFakeTimers({ now: tomorrow, toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(screen.getByText(format(onFarm(tomorrow), 'cccc, d MMMM'))).toBeTruthy();

  fireEvent.click(screen.getByText('Who are you clocking in'));
  const options = within(await screen.findByRole('dialog'));
  fireEvent.click(await options.findByText('Apple pickers'));
  fireEvent.click(options.getByText('Close'));
  await press('Submit');
  const open = () => store.find(TIMESHEETS).filter(({ endTime }) => !endTime);
  await waitFor(() => expect(open().length).toBeGreaterThan(0));
  expect(open()[0].startTime).toContain(tomorrow.toISOString().slice(0, 16));
});

test('who has left his team or the farm while he was at work is clocked out with the others', async () => {
  const { store: demo } = openFarm();
  const [{ farmId, memberIds, teamLeadId: leadId, id: teamId }] = demo.find(TEAMS);
  const startTime = `${addHours(new Date(), -3).toISOString().slice(0, 17)}00Z`;
  const open = { startTime, endTime: null, comment: null };
  const person = (id: string, firstName: string) => ({
    id,
    email: null,
    firstName,
    lastName: null,
    profileImage: null,
  });
  const team = { id: teamId, name: 'Apple pickers' };
  const lead = person(leadId, 'Piotr');
  const clockIns = [
    { ...open, id: '7001', team, teamLead: lead, teamMember: { id: memberIds[0]!, customId: null, fullName: 'Marta' } },
    {
      ...open,
      id: '7002',
      team,
      teamLead: lead,
      teamMember: { id: memberIds[1]!, customId: null, fullName: 'Tomasz' },
    },
    { ...open, id: '7003', team: null, teamLead: person('7000', 'Emil'), teamMember: null },
  ];
  const { store, went } = openScreen(SubmitTimesheetScreen, { clockIns });
  store.change(TEAMS, teamId, { memberIds: memberIds.slice(1) });
  for (const { id, teamLead, teamMember } of clockIns) {
    const whose = { teamLeadId: teamLead.id, teamMemberId: teamMember?.id ?? null, teamId: teamMember && teamId };
    store.add(TIMESHEETS, { farmId, ...whose, startTime, endTime: null, workLogs: [] }, id);
  }
  const linh = { teamLeadId: leadId, teamId, teamMemberId: memberIds[2], endTime: null, workLogs: [] };
  store.add(TIMESHEETS, { ...linh, farmId, startTime: addHours(new Date(startTime), -24).toISOString() });
  const isTicked = (name: RegExp) => screen.getByRole('checkbox', { name }).getAttribute('aria-checked');
  await waitFor(() => expect([/Marta/, /Tomasz/, /Emil/].map(isTicked)).toEqual(['true', 'true', 'true']));
  expect((await screen.findByText(/still clocked in · /)).textContent).not.toContain("isn't");
  fireEvent.click(await screen.findByText('Fields'));
  const [, { actionButton }] = went.pop() as [string, { actionButton: { onPress: (chosen: object[]) => void } }];
  act(() => actionButton.onPress([{ id: demo.find(FIELDS, { farmId })[0].id }]));
  await press('Submit');
  await waitFor(() =>
    expect(clockIns.map(({ id }) => !!store.get(TIMESHEETS, id)!.endTime)).toEqual([true, true, true]),
  );
});

test('whom a colleague has clocked out meanwhile keeps that end, and whoever entered another one is told', async () => {
  const { client, store: demo } = openFarm();
  const { farmId: locationId, fieldIds, ...held } = demo.find(TIMESHEETS).at(-5)!;
  const { data } = await client.query({ query: GET_TIMESHEET, variables: { locationId, id: held.id } });
  const [startTime, endTime] = [-3, -2].map((hours) => `${addHours(new Date(), hours).toISOString().slice(0, 17)}00Z`);
  const clockOutTimesheet = { ...data!.getTimesheet!, startTime, endTime: null };
  const { store, line, went } = openScreen(SubmitTimesheetScreen, { clockOutTimesheet });
  store.change(TIMESHEETS, held.id, { startTime, endTime: null });
  fireEvent.click(await screen.findByText('Fields'));
  const [, { actionButton }] = went.pop() as [string, { actionButton: { onPress: (chosen: object[]) => void } }];
  act(() => actionButton.onPress([{ id: fieldIds![0] }]));
  went.length = 0;
  line.meanwhile.ClockOutTimesheets = () => store.change(TIMESHEETS, held.id, { endTime, closedById: '2' });
  await press('Submit');
  await screen.findByText(/Somebody has changed this meanwhile/);
  expect(went).toEqual([]);
  expect(store.get(TIMESHEETS, held.id)).toMatchObject({ endTime, workLogs: held.workLogs });
});

test('hours that were entered for a crew when the phone closed the app are not sent for its lead alone', async () => {
  const { store: demo } = openFarm();
  const [{ farmId, id: teamId, memberIds: teamMemberIds, teamLeadId }] = demo.find(TEAMS);
  const [startTime, endTime] = [-3, -2].map((hours) => `${addHours(new Date(), hours).toISOString().slice(0, 17)}00Z`);
  const choice = { teamIds: [teamId], employeeIds: [teamLeadId], teamLeadIds: [teamLeadId], teamMemberIds };
  const work = { startTime, endTime, comment: '', fieldIds: [demo.find(FIELDS, { farmId })[0].id] };
  function Restored(props: ScreenProps<'SubmitTimesheet'>) {
    const key = useRouteKey();
    const entered = { values: { value: choice, isEntered: true }, work: { value: work, isEntered: true } };
    useState(() => useKeptForms.setState({ [key]: entered }));
    return <SubmitTimesheetScreen {...props} />;
  }
  const { store, line } = openScreen(Restored, undefined, { person: 'crew' });
  const known = store.find(TIMESHEETS).length;
  line.meanwhile.GetTeams = () => {
    throw new TypeError('Failed to fetch');
  };
  await screen.findByText('Could not load data');
  await screen.findByText('Other (1h)');
  expect(isGrey(screen.getByText('Submit'))).toBe(true);
  fireEvent.click(screen.getByText('Who worked'));
  await press('Submit');
  await waitFor(() => expect(store.find(TIMESHEETS).slice(known)).toHaveLength(1 + teamMemberIds.length));
});

test.each([
  ['one field was', 1],
  ['all fields were', 0],
])('a corrected comment leaves work, minutes and fields of the hours alone, though %s deleted', async (_, left) => {
  const { client, store: demo } = openFarm();
  const held = demo.find(TIMESHEETS).at(-5)!;
  const fieldIds = [...held.fieldIds!.slice(0, left), 'deleted'];
  const { data } = await client.query({
    query: GET_TIMESHEET,
    variables: { locationId: held.farmId, id: held.id },
  });
  const { store, went } = openScreen(EditTimesheetScreen, { timesheet: data!.getTimesheet! });
  const workLogs = [
    { id: '1', workType: 'Pflanzenschutz', duration: 100, jobId: null },
    { id: '2', workType: 'Scything', duration: 77, jobId: null },
  ];
  store.change(TIMESHEETS, held.id, { workLogs, fieldIds });
  await screen.findByText(/Scything/);
  fireEvent.change(screen.getByLabelText('Comment (optional)'), { target: { value: 'Rain at noon' } });
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  const saved = store.get(TIMESHEETS, held.id)!;
  expect(saved).toMatchObject({
    ...held,
    comment: 'Rain at noon',
    fieldIds,
    workLogs: workLogs.map(({ workType, duration, jobId }) => ({ workType, duration, jobId })),
  });
});

test('who corrects the end of hours leaves their start as a colleague has corrected it', async () => {
  const { client, store: demo } = openFarm();
  const { id, farmId: locationId } = demo.find(TIMESHEETS).at(-5)!;
  const { data } = await client.query({ query: GET_TIMESHEET, variables: { locationId, id } });
  const timesheet = { ...data!.getTimesheet!, startTime: '2026-05-03T22:15:00Z', endTime: '2026-05-04T04:30:00Z' };
  const { store, went } = openScreen(EditTimesheetScreen, { timesheet });
  store.change(TIMESHEETS, id, { startTime: timesheet.startTime, endTime: timesheet.endTime });
  await press('End time');
  await press(/^02:00 AM/);
  store.change(TIMESHEETS, id, { startTime: '2026-05-03T22:45:00Z' });
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  const saved = store.get(TIMESHEETS, id)!;
  expect([saved.startTime, saved.endTime].map((time) => time!.slice(8, 16))).toEqual(['03T22:45', '04T00:00']);
});

test('both halves of a day have of each job what was done of it then, and its last day not what was done before', async () => {
  const day = '2026-05-04';
  const work = (start: string, end: string) => ({ startTime: `${day}T${start}:00Z`, endTime: `${day}T${end}:00Z` });
  const { store, context, client, result } = await openHook(() => [
    useWorkLogs({ ...work('05:00', '09:00'), day, choice: undefined }),
    useWorkLogs({ ...work('10:00', '14:00'), day, choice: undefined }),
  ]);
  const { id: _, ...done } = store.find(JOBS).find(({ jobStatus }) => jobStatus === 'COMPLETED')!;
  const whose = { farmId: done.farmId, driverId: context.callerId };
  const addJob = (moments: string[], completedDate = moments.at(-1)!) => {
    const job = { ...done, assignedAccountId: whose.driverId, completedDate, customDuration: null };
    const { id: jobId } = store.add(JOBS, job);
    const history = moments.map((timestamp, index) => ({
      timestamp,
      status: (['RUNNING', 'COMPLETED'] as const)[index % 2],
    }));
    store.add(JOB_RUNS, { ...whose, jobId, startDate: moments[0], status: 'COMPLETED', history });
    return jobId;
  };
  const jobIds = [
    addJob([`${day}T05:30:00`, `${day}T08:30:00`]),
    addJob(['2026-05-02T06:00:00', '2026-05-02T14:00:00', `${day}T10:30:00`, `${day}T11:15:00`]),
    addJob(['2026-05-06T10:00:00', '2026-05-06T10:20:00'], `${day}T13:00:00`), // dated back: nobody knows the hour
    addJob([`${day}T08:59:10`, `${day}T09:00:20`]), // pressed just before he clocked out at 9:00:40
  ];
  await client.refetchQueries({ include: 'active' });
  const getMinutes = () =>
    result.current.map(({ entries }) => entries.map(({ jobId, duration }) => [jobIds.indexOf(jobId!), duration]));
  const [first, second] = [[[0, 180], [3, 1], [2, 20], [-1, 39]], [[1, 45], [2, 20], [-1, 175]]]; // prettier-ignore
  await waitFor(() => expect(getMinutes()).toEqual([first, second]));
});

test('another hourly price leaves a lunch break alone that is none of the options', async () => {
  const { store, went } = openScreen(TimeSettingsScreen);
  const [{ id }] = store.find(TIME_SETTINGS);
  store.change(TIME_SETTINGS, id, { minDurationForSubtractingLunch: 390, lunchTimeDuration: 40 });
  await screen.findByText('6h 30m');
  fireEvent.change(screen.getByLabelText('Price per hour'), { target: { value: '12,5' } });
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.get(TIME_SETTINGS, id)).toMatchObject({
    pricePerHour: 12.5,
    subtractLunchTime: true,
    minDurationForSubtractingLunch: 390,
    lunchTimeDuration: 40,
  });
});

test('who only stops to take lunch off leaves a price of 187.125 an hour as it is', async () => {
  const { store, went } = openScreen(TimeSettingsScreen);
  const [{ id }] = store.find(TIME_SETTINGS);
  store.change(TIME_SETTINGS, id, { pricePerHour: 187.125 });
  fireEvent.click(await screen.findByLabelText('Lunch time'));
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.get(TIME_SETTINGS, id)).toMatchObject({ pricePerHour: 187.125, subtractLunchTime: false });
});

test('two who change the time settings at once both have theirs', async () => {
  const { store, went, line } = openScreen(TimeSettingsScreen);
  const [{ id }] = store.find(TIME_SETTINGS);
  fireEvent.change(await screen.findByLabelText('Price per hour'), { target: { value: '333' } });
  line.meanwhile.EditTimesheetSettings = () => store.change(TIME_SETTINGS, id, { lunchTimeDuration: 15 });
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.get(TIME_SETTINGS, id)).toMatchObject({ pricePerHour: 333, lunchTimeDuration: 15 });
});

test('in the list, hours follow the lunch break that a colleague has just changed', async () => {
  const { store } = openScreen(HoursScreen as never);
  const [row] = await screen.findAllByTestId('timesheetItem');
  const { textContent: before } = row!;
  store.change(TIME_SETTINGS, store.find(TIME_SETTINGS)[0].id, { subtractLunchTime: false });
  act(readAgainInFront);
  await waitFor(() => expect(screen.getAllByTestId('timesheetItem')[0]!.textContent).not.toBe(before));
});

test('the hours of a picker who has left his team can be told from all others', async () => {
  const { store } = openScreen(HoursScreen as never);
  const [team] = store.find(TEAMS);
  store.change(TEAMS, team.id, { memberIds: [] });
  const { id: _, ...hours } = store.find(TIMESHEETS, { teamMemberId: team.memberIds[0] }).at(-1)!;
  store.add(TIMESHEETS, { ...hours, teamMemberId: null, teamLeadId: '0' }); // of somebody who has left without a name
  await screen.findAllByText('Marta Kowalska');
  await press('Employee');
  const marta = await screen.findByRole('button', { name: 'Marta Kowalska' });
  expect(screen.queryByRole('button', { name: '' })).toBeNull();
  fireEvent.click(marta);
  await waitFor(() => expect(screen.queryByText('Linh Tran')).toBeNull());
  expect(screen.getAllByText('Marta Kowalska').length).toBeGreaterThan(1);
});

test("the page of somebody's hours follows a field that a colleague has redrawn", async () => {
  const { client, store: demo } = openFarm();
  const { id, farmId: locationId, fieldIds } = demo.find(TIMESHEETS).at(-5)!;
  const { data } = await client.query({ query: GET_TIMESHEET, variables: { locationId, id } });
  const { store } = openScreen(TimesheetSummaryScreen, { timesheet: data!.getTimesheet! });
  await screen.findByText(/Total area/);
  for (const fieldId of fieldIds!) store.change(FIELDS, fieldId, { areaSize: 5000 / fieldIds!.length });
  act(readAgainInFront);
  await screen.findByText(/Total area: 5.00 daa/);
});
