import type { ApolloClient } from '@apollo/client';
import type { UserLocation } from '@/core/currentFarm';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { JOB_TRACKING_TASK_NAME, type JobData, type TrackRecorder } from '@/core/tracking';
import { noop } from '@/lib/values';
import { backgroundPosition } from '@/platform/backgroundPosition';
import { GET_CURRENT_JOB_RUN } from '../jobs/graphql/documents';
import { findPressedStatus, isStartedHere, useRunPresses, waitUntilKnown } from '../jobs/presses';
import { INITIAL_JOB_DATA, type JobRun, useJobTrackingStore } from './store';

type Running = Pick<JobRun, 'startKey'>;

/** The run that the device holds, if it still runs. A press that waits for a signal counts more than the server's word. */
async function findRunning(client: ApolloClient, { jobId, locationId, runId }: JobData): Promise<Running | undefined> {
  await useRunPresses.untilKept();
  const pressed = findPressedStatus(useRunPresses.getState(), jobId);
  if (pressed) return pressed === JobRunStatusEnum.Running ? { startKey: null } : undefined;
  const query = { query: GET_CURRENT_JOB_RUN, variables: { jobId, locationId }, fetchPolicy: 'network-only' } as const;
  const run = (await client.query(query)).data?.runIncompleteForDriver;
  return run?.id === runId && run.status === JobRunStatusEnum.Running ? run : undefined;
}

/**
 * After a restart: the run that was being recorded goes on if it still runs, and what is left of earlier ones goes to the
 * server. Without an answer all stays on the device, for the next start.
 */
export async function restoreRun(recorder: TrackRecorder, client: ApolloClient, farms: readonly UserLocation[]) {
  const left = await recorder.getJobData();
  const farm = farms.find(({ id }) => id === left?.locationId);
  const run = left && farm && (await findRunning(client, left));
  if (run) {
    const { currentJobData, setCurrentJobData } = useJobTrackingStore.getState();
    if (!currentJobData.jobId) setCurrentJobData({ ...INITIAL_JOB_DATA, jobId: left.jobId }, farm);
  }
  const isRecordedHere = run && isStartedHere(run);
  // A phone that has closed the app in the middle of a run follows its driver until it is told.
  if (left && !isRecordedHere && !recorder.isBound) await backgroundPosition.stop(JOB_TRACKING_TASK_NAME).catch(noop);
  await waitUntilKnown(undefined, Infinity); // a run that was started without a signal gets its name by that
  const isSent = await recorder.flushCoords();
  // What is shown of the run was read before the last of its points were there.
  const { currentJobData, refetchJobTracks } = useJobTrackingStore.getState();
  if (isSent && currentJobData.jobId) await refetchJobTracks();
}
