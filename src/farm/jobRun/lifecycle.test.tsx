import { act, render, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { useLocationsContext, type LocationContextValue } from '@/core/currentFarm';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openFarm } from '@/core/testing/openFarm';
import { MEMBERS } from '../../../backend/access';
import { JOB_RUNS, JOBS } from '../../../backend/features/jobs/records';
import { JobTrackingInitializer } from './JobTrackingInitializer';
import { useJobTrackingStore } from './store';

const { recorder, updates } = vi.hoisted(() => ({
  recorder: {
    getJobData: vi.fn(),
    setJobData: vi.fn(async () => {}),
    setIgnoreBefore: vi.fn(),
    getUnreadLocations: () => [],
    clearUnreadLocations: () => {},
    syncCoords: async () => true,
    flushCoords: vi.fn(async () => true),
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
  const granted = async () => 'granted';
  return { locationPermission: { getForeground: granted, getBackground: granted, isAvailable: async () => true } };
});
vi.mock('@/core/prompts', () => ({ usePrePromptControls: () => ({ canUseLocation: true }) }));

const getRunning = () => useJobTrackingStore.getState();

/** The farmer has a spraying job of his own on his first farm. */
function openApp() {
  let farms: LocationContextValue | undefined;
  const Farms = () => {
    farms = useLocationsContext();
    return null;
  };
  const { Providers, ...farm } = openFarm();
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
  const openJob = async () => {
    await waitFor(() => expect(farms?.userLocations).toBeDefined());
    const own = farms!.userLocations!.find(({ id }) => id === job.farmId)!;
    await act(() => farms!.setCurrentLocationId(own.id));
    act(() => getRunning().setCurrentJobData({ jobId: job.id, jobType: 'SPRAYING' }, own));
    await waitFor(() => expect(getRunning().processing).toBe(false));
  };
  const lookAtOtherFarm = () => {
    const other = farms!.userLocations!.find(({ id }) => id !== job.farmId)!;
    return act(() => farms!.setCurrentLocationId(other.id));
  };
  return { ...farm, job, getRun, start, openJob, lookAtOtherFarm };
}

beforeEach(() => {
  vi.clearAllMocks();
  recorder.getJobData.mockResolvedValue(null);
  useJobTrackingStore.setState(useJobTrackingStore.getInitialState());
});

test('a run goes on, whatever farm its driver looks at meanwhile', async () => {
  const { store, job, getRun, start, openJob, lookAtOtherFarm } = openApp();
  start();
  await openJob();
  const onDone = vi.fn();
  await act(() => getRunning().startJobRun(onDone));
  expect(onDone).toHaveBeenCalledOnce();
  await waitFor(() => expect(updates.start).toHaveBeenCalledOnce());
  expect(recorder.setJobData).toHaveBeenCalledWith(job.farmId, job.id, getRun()!.id);
  expect(getRun()!.status).toBe('RUNNING');

  await lookAtOtherFarm();
  await act(() => getRunning().stopJobRun());
  expect(getRun()!.status).toBe('PAUSED');
  await waitFor(() => expect(updates.stop).toHaveBeenCalledOnce());
  await act(() => getRunning().finishJobRun(getRunning().clearCurrentJobData));
  expect(store.get(JOBS, job.id)!.jobStatus).toBe('COMPLETED');
  await waitFor(() => expect(getRunning()).toMatchObject({ job: null, run: undefined }));
});

test('whoever is taken off the farm in the middle of a run is followed no longer', async () => {
  const { store, job, context, start, openJob } = openApp();
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await waitFor(() => expect(updates.start).toHaveBeenCalledOnce());
  store.remove(MEMBERS, store.first(MEMBERS, { accountId: context.callerId!, farmId: job.farmId })!.id);
  await act(() => getRunning().stopJobRun()); // refused
  await waitFor(() => expect(getRunning()).toMatchObject({ farm: null, job: null, run: undefined }));
  expect(updates.stop).toHaveBeenCalledOnce();
});

test('a run is recorded on where nothing can be read any more', async () => {
  const { line, sent, start, openJob } = openApp();
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await waitFor(() => expect(updates.start).toHaveBeenCalledOnce());
  line.isCut = true;
  sent.length = 0;
  await act(async () => {
    readAgainInFront();
    await getRunning()
      .refetchJob()
      .catch(() => {});
  });
  await waitFor(() => expect(sent).toEqual(expect.arrayContaining(['GetJob', 'GetCurrentJobRun'])));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(getRunning()).toMatchObject({ job: { jobStatus: 'IN_PROGRESS' }, run: { status: 'RUNNING' } });
  expect(updates.stop).not.toHaveBeenCalled();
});

test('a start that fails half-way is taken up by the next press', async () => {
  const { line, getRun, start, openJob } = openApp();
  start();
  await openJob();
  line.losesAnswers = true;
  await act(() => getRunning().startJobRun());
  expect(document.querySelector('dialog')?.textContent).toContain('Unable to initialize the job run.');
  expect(getRunning().run).toBeNull();
  line.losesAnswers = false;
  await act(() => getRunning().startJobRun());
  await waitFor(() => expect(getRunning().run?.status).toBe('RUNNING'));
  expect(getRun()!.status).toBe('RUNNING');
});

test('a pause whose answer is lost is a pause: the run is read again, and nobody hears of it', async () => {
  const { line, sent, start, openJob } = openApp();
  start();
  await openJob();
  await act(() => getRunning().startJobRun());
  await waitFor(() => expect(updates.start).toHaveBeenCalledOnce());
  Object.assign(line, { losesAnswers: true, delay: 200 });
  sent.length = 0;
  const onDone = vi.fn();
  const pausing = act(() => getRunning().stopJobRun(onDone));
  await vi.waitFor(() => expect(sent).toEqual(['UpdateJobRun', 'GetCurrentJobRun']));
  Object.assign(line, { losesAnswers: false, delay: 0 });
  await pausing;
  expect(onDone).toHaveBeenCalledOnce();
  expect(getRunning().run?.status).toBe('PAUSED');
  await waitFor(() => expect(updates.stop).toHaveBeenCalledOnce());
  expect(document.querySelector('dialog')).toBeNull();
});

test.each([
  ['a run that still goes on is recorded again', 'RUNNING', 1],
  ['a paused one is left alone', 'PAUSED', 0],
] as const)('after a restart, %s, and then what is left goes up', async (_, status, starts) => {
  const { store, context, job, start } = openApp();
  const times = { startDate: '2026-05-01T06:00:00', history: [] };
  const { farmId, id: jobId } = job;
  const run = store.add(JOB_RUNS, { farmId, jobId, driverId: context.callerId, status, ...times });
  recorder.getJobData.mockResolvedValue({ locationId: farmId, jobId, runId: run.id });
  start();
  await waitFor(() => expect(recorder.flushCoords).toHaveBeenCalledOnce());
  if (starts) await waitFor(() => expect(updates.start).toHaveBeenCalledTimes(starts));
  expect(getRunning().currentJobData.jobId).toBe(starts ? jobId : '');
});
