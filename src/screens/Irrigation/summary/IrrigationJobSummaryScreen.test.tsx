import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { format } from 'date-fns/format';
import { expect, test, vi } from 'vitest';
import { addDays, dayAt } from '../../../../backend/days';
import { FARMS } from '../../../../backend/features/farms';
import { ZONES } from '../../../../backend/features/irrigation/records';
import { JOBS } from '../../../../backend/features/jobs/records';
import type { JobStatusEnum } from '../../../../backend/schema/types';
import { openBackend } from '../../../../backend/testing/openBackend';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { expectFresh } from '@/core/testing/expectFresh';
import { openScreen } from '@/core/testing/openScreen';
import { reopened } from '@/core/testing/reopened';
import { dayFromApiFormat } from '@/lib/dates';
import { isGrey, press } from '@/lib/testing/press';
import { IrrigationJobDateScreen } from '../job/IrrigationJobDateScreen';
import { IrrigationJobSummaryScreen } from './IrrigationJobSummaryScreen';

vi.mock('@/farm/fieldMap', () => ({ FieldMap: () => null })); // needs a real browser

const today = dayAt('Europe/Oslo');

/** The page of one of the demo farm's irrigation jobs */
async function openJob(jobStatus: JobStatusEnum, person?: string) {
  const demo = openBackend().store;
  const { id: jobId } = demo.find(JOBS, { jobType: 'IRRIGATE_FERTIGATE', jobStatus }).at(-1)!;
  const page = openScreen(IrrigationJobSummaryScreen, { jobId }, { person });
  await screen.findByText('Sequence & Flow Rates');
  const getStored = () => page.store.get(JOBS, jobId)!;
  return { ...page, jobId, getStored };
}

test('a farm in acres reads gallons and pounds', async () => {
  const { id: jobId, farmId } = openBackend().store.find(JOBS, {
    jobType: 'IRRIGATE_FERTIGATE',
    jobStatus: 'DRAFT',
  })[0];
  openScreen(IrrigationJobSummaryScreen, { jobId }).store.change(FARMS, farmId, { areaUnit: 'ACRES' });
  expect(await screen.findByText(/^[\d ,]+\.\d\d gal$/)).toBeTruthy();
  expect(screen.getByText(/^[\d ,]+\.\d\d lbs$/)).toBeTruthy();
});

test('a few grams in the water are not nothing', async () => {
  const { id: jobId, treatments } = openBackend().store.find(JOBS, {
    jobType: 'IRRIGATE_FERTIGATE',
    jobStatus: 'DRAFT',
  })[0];
  const [use] = treatments!;
  openScreen(IrrigationJobSummaryScreen, { jobId }).store.change(JOBS, jobId, {
    treatments: [{ ...use, amount: 0.0005, unit: 'KILOGRAM_PER_HECTARE' }],
  });
  expect(await screen.findByText(/^0\.00\d+ kg$/)).toBeTruthy();
});

test('the advisor’s proposal belongs to the farmer who accepts it', async () => {
  const { getStored, context, went, client } = await openJob('DRAFT');
  expect(getStored().assignedAccountId).not.toBe(context.callerId);
  await press('Accept');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(getStored()).toMatchObject({ jobStatus: 'NOT_STARTED', assignedAccountId: context.callerId });
  await expectFresh(client);
});

test('what was planned for tomorrow and is ticked off now was done today, once', async () => {
  const { getStored, went, store, line } = await openJob('NOT_STARTED');
  store.change(JOBS, getStored().id, { dueDate: addDays(today, 4) });
  line.delay = 30;
  await press('Completed');
  const confirm = await screen.findByText('Complete');
  fireEvent.click(confirm);
  fireEvent.click(confirm);
  await waitFor(() => expect(went).toEqual([['Jobs', { filters: {} }]]));
  expect(getStored()).toMatchObject({ jobStatus: 'COMPLETED', completedDate: expect.stringContaining(today) });
});

test('a watering that a colleague declines has no operator, and is completed on its page if it is given all the same', async () => {
  const { getStored, store, jobId, went, context } = await openJob('DRAFT');
  screen.getByText('Operator');
  store.change(JOBS, jobId, { dueDate: today });
  const DECLINE = 'mutation ($farm: ID!, $id: ID!) { cancelNotStartedJob(locationId: $farm, jobId: $id) { id } }';
  await openBackend('crew', store).ask(DECLINE, { farm: getStored().farmId, id: jobId });
  act(readAgainInFront);
  await press('Completed'); // where "Accept" was
  expect(screen.queryByText('Operator')).toBeNull();
  await screen.findByText(/The record will say that you have already done it/);
  await press('Complete');
  await waitFor(() => expect(went).toHaveLength(1));
  expect(getStored()).toMatchObject({ jobStatus: 'COMPLETED', assignedAccountId: context.callerId });
});

