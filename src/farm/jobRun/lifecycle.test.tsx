import { act, render, waitFor } from '@testing-library/react';
import { format } from 'date-fns/format';
import { beforeEach, expect, test, vi } from 'vitest';
import { getCleanUps, mayLeave } from '@/core/auth/atSignOut';
import { useLocationsContext, type LocationContextValue } from '@/core/currentFarm';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openFarm } from '@/core/testing/openFarm';
import type { TrackRecorder } from '@/core/tracking';
import { getMoment, onFarm } from '@/lib/farmCalendar';
import { getSteadyTime } from '@/lib/steadyClock';
import { press } from '@/lib/testing/press';
import { getTimeFormat } from '@/ui/timeFormat';
import { MEMBERS } from '../../../backend/access';
import { FARMS } from '../../../backend/features/farms';
import { EQUIPMENT } from '../../../backend/features/equipment';
import { FIELDS } from '../../../backend/features/fields/fields';
import { toMoment } from '../../../backend/days';
import { JOB_COMMENTS, JOB_RUNS, type JobRecord, JOBS } from '../../../backend/features/jobs/records';
import { openBackend } from '../../../backend/testing/openBackend';
import { JobTrackingInitializer } from './JobTrackingInitializer';
import { useLastStart, useRunPresses } from '../jobs/presses';
import { showRecord } from './showRecord';
import { useJobTrackingStore } from './store';

const { recorder, updates, permissions, news } = vi.hoisted(() => ({
  permissions: { foreground: 'granted', background: 'granted', isRough: false },
  /** Tells that the user has changed them */
  news: new EventTarget(),
  recorder: {
    getJobData: vi.fn(),
    setJobData: vi.fn(async () => {}),
    setIgnoreBefore: vi.fn(),
    getUnreadLocations: () => [],
    clearUnreadLocations: () => {},
    syncCoords: vi.fn(async () => true),
    flushCoords: vi.fn(async () => true),
    nameRun: vi.fn(async () => {}),
    dropUnknownRun: vi.fn(async () => {}),
    getWay: vi.fn(async () => [] as object[]),
  },
  updates: { define: vi.fn(), start: vi.fn(async () => {}), stop: vi.fn(async () => {}) },
}));
vi.mock('@/core/tracking', () => ({
  JOB_TRACKING_TASK_NAME: 'job-tracking',
  TRACK_INTERVAL: 2000,
  useTrackRecorder: () => recorder,
}));
vi.mock('@/platform/backgroundPosition', () => ({ backgroundPosition: updates }));
vi.mock('@/platform/permissions', () => {
  const getForTracking = async () => permissions;
  const onChange = (receive: () => void) => {
    news.addEventListener('change', receive);
    return () => news.removeEventListener('change', receive);
  };
  return { locationPermission: { getForTracking, onChange, isAvailable: async () => true }, hasAppSettings: false };
});
vi.mock('@/core/prompts', async () => ({
  ...(await vi.importActual<object>('@/core/prompts/position')),
  usePrePromptControls: () => ({ canUseLocation: true }),
}));

const getRunning = () => useJobTrackingStore.getState();
const untilKnown = () => waitFor(() => expect(useRunPresses.getState().waiting).toEqual([]));

/** Others have changed something. The question from before may be on its way yet, so it is asked until the answer is there. */
const readUntil = (check: () => void) =>
  waitFor(() => {
    readAgainInFront();
    check();
  });

const getAlerts = () => [...document.querySelectorAll('dialog')].map(({ textContent }) => textContent);

