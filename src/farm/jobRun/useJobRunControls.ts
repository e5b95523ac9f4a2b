import { useApolloClient } from '@apollo/client/react';
import { useLocation } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useProfile } from '@/core/profile';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { useCreateJobRunWithoutRefill, useFinishJobRunWithoutRefill, useUpdateJobRun } from '../jobs/changes';
import { useCurrentJobRun } from '../jobs/data';
import { GET_CURRENT_JOB_RUN } from '../jobs/documents';
import type { JobRun } from './store';
import { useTrackingPermissions } from './useTrackingPermissions';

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

  return {
    run,
    error,
    readRun: refetch,
    runProcessing,
    capabilities,

    async startJobRun(onDone?: () => void) {
      const isPossible = await isTrackingPossible();
      if (!jobId || run === undefined || !isPossible) return;
      if (run) return save(() => enter(run.id, JobRunStatusEnum.Running), 'errors.updateRun.message', onDone);
      await save(
        async () => {
          const created = await createRun({ jobId, driverId });
          if (!created) throw new Error('Job run was not created');
          holdRun(created);
          await enter(created.id, JobRunStatusEnum.Running);
        },
        'errors.createRun.message',
        onDone,
      );
    },

    async stopJobRun(onDone?: () => void) {
      if (run) await save(() => enter(run.id, JobRunStatusEnum.Paused), 'errors.updateRun.message', onDone);
    },

    async finishJobRun(onDone?: () => void) {
      if (!jobId) return;
      const finish = async () => {
        await finishRun({ jobId });
        holdRun(null);
      };
      await save(finish, 'errors.completeJob.message', onDone);
    },
  };
}
