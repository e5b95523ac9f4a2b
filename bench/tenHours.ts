import type { Place } from '../src/platform/position';
import { TrackRecorder } from '../src/core/tracking/TrackRecorder';
import { openDatabaseAsync } from '../src/core/tracking/testing/phone';

/** Ten hours of a running job in one go, in a process of its own: `main.mjs ours|bare RUN TOKEN`. Prints milliseconds and megabytes. */
const [way, run, token] = process.argv.slice(2);
const POINTS = 18_000;
/** A minute's */
const POINTS_AN_UPLOAD = 30;

const places = Array.from({ length: POINTS }, (_, index): Place => {
  const timestamp = 1_750_000_000_000 + index * 2000;
  return { timestamp, latitude: 60 + index / 1e5, longitude: 10, heading: 0, speed: 2, altitude: null, accuracy: 3 };
});

async function record() {
  const tokens = { getAccessToken: () => token, getSession: () => run, renewAccessToken: async () => {} };
  const recorder = new TrackRecorder(tokens, { syncThreshold: Infinity });
  await recorder.setJobData('1', '1', run);
  recorder.setIgnoreBefore(0);
  for (const [index, place] of places.entries()) {
    await recorder.storeLocation([place]);
    recorder.getUnreadLocations();
    if (index % POINTS_AN_UPLOAD === 0) await recorder.syncCoords();
  }
  if (!(await recorder.flushCoords())) throw new Error('Points were left');
}

/** The same transactions and requests without anything around them */
async function recordBare() {
  const database = await openDatabaseAsync();
  await database.runAsync('CREATE TABLE coords (timestamp, latitude, longitude, heading, speed, syncStatus)', []);
  for (let start = 0; start < POINTS; start += POINTS_AN_UPLOAD) {
    const minute = places.slice(start, start + POINTS_AN_UPLOAD);
    for (const { timestamp, latitude, longitude, heading, speed } of minute)
      await database.withTransactionAsync(async () => {
        const values = [timestamp, latitude, longitude, heading, speed];
        await database.runAsync('INSERT INTO coords VALUES (?, ?, ?, ?, ?, 0)', values);
      });
    const points = minute.map(({ timestamp: logDate, latitude: y, longitude: x, speed, heading }) => {
      return { logDate, position: { x, y }, speed, heading };
    });
    const headers = { 'content-type': 'application/json', authorization: `Bearer ${token}` };
    const address = `${process.env.EXPO_PUBLIC_API_HOST}/locations/1/logrunraw/${run}`;
    const { ok } = await fetch(address, { method: 'POST', headers, body: JSON.stringify(points) });
    if (!ok) throw new Error('Refused');
    await database.runAsync('UPDATE coords SET syncStatus = 1 WHERE rowid > ?', [start]);
  }
}

const start = performance.now();
await (way === 'ours' ? record() : recordBare());
console.log(performance.now() - start, process.memoryUsage().heapUsed / 1e6);
process.exit();
