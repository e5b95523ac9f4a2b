import { expect, test, vi } from 'vitest';
import type { Place } from '@/platform/position';
import { phone } from './testing/phone';
import { TrackRecorder } from './TrackRecorder';

vi.mock('@/platform/crashReports', () => ({ crashReports: { recordError: vi.fn() } }));
vi.mock('@/platform/settings', () => ({ API_HOST: 'https://server' }));
vi.mock('expo-sqlite', () => import('./testing/phone'));
vi.mock('@/platform/backgroundPosition', () => ({}));
vi.mock('@/platform/device', () => ({ device: { system: 'web' } }));
vi.mock('@/platform/appState', () => ({ isAppInFront: () => false, onAppStateChange: vi.fn() }));
const session = vi.hoisted(() => ({
  getAccessToken: () => 'token',
  getSession: () => 'Ola',
  renewAccessToken: async () => {},
}));
vi.mock('../auth/session', () => session);
vi.mock('./sendOrDiscard', () => ({}));
/** Here all tabs live on one page, and one after the other has the database. */
const tabs = vi.hoisted(() => ({ want: () => {}, leave: vi.fn(), isTaken: false }));
vi.mock('@/platform/tabs', () => ({
  borrow: async (_thing: string, _longestMs: number, onWanted: () => void) => {
    if (tabs.isTaken) throw new Error('Another tab records');
    tabs.want = onWanted;
    return tabs.leave;
  },
}));

const place = (timestamp: number) => ({ timestamp, latitude: 60, longitude: 10, heading: null, speed: 2 }) as Place;

function openTab() {
  const recorder = new TrackRecorder(session);
  const record = async (run: string, time: number) => {
    await recorder.setJobData('farm', 'job', run);
    recorder.setIgnoreBefore(0);
    await recorder.storeLocation([place(time)]);
  };
  return { recorder, record };
}

test('a run that gets its name while the database is being opened, or another tab has it, keeps that name', async () => {
  vi.stubGlobal('fetch', async () => new Response(null, { status: 503 }));
  const { recorder } = openTab();
  const name = (jobId: string) => recorder.nameRun({ locationId: 'farm', jobId, runId: `run of ${jobId}` });
  const goBehind = async () => {
    tabs.leave.mockClear();
    recorder.setBehind(true);
    tabs.want();
    await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledOnce());
  };
  const comeBack = async (time: number) => {
    recorder.setBehind(false);
    await recorder.storeLocation([place(time)]);
    const run = 'SELECT runId FROM coords JOIN jobData ON jobData.rowid = run WHERE timestamp = ?';
    return phone.database.prepare(run).pluck().get(time);
  };

  await Promise.all([recorder.setJobData('farm', 'quick', ''), name('quick')]);
  recorder.setIgnoreBefore(0);
  await goBehind();
  expect(await comeBack(1)).toBe('run of quick');

  await recorder.setJobData('farm', 'late', '');
  await goBehind();
  tabs.isTaken = true;
  await expect(name('late')).rejects.toThrow('Another tab');
  tabs.isTaken = false;
  expect(await comeBack(2)).toBe('run of late');

  recorder.setIgnoreBefore(null);
  await goBehind();
  await recorder.reset();
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledTimes(2));
  tabs.leave.mockClear();
});

test('a tab leaves the database to the one that wants it, but for none while it records, and has its run when it goes on', async () => {
  vi.stubGlobal('fetch', async () => new Response(null, { status: 503 }));
  const [first, second] = [openTab(), openTab()];
  await first.recorder.getJobData(); // it looks for a run that goes on
  tabs.want();
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledTimes(1));

  await second.record('a', 1);
  tabs.want();
  await second.recorder.storeLocation([place(2)]);
  expect(tabs.leave).toHaveBeenCalledTimes(1);
  second.recorder.setIgnoreBefore(null);
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledTimes(2));

  await first.record('b', 3);
  first.recorder.setIgnoreBefore(null);
  tabs.want();
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledTimes(3));
  await second.record('a', 4);
  const points = 'SELECT timestamp, runId FROM coords JOIN jobData ON jobData.rowid = run ORDER BY timestamp';
  expect(phone.database.prepare(points).raw().all()).toEqual([
    [1, 'a'],
    [2, 'a'],
    [3, 'b'],
    [4, 'a'],
  ]);
});

