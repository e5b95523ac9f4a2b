import { changeLatest } from '@/core/graphql/changeLatest';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { JobStatusEnum } from '@/core/schema/enums';
import { askToConfirm } from '@/ui/askToConfirm';
import { useAppNavigation } from '@/ui/navigation';
import { useCancelNotStartedJob } from '../jobs/changes';
import type { Job } from '../jobs/data';

/** Turns a recommendation down, once that is confirmed. */
export function useDeclineJob({ id: jobId }: Job, readJob: () => Promise<Job | null>) {
  const navigation = useAppNavigation();
  const cancelJob = useCancelNotStartedJob();
  const { save } = useSave();
  const declinable: JobStatusEnum[] = [JobStatusEnum.Draft, JobStatusEnum.Canceled];
  const decline = () =>
    save(
      () =>
        changeLatest(readJob, async ({ jobStatus }) => {
          if (!declinable.includes(jobStatus)) throw new OvertakenError();
          await cancelJob({ jobId });
        }),
      'errors.declineJob.message',
      () => navigation.navigate('Jobs', { filters: {} }),
    );
  return () => askToConfirm('declineJob', decline);
}
