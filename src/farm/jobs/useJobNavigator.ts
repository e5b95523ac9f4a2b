import { JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import type { AppNavigation } from '@/ui/navigation';
import { JOB_TYPES } from './jobTypes';

type OpenedJob = { id: string; jobType: JobTypeEnum; jobStatus: JobStatusEnum };

/** Gives the function that opens a job, on the screen for its kind. */
export function useJobNavigator(navigation: Pick<AppNavigation, 'navigate'>) {
  'use memo'; // it calls no hook, and the compiler would pass it by: each list would draw all its rows anew
  return <Job extends OpenedJob>(job: Job): void => {
    if (JOB_TYPES[job.jobType].hasZones) navigation.navigate('IrrigationJobSummary', { jobId: job.id });
    // Its points are still being marked.
    else if (job.jobType === JobTypeEnum.MultiLocation && job.jobStatus === JobStatusEnum.Draft)
      navigation.navigate('ConfigureMultiLocation', { job });
    else navigation.navigate('JobSummary', { jobId: job.id });
  };
}
