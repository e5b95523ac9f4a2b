import { useEffect } from 'react';
import { useLocation } from '@/core/currentFarm';
import { MARK_JOB_AS_READ_DELAY } from '@/farm/jobs/status';
import { emptyArr } from '@/lib/values';
import { useNotificationControls } from './NotificationProvider';

/** Reports a job once it has been on screen for a while, and again when it changes: with it, those of its comments. */
export function useMarkJobAsSeen(job: { id: string } | null, noteIds: readonly string[] = emptyArr): void {
  const farmId = useLocation().id;
  const { markJobAsSeen, markJobNotesAsSeen } = useNotificationControls();
  useEffect(() => {
    if (!job) return;
    const timer = setTimeout(() => {
      markJobAsSeen(farmId, job.id);
      markJobNotesAsSeen(farmId, noteIds);
    }, MARK_JOB_AS_READ_DELAY);
    return () => clearTimeout(timer);
  }, [job, farmId, markJobAsSeen, markJobNotesAsSeen]);
}
