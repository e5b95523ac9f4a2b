import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { addDays, dayAt, toMoment } from '../../../backend/days';
import { EQUIPMENT } from '../../../backend/features/equipment';
import { findAccountByEmail } from '../../../backend/features/people/accounts';
import { FIELDS } from '../../../backend/features/fields/fields';
import { JOB_RUNS, JOBS, type JobRecord } from '../../../backend/features/jobs/records';
import { TREATMENTS } from '../../../backend/features/products/records';
import { NOTIFICATIONS } from '../../../backend/notices';
import type { JobStatusEnum, JobTypeEnum } from '../../../backend/schema/types';
import { openBackend } from '../../../backend/testing/openBackend';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openScreen } from '@/core/testing/openScreen';
import { TrackRecorderProvider } from '@/core/tracking';
import { useJobStore } from '@/farm/jobDraft/store';
import { goBy, press as pressRun, useRunPresses } from '@/farm/jobs/presses';
import { INITIAL_JOB_DATA, useJobTrackingStore } from '@/farm/jobRun/store';
import { press } from '@/lib/testing/press';
import { JobSummaryScreen } from './JobSummaryScreen';

vi.mock('@/map', async (load) => ({ ...(await load<object>()), MapView: () => null })); // needs a real browser

beforeEach(() => {
  vi.useRealTimers();
  useRunPresses.setState({ waiting: [] });
  useJobStore.getState().resetStore();
  useJobTrackingStore.setState({ currentJobData: INITIAL_JOB_DATA });
});

/** A job of the demo farm: its ids are the same in each copy. */
async function openJob(
  person: string,
  jobType: JobTypeEnum,
  jobStatus: JobStatusEnum,
  change: Partial<JobRecord> = {},
) {
  const { id: jobId } = openBackend().store.first(JOBS, { jobType, jobStatus })!;
  const opened = openScreen(JobSummaryScreen, { jobId }, { person, wrapper: TrackRecorderProvider });
  const { store } = opened;
  store.change(JOBS, jobId, change);
  const find = (name: string) =>
    waitFor(() => {
      const button = screen.getByRole('button', { name }); // the page may have drawn another one meanwhile
      expect(button.getAttribute('aria-disabled')).not.toBe('true');
      return button;
    });
  const click = async (name: string) => fireEvent.click(await find(name));
  const getJob = () => store.get(JOBS, jobId)!;
  const idOf = (one: string) => findAccountByEmail(store, `${one}@tillora.example`)!.id;
  return { ...opened, jobId, find, click, getJob, idOf };
}

const TODAY = dayAt('Europe/Oslo');
const ownToday = () => ({
  dueDate: TODAY,
  assignedAccountId: findAccountByEmail(openBackend().store, 'farmer@tillora.example')!.id,
});

test('completed twice on a slow line, it is done once, and another job goes on being recorded', async () => {
  const { line, find, went, getJob, store, jobId } = await openJob('farmer', 'FERTILIZER', 'NOT_STARTED', {
    ...ownToday(),
    startDate: null,
  });
  useJobTrackingStore.setState({ currentJobData: { jobId: 'another', jobType: 'CUSTOM' } });
  const button = await find('Completed');
  line.delay = 50;
  button.click();
  button.click();
  await waitFor(() => expect(went).toEqual([['Jobs', { filters: {} }]]));
  expect(getJob()).toMatchObject({ jobStatus: 'COMPLETED' });
  expect(getJob().startDate).toBe(getJob().completedDate);
  expect(store.find(JOB_RUNS, { jobId })).toHaveLength(1);
  expect(useJobTrackingStore.getState().currentJobData.jobId).toBe('another');
});

test('whoever completes a job by one press hears first that its dose is another one by now', async () => {
  const { find, went, getJob, store, jobId } = await openJob('farmer', 'FERTILIZER', 'NOT_STARTED', ownToday());
  const button = await find('Completed');
  const [first, ...others] = getJob().treatments!;
  store.change(JOBS, jobId, { treatments: [{ ...first, amount: 9.5 }, ...others] });
  button.click();
  await waitFor(() => expect(document.querySelector('dialog')?.textContent).toContain(`${first.product.name} (9.5 `));
  expect(getJob().jobStatus).toBe('NOT_STARTED');
  document.querySelector('dialog')!.remove();
  (await find('Completed')).click(); // the page shows the new one
  await waitFor(() => expect(went).toEqual([['Jobs', { filters: {} }]]));
  expect(getJob().jobStatus).toBe('COMPLETED');
});

