import { useLocation } from '@/core/currentFarm';
import type { Job } from '@/farm/jobs/data';
import { AGREED, press } from '@/farm/jobs/presses';
import { useAppNavigation } from '@/ui/navigation';

/** Opens the live screen of a job, where it is started, resumed or watched. */
export function useStartJob(job: Job) {
  const farmId = useLocation().id;
  const navigation = useAppNavigation();
  return (hasAgreedToSafety: boolean) => {
    if (hasAgreedToSafety) press({ farmId, jobId: job.id, status: AGREED });
    navigation.navigate('JobRunning', { job, onHide: () => navigation.navigate('Fields') });
  };
}