/** He has a spraying job of his own on his first farm. */
function openApp(person?: string) {
  let farms: LocationContextValue | undefined;
  const Farms = () => {
    farms = useLocationsContext();
    return null;
  };
  const { Providers, ...farm } = openFarm(person);
  const { store, context } = farm;
  const job = store.find(JOBS, { jobType: 'SPRAYING', jobStatus: 'NOT_STARTED' })[0];
  store.change(JOBS, job.id, { assignedAccountId: context.callerId });
  const getRun = () => store.first(JOB_RUNS, { jobId: job.id, driverId: context.callerId });
  const start = () =>
    render(
      <Providers>
        <Farms />
        <JobTrackingInitializer />
      </Providers>,
    );
  const openJob = async ({ id: jobId, jobType } = job) => {
    await waitFor(() => expect(farms?.userLocations).toBeDefined());
    const own = farms!.userLocations!.find(({ id }) => id === job.farmId)!;
    await act(() => farms!.setCurrentLocationId(own.id));
    act(() => getRunning().setCurrentJobData({ jobId, jobType }, own));
    await waitFor(() => expect(getRunning()).toMatchObject({ processing: false, job: { id: jobId } }));
  };
  const lookAtOtherFarm = () => {
    const other = farms!.userLocations!.find(({ id }) => id !== job.farmId)!;
    return act(() => farms!.setCurrentLocationId(other.id));
  };
  const takeOff = (ofAll = false) => {
    const ofFarm = ofAll ? {} : { farmId: job.farmId };
    for (const { id } of store.find(MEMBERS, { accountId: context.callerId, ...ofFarm })) store.remove(MEMBERS, id);
  };
  const readFarms = () => farms!.refetchUserLocations();
  return { ...farm, job, getRun, start, openJob, lookAtOtherFarm, takeOff, readFarms };
}

beforeEach(async () => {
  vi.clearAllMocks();
  recorder.getJobData.mockResolvedValue(null);
  for (const cleanUp of getCleanUps()) await cleanUp();
});

test('a run goes on, whatever farm its driver looks at meanwhile', async () => {
  const { store, job, getRun, start, openJob, lookAtOtherFarm } = openApp();
  start();
  await openJob();
  const onDone = vi.fn();
  await act(() => getRunning().startJobRun(onDone));
  expect(onDone).toHaveBeenCalledOnce();
  await untilKnown();
  expect(getRun()!.status).toBe('RUNNING');
  const { farmId: locationId, id: jobId } = job;
  expect(recorder.nameRun).toHaveBeenCalledWith({ locationId, jobId, runId: getRun()!.id });
  expect(updates.start).toHaveBeenCalledOnce();

  await lookAtOtherFarm();
  await act(() => getRunning().stopJobRun());
  await untilKnown();
  expect(getRun()!.status).toBe('PAUSED');
  await waitFor(() => expect(updates.stop).toHaveBeenCalledOnce());
  await act(() => getRunning().finishJobRun('', getRunning().clearCurrentJobData));
  await untilKnown();
  expect(store.get(JOBS, job.id)!.jobStatus).toBe('COMPLETED');
  await waitFor(() => expect(getRunning()).toMatchObject({ job: null, run: undefined }));
});

test('who shows the app only about where he is hears why his way can not be recorded: it would lie kilometres off', async () => {
  const { start, openJob } = openApp();
  start();
  await openJob();
  permissions.isRough = true;
  await act(() => getRunning().startJobRun());
  permissions.isRough = false;
  expect(getAlerts()).toEqual([expect.stringContaining('approximate location')]);
  expect(useRunPresses.getState().waiting).toEqual([]);
  await press('OK');
});

test('whoever allows his position only in the middle of a run has a way from then on', async () => {
  const { start, openJob } = openApp();
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  const answer = (foreground: string) => {
    Object.assign(permissions, { foreground, background: foreground });
    act(() => void news.dispatchEvent(new Event('change')));
  };
  answer('denied');
  await waitFor(() => expect(getRunning().isWayMissing).toBe(true));
  answer('granted');
  await waitFor(() => expect(getRunning().isWayMissing).toBe(false));
  expect(updates.start).toHaveBeenCalledTimes(2);
});

