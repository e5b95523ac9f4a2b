import type { ApolloClient } from '@apollo/client';
import type { UserLocation } from '@/core/currentFarm';
import { JobRunStatusEnum } from '@/core/schema/enums';
import type { JobData, TrackRecorder } from '@/core/tracking';
import { GET_CURRENT_JOB_RUN } from '../jobs/graphql/documents';
import { findPressedStatus, useRunPresses, waitUntilKnown } from '../jobs/presses';
import { INITIAL_JOB_DATA, useJobTrackingStore } from './store';

/** Whether the run that the device holds still runs. A press that waits for a signal counts more than the server's word. */
async function isRunning(client: ApolloClient, { jobId, locationId, runId }: JobData): Promise<boolean> {
  await useRunPresses.untilKept();
  const pressed = findPressedStatus(useRunPresses.getState(), jobId);
  if (pressed) return pressed === JobRunStatusEnum.Running;
  const query = { query: GET_CURRENT_JOB_RUN, variables: { jobId, locationId }, fetchPolicy: 'network-only' } as const;
  const run = (await client.query(query)).data?.runIncompleteForDriver;
  return run?.id === runId && run.status === JobRunStatusEnum.Running;
}

/**
 * After a restart: the run that was being recorded goes on if it still runs, and what is left of earlier ones goes to the
 * server. Without an answer all stays on the device, for the next start.
 */
export async function restoreRun(recorder: TrackRecorder, client: ApolloClient, farms: readonly UserLocation[]) {
  const left = await recorder.getJobData();
  const farm = farms.find(({ id }) => id === left?.locationId);
  if (left && farm && (await isRunning(client, left))) {
    const { currentJobData, setCurrentJobData } = useJobTrackingStore.getState();
    if (!currentJobData.jobId) setCurrentJobData({ ...INITIAL_JOB_DATA, jobId: left.jobId }, farm);
  }
  await waitUntilKnown(undefined, Infinity); // a run that was started without a signal gets its name by that
  const isSent = await recorder.flushCoords();
  // What is shown of the run was read before the last of its points were there.
  const { currentJobData, refetchJobTracks } = useJobTrackingStore.getState();
  if (isSent && currentJobData.jobId) await refetchJobTracks();
}
