import BetterDatabase from 'better-sqlite3';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { getSteadyTime, setClockError } from '@/lib/steadyClock';
import type { Place } from '@/platform/position';
import { phone } from './testing/phone';
import { TrackRecorder } from './TrackRecorder';

const crashReports = vi.hoisted(() => ({ recordError: vi.fn() }));
vi.mock('@/platform/crashReports', () => ({ crashReports }));
vi.mock('@/platform/settings', () => ({ API_HOST: 'https://server' }));
vi.mock('expo-sqlite', () => import('./testing/phone'));

const place = (timestamp: number) => ({ timestamp, latitude: 60, longitude: 10, heading: null, speed: 2 }) as Place;
const count = (table: string) => phone.database.prepare(`SELECT count(*) FROM ${table}`).pluck().get();
const bind = (recorder: TrackRecorder, run = 'run') => recorder.setJobData('farm', 'job', run);

const answer = { status: 204, type: null as string | null };
const arrived: Record<string, number[]> = {};
const request = vi.fn(async (address: string, { body }: { body: string }) => {
  const { status, type } = answer;
  const run = new URL(address).pathname.split('/').at(-1)!;
  const times = JSON.parse(body).map(({ logDate }: { logDate: number }) => logDate);
  if (status < 300 && !type) arrived[run] = [...(arrived[run] ?? []), ...times];
  return {
    status,
    ok: status < 300,
    statusText: `${status}`,
    headers: new Headers(type ? { 'content-type': type } : {}),
  };
});
const tokens = { token: 'token' as string | null, renewed: 'renewed' };

/** The app as it starts: the next one finds what the last one has left on the device. */
function openRecorder(worstAccuracyM?: number) {
  const session = {
    getAccessToken: () => tokens.token,
    getSession: () => 'Ola',
    renewAccessToken: async () => void (tokens.token = tokens.renewed),
  };
  const recorder = new TrackRecorder(session, undefined, worstAccuracyM);
  recorder.setIgnoreBefore(0);
  return recorder;
}

beforeEach(() => {
  vi.clearAllMocks();
  vi.stubGlobal('fetch', request);
  phone.database = new BetterDatabase(':memory:');
  Object.assign(answer, { status: 204, type: null });
  tokens.token = 'token';
  for (const run of Object.keys(arrived)) delete arrived[run];
});

test('a batch goes to the server at once, the next ones a minute later, and leave the device with the flush', async () => {
  const recorder = openRecorder();
  await bind(recorder);
  await recorder.storeLocation([place(1), place(2)]);
  await recorder.storeLocation([place(3)]);
  const [address, { body, headers }] = request.mock.calls[0] as unknown as [string, { body: string; headers: object }];
  expect(address).toMatch(/^https:\/\/server\/locations\/farm\/logrunraw\/run\?phoneTime=\d{13}$/);
  expect(headers).toMatchObject({ authorization: 'Bearer token' });
  expect(JSON.parse(body)[1]).toEqual({ logDate: 2, position: { x: 10, y: 60 }, speed: 2, heading: null });
  expect([arrived.run, count('coords')]).toEqual([[1, 2], 3]);
  expect(recorder.getUnreadLocations().map(({ timestamp }) => timestamp)).toEqual([1, 2, 3]);
  expect(await recorder.flushCoords()).toBe(true);
  expect([arrived.run, count('coords')]).toEqual([[1, 2, 3], 0]);
  expect(await recorder.getJobData()).toMatchObject({ runId: 'run' }); // it may go on
  const nextStart = openRecorder();
  expect(await nextStart.flushCoords()).toBe(true);
  expect(await nextStart.getJobData()).toBeNull();
});

test('a point goes up with its moment by the server, as the clock was known when it was driven', async () => {
  const recorder = openRecorder();
  await bind(recorder);
  answer.status = 500;
  const now = getSteadyTime();
  setClockError(10_800_000);
  await recorder.storeLocation([place(now)]);
  setClockError(0);
  await recorder.storeLocation([place(now + 2000)]);
  await recorder.flushCoords();
  const [{ logDate, moment }, next] = JSON.parse(request.mock.lastCall![1].body);
  expect([logDate, moment, next.moment]).toEqual([now, now - 10_800_000, now + 2000]);
});

