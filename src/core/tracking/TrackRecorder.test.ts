import BetterDatabase from 'better-sqlite3';
import { beforeEach, expect, test, vi } from 'vitest';
import type { Place } from '@/platform/position';
import { TrackRecorder } from './TrackRecorder';

const crashReports = vi.hoisted(() => ({ recordError: vi.fn() }));
vi.mock('@/platform/crashReports', () => ({ crashReports }));
vi.mock('@/platform/settings', () => ({ API_HOST: 'https://server' }));
let device: BetterDatabase.Database;
vi.mock('expo-sqlite', () => ({
  openDatabaseAsync: async () => ({
    runAsync: async (sql: string, values: unknown[]) => device.prepare(sql).run(values),
    getAllAsync: async (sql: string, values: unknown[]) => device.prepare(sql).all(values),
    async withTransactionAsync(steps: () => Promise<void>) {
      device.exec('BEGIN');
      await steps();
      device.exec('COMMIT');
    },
  }),
}));

const place = (timestamp: number) => ({ timestamp, latitude: 60, longitude: 10, heading: null, speed: 2 }) as Place;
const countRows = () => device.prepare('SELECT count(*) AS rows FROM coords').get();

beforeEach(() => {
  vi.clearAllMocks();
  device = new BetterDatabase(':memory:');
});

async function openRun(status: number) {
  const fetch = vi.fn(async () => ({ ok: status < 300, statusText: 'Refused' }));
  vi.stubGlobal('fetch', fetch);
  const recorder = new TrackRecorder(() => 'token');
  await recorder.storeLocation([place(1), place(2)]);
  device.exec("INSERT INTO jobData VALUES ('farm', 'job', 'run')");
  return { recorder, fetch };
}

test('points left from an earlier run go to the server, and then leave the device', async () => {
  const { recorder, fetch } = await openRun(200);
  expect(await recorder.flushCoords()).toBe(true);
  const [address, { body, headers }] = fetch.mock.calls[0] as unknown as [string, { body: string; headers: object }];
  expect(address).toBe('https://server/locations/farm/logrunraw/run');
  expect(headers).toMatchObject({ Authorization: 'Bearer token' });
  expect(JSON.parse(body)[1]).toEqual({ logDate: 2, position: { x: 10, y: 60 }, speed: 2, heading: null });
  expect(countRows()).toEqual({ rows: 0 });
});

test('points that the server refuses stay for a later upload', async () => {
  const { recorder, fetch } = await openRun(500);
  expect(await recorder.flushCoords()).toBe(false);
  expect(await recorder.flushCoords()).toBe(false);
  expect(fetch).toHaveBeenCalledTimes(2);
  expect(countRows()).toEqual({ rows: 2 });
  expect(crashReports.recordError).toHaveBeenCalledWith(expect.any(Error), 'TrackRecorder.syncCoords');
});

test('signing out while points are stored and sent fails none of the three', async () => {
  const { recorder } = await openRun(200);
  await Promise.all([recorder.storeLocation([place(3)]), recorder.flushCoords(), recorder.forgetUser()]);
  expect(crashReports.recordError).not.toHaveBeenCalled();
});

test('a point that comes during the upload is not lost with those that were sent', async () => {
  const { recorder, fetch } = await openRun(200);
  fetch.mockImplementationOnce(async () => {
    await recorder.storeLocation([place(3)]);
    return { ok: true, statusText: 'OK' };
  });
  await recorder.flushCoords();
  expect(device.prepare('SELECT timestamp FROM coords').all()).toEqual([{ timestamp: 3 }]);
  await recorder.flushCoords();
  expect([fetch.mock.calls.length, countRows()]).toEqual([2, { rows: 0 }]);
});
