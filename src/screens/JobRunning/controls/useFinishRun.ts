import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useState } from 'react';
import { useSave } from '@/core/graphql/useSave';
import { useCountActiveJobs } from '@/farm/jobRun/activeJobs';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import type { Job } from '@/farm/jobs/data';
import { useAppNavigation } from '@/ui/navigation';
import { useModalControls } from '@/ui/overlays/useModalControls';

/**
 * The end of a job: no other work is left on a field to be sown, and the driver has said all. It holds at the press: track
 * and comment go up once there is a signal.
 */
export function useFinishRun(job: Job) {
  const navigation = useAppNavigation();
  const countActiveJobs = useCountActiveJobs(job);
  const [activeJobsCount, setActiveJobsCount] = useState(0);
  const [comment, setComment] = useState('');
  const dialog = useModalControls();
  const checking = useSave();

  /** In a dead spot nobody hears of other work, and what is sown is sown. */
  const countKnownJobs = () =>
    countActiveJobs().catch((error: unknown) => {
      if (CombinedGraphQLErrors.is(error)) throw error;
      return 0;
    });
  return {
    isChecking: checking.saving,
    dialog,
    comment,
    setComment,
    activeJobsCount,
    forgetActiveJobs: () => setActiveJobsCount(0),
    ask: () =>
      void checking.save(countKnownJobs, 'errors.fetchActiveJobs.message', (count) => {
        setActiveJobsCount(count);
        if (count === 0) dialog.open();
      }),
    finish() {
      dialog.close();
      const { finishJobRun, clearCurrentJobData } = useJobTrackingStore.getState();
      void finishJobRun(comment.trim(), () => {
        clearCurrentJobData();
        navigation.navigate('Jobs', { filters: {} });
      });
    },
  };
}