test('so does whoever has begun it with another one, though the page shows the new one already', async () => {
  const { find, went, getJob, jobId } = await openJob('farmer', 'FERTILIZER', 'NOT_STARTED', {
    ...ownToday(),
    jobStatus: 'IN_PROGRESS',
    startDate: `${TODAY}T00:00:00`,
  });
  const [{ product }] = getJob().treatments!;
  goBy(jobId, [{ id: product.id, name: 'What he had', amount: 0.5 }]);
  (await find('Completed')).click();
  await waitFor(() => expect(document.querySelector('dialog')?.textContent).toContain('You had: What he had (0.5)'));
  expect(getJob().jobStatus).toBe('IN_PROGRESS');
  document.querySelector('dialog')!.remove();
  (await find('Completed')).click();
  await waitFor(() => expect(went).toEqual([['Jobs', { filters: {} }]]));
  expect(getJob().jobStatus).toBe('COMPLETED');
});

test('no record names a dose that the office has saved between the check of the plan and the arrival of the end', async () => {
  const { line, find, went, getJob, store, jobId } = await openJob('farmer', 'FERTILIZER', 'NOT_STARTED', ownToday());
  const [first, ...others] = getJob().treatments!;
  const photo = { fileId: '1', accountId: getJob().authorId };
  line.meanwhile.FinishRunWithoutRefill = () =>
    store.change(JOBS, jobId, { treatments: [{ ...first, amount: 9.5 }, ...others] });
  (await find('Completed')).click();
  await waitFor(() => expect(document.querySelector('dialog')?.textContent).toContain(`${first.product.name} (9.5 `));
  expect(getJob().jobStatus).toBe('NOT_STARTED');
  document.querySelector('dialog')!.remove();
  line.meanwhile.FinishRunWithoutRefill = () => store.change(JOBS, jobId, { productImages: [photo] }); // no contradiction
  (await find('Completed')).click();
  await waitFor(() => expect(went).toEqual([['Jobs', { filters: {} }]]));
  expect(getJob()).toMatchObject({ jobStatus: 'COMPLETED', productImages: [photo] });
});

test('a run that was begun elsewhere since the page was opened tells when the work began and ended', async () => {
  const { find, click, went, getJob, store, jobId, idOf } = await openJob('farmer', 'HARVEST', 'NOT_STARTED', {
    dueDate: TODAY,
  });
  await find('Completed');
  const [from, to] = ['T08:00:00', 'T11:00:00'].map((time) => `${getYesterday()}${time}`);
  store.change(JOBS, jobId, { jobStatus: 'PAUSED', startDate: from });
  const history = [
    { timestamp: from, status: 'RUNNING' as const },
    { timestamp: to, status: 'PAUSED' as const },
  ];
  store.add(JOB_RUNS, {
    farmId: getJob().farmId,
    jobId,
    driverId: idOf('crew'),
    startDate: from,
    status: 'PAUSED',
    history,
  });
  await click('Completed');
  await press('Complete');
  await waitFor(() => expect(went).toHaveLength(1));
  expect(getJob()).toMatchObject({ startDate: from, completedDate: to });
});

test('whoever goes on with his work while the office is still asked has worked until its press', async () => {
  const { click, went, getJob, store, jobId, idOf } = await openJob('farmer', 'HARVEST', 'NOT_STARTED');
  const [begun, paused, resumed] = [3, 2, 1].map((minutes) => toMoment(Date.now() - minutes * 60_000));
  const driver = { farmId: getJob().farmId, jobId, driverId: idOf('crew'), startDate: begun };
  const history = [
    { timestamp: begun, status: 'RUNNING' as const },
    { timestamp: paused, status: 'PAUSED' as const },
  ];
  store.change(JOBS, jobId, { jobStatus: 'IN_PROGRESS', startDate: begun, assignedAccountId: driver.driverId });
  const { id } = store.add(JOB_RUNS, { ...driver, status: 'PAUSED', history });
  await click('Completed');
  await screen.findByText('Complete');
  store.change(JOB_RUNS, id, { status: 'RUNNING', history: [...history, { timestamp: resumed, status: 'RUNNING' }] });
  await press('Complete');
  await waitFor(() => expect(went).toHaveLength(1));
  expect(getJob().completedDate! > resumed).toBe(true);
});

