import { useSave } from '@/core/graphql/useSave';
import { sendOrDiscardPoints, useTrackRecorder } from '@/core/tracking';
import { useAgreeWithJobSafetyChecklist } from '@/farm/jobBlocks/safetyChecklist/data';
import type { Job } from '@/farm/jobs/data';
import { useAppNavigation } from '@/ui/navigation';

/** Opens the live screen of a job, where it is started, resumed or watched. Earlier points on the device go first. */
export function useStartJob(job: Job) {
  const navigation = useAppNavigation();
  const recorder = useTrackRecorder();
  const agree = useAgreeWithJobSafetyChecklist();
  const { save } = useSave();
  return (hasAgreedToSafety: boolean) =>
    void save(
      async () => (!hasAgreedToSafety || (await agree(job.id))) && sendOrDiscardPoints(recorder),
      'errors.generic.message',
      (isReady) => isReady && navigation.navigate('JobRunning', { job, onHide: () => navigation.navigate('Fields') }),
    );
}