test('watering that was due yesterday is recorded there, though the answer was lost', async () => {
  const { getStored, store, line, jobId, context, client } = await openJob('NOT_STARTED');
  const dueDate = addDays(today, -1);
  store.change(JOBS, jobId, { dueDate, assignedAccountId: context.callerId });
  act(readAgainInFront);
  line.meanwhile.FinishRunWithoutRefill = () => (line.losesAnswers = true);
  await expectFresh(client);
  await press('Completed');
  await screen.findByText('Unable to finish the job.');
  expect(getStored()).toMatchObject({ jobStatus: 'COMPLETED', completedDate: expect.stringContaining(dueDate) });
});

test('no record names a length of watering that the office has saved just before the end arrived', async () => {
  const { getStored, went, store, line, jobId } = await openJob('NOT_STARTED');
  const irrigationZones = getStored().irrigationZones!.map((zone) => ({ ...zone, duration: 600 }));
  line.meanwhile.FinishRunWithoutRefill = () => store.change(JOBS, jobId, { irrigationZones });
  await press('Completed');
  await press('Complete');
  await screen.findByText(/You had: .* h\).*The record says: .* \(00:10 h\)/s);
  expect([getStored().jobStatus, went]).toEqual(['NOT_STARTED', []]);
  await press('OK');
  await press('Completed');
  await press('Complete');
  await waitFor(() => expect(went).toHaveLength(1));
  expect(getStored().jobStatus).toBe('COMPLETED');
});

test('zones and products are changed in the steps that planned them, and the page is what the server has', async () => {
  const { went, client, getStored, jobId } = await openJob('NOT_STARTED');
  await press('Duration');
  await press('Product');
  const [[order, durations], [products, rates]] = went as [string, any][];
  expect([order, products]).toEqual(['IrrigationJobZonesOrder', 'IrrigationJobTreatments']);
  const [first, ...others] = durations.jobIrrigationZones;
  await act(() => durations.editor.save({ jobIrrigationZones: [...others, { ...first, duration: 7200 }] }));
  await act(() => rates.editor.save({ treatments: [] }));
  expect(getStored()).toMatchObject({ irrigationZones: [{}, { duration: 7200 }], treatments: [] });
  expect(screen.getByText('02:40 h')).toBeTruthy();
  void act(() => durations.editor.close());
  expect(went.at(-1)).toEqual(['IrrigationJobSummary', { jobId }]);
  await expectFresh(client);
});

test('what somebody else has planned meanwhile stays beside what is changed here', async () => {
  const { went, getStored, jobId, store, line } = await openJob('NOT_STARTED');
  await press('Duration');
  const [[, { editor, jobIrrigationZones }]] = went as [[string, any]];
  const [first, ...others] = jobIrrigationZones;
  const { irrigationZones } = getStored();
  const planned = new Set(irrigationZones!.map(({ zoneId }) => zoneId));
  const added = { zoneId: store.find(ZONES).find(({ id }) => !planned.has(id))!.id, duration: 600 };
  line.meanwhile.UpdateIrrigationJob = () =>
    store.change(JOBS, jobId, { irrigationZones: [...irrigationZones!, added] });
  await act(() => editor.save({ jobIrrigationZones: [{ ...first, duration: 7200 }, ...others] }));
  const [changed, ...rest] = getStored().irrigationZones!;
  expect([changed.duration, rest.at(-1)]).toMatchObject([7200, added]);

  store.change(JOBS, jobId, { jobStatus: 'COMPLETED' });
  await expect(editor.save({ jobIrrigationZones: [first] })).rejects.toThrow('errors.jobIsCompleted.message');
});

test('a zone that a colleague deletes while its duration is changed is watered once, as long as was said last', async () => {
  const { went, getStored, store } = await openJob('NOT_STARTED');
  await press('Duration');
  const [[, { editor, jobIrrigationZones }]] = went as [[string, any]];
  const [first, ...others] = jobIrrigationZones;
  const [{ zoneId: id }, ...rest] = getStored().irrigationZones!;
  const DELETE = 'mutation ($farm: ID!, $id: ID!) { deleteIrrigationZone(locationId: $farm, id: $id) }';
  await openBackend('manager', store).ask(DELETE, { farm: getStored().farmId, id });
  const save = () => editor.save({ jobIrrigationZones: [{ ...first, duration: 7200 }, ...others] });
  await act(() => save().catch(save)); // he is told that it has changed, and means it
  const durations = getStored().irrigationZones!.map(({ zoneId, duration }) => [zoneId, duration]);
  expect(durations).toEqual([[id, 7200], ...rest.map(({ zoneId, duration }) => [zoneId, duration])]);
});

