import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useLocation } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { JobRunStatusEnum, JobStatusEnum } from '@/core/schema/enums';
import { type Job, useCurrentJobRun } from '../jobs/data';
import { asSeen, findPressedStatus, press, useRunPresses } from '../jobs/presses';
import type { JobRun } from './store';
import { useTrackingPermissions } from './useTrackingPermissions';

/** The run as its driver has left it: what he has pressed counts, whether the server knows of it or not. */
function usePressedRun(jobId: string | undefined, held: JobRun | null | undefined): JobRun | null | undefined {
  const status = useRunPresses((presses) => findPressedStatus(presses, jobId));
  return status ? { id: '', startDate: null, ...held, status, startKey: null } : held;
}

/** Starts, pauses and finishes the user's own run of a job. All of it holds at the press, and reaches the server later. */
export function useJobRunControls(job: Job | null, shouldTrackLocation: boolean) {
  const jobId = job?.id;
  const farm = useLocation();
  // Nobody is asked for his position without a job.
  const { isTrackingPossible, capabilities } = useTrackingPermissions(shouldTrackLocation && jobId !== undefined);
  const { data, error, refetch } = useCurrentJobRun(jobId ?? '', { skip: !jobId });
  // Without a signal nobody hears whether there is a run, but a job that has not begun has none.
  const isUnheard = error && !CombinedGraphQLErrors.is(error) && job?.jobStatus === JobStatusEnum.NotStarted;
  const known = data ? data.runIncompleteForDriver : isUnheard ? null : undefined;
  const run = usePressedRun(jobId, jobId ? known : undefined);
  useKeepFresh(async () => jobId && refetch());

  return {
    run,
    error,
    readRun: refetch,
    capabilities,

    async startJobRun(onDone?: () => void) {
      const isPossible = await isTrackingPossible();
      if (!job || run === undefined || !isPossible) return;
      press({ ...asSeen(farm, job), status: JobRunStatusEnum.Running });
      onDone?.();
    },

    async stopJobRun(onDone?: () => void) {
      if (!run || !job) return;
      press({ ...asSeen(farm, job), status: JobRunStatusEnum.Paused });
      onDone?.();
    },

    async finishJobRun(comment: string, onDone?: () => void) {
      if (!job) return;
      press({ ...asSeen(farm, job), status: JobRunStatusEnum.Completed, comment });
      onDone?.();
    },
  };
}
