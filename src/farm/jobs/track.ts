import { lineString } from '@turf/helpers';
import length from '@turf/length';
import type * as Api from '@/core/graphql/api';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { dateFromApiFormat } from '@/lib/dates';
import { getMoment } from '@/lib/farmCalendar';
import { lookAtClock } from '@/lib/steadyClock';
import { UNIT_KILOMETERS, UNIT_KILOMETERS_PER_HOUR, UNIT_MILES, UNIT_MILES_PER_HOUR } from '@/lib/units';

type TrackedJob = NonNullable<Api.GetTracksQuery['job']>;
/** `x` is the longitude, `y` the latitude. */
export type RawTrackPoint = NonNullable<TrackedJob['trackRaw']>[number];
export type RunStatusEntry = NonNullable<TrackedJob['runStatusHistory']>[number];

/** From and to, in milliseconds */
export type RunningPeriod = [start: number, end: number];
export type Track = { startTime: number; endTime: number; points: RawTrackPoint[] };
export type TrackPoint = { time: number; latitude: number; longitude: number };
/** Kilometres and milliseconds */
type TrackStats = { distance: number; duration: number };
export type JobStats = {
  /** Kilometres, or miles */
  totalDistance: number;
  /** Milliseconds between the first and last points */
  totalDuration: number;
  /** Seconds during which the job ran */
  trackedTime: number;
  /** Per hour */
  averageSpeed: number;
};

/** Without a signal for longer than this, a new track begins. */
const GAP_MS = 30_000;
const MS_IN_HOUR = 3_600_000;
const KILOMETER_IN_MILES = 0.621371;

const getTime = ({ logDate }: RawTrackPoint): number => dateFromApiFormat(logDate).getTime();

// ---------------------------------------------------------------- tracks

/**
 * When the job ran: while anybody was at work. Whoever never pauses has left when the next one begins. While it is running,
 * its last period ends now, to the second by the clock that wrote its start.
 */
export function getRunningPeriods(history: readonly RunStatusEntry[]): RunningPeriod[] {
  const entries = history
    .map(({ runId, status, timestamp }) => ({ runId, status, time: dateFromApiFormat(timestamp).getTime() }))
    .sort((a, b) => a.time - b.time);
  const pauses = entries.filter(({ status }) => status === JobRunStatusEnum.Paused);
  const lastPauses = new Map(pauses.map(({ runId, time }) => [runId, time]));
  const periods: RunningPeriod[] = [];
  let start: number | undefined;
  let atWork: string[] = [];
  for (const { runId, status, time } of entries)
    if (status === JobRunStatusEnum.Running) {
      start ??= time;
      atWork = [...atWork.filter((one) => (lastPauses.get(one) ?? 0) > time), runId];
    } else if (start !== undefined && status !== JobRunStatusEnum.New) {
      atWork = atWork.filter((one) => one !== runId);
      if (atWork.length > 0) continue;
      periods.push([start, time]);
      start = undefined;
    }
  if (start !== undefined) periods.push([start, getMoment(lookAtClock()).getTime()]);
  return periods;
}

/** One track for each period, also where nothing was recorded. What was recorded during a pause belongs to none. */
function splitTracksByRunningPeriods(points: readonly RawTrackPoint[], periods: readonly RunningPeriod[]): Track[] {
  const tracks = periods.map(([startTime, endTime]): Track => ({ startTime, endTime, points: [] }));
  for (const point of points) {
    const time = getTime(point);
    tracks.find(({ startTime, endTime }) => startTime <= time && time <= endTime)?.points.push(point);
  }
  return tracks;
}

export function splitTrackByThreshold(points: readonly RawTrackPoint[], gapMs = GAP_MS): Track[] {
  const tracks: Track[] = [];
  const inOrder = points.map((point) => ({ point, time: getTime(point) })).sort((a, b) => a.time - b.time);
  for (const { point, time } of inOrder) {
    const track = tracks.at(-1);
    if (track && time - track.endTime <= gapMs) {
      track.points.push(point);
      track.endTime = time;
    } else tracks.push({ startTime: time, endTime: time, points: [point] });
  }
  return tracks.filter((track) => track.points.length > 1);
}

export const splitTracks = (points: readonly RawTrackPoint[], periods?: readonly RunningPeriod[] | null): Track[] =>
  periods?.length ? splitTracksByRunningPeriods(points, periods) : splitTrackByThreshold(points);

// ---------------------------------------------------------------- figures

export const makeTrackPoint = (point: RawTrackPoint): TrackPoint => ({
  time: getTime(point),
  latitude: point.point.y,
  longitude: point.point.x,
});

export const getDistanceInKm = (points: readonly TrackPoint[]): number =>
  points.length < 2 ? 0 : length(lineString(points.map(({ latitude, longitude }) => [longitude, latitude])));

export const getTrackStats = (points: readonly TrackPoint[]): TrackStats => ({
  distance: getDistanceInKm(points),
  duration: points.length < 2 ? 0 : points[points.length - 1].time - points[0].time,
});

export const getAverageSpeed = (distance: number, durationMs: number): number =>
  durationMs === 0 ? 0 : distance / (durationMs / MS_IN_HOUR);

/** The speed is left for the end: it follows from the sums. */
function accumulateJobStats(stats: JobStats, { points, startTime, endTime }: Track): JobStats {
  const { distance, duration } = getTrackStats(points.map(makeTrackPoint));
  return {
    ...stats,
    totalDistance: stats.totalDistance + distance,
    totalDuration: stats.totalDuration + duration,
    trackedTime: stats.trackedTime + (endTime - startTime) / 1000,
  };
}

/** For distances and speeds */
export const convertJobStatsToImperialIfNeeded = (value: number, isImperialUnitSystem: boolean): number =>
  isImperialUnitSystem ? value * KILOMETER_IN_MILES : value;

const noStats: JobStats = { totalDistance: 0, totalDuration: 0, trackedTime: 0, averageSpeed: 0 };

export function getJobStats(
  { trackRaw, runStatusHistory }: Partial<TrackedJob>,
  isImperialUnitSystem: boolean,
): JobStats {
  const periods = runStatusHistory && getRunningPeriods(runStatusHistory);
  const stats = splitTracks(trackRaw ?? [], periods).reduce(accumulateJobStats, noStats);
  const convert = (value: number) => convertJobStatsToImperialIfNeeded(value, isImperialUnitSystem);
  return {
    ...stats,
    totalDistance: convert(stats.totalDistance),
    averageSpeed: convert(getAverageSpeed(stats.totalDistance, stats.totalDuration)),
  };
}

/** Names of units, as the dictionary has them under "units." */
export const getJobDistanceUnits = (isImperialUnitSystem: boolean) =>
  isImperialUnitSystem ? UNIT_MILES : UNIT_KILOMETERS;
export const getJobSpeedUnits = (isImperialUnitSystem: boolean) =>
  isImperialUnitSystem ? UNIT_MILES_PER_HOUR : UNIT_KILOMETERS_PER_HOUR;