test.each<[string, { by?: string; dueDate?: string }, boolean, RegExp]>([
  ["tomorrow's job", { dueDate: addDays(TODAY, 1) }, false, /planned for .* you have already done it/],
  ["a colleague's job", { by: 'crew' }, false, /by Piotr Nowak. The record will say that Piotr Nowak has/],
  [
    "last week's job, whose record would name today",
    { dueDate: addDays(TODAY, -7) },
    false,
    new RegExp(`The record will be dated ${TODAY.split('-').reverse().join('/')}`),
  ],
  [
    'a job that somebody drives since the page was opened',
    { by: 'crew' },
    true,
    /Piotr Nowak is at work on it right now/,
  ],
])(
  '%s is completed only after a question that says what will happen',
  async (_, { by, ...change }, isRunning, text) => {
    const { click, find, went, getJob, store, jobId, idOf } = await openJob('farmer', 'FERTILIZER', 'NOT_STARTED', {
      ...ownToday(),
      ...change,
    });
    await find('Completed');
    if (by) store.change(JOBS, jobId, { assignedAccountId: idOf(by) });
    if (isRunning) {
      const history = [{ timestamp: `${TODAY}T00:00:00`, status: 'RUNNING' as const }];
      const run = { farmId: getJob().farmId, jobId, driverId: idOf('crew'), startDate: history[0].timestamp, history };
      store.add(JOB_RUNS, { ...run, status: 'RUNNING' });
    }
    await click('Completed');
    await screen.findByText(text);
    await press('Cancel');
    expect(getJob().jobStatus).toBe('NOT_STARTED');
    await click('Completed');
    await press('Complete');
    await waitFor(() => expect(went).toHaveLength(1));
    expect(getJob().jobStatus).toBe('COMPLETED');
  },
);
const getYesterday = () => new Date(Date.now() - 86_400_000).toISOString().slice(0, 10);

test('after a lost answer it is completed with the next press', async () => {
  const { line, click, went, getJob, store, jobId } = await openJob('farmer', 'FERTILIZER', 'NOT_STARTED', {
    ...ownToday(),
    startDate: null,
  });
  line.meanwhile.FinishRunWithoutRefill = () => (line.losesAnswers = true);
  await click('Completed');
  await screen.findByText('Unable to finish the job.');
  line.losesAnswers = false;
  await press('OK');
  await click('Completed');
  await waitFor(() => expect(went).toHaveLength(1));
  expect(getJob().startDate).toBe(getJob().completedDate);
  expect(store.find(JOB_RUNS, { jobId })).toHaveLength(1);
});

test.each([false, true])(
  'what was done yesterday is recorded there, though the answer was lost and the page shows a record by then; run: %s',
  async (wasRun) => {
    const [from, to] = ['08:00', '11:00'].map((time) => `${getYesterday()}T${time}:00`);
    const yesterday = { dueDate: getYesterday(), startDate: from };
    const { line, click, getJob, store, jobId, idOf } = await openJob('farmer', 'SPRAYING', 'NOT_STARTED', {
      ...ownToday(),
      ...yesterday,
    });
    if (wasRun) {
      const history = [
        { timestamp: from, status: 'RUNNING' as const },
        { timestamp: to, status: 'PAUSED' as const },
      ];
      const run = { farmId: getJob().farmId, jobId, driverId: idOf('farmer'), startDate: from, history };
      store.add(JOB_RUNS, { ...run, status: 'PAUSED' });
      store.change(JOBS, jobId, { jobStatus: 'IN_PROGRESS' });
    }
    line.meanwhile.FinishRunWithoutRefill = () => (line.losesAnswers = true);
    await click('Completed');
    await screen.findByText('Unable to finish the job.');
    line.losesAnswers = false;
    act(readAgainInFront);
    await waitFor(() => expect(screen.queryByRole('button', { name: 'Completed' })).toBeNull());
    expect(getJob()).toMatchObject({ jobStatus: 'COMPLETED', startDate: from, completedDate: wasRun ? to : from });
  },
);

