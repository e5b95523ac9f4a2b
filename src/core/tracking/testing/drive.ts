import { writeSync } from 'node:fs';
import type { Place } from '@/platform/position';
import { TrackRecorder } from '../TrackRecorder';

/**
 * The recorder as a process of its own, which can be killed: `main.mjs FARM JOB RUN TOKEN` sends what is left from before
 * and then records a point a millisecond, for as long as it lives. With "end" behind, it ends when all is sent.
 */
const [farm, job, run, token, isEnd] = process.argv.slice(2);
const recorder = new TrackRecorder(
  { getAccessToken: () => token, getSession: () => run, renewAccessToken: async () => {} },
  { syncThreshold: 10 },
);
await recorder.setJobData(farm, job, run);
/** Tells how far it has come; fails, and ends the process, when nobody listens any more. */
const tell = () => writeSync(1, '.');
if (isEnd) {
  while (!(await recorder.flushCoords())) tell();
  process.exit();
}
void recorder.flushCoords();
recorder.setIgnoreBefore(0);
for (let last = 0; ;) {
  const timestamp = (last = Math.max(last + 1, Date.now()));
  const place: Place = { timestamp, latitude: 60, longitude: 10, heading: null, speed: 2, altitude: null, accuracy: 3 };
  void recorder.storeLocation([place]);
  tell();
  await new Promise((resolve) => setTimeout(resolve, 1));
}
