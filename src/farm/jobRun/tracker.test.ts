import { beforeEach, expect, test, vi } from 'vitest';
import type { TrackRecorder } from '@/core/tracking';
import { getSteadyTime } from '@/lib/steadyClock';
import type { Place } from '@/platform/position';
import { useJobTrackingStore } from './store';
import { getTracker, showNewPoints, type TrackedRun } from './tracker';

const { updates, showAlert, recordError, tabs } = vi.hoisted(() => ({
  tabs: { claimInFront: vi.fn(), isClaimed: vi.fn(), waitUntilFree: vi.fn() },
  updates: { start: vi.fn(), stop: vi.fn() },
  showAlert: vi.fn(),
  recordError: vi.fn(),
}));
vi.mock('@/core/tracking', () => ({ JOB_TRACKING_TASK_NAME: 'job-tracking', TRACK_INTERVAL: 2000 }));
vi.mock('@/platform/backgroundPosition', () => ({ backgroundPosition: updates }));
vi.mock('@/platform/position', () => ({}));
vi.mock('@/platform/tabs', () => tabs);
vi.mock('@/platform/alert', () => ({ showAlert }));
vi.mock('@/platform/crashReports', () => ({ crashReports: { recordError } }));

const NOW = Date.parse('2026-05-01T10:00:00Z');
const run = (runId: string, source: TrackedRun['source'] = 'background'): TrackedRun => {
  return { source, locationId: 'farm', jobId: 'job', runId };
};
const getStats = () => useJobTrackingStore.getState().stats;
const getSeconds = () => getStats().trackedTime + getStats().trackingTime;

/** Starting and stopping the updates takes a second each. `log` tells what the phone was asked for. */
function openTracker() {
  const log: string[] = [];
  const take = (step: string) => async () => {
    log.push(step);
    await new Promise((resolve) => setTimeout(resolve, 1000));
  };
  updates.start.mockImplementation(take('start'));
  updates.stop.mockImplementation(take('stop'));
  const unread: Place[] = [];
  const recorder = {
    setJobData: vi.fn(async (...ids: string[]) => void log.push(ids[2])),
    setIgnoreBefore: vi.fn(),
    getUnreadLocations: () => unread.splice(0),
    clearUnreadLocations: () => void unread.splice(0),
    syncCoords: vi.fn(async () => true),
    canRecord: vi.fn(async () => true),
  };
  const follow = getTracker(recorder as unknown as TrackRecorder);
  const drive = () => unread.push({ timestamp: Date.now(), latitude: 60, longitude: 10 } as Place);
  return { log, recorder, follow, drive, show: () => showNewPoints(recorder as unknown as TrackRecorder) };
}

beforeEach(() => {
  vi.useFakeTimers({ now: NOW });
  vi.resetAllMocks();
  const { getInitialState, setState } = useJobTrackingStore;
  tabs.claimInFront.mockReturnValue(() => {});
  setState({ ...getInitialState(), readAgain: async () => {}, currentJobData: { jobId: 'job', jobType: 'SPRAYING' } });
});

