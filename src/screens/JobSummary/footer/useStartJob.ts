import { useLocation } from '@/core/currentFarm';
import type { Job } from '@/farm/jobs/data';
import { AGREED, asSeen, press } from '@/farm/jobs/presses';
import { useAppNavigation } from '@/ui/navigation';

/** Opens the live screen of a job, where it is started, resumed or watched. */
export function useStartJob(job: Job) {
  const farm = useLocation();
  const navigation = useAppNavigation();
  return (hasAgreedToSafety: boolean) => {
    if (hasAgreedToSafety) press({ ...asSeen(farm, job), status: AGREED });
    navigation.navigate('JobRunning', { job, onHide: () => navigation.navigate('Fields') });
  };
}