test.each(['farmer', 'manager'])(
  'in a dead spot the farmer ends what he has begun himself, and nobody else: %s',
  async (who) => {
    const { line, find, click, went, jobId } = await openJob(who, 'FERTILIZER', 'NOT_STARTED', {
      ...ownToday(),
      jobStatus: 'PAUSED',
    });
    await find('Completed');
    line.isCut = true;
    await click('Completed');
    const isOwn = who === 'farmer';
    if (isOwn) await waitFor(() => expect(went).toEqual([['Jobs', { filters: {} }]]));
    else await screen.findByText('Unable to finish the job.');
    expect(useRunPresses.getState().waiting).toMatchObject(isOwn ? [{ jobId, status: 'COMPLETED' }] : []);
  },
);

test('the end of a run that the server has yet to hear of comes after what was pressed before', async () => {
  const { find, click, went, getJob, jobId } = await openJob('farmer', 'FERTILIZER', 'NOT_STARTED', ownToday());
  await find('Completed');
  const { farmId } = getJob();
  const paused = { farmId, jobId, status: 'PAUSED', key: 'pause', at: Date.now() } as const;
  act(() => useRunPresses.setState({ waiting: [paused] }));
  await find('Resume job now');
  await click('Completed');
  await waitFor(() => expect(went).toHaveLength(1));
  expect(useRunPresses.getState().waiting).toMatchObject([paused, { jobId, status: 'COMPLETED' }]);
  expect(getJob().jobStatus).toBe('NOT_STARTED');
});

test.each(['at once', 'after a press that never arrived'])(
  'the times of somebody who was faster stay, %s',
  async (when) => {
    const { find, click, went, getJob, store, jobId, line } = await openJob(
      'farmer',
      'FERTILIZER',
      'NOT_STARTED',
      ownToday(),
    );
    const button = await find('Completed');
    if (when !== 'at once') {
      line.meanwhile.FinishRunWithoutRefill = () => (line.isCut = true);
      await click('Completed');
      await screen.findByText('Unable to finish the job.');
      await press('OK');
      line.isCut = false;
    }
    const times = { completedDate: '2026-05-03T09:00:00', startDate: '2026-05-03T07:00:00' };
    store.change(JOBS, jobId, { jobStatus: 'COMPLETED', ...times });
    button.click();
    await screen.findByText('03 May 2026');
    expect(went).toEqual([]);
    expect(getJob()).toMatchObject(times);
  },
);

test('a run that has ended while the page was open is as long as it was, not until now', async () => {
  const { find, store, jobId, getJob, idOf } = await openJob('farmer', 'CUSTOM', 'NOT_STARTED');
  const [from, to] = ['T08:00:00', 'T08:30:00'].map((time) => `${getYesterday()}${time}`);
  const running = { timestamp: from, status: 'RUNNING' as const };
  store.change(JOBS, jobId, { jobStatus: 'IN_PROGRESS', startDate: from });
  const run = { farmId: getJob().farmId, jobId, driverId: idOf('crew'), startDate: from, history: [running] };
  const { id } = store.add(JOB_RUNS, { ...run, status: 'RUNNING' });
  const button = await find('Completed');
  store.change(JOB_RUNS, id, { status: 'COMPLETED', history: [running, { timestamp: to, status: 'COMPLETED' }] });
  store.change(JOBS, jobId, { jobStatus: 'COMPLETED', completedDate: to });
  button.click();
  await screen.findByText('00:30:00');
});

test('work that is done gets another day and another length', async () => {
  const { click, getJob, store, jobId } = await openJob('farmer', 'CUSTOM', 'COMPLETED');
  store.change(JOBS, jobId, { startDate: '2026-05-04T08:00:00', completedDate: '2026-05-04T09:30:00' });
  await click('Edit Duration');
  fireEvent.change(await screen.findByLabelText('Hours'), { target: { value: '2,5' } });
  fireEvent.change(screen.getByLabelText('Minutes'), { target: { value: '' } });
  await press('Submit');
  await waitFor(() => expect(getJob().customDuration).toBe(9000));
  expect(getJob().completedDate).toBe('2026-05-04T10:30:00');
  await screen.findByText('02:30:00');
});

test('work that somebody moves to another day while its length is corrected does not end before it began', async () => {
  const { click, getJob, store, jobId, line } = await openJob('farmer', 'CUSTOM', 'COMPLETED');
  const moveTo = (day: string) =>
    store.change(JOBS, jobId, { startDate: `${day}T08:00:00`, completedDate: `${day}T09:30:00` });
  moveTo('2026-05-04');
  await click('Edit Duration');
  fireEvent.change(await screen.findByLabelText('Hours'), { target: { value: '2,5' } });
  fireEvent.change(screen.getByLabelText('Minutes'), { target: { value: '' } });
  moveTo('2026-05-05');
  line.meanwhile.UpdateJob = () => moveTo('2026-05-06');
  await press('Submit');
  await waitFor(() => expect(getJob().customDuration).toBe(9000));
  expect(getJob()).toMatchObject({ startDate: '2026-05-06T08:00:00', completedDate: '2026-05-06T10:30:00' });
});

