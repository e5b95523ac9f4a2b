import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { addDays } from 'date-fns/addDays';
import { addHours } from 'date-fns/addHours';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { FIELDS } from '../../../../backend/features/fields/fields';
import { TEAMS, TIMESHEETS } from '../../../../backend/features/hours/records';
import { JOBS, type JobRecord } from '../../../../backend/features/jobs/records';
import type { Store } from '../../../../backend/store/store';
import { openFarm } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { useKeptForms } from '@/ui/forms/keptForms';
import type { ScreenProps } from '@/ui/navigation';
import { useRouteKey } from '@/ui/savingScreen';
import { SubmitTimesheetScreen } from './SubmitTimesheetScreen';

/** Somebody has done a job of half an hour, on several fields, and ends it now. */
function addJob(store: Store, assignedAccountId: string, changes: Partial<JobRecord> = {}) {
  const isDone = ({ jobStatus, fieldIds }: JobRecord) => jobStatus === 'COMPLETED' && fieldIds.length > 1;
  const { id: _, ...done } = store.find(JOBS, { jobType: 'SPRAYING' }).find(isDone)!;
  const completedDate = new Date().toISOString().slice(0, 19);
  return store.add(JOBS, { ...done, assignedAccountId, completedDate, customDuration: 1800, ...changes });
}

/** Piotr leads the farm's pickers. */
const getPiotrsId = (store: Store) => store.find(TEAMS)[0].teamLeadId;

/** The first hour of today */
async function enterHour() {
  await press('Start time');
  await press('12:00 AM');
  await press('End time');
  await press(/^01:00 AM/);
}

async function tick(...names: string[]) {
  fireEvent.click(await screen.findByText('Who worked'));
  const options = within(await screen.findByRole('dialog'));
  for (const name of names) fireEvent.click(await options.findByText(name));
  await press('Close');
}

/** Opens the screen on which fields are chosen, and gives what its button does. */
function openFields(went: unknown[]) {
  fireEvent.click(screen.getByText('Fields'));
  const [, { actionButton }] = went.pop() as [string, { actionButton: { onPress: (chosen: object[]) => void } }];
  return (id: string) => act(() => actionButton.onPress([{ id }]));
}

test('the hours of a crew were not spent on the fields of its lead, though he was ticked before it', async () => {
  const { store, context } = openScreen(SubmitTimesheetScreen, undefined, { person: 'crew' });
  const fieldName = store.get(FIELDS, addJob(store, context.callerId).fieldIds[0])!.name!;
  await enterHour();
  await tick('Piotr Nowak');
  await screen.findByText(fieldName);
  await tick('Apple pickers');
  await screen.findByText('Other (1h)');
  expect(screen.queryByText(fieldName)).toBeNull();
});

test('hours that the office enters for a colleague were spent on his jobs', async () => {
  const { store } = openScreen(SubmitTimesheetScreen);
  addJob(store, getPiotrsId(store));
  await tick('Piotr Nowak');
  await enterHour();
  await screen.findByText('Spray (0h 30m), Other (30m)');
});

test('who is left of several, because the others have hours already, has done what was entered for all', async () => {
  const { store, context, went } = openScreen(SubmitTimesheetScreen);
  const { farmId, fieldIds } = addJob(store, getPiotrsId(store));
  await enterHour();
  await tick('Piotr Nowak', 'Ingrid Solberg');
  const { id } = store.find(FIELDS, { farmId }).find((field) => !fieldIds.includes(field.id))!;
  openFields(went)(id);
  for (const held of store.find(TIMESHEETS)) store.remove(TIMESHEETS, held.id);
  const [startTime, endTime] = [addDays(new Date(), -1).toISOString(), new Date().toISOString()];
  store.add(TIMESHEETS, { farmId, teamLeadId: context.callerId, teamMemberId: null, startTime, endTime, workLogs: [] });
  await press('Submit');
  await press('Leave out');
  await press('Submit');
  await waitFor(() => expect(store.find(TIMESHEETS).at(-1)!.teamLeadId).toBe(getPiotrsId(store)));
  expect(store.find(TIMESHEETS).at(-1)).toMatchObject({
    fieldIds: [id],
    workLogs: [{ workType: 'Other', duration: 60 }],
  });
});

