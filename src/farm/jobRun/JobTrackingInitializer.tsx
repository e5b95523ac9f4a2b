import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';
import { useLocationsContext, useUserData } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useProfile } from '@/core/profile';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { useTrackRecorder } from '@/core/tracking';
import { t } from '@/i18n';
import { TIMERS_MAX_TIMEOUT } from '@/lib/useCurrentDate';
import { noop } from '@/lib/values';
import { useAppState } from '@/platform/appState';
import { isAssignedTo } from '../jobs/assignee';
import { useJobBasedOnRole, useOptimizedJobTrack, type Job } from '../jobs/data';
import { JOB_TYPES } from '../jobs/jobTypes';
import { isStartedHere, useLastStart } from '../jobs/presses';
import { DriverNews } from './DriverNews';
import { FarmOfJob } from './FarmOfJob';
import { keepFigures, restoreFigures } from './keptFigures';
import { leaveGoneJob, tellLostWork } from './lostWork';
import { restoreRun } from './restoreRun';
import { SendPresses } from './SendPresses';
import { showRecord } from './showRecord';
import { useJobTrackingStore } from './store';
import { getTracker, showNewPoints, type TrackedRun } from './tracker';
import { useJobRunControls } from './useJobRunControls';
import type { Capabilities } from './useTrackingPermissions';

const TICK_MS = 1000;
const KEEP_MS = 5000;
/** Whoever looks at a run that another device records hears of a pause in time. */
const LOOK_ON_MS = 5000;

/** Whether positions are recorded on this job. The farm decides it for its own kinds of work. */
const isTrackedByGps = (job: Pick<Job, 'jobType' | 'customJobType'> | null): boolean =>
  job?.customJobType?.isTrackingEnabled ?? (job ? JOB_TYPES[job.jobType].isTracked : true);

/** Without a permission the time counts, at least. Nothing while it isn't known. */
function getSource(isTracked: boolean, capabilities: Capabilities | undefined): TrackedRun['source'] | undefined {
  if (!capabilities) return undefined;
  if (isTracked && capabilities.canTrackInBackground) return 'background';
  return isTracked && capabilities.canTrackInForeground ? 'foreground' : 'clock';
}

/** Beside the navigator, for as long as somebody is signed in: keeps the running job going. It draws nothing. */
export function JobTrackingInitializer() {
  const client = useApolloClient();
  const recorder = useTrackRecorder();
  const { userLocation, userLocations: farms } = useLocationsContext() ?? {};
  useEffect(() => {
    if (farms) restoreRun(recorder, client, farms).catch(() => void recorder.syncCoords());
  }, [farms !== undefined]);
  const farm = useJobTrackingStore((state) => state.farm);
  const isLost = farm && farms && !farms.some(({ id }) => id === farm.id);
  useEffect(() => {
    if (!isLost) return;
    const { run, currentJobData, clearCurrentJobData } = useJobTrackingStore.getState();
    if (run) tellLostWork(currentJobData.jobId, t('errors.noMemberOfFarm.message', { farm: farm.name }));
    clearCurrentJobData(); // nobody follows him any more
  }, [isLost, farm]);
  return (
    <>
      <DriverNews />
      <SendPresses />
      {(userLocation ?? farm) && (
        <FarmOfJob>
          <Lifecycle />
        </FarmOfJob>
      )}
    </>
  );
}

function Lifecycle() {
  useJobTrackingLifecycle();
  return null;
}