test('a tab that goes behind, where a tablet lets it sleep, leaves the database, and while it records does so once', async () => {
  vi.stubGlobal('fetch', async () => new Response(null, { status: 503 }));
  const { recorder, record } = openTab();
  await record('a', 1);
  tabs.leave.mockClear();
  recorder.setBehind(true);
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledTimes(1));
  await recorder.storeLocation([place(2)]); // not every browser keeps positions from a tab behind
  expect(await recorder.canRecord()).toBe(true);
  expect(tabs.leave).toHaveBeenCalledTimes(1);

  recorder.setIgnoreBefore(null); // a pause
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledTimes(2));
  await recorder.getJobData(); // it only looks
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledTimes(3));
  recorder.setBehind(false);
  await record('a', 3);
  expect((await recorder.getWay('job')).slice(-3).map(({ timestamp }) => timestamp)).toEqual([1, 2, 3]);
  expect(tabs.leave).toHaveBeenCalledTimes(3);

  recorder.setBehind(true);
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledTimes(4));
  const front = openTab();
  await front.record('b', 4);
  front.recorder.setBehind(true);
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledTimes(5));
  await front.recorder.storeLocation([place(5)]); // behind
  tabs.want();
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledTimes(6));
  recorder.setBehind(false);
  await recorder.storeLocation([place(6)]); // of its own run again
  const points = 'SELECT timestamp, runId FROM coords JOIN jobData ON jobData.rowid = run ORDER BY coords.rowid DESC';
  expect(phone.database.prepare(points).raw().all().slice(0, 4)).toEqual([
    [6, 'a'],
    [5, 'b'],
    [4, 'b'],
    [3, 'a'],
  ]);
});

test('a tab that records sends nothing again from behind: it would take the database back, and might sleep with it', async () => {
  vi.useFakeTimers();
  const send = vi.fn(async () => new Response(null, { status: 503 }));
  vi.stubGlobal('fetch', send);
  const { recorder, record } = openTab();
  await record('a', 7);
  send.mockClear();
  recorder.setBehind(true);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(send).not.toHaveBeenCalled();
  recorder.setBehind(false);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(send).toHaveBeenCalled();
  recorder.setIgnoreBefore(null);
  vi.useRealTimers();
});

test('a run that is paused right after its tab came back, and resumed while the device is cleared of it, has its way', async () => {
  const request = vi.fn(async (_address: string, _request: { body: string }) => new Response(null, { status: 204 }));
  vi.stubGlobal('fetch', request);
  const { recorder, record } = openTab();
  await recorder.reset();
  await record('a', 8);
  tabs.leave.mockClear();
  recorder.setBehind(true);
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledOnce());
  recorder.setBehind(false);
  recorder.setIgnoreBefore(null);

  let resumed: Promise<void> | undefined;
  phone.database.function('resume', () => void (resumed ??= record('a', 9)));
  phone.database.exec('CREATE TEMP TRIGGER cleared AFTER DELETE ON jobData BEGIN SELECT resume(); END');
  await recorder.flushCoords();
  await resumed;
  phone.database.exec('DROP TRIGGER cleared');
  recorder.setIgnoreBefore(null);
  await recorder.flushCoords();
  expect(request.mock.calls.map(([, { body }]) => JSON.parse(body)[0].logDate)).toEqual([8, 9]);
});

test('a tab that is opened behind, and hears of no change, holds the database no longer than it needs it', async () => {
  const { TrackRecorderProvider } = await import('./TrackRecorderProvider');
  const recorder: TrackRecorder = TrackRecorderProvider({}).props.value;
  tabs.leave.mockClear();
  await recorder.getJobData();
  await vi.waitFor(() => expect(tabs.leave).toHaveBeenCalledTimes(1));
});