test('who gives a job another day, or work another length, hears first that a colleague has done so since', async () => {
  vi.setSystemTime('2031-05-05T10:00:00Z');
  const { click, getJob, store, jobId } = await openJob('farmer', 'CUSTOM', 'NOT_STARTED', { dueDate: '2031-05-10' });
  const expectRefusal = async (theirs: Partial<JobRecord>) => {
    await screen.findByText(/Somebody has changed this meanwhile/);
    expect(getJob()).toMatchObject(theirs);
    await press('OK');
  };
  const plan = async () => {
    fireEvent.click(await screen.findByLabelText('12 May 2031'));
    await press('Save');
  };
  await click('Edit Scheduled');
  store.change(JOBS, jobId, { dueDate: '2031-05-20' });
  act(readAgainInFront); // the page below shows it, but the dialog does not
  await screen.findByText('20 May 2031');
  await plan();
  await expectRefusal({ dueDate: '2031-05-20' });
  await click('Edit Scheduled');
  await plan();
  await waitFor(() => expect(getJob().dueDate).toBe('2031-05-12'));

  const times = { startDate: '2031-05-05T06:00:00', completedDate: '2031-05-05T07:00:00' };
  store.change(JOBS, jobId, { ...times, jobStatus: 'COMPLETED', customDuration: 3600 });
  store.add(JOB_RUNS, {
    farmId: getJob().farmId,
    jobId,
    driverId: getJob().authorId,
    startDate: times.startDate,
    status: 'COMPLETED',
    history: [{ timestamp: times.startDate, status: 'RUNNING' }],
  });
  act(readAgainInFront);
  const correct = async () => {
    fireEvent.change(await screen.findByLabelText('Hours'), { target: { value: '2' } });
    await press('Submit');
  };
  await click('Edit Duration');
  store.change(JOBS, jobId, { customDuration: 18_000 });
  act(readAgainInFront);
  await screen.findByText('05:00:00');
  await correct();
  await expectRefusal({ customDuration: 18_000 });
  await click('Edit Duration');
  await correct();
  await waitFor(() => expect(getJob()).toMatchObject({ customDuration: 7200, completedDate: '2031-05-05T08:00:00' }));
});

test('on a page that was left open overnight, work is moved to the new day, and a day that was picked stays', async () => {
  const leaveUntil = (day: string) => {
    vi.setSystemTime(`${day}T10:00:00Z`);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
  };
  vi.setSystemTime('2031-05-05T10:00:00Z');
  const times = { startDate: '2031-05-04T06:00:00', completedDate: '2031-05-04T07:00:00' };
  const { find, click, getJob } = await openJob('farmer', 'CUSTOM', 'COMPLETED', times);
  await find('Edit Completed');
  leaveUntil('2031-05-06');
  await click('Edit Completed');
  await click('6 May 2031');
  await press('Save');
  await waitFor(() => expect(getJob().completedDate).toMatch('2031-05-06'));

  await screen.findByText('06 May 2031');
  await click('Edit Completed');
  await click('3 May 2031');
  leaveUntil('2031-05-07');
  await press('Save');
  await waitFor(() => expect(getJob().completedDate).toMatch('2031-05-03'));
});

test('an editor writes its part at once, and a draft that lies under the page comes back', async () => {
  const { click, getJob, went, idOf, unmount, sent, store, jobId } = await openJob('farmer', 'SPRAYING', 'NOT_STARTED');
  useJobStore.getState().setComment('A job that is being planned');
  await click('Edit Assigned');
  expect(went).toEqual([['ConfigureMembersModal']]);
  const { onEdit, comment, isNewJob } = useJobStore.getState();
  expect([comment, isNewJob]).toEqual([undefined, false]);
  const { causeIds, dueDate } = getJob();
  store.change(JOBS, jobId, { causeIds: [] }); // somebody else, meanwhile
  await act(async () => onEdit!({ assignedAccountId: idOf('manager'), causeIds }));
  await screen.findByText('Jonas Moen');
  expect(getJob()).toMatchObject({ assignedAccountId: idOf('manager'), causeIds: [], dueDate });
  sent.length = 0;
  await act(async () => onEdit!()); // the editor closes
  expect(sent).not.toContain('UpdateJob');
  unmount();
  expect(useJobStore.getState()).toMatchObject({ comment: 'A job that is being planned', onEdit: undefined });
});