test('the day of a job that is done is the day on which it was done, and none to come', async () => {
  const { went, getStored, unmount } = await openJob('COMPLETED');
  const { dueDate, completedDate } = getStored();
  await press('Date');
  const [[, params]] = went as [[string, any]];
  await act(() => params.editor.save({ dueDate: params.dueDate })); // nothing was picked
  expect(getStored().completedDate).toBe(completedDate);
  await act(() => params.editor.save({ dueDate: '2026-03-04' }));
  expect(getStored()).toMatchObject({ dueDate, completedDate: expect.stringContaining('2026-03-04') });
  unmount();

  openScreen(IrrigationJobDateScreen, params);
  const labelOf = (day: string) => format(dayFromApiFormat(day), 'd MMMM yyyy');
  expect(isGrey(await screen.findByLabelText(labelOf(today)))).toBe(false);
  const tomorrow = screen.queryByLabelText(labelOf(addDays(today, 1))); // on the last of a month, nothing follows
  expect(tomorrow && isGrey(tomorrow)).not.toBe(false);
});

test.each([
  ['crew', []],
  ['advisor', ['Comments']],
])('%s can press no card but %j', async (person, names) => {
  await openJob('DRAFT', person);
  const titles = ['Water', 'Product', 'Comments', 'Duration', 'Date', 'Operator', 'Irrigated area'];
  const open = titles.filter((title) =>
    screen.queryByText(title)?.closest('[role="button"]:not([aria-disabled="true"])'),
  );
  expect(open).toEqual(names);
  expect(Boolean(screen.queryByText('Accept'))).toBe(person === 'crew');
});

test('crew finds no button for a watering that was declined: the server would refuse', async () => {
  await openJob('CANCELED', 'crew');
  expect(screen.queryByText('Completed')).toBeNull();
});

test('a copy of a job is a job of its own, for its own day, and made once', async () => {
  const page = await openJob('COMPLETED');
  const { irrigationZones } = page.getStored();
  fireEvent.click(screen.getByRole('button', { name: 'More' }));
  await press('Duplicate');
  await waitFor(() => expect(page.went).toHaveLength(1));
  const [[name, params]] = page.went as [[string, any]];
  expect(name).toBe('IrrigationJobDate');
  page.unmount();

  const { store, line, sent } = openScreen(reopened(IrrigationJobDateScreen), params);
  const known = store.find(JOBS).length;
  await screen.findByText('Save');
  line.losesAnswers = true;
  await press('Save');
  await press('OK');
  line.losesAnswers = false;
  await press('Back and forward');
  await press('Save');
  await waitFor(() => expect(sent.filter((name) => name === 'CreateIrrigationJob')).toHaveLength(2));
  await waitFor(() => expect(isGrey(screen.getByRole('button', { name: 'Save' }))).toBe(false));
  const [copy, ...others] = store.find(JOBS).slice(known);
  expect(others).toEqual([]);
  expect(copy).toMatchObject({ jobStatus: 'NOT_STARTED', dueDate: today });
  expect(copy.completedDate).toBeUndefined();
  expect(copy.irrigationZones!.map(({ zoneId }) => zoneId)).toEqual(irrigationZones!.map(({ zoneId }) => zoneId));
});

test('a copy waters no zone that was deleted since: whoever plans it sees which are left', async () => {
  const { store, getStored, went, client } = await openJob('COMPLETED');
  const [gone, ...left] = getStored().irrigationZones!.map(({ zoneId }) => zoneId);
  store.remove(ZONES, gone);
  act(readAgainInFront);
  await waitFor(() => expect(JSON.stringify(client.extract())).toContain('"zoneId":null'));
  fireEvent.click(screen.getByRole('button', { name: 'More' }));
  await press('Duplicate');
  await waitFor(() => expect(went).toHaveLength(1));
  const [[name, { jobIrrigationZones }]] = went as [[string, any]];
  expect(name).toBe('SelectIrrigationZone');
  expect(jobIrrigationZones.map(({ irrigationZone }: any) => irrigationZone.id)).toEqual(left);
});