/** Fills the running-job store with the job that the run screen has chosen, and records its run while it runs. */
function useJobTrackingLifecycle(): void {
  const recorder = useTrackRecorder();
  const userId = useProfile().id;
  const farmId = useLocationsContext()?.userLocation?.id;
  const { isAdvisor } = useUserData();
  const { jobId, jobType } = useJobTrackingStore(({ currentJobData }) => currentJobData);
  const isIrrigationJob = JOB_TYPES[jobType].hasZones;
  const loading = useJobBasedOnRole(jobId, { isIrrigationJob });
  const { job, refetch: refetchJob } = loading;
  const { trackRaw, runStatusHistory, refetch: refetchTracks } = useOptimizedJobTrack(jobId);
  const shouldTrackLocation = isTrackedByGps(job);
  const controls = useJobRunControls(job, shouldTrackLocation);
  const { run, capabilities } = controls;
  const error = job ? controls.error : loading.error;

  const isGone = jobId !== '' && !job && !loading.loading && !loading.error;
  useEffect(() => {
    if (isGone) leaveGoneJob(jobId, isAdvisor);
  }, [isGone, jobId, isAdvisor]);

  const isRunUnknown = job !== null && isAssignedTo(job, userId) && run === undefined;
  const processing = !job || isRunUnknown;
  const isRecordedHere = useLastStart(({ key }) => isStartedHere(run, key));
  const isReadAgain = !job && loading.loading;
  useEffect(() => {
    // One that is gone stays until its driver is told what he has done of it.
    if (isReadAgain && useJobTrackingStore.getState().job?.id === jobId) return;
    const state = { job, run, shouldTrackLocation, isRecordedHere, processing, error };
    useJobTrackingStore.setState({ ...state, ...capabilities });
  }, [job, jobId, isReadAgain, run, shouldTrackLocation, isRecordedHere, processing, error, capabilities]);

  useEffect(() => {
    const jobTracks = trackRaw || runStatusHistory ? { trackRaw, runStatusHistory } : null;
    useJobTrackingStore.setState({ jobTracks });
    if (jobTracks) void showRecord(recorder, jobId, jobTracks);
  }, [recorder, jobId, trackRaw, runStatusHistory]);
  useEffect(() => void restoreFigures(recorder, jobId).catch(noop), [recorder, jobId]);

  useEffect(() => {
    useJobTrackingStore.setState({
      startJobRun: controls.startJobRun,
      stopJobRun: controls.stopJobRun,
      finishJobRun: controls.finishJobRun,
      refetchJob,
      refetchJobTracks: async () => (await refetchTracks()).data?.job ?? null,
      readAgain: () => Promise.all(job ? [controls.readRun()] : [refetchJob(), refetchTracks()]),
    });
  });

  // Somebody may change the dose meanwhile, give the job to another one, or finish it.
  const readJob = async () =>
    run && Promise.all([refetchJob(), controls.readRun(), !isRecordedHere && refetchTracks()]);
  useKeepFresh(readJob);
  const readQuietly = useEffectEvent(() => void readJob().catch(noop));
  const readRunQuietly = useEffectEvent(() => void controls.readRun().catch(noop));
  const isRunning = run?.status === JobRunStatusEnum.Running;
  const runId = run?.id;
  const source = getSource(shouldTrackLocation, capabilities);
  useEffect(() => {
    const isWanted = isRunning && isRecordedHere && source && runId !== undefined && farmId;
    void getTracker(recorder)(isWanted ? { source, locationId: farmId, jobId, runId } : null);
  }, [isRunning, isRecordedHere, source, farmId, jobId, runId, recorder]);
  useEffect(() => () => void getTracker(recorder)(null), [recorder]);

  const isInFront = useAppState() === 'active';
  useEffect(() => {
    if (!isRunning || !isInFront) return undefined;
    showNewPoints(recorder); // all that came while the app was behind
    const timers = [
      setInterval(() => showNewPoints(recorder), TICK_MS),
      setInterval(keepFigures, KEEP_MS),
      setInterval(() => readQuietly(), TIMERS_MAX_TIMEOUT),
      setInterval(() => !isRecordedHere && readRunQuietly(), LOOK_ON_MS),
    ];
    return () => timers.forEach(clearInterval);
  }, [isRunning, isInFront, isRecordedHere, recorder]);
}
