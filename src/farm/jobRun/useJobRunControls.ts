import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { useLocation } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useProfile } from '@/core/profile';
import { JobRunStatusEnum } from '@/core/schema/enums';
import type { TextKey } from '@/i18n';
import { noop } from '@/lib/values';
import { useCreateJobRunWithoutRefill, useFinishJobRunWithoutRefill, useUpdateJobRun } from '../jobs/changes';
import { useCurrentJobRun } from '../jobs/data';
import { GET_CURRENT_JOB_RUN } from '../jobs/graphql/documents';
import { type JobRun, useJobTrackingStore } from './store';
import { useTrackingPermissions } from './useTrackingPermissions';

const READ_AGAIN_MS = 5000;

/** Starts, pauses and finishes the user's own run of a job: one request at a time. */
export function useJobRunControls(jobId: string | undefined, shouldTrackLocation: boolean) {
  const client = useApolloClient();
  const locationId = useLocation().id;
  const driverId = useProfile().id;
  const { isTrackingPossible, capabilities } = useTrackingPermissions(shouldTrackLocation);
  const { data, error, refetch } = useCurrentJobRun(jobId ?? '', { skip: !jobId });
  const run = jobId ? data?.runIncompleteForDriver : undefined;
  useKeepFresh(async () => jobId && refetch());
  const createRun = useCreateJobRunWithoutRefill();
  const updateRun = useUpdateJobRun();
  const finishRun = useFinishJobRunWithoutRefill();
  const { save, saving: runProcessing } = useSave();

  const holdRun = (runIncompleteForDriver: JobRun | null) =>
    client.writeQuery({
      query: GET_CURRENT_JOB_RUN,
      variables: { locationId, jobId: jobId! },
      data: { runIncompleteForDriver },
    });
  const enter = (runId: string, runStatus: JobRunStatusEnum) => updateRun({ runId, runStatus });

  /** A change has failed, and nobody knows yet whether the server has made it. */
  const [isInDoubt, setInDoubt] = useState(false);
  const readRun = useEffectEvent(refetch);
  useEffect(() => {
    if (!isInDoubt || runProcessing || !jobId) return undefined;
    let isOvertaken = false;
    const settle = () => isOvertaken || setInDoubt(false);
    const timer = setInterval(() => void readRun().then(settle, noop), READ_AGAIN_MS);
    return () => {
      isOvertaken = true; // by the next change: what is on its way may be old
      clearInterval(timer);
    };
  }, [isInDoubt, runProcessing, jobId]);

  /**
   * Makes a change. When it fails, perhaps only the answer was lost: screen and recorder follow what the server holds, and
   * the driver hears of it only where that isn't what he wanted.
   */
  const change = (
    steps: () => Promise<unknown>,
    isMade: (held: JobRun | null | undefined) => boolean,
    message: TextKey,
    onDone?: () => void,
  ) => {
    const makeOrFind = async () => {
      try {
        await steps();
      } catch (error) {
        const read = await refetch().catch(noop);
        setInDoubt(!read);
        if (!read || !isMade(read.data?.runIncompleteForDriver)) throw error;
        void useJobTrackingStore.getState().refetchJob().catch(noop);
      }
    };
    return save(makeOrFind, message, onDone);
  };
  const isNow = (status: JobRunStatusEnum) => (held: JobRun | null | undefined) => held?.status === status;

  return {
    run,
    error,
    readRun: refetch,
    runProcessing,
    capabilities,

    async startJobRun(onDone?: () => void) {
      const isPossible = await isTrackingPossible();
      if (!jobId || run === undefined || !isPossible) return;
      const start = async () => {
        const known = run ?? (await createRun({ jobId, driverId }));
        if (!known) throw new Error('Job run was not created');
        if (!run) holdRun(known);
        await enter(known.id, JobRunStatusEnum.Running);
      };
      const message = run ? 'errors.updateRun.message' : 'errors.createRun.message';
      await change(start, isNow(JobRunStatusEnum.Running), message, onDone);
    },

    async stopJobRun(onDone?: () => void) {
      if (!run) return;
      const pause = () => enter(run.id, JobRunStatusEnum.Paused);
      await change(pause, isNow(JobRunStatusEnum.Paused), 'errors.updateRun.message', onDone);
    },

    async finishJobRun(onDone?: () => void) {
      if (!jobId) return;
      const finish = async () => {
        await finishRun({ jobId });
        holdRun(null);
      };
      await change(finish, (held) => !!run && !held, 'errors.completeJob.message', onDone);
    },
  };
}