test('a copy that is being planned stays when somebody deletes the job that it was made of', async () => {
  const { click, went, store, jobId } = await openJob('farmer', 'FERTILIZER', 'NOT_STARTED');
  await click('More');
  fireEvent.click(await screen.findByText('Duplicate'));
  await waitFor(() => expect(went).toEqual([['ConfigureJobDateNew']]));
  const { fields, treatments } = useJobStore.getState();
  expect(treatments).toHaveLength(1);
  store.remove(JOBS, jobId);
  act(readAgainInFront);
  await screen.findByText('No data');
  expect(useJobStore.getState()).toMatchObject({ jobType: 'FERTILIZER', fields, treatments });
});

test.each([
  ['FERTILIZER', 'SelectJobField'],
  ['MULTI_LOCATION', 'ConfigureJobDateNew'],
] as const)('a copy of %s whose field was deleted since goes on with %s', async (jobType, step) => {
  const { click, went, store, getJob, client } = await openJob('farmer', jobType, 'NOT_STARTED');
  for (const id of getJob().fieldIds) store.remove(FIELDS, id);
  await waitFor(() => expect(JSON.stringify(client.extract())).toContain('"getFields(')); // the fields that are left
  await click('More');
  fireEvent.click(await screen.findByText('Duplicate'));
  await waitFor(() => expect(went).toEqual([expect.arrayContaining([step])]));
  expect(useJobStore.getState()).toMatchObject({ jobType, fields: [] });
});

test.each(['SPRAYING', 'CUSTOM'] as const)(
  'a copy of %s whose machine was deleted since asks for one',
  async (type) => {
    const equipment = { id: '1', equipmentId: 'gone', name: 'Old one', equipmentType: 'OTHER' } as const;
    const { click, went, client } = await openJob('farmer', type, 'COMPLETED', { equipment });
    await waitFor(() => expect(JSON.stringify(client.extract())).toContain('"getEquipmentList(')); // those that are left
    await click('More');
    fireEvent.click(await screen.findByText('Duplicate'));
    await waitFor(() => expect(went).toEqual([['ConfigureEquipment']]));
    expect(useJobStore.getState()).toMatchObject({ jobType: type, equipment: undefined });
  },
);

test('a copy is mixed for the tank that a colleague has entered since the machines were read', async () => {
  const { click, went, store, getJob, client } = await openJob('farmer', 'SPRAYING', 'COMPLETED');
  await waitFor(() => expect(JSON.stringify(client.extract())).toContain('"getEquipmentList('));
  const tankSize = { value: '777', unit: 'LITER' } as const;
  store.change(EQUIPMENT, getJob().equipment!.equipmentId, { tankSize });
  act(readAgainInFront);
  await waitFor(() => expect(JSON.stringify(client.extract())).toContain('"value":"777"'));
  await click('More');
  fireEvent.click(await screen.findByText('Duplicate'));
  await waitFor(() => expect(went).toEqual([['ConfigureJobDateNew']]));
  expect(useJobStore.getState().equipment).toMatchObject({ tankSize, rate: getJob().equipment!.rate });
});

test('a copy of a spraying whose product was deleted since asks for one, and the others get their whole rates', async () => {
  const { click, went, store, jobId, getJob } = await openJob('farmer', 'SPRAYING', 'COMPLETED');
  const [held] = getJob().treatments!;
  const treatments = [
    { ...held, amount: 0.8 },
    { ...held, id: 'gone', treatmentId: 'gone' },
  ];
  store.change(JOBS, jobId, { treatments, adjustedProductsPercentage: 60 });
  await click('More');
  fireEvent.click(await screen.findByText('Duplicate'));
  await waitFor(() => expect(went).toEqual([['ConfigureTreatment']]));
  const draft = useJobStore.getState();
  expect(draft.adjustedProductsPercentage).toBe(100);
  expect(draft.treatments.map(({ amount }) => Number(amount))).toEqual([1]);
});

