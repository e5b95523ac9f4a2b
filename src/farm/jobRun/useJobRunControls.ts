import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { useLocation } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { noop } from '@/lib/values';
import { useFinishJobRunWithoutRefill } from '../jobs/changes';
import { useCurrentJobRun } from '../jobs/data';
import { GET_CURRENT_JOB_RUN } from '../jobs/graphql/documents';
import { press, useRunPresses, waitUntilKnown } from './presses';
import { type JobRun, useJobTrackingStore } from './store';
import { useTrackingPermissions } from './useTrackingPermissions';

const READ_AGAIN_MS = 5000;

/** The run as its driver has left it: what he has pressed counts, whether the server knows of it or not. */
function usePressedRun(jobId: string | undefined, held: JobRun | null | undefined): JobRun | null | undefined {
  const status = useRunPresses(({ waiting }) => waiting.filter((one) => one.jobId === jobId).at(-1)?.status);
  return status ? { id: '', startDate: null, ...held, status, startKey: null } : held;
}

/** Starts, pauses and finishes the user's own run of a job. */
export function useJobRunControls(jobId: string | undefined, shouldTrackLocation: boolean) {
  const client = useApolloClient();
  const farmId = useLocation().id;
  // Nobody is asked for his position without a job.
  const { isTrackingPossible, capabilities } = useTrackingPermissions(shouldTrackLocation && jobId !== undefined);
  const { data, error, refetch } = useCurrentJobRun(jobId ?? '', { skip: !jobId });
  const run = usePressedRun(jobId, jobId ? data?.runIncompleteForDriver : undefined);
  useKeepFresh(async () => jobId && refetch());
  const finishRun = useFinishJobRunWithoutRefill();
  const { save, saving: runProcessing } = useSave();

  /** The end was not told, and nobody knows yet whether the server has it. */
  const [isInDoubt, setInDoubt] = useState(false);
  const readRun = useEffectEvent(refetch);
  useEffect(() => {
    if (!isInDoubt || runProcessing || !jobId) return undefined;
    let isOvertaken = false;
    const settle = () => isOvertaken || setInDoubt(false);
    const timer = setInterval(() => void readRun().then(settle, noop), READ_AGAIN_MS);
    return () => {
      isOvertaken = true; // by the next try: what is on its way may be old
      clearInterval(timer);
    };
  }, [isInDoubt, runProcessing, jobId]);

  /** When it fails, perhaps only the answer was lost: then there is no run any more, and the driver hears nothing of it. */
  async function finish(doneAt: number) {
    try {
      await waitUntilKnown(jobId!);
      await finishRun({ jobId: jobId! }, undefined, doneAt);
      const variables = { locationId: farmId, jobId: jobId! };
      client.writeQuery({ query: GET_CURRENT_JOB_RUN, variables, data: { runIncompleteForDriver: null } });
    } catch (error) {
      const read = await refetch().catch(noop);
      setInDoubt(!read);
      if (!run || !read || read.data?.runIncompleteForDriver) throw error;
      void useJobTrackingStore.getState().refetchJob().catch(noop);
    }
  }

  return {
    run,
    error,
    readRun: refetch,
    runProcessing,
    capabilities,

    async startJobRun(onDone?: () => void) {
      const isPossible = await isTrackingPossible();
      if (!jobId || run === undefined || !isPossible) return;
      press({ farmId, jobId, status: JobRunStatusEnum.Running });
      onDone?.();
    },

    async stopJobRun(onDone?: () => void) {
      if (!run || !jobId) return;
      press({ farmId, jobId, status: JobRunStatusEnum.Paused });
      onDone?.();
    },

    async finishJobRun(onDone?: () => void) {
      const doneAt = Date.now();
      if (jobId) await save(() => finish(doneAt), 'errors.completeJob.message', onDone);
    },
  };
}
