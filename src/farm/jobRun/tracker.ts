import { JOB_TRACKING_TASK_NAME, TRACK_INTERVAL, type TrackRecorder } from '@/core/tracking';
import { t } from '@/i18n';
import { getSteadyTime } from '@/lib/steadyClock';
import { noop, wait } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { backgroundPosition } from '@/platform/backgroundPosition';
import { crashReports } from '@/platform/crashReports';
import { position } from '@/platform/position';
import { claimInFront, isClaimed, waitUntilFree } from '@/platform/tabs';
import { keepFigures } from './keptFigures';
import { useJobTrackingStore } from './store';

/** Until the database is free, where another tab records another job */
const TRY_AGAIN_MS = 10_000;
const UPDATES = { intervalMs: TRACK_INTERVAL, distanceM: 1 };

type Stop = () => unknown;
/** How positions get to the recorder. Each way gives the function that ends it. */
const SOURCES = {
  /** Also while the phone lies in a pocket */
  async background(): Promise<Stop> {
    const notice = { noticeTitle: t('tracking.title'), noticeBody: t('tracking.message') };
    await backgroundPosition.start(JOB_TRACKING_TASK_NAME, { ...UPDATES, ...notice });
    return () => backgroundPosition.stop(JOB_TRACKING_TASK_NAME);
  },
  /** While the app is in front */
  foreground: (recorder: TrackRecorder): Promise<Stop> =>
    position.watch((place) => {
      recorder.storeLocation([place]).catch((error: unknown) => report(error, 'storeLocation'));
    }, UPDATES),
  /** Only the time counts. */
  clock: async (): Promise<Stop> => noop,
};

/** `runId` is empty as long as the server doesn't know of the start. */
export type TrackedRun = { source: keyof typeof SOURCES; locationId: string; jobId: string; runId: string };

const isSame = (a: TrackedRun | null, b: TrackedRun | null) =>
  a === b || (a?.source === b?.source && a?.runId === b?.runId && a?.jobId === b?.jobId);

/** The server has got to know of the start meanwhile. */
const isNamed = (before: TrackedRun | null, now: TrackedRun | null) =>
  before?.runId === '' && isSame({ ...before, runId: now?.runId ?? '' }, now);

/** As the tabs of a browser know it: the one in front has the device's database, and records for all. */
const nameTask = ({ jobId }: TrackedRun) => `track of job ${jobId}`;

const report = (error: unknown, step: string) => crashReports.recordError(error, `JobTracking.${step}`);

/** Moves what the recorder has stored since the last time into the figures of the run. */
export function showNewPoints(recorder: TrackRecorder): void {
  const places = recorder.getUnreadLocations();
  const points = places.map(({ timestamp, latitude, longitude }) => ({ time: timestamp, latitude, longitude }));
  useJobTrackingStore.getState().appendCoords(points);
  useJobTrackingStore.setState({ isWayRough: recorder.isGuessing });
}

/**
 * Records the run that is wanted, and nothing else. Location updates start and stop in their own time: whatever is wanted
 * meanwhile waits until the step that goes on has ended, and only the last of it counts.
 */
function makeTracker(recorder: TrackRecorder) {
  let wanted: TrackedRun | null = null;
  let current: TrackedRun | null = null;
  let stopSource: Stop = noop;
  let isMoving = false;

  async function start(run: TrackedRun) {
    current = run;
    useJobTrackingStore.getState().startStats(); // the time counts, whatever becomes of the positions
    try {
      await recorder.setJobData(run.locationId, run.jobId, run.runId);
      const stopUpdates = await SOURCES[run.source](recorder);
      const release = claimInFront(nameTask(run));
      stopSource = () => {
        release();
        return stopUpdates();
      };
      recorder.setIgnoreBefore(getSteadyTime() + TRACK_INTERVAL); // the first ones may be old
      useJobTrackingStore.setState({ isWayMissing: run.source === 'clock' });
    } catch (error) {
      const isElsewhere = run.source !== 'clock' && (await isClaimed(nameTask(run)));
      useJobTrackingStore.setState({ isWayMissing: !isElsewhere });
      if (run.source === 'clock') return;
      if (isElsewhere) return void tryAfterOtherTab(run);
      report(error, 'start');
      showAlert(t('errors.generic.title'), t('errors.trackRun.message'));
      void tryWithDatabase(run);
    }
  }

  /** Begins anew, if that is still wanted. */
  function restart(run: TrackedRun) {
    if (!isSame(wanted, run)) return;
    void follow(null);
    void follow(run);
  }

  /** He has been told, and need not press anything once it can be recorded. */
  async function tryWithDatabase(run: TrackedRun) {
    if (await recorder.canRecord()) return; // something else is missing
    do await wait(TRY_AGAIN_MS);
    while (isSame(wanted, run) && !(await recorder.canRecord()));
    restart(run);
  }

  /** The other tab has paused the run, or was closed: then this one records it, or says that nobody does. */
  async function tryAfterOtherTab(run: TrackedRun) {
    await waitUntilFree(nameTask(run));
    await useJobTrackingStore.getState().readAgain().catch(noop);
    await wait(TRACK_INTERVAL); // by now a pause has arrived here
    restart(run);
  }

  async function stop(run: TrackedRun) {
    try {
      await stopSource();
    } catch (error) {
      report(error, 'stop');
    }
    stopSource = noop;
    current = null;
    recorder.setIgnoreBefore(null);
    const { currentJobData, stopStats } = useJobTrackingStore.getState();
    if (currentJobData.jobId === run.jobId) {
      showNewPoints(recorder);
      stopStats();
      keepFigures();
    }
    recorder.clearUnreadLocations();
    void recorder.syncCoords();
  }

  async function follow(run: TrackedRun | null): Promise<void> {
    wanted = run;
    if (isMoving) return;
    isMoving = true;
    while (!isSame(current, wanted))
      if (isNamed(current, wanted))
        current = wanted; // it goes on without a gap
      else await (current ? stop(current) : start(wanted!));
    isMoving = false;
  }
  return follow;
}

const trackers = new WeakMap<TrackRecorder, ReturnType<typeof makeTracker>>();

/** One for each recorder: screens that are built anew must not start what the old ones are about to stop. */
export function getTracker(recorder: TrackRecorder) {
  const tracker = trackers.get(recorder) ?? makeTracker(recorder);
  trackers.set(recorder, tracker);
  return tracker;
}
