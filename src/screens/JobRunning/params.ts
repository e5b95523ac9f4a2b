import type { Job } from '@/farm/jobs/data';

export type JobRunningParams = {
  job: Job;
  /** Where "Hide" leads, if not back */
  onHide?: () => void;
};
