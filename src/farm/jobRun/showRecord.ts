import type { TrackRecorder } from '@/core/tracking';
import { dateFromApiFormat } from '@/lib/dates';
import { getMoment } from '@/lib/farmCalendar';
import { findPressed, useRunPresses } from '../jobs/presses';
import { useJobTrackingStore } from './store';
import { buildJobTrackingState, findLatestRun, type JobTracks } from './trackingState';

/**
 * Takes over what the server knows of a run. What the driver has pressed and driven since waits on the device, and belongs to
 * it.
 */
export async function showRecord(recorder: TrackRecorder, jobId: string, record: JobTracks): Promise<void> {
  const pressed = findPressed(useRunPresses.getState(), jobId);
  const places = pressed.length > 0 ? await recorder.getWay(jobId).catch(() => []) : [];
  const { jobTracks, resetStats } = useJobTrackingStore.getState();
  if (jobTracks !== record) return;
  const known = record.trackRaw ?? [];
  const end = known.length > 0 ? dateFromApiFormat(known.at(-1)!.logDate) : 0;
  const way = places.map(({ timestamp: at, moment, latitude: y, longitude: x }) => ({
    logDate: getMoment({ at, moment: moment ?? undefined }).toISOString(),
    point: { x, y },
  }));
  const runId = findLatestRun(record.runStatusHistory) ?? '';
  const presses = pressed.map(({ status, moment }) => ({ runId, status, timestamp: moment.toISOString() }));
  resetStats(
    buildJobTrackingState({
      trackRaw: [...known, ...way.filter(({ logDate }) => dateFromApiFormat(logDate) > end)],
      runStatusHistory: [...(record.runStatusHistory ?? []), ...presses],
    }),
  );
}