test('whoever is taken off the farm in the middle of a run is followed no longer, and hears it', async () => {
  const { start, openJob, takeOff } = openApp();
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await waitFor(() => expect(updates.start).toHaveBeenCalledOnce());
  await untilKnown();
  takeOff();
  await act(() => getRunning().stopJobRun()); // refused
  await waitFor(() => expect(getRunning()).toMatchObject({ farm: null, job: null, run: undefined }));
  await waitFor(() => expect(updates.stop).toHaveBeenCalledTimes(updates.start.mock.calls.length));
  await waitFor(() => expect(getAlerts()).toHaveLength(1));
  expect(getAlerts()[0]).toContain('no longer a member');
});

test('whoever loses his last farm in the middle of a run is followed no longer', async () => {
  const { start, openJob, takeOff, readFarms } = openApp();
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await waitFor(() => expect(updates.start).toHaveBeenCalledOnce());
  await untilKnown();
  takeOff(true);
  await act(readFarms);
  await waitFor(() => expect(updates.stop).toHaveBeenCalledOnce());
});

test.each([
  ['the press is refused before he hears of it', {}],
  ['his farms are read first', { isFarmListFirst: true }],
  ['he has no other farm', { hasOnlyThis: true }],
])('a driver who was taken off the farm in a dead spot hears what is in no record: %s', async (_, order) => {
  const { isFarmListFirst = false, hasOnlyThis = false } = order as Record<string, boolean>;
  const { line, store, job, getRun, start, openJob, takeOff, readFarms } = openApp();
  start();
  await openJob();
  line.isCut = true;
  const startedAt = Date.now();
  vi.setSystemTime(startedAt);
  await act(() => getRunning().startJobRun());
  vi.setSystemTime(startedAt + 3_600_000);
  await act(() => getRunning().finishJobRun('', getRunning().clearCurrentJobData));
  takeOff(hasOnlyThis);
  line.isCut = false;
  await act(async () => {
    if (isFarmListFirst) await readFarms();
    readAgainInFront();
  });
  await untilKnown();
  await waitFor(() => expect(getAlerts()).toHaveLength(1));
  const [alert] = getAlerts();
  const farmName = store.get(FARMS, job.farmId)!.name;
  const [from, to] = [startedAt, startedAt + 3_600_000].map((moment) => format(onFarm(moment), getTimeFormat()));
  for (const said of ['Spray', `no longer a member of the farm ${farmName}.`, 'in no record', `${from} – `, to])
    expect(alert).toContain(said);
  expect(getRun()).toBeUndefined();
  await waitFor(() => expect(recorder.dropUnknownRun).toHaveBeenCalledWith(job.id));
  expect(recorder.flushCoords).toHaveBeenCalled(); // what the farm knows of still goes there
  vi.useRealTimers();
});

test.each<[string, Partial<JobRecord> | undefined, string]>([
  ['deleted', undefined, 'deleted this job'],
  ['canceled', { jobStatus: 'CANCELED' }, 'canceled'],
  ['given to somebody who has begun it', { jobStatus: 'IN_PROGRESS', assignedAccountId: 'other' }, 'no longer yours'],
  [
    'completed long before',
    { jobStatus: 'COMPLETED', completedDate: '2020-05-01T08:00:00', assignedAccountId: 'other' },
    'long before',
  ],
])('whose job was %s reads all that is in no record until he has written it down', async (_, changes, why) => {
  const { line, store, job, start, openJob } = openApp('crew');
  const [{ product, amount }] = job.treatments!;
  const sprayer = store.get(EQUIPMENT, job.equipment!.equipmentId)!;
  start();
  await openJob();
  line.isCut = true;
  const startedAt = Date.now();
  await act(() => getRunning().startJobRun());
  vi.setSystemTime(startedAt + 600_000);
  await act(() => getRunning().finishJobRun('Nozzle 4 was blocked', getRunning().clearCurrentJobData));
  if (changes) store.change(JOBS, job.id, changes);
  else store.remove(JOBS, job.id);
  line.isCut = false;
  act(readAgainInFront);
  await untilKnown();
  await waitFor(() => expect(getAlerts()).toHaveLength(1));
  const begin = format(onFarm(startedAt), `dd/MM/yyyy, ${getTimeFormat()}`);
  const fieldName = store.get(FIELDS, job.fieldIds[0])!.name!;
  for (const said of [why, 'in no record', begin, `${product.name} (${amount} `, sprayer.name!, fieldName, 'Nozzle 4'])
    expect(getAlerts()[0]).toContain(said);
  await press('Later');
  expect(getAlerts()).toEqual([]);
  act(() => void document.dispatchEvent(new Event('visibilitychange'))); // he comes back to the app
  await waitFor(() => expect(getAlerts()).toHaveLength(1));
  await press('Later');
  expect(await act(mayLeave)).toBe(false); // with his sign-out it would be gone
  await waitFor(() => expect(getAlerts()).toHaveLength(1));
  await press('It is written down');
  expect(await act(mayLeave)).toBe(true);
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(getAlerts()).toEqual([]);
  vi.useRealTimers();
});