test('two people correct a plan at once: both doses count, and of the same one the later hears first', async () => {
  const { click, getJob, store, jobId, line } = await openJob('farmer', 'SPRAYING', 'NOT_STARTED');
  const [first] = getJob().treatments!;
  const { id: treatmentId } = store
    .find(TREATMENTS, { farmId: getJob().farmId })
    .find(({ id }) => id !== first.treatmentId)!;
  const second = { ...first, id: store.newId(), treatmentId, amount: 2 };
  store.change(JOBS, jobId, { treatments: [first, second] });
  const getDoses = () => getJob().treatments!.map(({ amount }) => amount);
  const changeDoses = (...doses: number[]) =>
    store.change(JOBS, jobId, { treatments: [first, second].map((one, index) => ({ ...one, amount: doses[index] })) });
  await click('Edit Cause');
  const { onEdit, createJobInput } = useJobStore.getState();
  const [mine, other] = createJobInput(false).treatments!;
  const save = () => act(async () => onEdit!({ treatments: [{ ...mine, amount: 1.4 }, other] }));

  line.meanwhile.UpdateJob = () => changeDoses(first.amount, 0.7);
  await save();
  expect(getDoses()).toEqual([1.4, 0.7]);
  line.meanwhile.UpdateJob = () => changeDoses(0.9, 0.7);
  await expect(save()).rejects.toThrow('errors.recordHasChanged.message');
  expect(getDoses()).toEqual([0.9, 0.7]);
  await save();
  expect(getDoses()).toEqual([1.4, 0.7]);
});

test('who changes the dose of his own run is not told at its end that somebody has changed it', async () => {
  const { click, jobId, getJob } = await openJob('farmer', 'SPRAYING', 'NOT_STARTED');
  goBy(jobId, []);
  await click('Edit Cause');
  const { onEdit, createJobInput } = useJobStore.getState();
  const [mine, ...others] = createJobInput(false).treatments!;
  await act(async () => onEdit!({ treatments: [{ ...mine, amount: 1.4 }, ...others] }));
  pressRun({ farmId: getJob().farmId, jobId, status: 'COMPLETED' });
  const [{ plan }] = useRunPresses.getState().waiting;
  expect(plan).toContainEqual(expect.objectContaining({ amount: 1.4 }));
});

test('who changes something else of his own run still goes by the dose that he has filled in, not by the one planned since', async () => {
  const { click, jobId, getJob, store } = await openJob('farmer', 'SPRAYING', 'NOT_STARTED');
  const [{ product, amount, ...mine }, ...others] = getJob().treatments!;
  goBy(jobId, [{ id: product.id, name: '', amount, unit: 'apiConstants.productUnits.KILOGRAM_PER_HECTARE' }]);
  store.change(JOBS, jobId, { treatments: [{ ...mine, product, amount: 9.5 }, ...others] });
  await click('Edit Cause');
  await act(async () => useJobStore.getState().onEdit!({ causeIds: [] }));
  expect(getJob().causeIds).toEqual([]);
  pressRun({ farmId: getJob().farmId, jobId, status: 'COMPLETED' });
  const [{ plan }] = useRunPresses.getState().waiting;
  expect(plan!.map((line) => line.amount)).toEqual([amount]);
});

test('a plan that somebody has carried out meanwhile is a record: it is neither deleted nor given other doses', async () => {
  const { click, getJob, store, jobId, line, sent } = await openJob('farmer', 'SPRAYING', 'NOT_STARTED');
  await click('Edit Cause');
  const { onEdit } = useJobStore.getState();
  await click('More');
  await press('Delete');
  const { treatments, jobStatus } = getJob();
  const complete = () => store.change(JOBS, jobId, { jobStatus: 'COMPLETED', completedDate: `${TODAY}T08:00:00` });
  line.meanwhile.DeleteJob = complete;
  fireEvent.click(within(await screen.findByRole('alertdialog')).getByText('Delete'));
  await screen.findByText(/This job was completed meanwhile/);
  const doses = treatments!.map(({ treatmentId }) => ({ originalTreatmentId: treatmentId, amount: 9 }));
  await expect(onEdit!({ treatments: doses })).rejects.toThrow('errors.jobIsCompleted.message');
  store.change(JOBS, jobId, { jobStatus });
  line.meanwhile.UpdateJob = complete;
  await expect(onEdit!({ treatments: doses })).rejects.toThrow('errors.jobIsCompleted.message');
  expect(sent).toContain('UpdateJob');
  expect(getJob().treatments).toEqual(treatments);
});