test('hours without a signal go up in portions, and none of them twice', async () => {
  const recorder = openRecorder();
  await bind(recorder);
  answer.status = 500;
  await recorder.storeLocation(Array.from({ length: 1200 }, (_, index) => place(index)));
  answer.status = 204;
  request.mockImplementationOnce(request.getMockImplementation()!).mockRejectedValueOnce(new TypeError('No signal'));
  expect(await recorder.flushCoords()).toBe(false);
  expect(await recorder.flushCoords()).toBe(true);
  expect(arrived.run).toEqual(Array.from({ length: 1200 }, (_, index) => index));
  expect(request).toHaveBeenCalledTimes(1 + 2 + 2);
});

test.each([
  ['goes up by itself once there is a signal', 503, 3],
  ['is not sent again and again where the server will never take it', 403, 1],
])('what could not be sent %s', async (_, status, requests) => {
  vi.useFakeTimers();
  const recorder = openRecorder();
  await bind(recorder);
  answer.status = status;
  await recorder.storeLocation([place(1)]);
  await vi.advanceTimersByTimeAsync(10_000);
  answer.status = 204;
  await vi.advanceTimersByTimeAsync(30_000);
  expect(request).toHaveBeenCalledTimes(requests);
  expect(crashReports.recordError).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

test('points of a start without a signal wait for their run; those of a deleted one go', async () => {
  const recorder = openRecorder();
  await bind(recorder, '');
  await recorder.storeLocation([place(1)]);
  expect(await recorder.flushCoords()).toBe(false);
  expect(request).not.toHaveBeenCalled();
  await recorder.nameRun({ locationId: 'farm', jobId: 'job', runId: 'run' });
  expect(await recorder.flushCoords()).toBe(true);
  expect(arrived.run).toEqual([1]);

  await recorder.storeLocation([place(2)]);
  answer.status = 410;
  expect(await recorder.flushCoords()).toBe(true);
  expect(count('coords')).toBe(0);
  await bind(recorder, '');
  await recorder.storeLocation([place(3)]);
  await recorder.dropUnknownRun('job');
  expect([await recorder.flushCoords(), count('coords')]).toEqual([true, 0]);
});

test('positions from before the start, and those without a place or with a guess, are dropped', async () => {
  const recorder = openRecorder(100);
  await bind(recorder);
  recorder.setIgnoreBefore(10);
  const guess = { ...place(11), accuracy: 1500 };
  await recorder.storeLocation([place(9), place(10), guess, { ...guess, accuracy: -1 }, { ...guess, latitude: NaN }]);
  recorder.setIgnoreBefore(null);
  await recorder.storeLocation([place(12)]);
  expect(phone.database.prepare('SELECT timestamp FROM coords').pluck().all()).toEqual([10]);
});

describe('points stay on the device', () => {
  const record = async () => {
    const recorder = openRecorder();
    await bind(recorder);
    tokens.token = null;
    await recorder.storeLocation([place(1)]);
    tokens.token = 'token';
    return recorder;
  };

  test.each([
    ['the server refuses them', { status: 500 }],
    ['a page answers in place of the server', { status: 200, type: 'text/html; charset=utf-8' }],
  ])('while %s', async (_, refusal) => {
    const recorder = await record();
    Object.assign(answer, refusal);
    expect(await recorder.flushCoords()).toBe(false);
    expect(count('coords')).toBe(1);
    expect(crashReports.recordError).toHaveBeenCalledWith(expect.any(Error), 'TrackRecorder.syncCoords');
  });

  test('while nobody is signed in', async () => {
    const recorder = await record();
    tokens.token = null;
    expect(await recorder.flushCoords()).toBe(false);
    tokens.token = 'token';
    expect(await recorder.flushCoords()).toBe(true);
    expect(arrived.run).toEqual([1]);
  });

  test('while the database can not be read; the next job is recorded without it', async () => {
    const recorder = await record();
    const broken = vi.spyOn(phone.database, 'prepare').mockImplementation(() => {
      throw new Error('Error finalizing statement');
    });
    expect(await recorder.flushCoords()).toBe(true);
    await bind(recorder, 'next');
    await recorder.storeLocation([place(2)]);
    expect(await recorder.flushCoords()).toBe(true);
    expect(arrived).toEqual({ next: [2] });
    broken.mockRestore();
    expect(await openRecorder().flushCoords()).toBe(true);
    expect(arrived).toEqual({ run: [1], next: [2] });
  });

  test('when the same run is bound again, and when another one is', async () => {
    const recorder = await record();
    await bind(recorder);
    await bind(recorder, 'next');
    tokens.token = null;
    await recorder.storeLocation([place(2)]);
    tokens.token = 'token';
    expect(await recorder.flushCoords()).toBe(true);
    expect(arrived).toEqual({ run: [1], next: [2] });
  });

  test('when they come during an upload, with their run', async () => {
    const recorder = await record();
    request.mockImplementationOnce(async (...sent) => {
      await recorder.storeLocation([place(2)]);
      return request.getMockImplementation()!(...sent);
    });
    expect(await recorder.flushCoords()).toBe(true);
    expect([arrived.run, count('coords'), count('jobData')]).toEqual([[1], 1, 1]);
    expect(await recorder.flushCoords()).toBe(true);
    expect(arrived.run).toEqual([1, 2]);
  });

  test('over a restart, also those of an earlier version that kept no run with them', async () => {
    await record();
    phone.database.exec(
      'DROP INDEX unsent; ALTER TABLE coords DROP COLUMN run; ALTER TABLE coords DROP COLUMN moment; UPDATE coords SET syncStatus = 2',
    );
    const recorder = openRecorder();
    expect(await recorder.getJobData()).toMatchObject({ locationId: 'farm', jobId: 'job', runId: 'run' });
    expect(await recorder.flushCoords()).toBe(true);
    expect(arrived.run).toEqual([1]);
  });
});

test('a database that breaks while it is open is opened anew, and the run is recorded on', async () => {
  const recorder = openRecorder();
  await bind(recorder);
  await recorder.storeLocation([place(1)]);
  vi.spyOn(phone.database, 'prepare').mockImplementationOnce(() => {
    throw new Error('Error finalizing statement');
  });
  await recorder.storeLocation([place(2)]);
  expect(count('coords')).toBe(2);
  expect(await recorder.flushCoords()).toBe(true);
  phone.database = new BetterDatabase(':memory:'); // the browser has emptied its folder
  await Promise.all([recorder.storeLocation([place(3)]), recorder.storeLocation([place(4)])]);
  expect(await recorder.flushCoords()).toBe(true);
  expect(arrived.run).toEqual([1, 2, 3, 4]);
});

test('after an hour in the pocket the token is renewed on the way', async () => {
  const recorder = openRecorder();
  await bind(recorder);
  answer.status = 401;
  request.mockImplementationOnce(async (...sent) => {
    const refusal = await request.getMockImplementation()!(...sent);
    answer.status = 204;
    return refusal;
  });
  await recorder.storeLocation([place(1)]);
  expect(request.mock.calls[1][1]).toMatchObject({ headers: { authorization: 'Bearer renewed' } });
  expect(arrived.run).toEqual([1]);
});

test('two flushes at once send nothing twice, and a reset waits for them', async () => {
  const recorder = openRecorder();
  await bind(recorder);
  tokens.token = null;
  await recorder.storeLocation([place(1), place(2)]);
  tokens.token = 'token';
  expect(await Promise.all([recorder.flushCoords(), recorder.flushCoords(), recorder.reset()])).toContain(true);
  expect([arrived.run, count('coords')]).toEqual([[1, 2], 0]);
  expect(crashReports.recordError).not.toHaveBeenCalled();
});

test('where the database belongs to another tab, nothing is recorded, and nothing is left to send', async () => {
  phone.database.close();
  const recorder = openRecorder();
  expect([await recorder.canRecord(), await recorder.flushCoords()]).toEqual([false, true]);
});