test.each([
  ['crew', 'comment on the job'],
  ['farmer', 'correct the record'],
])('when the office has changed the dose meanwhile, the %s hears both, once', async (person, advice) => {
  const { line, store, job, start, openJob } = openApp(person);
  const [product, ...others] = job.treatments!;
  start();
  await openJob();
  line.isCut = true;
  const startedAt = Date.now();
  await act(() => getRunning().startJobRun());
  vi.setSystemTime(startedAt + 600_000);
  await act(() => getRunning().stopJobRun());
  await act(() => getRunning().finishJobRun('', getRunning().clearCurrentJobData));
  store.change(JOBS, job.id, { treatments: [{ ...product, amount: 9.5 }, ...others] });
  line.isCut = false;
  act(readAgainInFront);
  await untilKnown();
  await waitFor(() => expect(getAlerts()).toHaveLength(1));
  const { name } = product.product;
  expect(getAlerts()[0]).toMatch(
    new RegExp(`You had: ${name} \\(${product.amount} .*\\nThe record says: ${name} \\(9.5 `),
  );
  expect(getAlerts()[0]).toContain(advice);
  expect(store.get(JOBS, job.id)!.jobStatus).toBe('COMPLETED');
  vi.useRealTimers();
});

test('whoever has begun with one dose hears of the new one, though his phone has read it before he pauses', async () => {
  const { store, job, start, openJob } = openApp();
  const [product, ...others] = job.treatments!;
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await untilKnown();
  store.change(JOBS, job.id, { treatments: [{ ...product, amount: 9.5 }, ...others] });
  await waitFor(async () => {
    await act(async () => void (await getRunning().refetchJob())); // the same question from before may be on its way yet
    expect(getRunning().job!.treatments![0]!.amount).toBe(9.5);
  });
  await act(() => getRunning().stopJobRun());
  await waitFor(() => expect(getAlerts()).toHaveLength(1));
  expect(getAlerts()[0]).toContain(`You had: ${product.product.name} (${product.amount} `);
  await press('Ok');
  await act(() => getRunning().finishJobRun('', getRunning().clearCurrentJobData));
  await untilKnown();
  expect(getAlerts()).toEqual([]);
});