test('a recommendation is accepted again after a lost answer, also for somebody else: it was he himself', async () => {
  const { click, getJob, line, idOf } = await openJob('farmer', 'SPRAYING', 'DRAFT');
  await click('Accept');
  const { onAccept } = useJobStore.getState();
  line.losesAnswers = true;
  await act(() => expect(onAccept!({ assignedAccountId: idOf('crew') })).rejects.toThrow('Failed to fetch'));
  line.losesAnswers = false;
  expect(getJob()).toMatchObject({ jobStatus: 'NOT_STARTED', assignedAccountId: idOf('crew') });
  await act(async () => void (await onAccept!({ assignedAccountId: idOf('manager') })));
  expect(getJob()).toMatchObject({ jobStatus: 'NOT_STARTED', assignedAccountId: idOf('manager') });
});

test('crew reads a job, and changes nothing but what becomes of it', async () => {
  await openJob('crew', 'SPRAYING', 'NOT_STARTED');
  await screen.findByText('Scheduled');
  expect(screen.queryAllByRole('button', { name: /^Edit (?!Comments)/ })).toEqual([]);
  expect(screen.queryByRole('button', { name: 'More' })).toBeNull();
});

test('a job whose amount nobody knows says why, and leads to what is missing of its field', async () => {
  const { store, jobId, getJob, line } = await openJob('farmer', 'SPRAYING', 'NOT_STARTED');
  line.delay = 1;
  const { treatments, fieldIds } = getJob();
  store.change(JOBS, jobId, { treatments: treatments!.map((one) => ({ ...one, unit: 'GRAM_PER_PLANT', amount: 2 })) });
  for (const id of fieldIds) store.change(FIELDS, id, { numberOfPlants: null });
  act(readAgainInFront);
  await press('Click here to fix and calculate the right tank.');
  for (const input of await screen.findAllByLabelText(/^Total number of plants, /))
    fireEvent.change(input, { target: { value: '1000' } });
  store.change(FIELDS, fieldIds[0], { numberOfPlants: 812 }); // a colleague has counted them
  const save = () => fireEvent.click(screen.getAllByText('Save').at(-1)!);
  save();
  await screen.findByText(/Somebody has changed this meanwhile/);
  expect(store.get(FIELDS, fieldIds[0])!.numberOfPlants).toBe(812);
  await press('OK');
  save();
  await screen.findByText(`${fieldIds.length * 2}.00 kg`);
  expect(screen.queryByText('Click here to fix and calculate the right tank.')).toBeNull();
});

function openReview() {
  const idOf = (person: string) => findAccountByEmail(openBackend().store, `${person}@tillora.example`)!.id;
  const review = { id: 'r1', reviewerId: idOf('advisor'), requestedById: idOf('farmer'), status: 'PENDING' as const };
  return openJob('advisor', 'SPRAYING', 'COMPLETED', { review });
}

test('the advisor approves, and each is told once, though the answer was lost', async () => {
  const { line, click, getJob, store, jobId, idOf } = await openReview();
  await screen.findByRole('button', { name: 'Approve' });
  line.losesAnswers = true;
  await click('Approve');
  await screen.findByText('Unable to approve the job.');
  await press('OK');
  line.losesAnswers = false;
  await press('Approve');
  await screen.findByText('Approved');
  expect(getJob().review).toMatchObject({ status: 'APPROVED' });
  const told = store.find(NOTIFICATIONS, { type: 'JOB_REVIEW_APPROVED', entityId: jobId });
  expect(told.map(({ accountId }) => accountId)).toEqual([idOf('farmer'), getJob().assignedAccountId]);
});

test('the advisor declines with what should be changed; a failure keeps his words', async () => {
  const { line, click, getJob } = await openReview();
  await click('Decline & recommend changes');
  const words = await screen.findByRole('textbox');
  fireEvent.change(words, { target: { value: 'Half the rate' } });
  line.isCut = true;
  await press('Send');
  await screen.findByText('Unable to send the recommended changes.');
  await press('OK');
  line.isCut = false;
  await press('Send');
  await screen.findByText('Changes requested');
  await screen.findByText('Half the rate');
  expect(getJob().review).toMatchObject({ status: 'CHANGES_REQUESTED', comment: 'Half the rate' });
});
