import { expect, test } from 'vitest';
import { MEMBERS } from '../../access';
import { openBackend } from '../../testing/openBackend';
import { JOB_RUNS, JOBS } from './records';
import { receiveTrack } from './tracks';

const point = (logDate: unknown, y = 60) => ({ logDate, position: { x: 10.5, y }, speed: 2, heading: null });

function openRun() {
  const crew = openBackend('crew');
  const { ask, context: farmer } = openBackend('farmer', crew.store);
  const { id: jobId, farmId } = crew.store.first(JOBS, { assignedAccountId: crew.context.callerId })!;
  const times = { startDate: '2026-05-01T06:00:00', history: [] };
  const run = crew.store.add(JOB_RUNS, { farmId, jobId, driverId: crew.context.callerId, status: 'RUNNING', ...times });
  const send = (points: unknown, { by = crew.context, farm = farmId, id = run.id, phoneTime = 0 } = {}) =>
    receiveTrack(by, farm, id, points, phoneTime);
  const readTrack = async () => {
    const { job } = await ask(`{ job(locationId: ${farmId}, id: ${jobId}) { trackRaw { point { x y } logDate } } }`);
    return job.trackRaw;
  };
  return { crew, farmer, run, send, readTrack };
}

test('a point that comes again is kept once, and the track is read in time order', async () => {
  const { send, readTrack } = openRun();
  expect(send([point(2000), point(3000)])).toBe(204);
  expect(send([point(1000), point(2000, 61), point(3000)])).toBe(204);
  expect(await readTrack()).toEqual(
    [1, 2, 3].map((second) => ({ point: { x: 10.5, y: 60 }, logDate: `1970-01-01T00:00:0${second}.000Z` })),
  );
});

test('a phone whose clock is wrong records its way at the right time, and each point once', async () => {
  const { send, readTrack } = openRun();
  const hour = 3_600_000;
  const driven = Date.now() - 60_000;
  for (const phoneTime of [Date.now() - 3 * hour, Date.now() - 3 * hour - 5000])
    expect(send([point(driven - 3 * hour)], { phoneTime })).toBe(204);
  expect(send([point(driven)], { phoneTime: Date.now() - 10_000 })).toBe(204); // the upload took its time
  const times = (await readTrack()).map(({ logDate }: { logDate: string }) => Date.parse(logDate) - driven);
  expect(times).toHaveLength(2);
  for (const difference of times) expect(Math.abs(difference)).toBeLessThan(5000);
});

test('a point keeps the moment that the phone knew, though its clock was set since; nothing lies in the future', async () => {
  const { send, readTrack } = openRun();
  const hour = 3_600_000;
  const now = Date.now();
  const driven = [now - 2 * hour, now - hour];
  const ahead = driven.map((moment) => ({ ...point(moment + 3 * hour), moment }));
  expect(send(ahead, { phoneTime: now })).toBe(204);
  expect(send(ahead, { phoneTime: now })).toBe(204); // the answer was lost
  expect(send([{ ...point(now - 5000), moment: now + hour }], { phoneTime: now })).toBe(204);
  expect(send([point(now + 5 * hour)], { phoneTime: now })).toBe(204); // by an app that tells no moments
  const times = (await readTrack()).map(({ logDate }: { logDate: string }) => Date.parse(logDate));
  expect(times.slice(0, 3)).toEqual([...driven, now - 5000]);
  expect(times).toHaveLength(4);
  expect(times[3]).toBeLessThanOrEqual(Date.now());
});

test('who comes last to a job of many days has driven, too: a long way has fewer points, and all of its ends', async () => {
  const { crew, run, readTrack } = openRun();
  const { id: _, ...other } = run;
  const { id: lastId } = crew.store.add(JOB_RUNS, other);
  const drive = (runId: string, count: number, position: object) => {
    for (let at = 0; at < count; at++) crew.store.addEntry(runId, at * 2000, { position });
  };
  crew.store.atomic(() => {
    drive(run.id, 100_000, { x: 10, y: 60 });
    drive(lastId, 100, { x: 11, y: 60 });
  });
  const track = await readTrack();
  expect(track.filter(({ point: { x } }: { point: { x: number } }) => x === 11)).toHaveLength(50);
  expect(track.at(-1).logDate).toBe(new Date(99_999 * 2000).toISOString());
});

test('the points of a deleted run are told to be of no use any more', () => {
  const { crew, run, send } = openRun();
  crew.store.remove(JOB_RUNS, run.id);
  expect(send([point(1)])).toBe(410);
});

test("nobody writes into another's run, and what is no track is refused as a whole", async () => {
  const { farmer, send, readTrack } = openRun();
  expect(send([point(1)], { by: farmer })).toBe(403);
  expect(send([point(1)], { farm: '0' })).toBe(404);
  expect(send([point(1)], { id: '0' })).toBe(404);
  const tooFast = { ...point(1), speed: 'x' };
  for (const wrong of [{}, [null], [point('now')], [point(8e15)], [tooFast], [point(1), point(2, 91)], undefined])
    expect(send(wrong)).toBe(400);
  expect(await readTrack()).toEqual([]);
});

test('whoever was taken off the farm hands in his way, and no longer says when its job ended', () => {
  const { crew, farmer, run, send } = openRun();
  const { store, context } = crew;
  const end = '2026-05-01T08:00:00';
  const isOver = () => {
    store.change(JOBS, run.jobId, { jobStatus: 'COMPLETED', completedDate: end, completedById: farmer.callerId });
    store.change(JOB_RUNS, run.id, { status: 'COMPLETED', history: [{ timestamp: end, status: 'COMPLETED' }] });
  };
  const late = Date.parse(`${end}Z`) + 60_000;
  isOver();
  expect(send([point(late)])).toBe(204);
  expect(store.get(JOBS, run.jobId)!.completedDate).toBe('2026-05-01T08:01:00');

  isOver();
  for (const { id } of store.find(MEMBERS, { accountId: context.callerId })) store.remove(MEMBERS, id);
  expect(send([point(late + 60_000)])).toBe(204);
  expect(store.get(JOBS, run.jobId)!.completedDate).toBe(end);
});