test('he reads of a second new dose, too, where he has not read of the first one yet', async () => {
  const { store, job, start, openJob } = openApp();
  const [product, ...others] = job.treatments!;
  const prescribe = (amount: number) => store.change(JOBS, job.id, { treatments: [{ ...product, amount }, ...others] });
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await untilKnown();
  prescribe(9.5);
  await act(() => getRunning().stopJobRun());
  await untilKnown();
  prescribe(8.5);
  await act(() => getRunning().finishJobRun('', getRunning().clearCurrentJobData));
  await untilKnown();
  await waitFor(() => expect(getAlerts()).toHaveLength(1));
  expect(getAlerts()[0]).toContain('(9.5 ');
  await press('Ok');
  await waitFor(() => expect(getAlerts()[0]).toMatch(/You had: .*\(9.5 .*\nThe record says: .*\(8.5 /));
});

test('who works on a job that is deleted writes down the dose that he has begun with, not the one planned since', async () => {
  const { store, job, getRun, start, openJob } = openApp('crew');
  const [product, ...others] = job.treatments!;
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await untilKnown();
  store.change(JOBS, job.id, { treatments: [{ ...product, amount: 9.5 }, ...others] });
  const startDate = toMoment(Date.now() - 600_000);
  store.change(JOB_RUNS, getRun()!.id, { startDate });
  await readUntil(() =>
    expect([getRunning().job!.treatments![0].amount, getRunning().run?.startDate]).toEqual([9.5, startDate]),
  );
  store.remove(JOBS, job.id);
  await readUntil(() => expect(getAlerts()).toHaveLength(1));
  expect(getAlerts()[0]).toContain(`${product.product.name} (${product.amount} `);
});

test('nobody is alarmed when only the words of the plan have changed', async () => {
  const { line, store, job, start, openJob } = openApp();
  start();
  await openJob();
  line.isCut = true;
  await act(() => getRunning().startJobRun());
  store.change(JOBS, job.id, { dueDate: '2030-01-01', causeIds: [] });
  line.isCut = false;
  act(readAgainInFront);
  await untilKnown();
  expect(getAlerts()).toEqual([]);
});

test('a run is recorded on where nothing can be read any more', async () => {
  const { line, sent, start, openJob } = openApp();
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await untilKnown();
  await waitFor(() => expect(getRunning().job?.jobStatus).toBe('IN_PROGRESS'));
  line.isCut = true;
  sent.length = 0;
  await readUntil(() => expect(sent).toEqual(expect.arrayContaining(['GetJob', 'GetCurrentJobRun'])));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(getRunning()).toMatchObject({ job: { jobStatus: 'IN_PROGRESS' }, run: { status: 'RUNNING' } });
  expect(updates.stop).not.toHaveBeenCalled();
});

test('what is pressed in a dead spot holds at once, and reaches the server later, with its time', async () => {
  const { line, store, job, getRun, start, openJob } = openApp();
  start();
  await openJob();
  line.isCut = true;
  const pressedAt = Date.now();
  await act(() => getRunning().startJobRun());
  await waitFor(() => expect(updates.start).toHaveBeenCalledOnce());
  expect(recorder.setJobData).toHaveBeenLastCalledWith(job.farmId, job.id, '');
  vi.setSystemTime(pressedAt + 600_000);
  await act(() => getRunning().stopJobRun());
  await waitFor(() => expect(updates.stop).toHaveBeenCalledOnce());
  expect([getRunning().run?.status, getRun()]).toEqual(['PAUSED', undefined]);

  line.isCut = false;
  vi.setSystemTime(pressedAt + 3_600_000);
  recorder.flushCoords.mockClear();
  act(readAgainInFront);
  await untilKnown();
  expect(recorder.flushCoords).toHaveBeenCalled(); // now his way can go up
  const { history, status } = getRun()!;
  expect([status, history.map((entry) => entry.status)]).toEqual(['PAUSED', ['RUNNING', 'PAUSED']]);
  const times = history.map(({ timestamp }) => Date.parse(`${timestamp}Z`) - pressedAt);
  expect(times.map((ms) => Math.round(ms / 60_000) + 0)).toEqual([0, 10]);
  expect(store.get(JOBS, job.id)!.jobStatus).toBe('IN_PROGRESS');
  expect(document.querySelector('dialog')).toBeNull();
  vi.useRealTimers();
});

test('a way finds its run when the answer to the start was lost, and the run is read before it is asked for again', async () => {
  const { line, job, getRun, start, openJob } = openApp();
  start();
  await openJob();
  line.losesAnswers = true;
  await act(() => getRunning().startJobRun());
  await waitFor(() => expect(getRun()).toBeDefined());
  line.losesAnswers = false;
  await act(() => getRunning().readAgain());
  expect(recorder.nameRun).not.toHaveBeenCalled();
  act(readAgainInFront);
  await untilKnown();
  const { farmId: locationId, id: jobId } = job;
  expect(recorder.nameRun).toHaveBeenCalledWith({ locationId, jobId, runId: getRun()!.id });
});

test('a run that was started in a dead spot is recorded on after a restart, before the server knows of it', async () => {
  const { line, sent, job, getRun, start } = openApp();
  const { farmId, id: jobId } = job;
  const startedAt = getSteadyTime() - 240_000;
  const waiting = [{ farmId, jobId, status: 'RUNNING', key: 'start', at: startedAt }] as const;
  const drivenTo = (latitude: number, at: number) => ({ timestamp: at, latitude, longitude: 11 });
  recorder.getWay.mockResolvedValue([drivenTo(60, startedAt + 2000), drivenTo(60.009, startedAt + 200_000)]);
  useRunPresses.setState({ waiting });
  useLastStart.setState({ key: 'start' });
  recorder.getJobData.mockResolvedValue({ locationId: farmId, jobId, runId: '' });
  line.meanwhile.CreateJobRunWithoutRefill = () => {
    throw new TypeError('Failed to fetch'); // it is sent again in some seconds
  };
  useRunPresses.setState({ isRead: false });
  start();
  await waitFor(() => expect(updates.start).toHaveBeenCalledOnce());
  expect(recorder.setJobData).toHaveBeenLastCalledWith(farmId, jobId, '');
  expect(getRun()).toBeUndefined();
  expect(sent).not.toContain('CreateJobRunWithoutRefill'); // one that was pressed before may still be on its way from the device
  act(() => useRunPresses.setState({ isRead: true }));
  await waitFor(() => expect(sent).toContain('CreateJobRunWithoutRefill'));
  await waitFor(() => expect(getRunning().jobTracks?.runStatusHistory).toEqual([])); // the server's word is there
  expect(getRunning().stats.trackedDistance).toBeCloseTo(1, 2);
  expect(Math.round(getRunning().stats.trackedTime / 60)).toBe(4);
  act(readAgainInFront);
  await untilKnown();
  expect(getRun()!.status).toBe('RUNNING');
  expect(updates.stop).not.toHaveBeenCalled();
});

test('a pause ends the run that was begun last, before the server has heard of it', async () => {
  const at = (minutesAgo: number) => getSteadyTime() - minutesAgo * 60_000;
  const enter = (runId: string, status: 'RUNNING' | 'PAUSED', minutesAgo: number) => {
    return { runId, status, timestamp: getMoment({ at: at(minutesAgo) }).toISOString() };
  };
  const jobTracks = {
    runStatusHistory: [enter('1', 'RUNNING', 40), enter('2', 'RUNNING', 20), enter('1', 'PAUSED', 15)],
  };
  useJobTrackingStore.setState({ jobTracks });
  useRunPresses.setState({ waiting: [{ farmId: '1', jobId: '1', status: 'PAUSED', key: 'pause', at: at(10) }] });
  await showRecord(recorder as object as TrackRecorder, '1', jobTracks);
  expect(getRunning().stats.currentTrackStartedAt).toBeNull();
  expect(Math.round(getRunning().stats.trackedTime / 60)).toBe(30);
});

test('a job that ends in a dead spot ends once, with its comment and its moment; the next one begins meanwhile', async () => {
  const { line, store, job, context, getRun, start, openJob } = openApp();
  const next = store.find(JOBS, { jobType: 'FERTILIZER', jobStatus: 'NOT_STARTED' })[0];
  store.change(JOBS, next.id, { assignedAccountId: context.callerId });
  start();
  await openJob(next);
  await openJob();
  line.isCut = true;
  const startedAt = Date.now();
  await act(() => getRunning().startJobRun());
  vi.setSystemTime(startedAt + 600_000);
  await act(() => getRunning().stopJobRun());
  const finish = () => getRunning().finishJobRun('Headland left out', getRunning().clearCurrentJobData);
  await act(() => Promise.all([finish(), finish()]));
  await openJob(next);
  await act(() => getRunning().startJobRun());
  expect([getRunning().run?.status, getRun()]).toEqual(['RUNNING', undefined]);

  line.isCut = false;
  vi.setSystemTime(startedAt + 7_200_000);
  act(readAgainInFront);
  await untilKnown();
  const { jobStatus, completedDate } = store.get(JOBS, job.id)!;
  expect(jobStatus).toBe('COMPLETED');
  expect(Math.round((Date.parse(`${completedDate}Z`) - startedAt) / 60_000)).toBe(10);
  expect(store.find(JOB_COMMENTS, { jobId: job.id }).map(({ note }) => note)).toEqual(['Headland left out']);
  expect(store.get(JOBS, next.id)!.jobStatus).toBe('IN_PROGRESS');
  vi.useRealTimers();
});

test('no tab forgets what was pressed in another one, and what both of them send counts once', async () => {
  const { line, store, job, getRun, start, openJob } = openApp();
  start();
  await openJob();
  line.isCut = true;
  const startedAt = Date.now();
  await act(() => getRunning().startJobRun());
  const elsewhere = { farmId: job.farmId, jobId: 'other', status: 'PAUSED', key: 'other', at: startedAt } as const;
  const { waiting: own } = useRunPresses.getState();
  const newValue = JSON.stringify({ order: startedAt * 2, entry: elsewhere });
  dispatchEvent(new StorageEvent('storage', { key: 'runPresses other', newValue }));
  await waitFor(() => expect(useRunPresses.getState().waiting).toEqual([...own, elsewhere]));
  useRunPresses.setState({ waiting: own });

  vi.setSystemTime(startedAt + 600_000);
  await act(() => getRunning().finishJobRun('', getRunning().clearCurrentJobData));
  const { waiting } = useRunPresses.getState();
  vi.setSystemTime(startedAt + 7_200_000);
  line.isCut = false;
  act(readAgainInFront);
  await untilKnown();
  const known = [store.get(JOBS, job.id), getRun()];
  await act(async () => useRunPresses.setState({ waiting }));
  await untilKnown();
  expect([store.get(JOBS, job.id), ...store.find(JOB_RUNS, { jobId: job.id })]).toEqual(known);
  vi.useRealTimers();
});

test('what was driven in a dead spot joins the record of a job that the office has completed meanwhile', async () => {
  const { line, store, job, getRun, start, openJob } = openApp();
  start();
  await openJob();
  line.isCut = true;
  const startedAt = Date.now();
  await act(() => getRunning().startJobRun());
  vi.setSystemTime(startedAt + 600_000);
  await act(() => getRunning().stopJobRun());
  await act(() => getRunning().finishJobRun('Windy'));
  await openBackend('manager', store).ask(FINISH, { farm: job.farmId, id: job.id });
  const record = store.get(JOBS, job.id)!;

  line.isCut = false;
  vi.setSystemTime(startedAt + 7_200_000);
  act(readAgainInFront);
  await untilKnown();
  await waitFor(() => expect(document.querySelector('dialog')?.textContent).toContain('Somebody else has completed'));
  expect(document.querySelector('dialog')?.textContent).toContain('Spray, Eplehagen');
  expect(store.get(JOBS, job.id)).toMatchObject({ completionId: record.completionId, jobStatus: 'COMPLETED' });
  expect(store.find(JOB_COMMENTS, { jobId: job.id }).map(({ note }) => note)).toEqual(['Windy']);
  expect(getRun()!.history.map(({ status }) => status)).toEqual(['RUNNING', 'PAUSED', 'COMPLETED']);
  expect(store.find(JOB_RUNS, { jobId: job.id })).toHaveLength(1);
  expect(recorder.dropUnknownRun).not.toHaveBeenCalled();
  vi.useRealTimers();
});

test('who has ended the job himself on another device is not told that it was somebody else', async () => {
  const { line, store, job, getRun, start, openJob } = openApp();
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await untilKnown();
  line.isCut = true;
  await act(() => getRunning().stopJobRun());
  await openBackend('farmer', store).ask(FINISH, { farm: job.farmId, id: job.id });
  line.isCut = false;
  act(readAgainInFront);
  await untilKnown();
  expect(getRun()!.status).toBe('COMPLETED');
  expect(getAlerts()).toEqual([]);
});
const FINISH = 'mutation ($farm: ID!, $id: ID!) { finishRunWithoutRefill(locationId: $farm, jobId: $id) { id } }';

test('what was pressed while the disk of the server was full is recorded once there is room', async () => {
  const { store, job, start, openJob } = openApp();
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await untilKnown();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const write = vi.spyOn(store, 'change').mockImplementation(() => {
    throw Object.assign(new Error('disk is full'), { code: 'SQLITE_FULL' });
  });
  await act(() => getRunning().finishJobRun('', getRunning().clearCurrentJobData));
  await waitFor(() => expect(write).toHaveBeenCalled());
  write.mockRestore();
  act(readAgainInFront);
  await untilKnown();
  expect(store.get(JOBS, job.id)!.jobStatus).toBe('COMPLETED');
  expect(getAlerts()).toEqual([]);
});

test('a start that the server refuses is taken back, and the driver hears it', async () => {
  const { store, job, start, openJob } = openApp();
  start();
  await openJob();
  store.change(JOBS, job.id, { jobStatus: 'COMPLETED' });
  await act(() => getRunning().startJobRun());
  await waitFor(() =>
    expect(document.querySelector('dialog')?.textContent).toContain('This job was completed meanwhile.'),
  );
  await waitFor(() => expect(updates.stop).toHaveBeenCalledOnce());
  expect(getRunning().run).toBeNull();
  await waitFor(() => expect(recorder.dropUnknownRun).toHaveBeenCalledOnce());
});

test('a run that was resumed on another device is recorded there alone, and its pause is heard of here', async () => {
  const { store, getRun, start, openJob } = openApp();
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await untilKnown();
  store.change(JOB_RUNS, getRun()!.id, { startKey: 'tablet' });
  await readUntil(() => expect(updates.stop).toHaveBeenCalledOnce());
  expect(getRunning()).toMatchObject({ run: { status: 'RUNNING' }, isRecordedHere: false });
  store.change(JOB_RUNS, getRun()!.id, { status: 'PAUSED' });
  await waitFor(() => expect(getRunning().run?.status).toBe('PAUSED'));
});

test.each([
  ['a run that still goes on is recorded again', { status: 'RUNNING' }, 1, 0],
  ['a paused one is left alone, and its driver followed no longer', { status: 'PAUSED' }, 0, 1],
  ['so is one that goes on on another device', { status: 'RUNNING', startKey: 'tablet' }, 0, 1],
] as const)('after a restart, %s, and then what is left goes up', async (_, state, starts, stops) => {
  const { store, context, job, start } = openApp();
  const times = { startDate: '2026-05-01T06:00:00', history: [] };
  const { farmId, id: jobId } = job;
  const run = store.add(JOB_RUNS, { farmId, jobId, driverId: context.callerId, ...state, ...times });
  recorder.getJobData.mockResolvedValue({ locationId: farmId, jobId, runId: run.id });
  start();
  await waitFor(() => expect(recorder.flushCoords).toHaveBeenCalledOnce());
  await waitFor(() => expect(updates.start).toHaveBeenCalledTimes(starts));
  expect(updates.stop).toHaveBeenCalledTimes(stops);
  expect(getRunning().currentJobData.jobId).toBe(state.status === 'RUNNING' ? jobId : '');
});
