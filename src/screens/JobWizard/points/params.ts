import type { JobStatusEnum } from '@/core/schema/enums';
import type { JobPoint } from '@/farm/jobs/points/inputs';

type PlacesOfJob = { name?: string | null } | null;

/** The name of a new job, or one that is saved */
export type ConfigureMultiLocationParams =
  | { name: string; job?: undefined }
  | { name?: undefined; job: { id: string; jobStatus: JobStatusEnum; multiLocationJobType?: PlacesOfJob } };

export type EditJobPointParams = {
  job: { id: string; multiLocationJobType?: PlacesOfJob };
  jobPoint: JobPoint;
};

export type JobPointParams = { jobPoint: JobPoint };
