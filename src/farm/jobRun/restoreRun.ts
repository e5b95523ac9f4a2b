import type { ApolloClient } from '@apollo/client';
import type { UserLocation } from '@/core/currentFarm';
import { JobRunStatusEnum } from '@/core/schema/enums';
import type { TrackRecorder } from '@/core/tracking';
import { GET_CURRENT_JOB_RUN } from '../jobs/graphql/documents';
import { waitUntilKnown } from '../jobs/presses';
import { INITIAL_JOB_DATA, useJobTrackingStore } from './store';

/**
 * After a restart: the run that was being recorded goes on if it still runs, and what is left of earlier ones goes to the
 * server. Without an answer all stays on the device, for the next start.
 */
export async function restoreRun(recorder: TrackRecorder, client: ApolloClient, farms: readonly UserLocation[]) {
  await waitUntilKnown(); // a run that was started without a signal gets its name by that
  const left = await recorder.getJobData();
  const farm = farms.find(({ id }) => id === left?.locationId);
  if (left && farm) {
    const { jobId, locationId } = left;
    const query = {
      query: GET_CURRENT_JOB_RUN,
      variables: { jobId, locationId },
      fetchPolicy: 'network-only',
    } as const;
    const run = (await client.query(query)).data?.runIncompleteForDriver;
    const { currentJobData, setCurrentJobData } = useJobTrackingStore.getState();
    const isFree = !currentJobData.jobId;
    if (isFree && run?.id === left.runId && run.status === JobRunStatusEnum.Running)
      setCurrentJobData({ ...INITIAL_JOB_DATA, jobId }, farm);
  }
  const isSent = await recorder.flushCoords();
  // What is shown of the run was read before the last of its points were there.
  const { currentJobData, refetchJobTracks } = useJobTrackingStore.getState();
  if (isSent && currentJobData.jobId) await refetchJobTracks();
}