test('work that was chosen for several people stays chosen for the one who is left, though he has a job of that kind', async () => {
  const { store } = openScreen(SubmitTimesheetScreen);
  addJob(store, getPiotrsId(store), { jobType: 'HARVEST' });
  await enterHour();
  await tick('Piotr Nowak', 'Ingrid Solberg');
  fireEvent.click(await screen.findByText('Other (1h)'));
  await press(/^Spray/);
  await press(/^Harvest/);
  await press('Close');
  fireEvent.click(screen.getByRole('checkbox', { name: /Ingrid/ }));
  await screen.findByText('Spray (30m), Harvest (30m)');
});

test('whoever chooses the fields of his hours while his jobs are still being read has none but these', async () => {
  const { store, line, went } = openScreen(SubmitTimesheetScreen);
  const [chosen, other] = addJob(store, getPiotrsId(store)).fieldIds.map((id) => store.get(FIELDS, id)!);
  await enterHour();
  fireEvent.click(screen.getByText('Who worked'));
  const piotr = await within(await screen.findByRole('dialog')).findByText('Piotr Nowak');
  line.delay = 200;
  fireEvent.click(piotr);
  const choose = openFields(went);
  await screen.findByText(/0h 30m.*, Other \(30m\)/);
  choose(chosen.id);
  await screen.findByText(chosen.name!);
  expect(screen.queryByText(other.name!)).toBeNull();
});

test('a field that was taken out of the hours stays out when the phone closes the app meanwhile', async () => {
  const [startTime, endTime] = [-3, -1].map((hours) => `${addHours(new Date(), hours).toISOString().slice(0, 17)}00Z`);
  const { store: demo, context } = openFarm();
  const { fieldIds } = addJob(demo, context.callerId);
  const [fieldId] = fieldIds;
  function Restored(props: ScreenProps<'SubmitTimesheet'>) {
    const key = useRouteKey();
    const work = { startTime, endTime, comment: '', fieldIds: [fieldId] };
    const entered = { work: { value: work, isEntered: true }, jobFields: { value: fieldIds, isEntered: true } };
    useState(() => useKeptForms.setState({ [key]: entered }));
    return <SubmitTimesheetScreen {...props} />;
  }
  const { store } = openScreen(Restored);
  addJob(store, context.callerId, { completedDate: endTime.slice(0, 19), customDuration: 3600 });
  await tick('Ingrid Solberg');
  await screen.findByText(/1h.*, Other \(1h/);
  await press('Submit');
  await waitFor(() => expect(store.find(TIMESHEETS).at(-1)).toMatchObject({ startTime, fieldIds: [fieldId] }));
});

test('a clock-out that found no signal outlives the app, though its fields are those of the jobs', async () => {
  const { callerId: id } = openFarm('crew').context;
  const startTime = `${addHours(new Date(), -3).toISOString().slice(0, 17)}00Z`;
  const open = { id: '7001', startTime, endTime: null, comment: null, team: null, teamMember: null };
  const teamLead = { id, email: null, firstName: 'Piotr', lastName: null, profileImage: null };
  const { store, line } = openScreen(SubmitTimesheetScreen, { clockIns: [{ ...open, teamLead }] }, { person: 'crew' });
  addJob(store, id);
  await screen.findByText(/0h 30m/);
  line.isCut = true;
  await press('Submit');
  await press('OK');
  const kept = Object.values(useKeptForms.getState()).flatMap((form) => Object.values(form ?? {}));
  expect(kept.some((value) => value?.isEntered)).toBe(true);
});
