import { JobTypeEnum } from '@/core/schema/enums';
import { useActiveFieldJobs } from '../jobs/fieldJobs';
import type { JobsFilterValues } from '../jobs/filters';
import { RenderJobStatusEnum } from '../jobs/status';

type Sowing = {
  /** A job that is still being written has none. */
  id?: string;
  jobType: JobTypeEnum;
  fields?: readonly { id: string }[] | null;
};

/**
 * A field is sown or planted only when no other work on it is left. Gives the function that counts what is left, as the
 * server knows it now; it fails without an answer. Other jobs have nothing to wait for.
 */
export function useCountActiveJobs({ id, jobType, fields }: Sowing): () => Promise<number> {
  const fieldId = jobType === JobTypeEnum.SowPlant ? fields?.[0]?.id : undefined;
  const { refetch } = useActiveFieldJobs(fieldId, !fieldId);
  return async () => {
    if (!fieldId) return 0;
    const jobs = (await refetch()).data!.activeFieldJobs;
    return jobs.filter((job) => job.id !== id).length;
  };
}

/** What has to be done on the field before it can be sown, as the jobs tab shows it */
export const getActiveJobsFilter = (fieldId: string | undefined): Partial<JobsFilterValues> => ({
  field: fieldId,
  jobType: `exclude-${JobTypeEnum.SowPlant}`,
  jobStatuses: [
    RenderJobStatusEnum.Todo,
    RenderJobStatusEnum.InProgress,
    RenderJobStatusEnum.Overdue,
    RenderJobStatusEnum.Draft,
  ],
});