test('a run is recorded from its start to its pause, and its last points count', async () => {
  const { log, recorder, follow, drive, show } = openTracker();
  void follow(run('a'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(recorder.setIgnoreBefore).toHaveBeenLastCalledWith(getSteadyTime() + 2000);
  drive();
  await vi.advanceTimersByTimeAsync(9000);
  show();
  expect([getSeconds(), getStats().currentTrack.length]).toEqual([10, 1]);
  drive();
  void follow(null);
  await vi.advanceTimersByTimeAsync(1000);
  expect(log).toEqual(['a', 'start', 'stop']);
  expect(recorder.setIgnoreBefore).toHaveBeenLastCalledWith(null);
  expect(recorder.syncCoords).toHaveBeenCalledOnce();
  expect([getSeconds(), getStats().tracks.map((track) => track.length)]).toEqual([11, [2]]);
});

test('what is wanted while the updates still start or stop waits for that, and only the last of it counts', async () => {
  const { log, follow } = openTracker();
  void follow(run('a'));
  void follow(null);
  void follow(run('a')); // paused and resumed within a second: it just goes on
  await vi.advanceTimersByTimeAsync(5000);
  expect(log).toEqual(['a', 'start']);
  void follow(run('b'));
  void follow(run('c'));
  void follow(null);
  void follow(run('d'));
  await vi.advanceTimersByTimeAsync(5000);
  expect(log).toEqual(['a', 'start', 'stop', 'd', 'start']);
});

test('when positions can not be had, the driver hears it, and the time counts all the same', async () => {
  const { follow, show } = openTracker();
  updates.start.mockRejectedValue(new Error('No service'));
  void follow(run('a'));
  await vi.advanceTimersByTimeAsync(5000);
  show();
  expect(getSeconds()).toBe(5);
  expect(recordError).toHaveBeenCalledWith(expect.any(Error), 'JobTracking.start');
  expect(showAlert).toHaveBeenCalledExactlyOnceWith('Error', expect.stringContaining('not being recorded'));
});

test('updates that can not be stopped keep nobody from pausing', async () => {
  const { recorder, follow } = openTracker();
  updates.stop.mockRejectedValue(new Error('No such task'));
  void follow(run('a'));
  await vi.advanceTimersByTimeAsync(5000);
  await follow(null);
  expect(recorder.setIgnoreBefore).toHaveBeenLastCalledWith(null);
  expect(getStats().currentTrackStartedAt).toBeNull();
});

test('a job without positions is timed, without a word where the device keeps none', async () => {
  const { recorder, follow, show } = openTracker();
  recorder.setJobData.mockRejectedValue(new Error('Another tab'));
  void follow(run('a', 'clock'));
  await vi.advanceTimersByTimeAsync(60_000);
  show();
  expect(getSeconds()).toBe(60);
  expect(showAlert).not.toHaveBeenCalled();
});

test('a run that another tab keeps from the database is recorded as soon as that is free, and says meanwhile that it is not', async () => {
  const { recorder, follow } = openTracker();
  recorder.setJobData.mockRejectedValueOnce(new Error('Another tab'));
  recorder.canRecord.mockResolvedValueOnce(false).mockResolvedValueOnce(false);
  void follow(run('a'));
  await vi.advanceTimersByTimeAsync(15_000);
  expect([updates.start.mock.calls.length, useJobTrackingStore.getState().isWayMissing]).toEqual([0, true]);
  await vi.advanceTimersByTimeAsync(10_000);
  expect([updates.start.mock.calls.length, useJobTrackingStore.getState().isWayMissing]).toEqual([1, false]);
  expect(showAlert).toHaveBeenCalledOnce();
  expect(getSeconds()).toBeGreaterThan(15);
});

test.each([
  ['was closed: somebody has to know that nobody records', null, 1],
  ['has paused the run', 'paused', 0],
])('the tab that records the run %s', async (_, end, alerts) => {
  const { recorder, follow } = openTracker();
  recorder.setJobData.mockRejectedValue(new Error('Another tab'));
  let free = () => {};
  tabs.isClaimed.mockResolvedValueOnce(true);
  tabs.waitUntilFree.mockReturnValue(new Promise<void>((resolve) => (free = resolve)));
  void follow(run('a'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(showAlert).not.toHaveBeenCalled();
  free();
  if (end) void follow(null);
  await vi.advanceTimersByTimeAsync(5000);
  expect(showAlert).toHaveBeenCalledTimes(alerts);
});

test('a run that ended with its job leaves nothing for the next one', async () => {
  const { follow, drive } = openTracker();
  void follow(run('a'));
  await vi.advanceTimersByTimeAsync(2000);
  drive();
  useJobTrackingStore.getState().clearCurrentJobData();
  void follow(null);
  await vi.advanceTimersByTimeAsync(2000);
  expect(getStats()).toEqual(useJobTrackingStore.getInitialState().stats);
});
