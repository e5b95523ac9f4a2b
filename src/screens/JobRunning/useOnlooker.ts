import { useEffect, useEffectEvent, useState } from 'react';
import { useSave } from '@/core/graphql/useSave';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { JobStatusEnum } from '@/core/schema/enums';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import { type Job, useReadJob } from '@/farm/jobs/data';
import { TIMERS_MAX_TIMEOUT } from '@/lib/useCurrentDate';
import { noop } from '@/lib/values';
import { useAppState } from '@/platform/appState';

/** Whoever looks on sees now and again how the work goes, and whenever he asks. What he saw stays until that is known. */
export function useOnlooker(job: Job, isAssignee: boolean) {
  const readJob = useReadJob();
  const { save, saving } = useSave();
  const [isFollowing, setFollowing] = useState(true);
  const isWatching = !isAssignee && !!job.assignedAccount && job.jobStatus !== JobStatusEnum.Completed;
  const isInFront = useAppState() === 'active';

  const read = () => Promise.all([useJobTrackingStore.getState().refetchJobTracks(), readJob(job.id)]);
  const readQuietly = useEffectEvent(() => void read().catch(noop));
  useKeepFresh(async () => isWatching && read());
  useEffect(() => {
    if (!isWatching || !isInFront) return undefined;
    const timer = setInterval(readQuietly, TIMERS_MAX_TIMEOUT);
    return () => clearInterval(timer);
  }, [isWatching, isInFront]);

  return {
    isFollowing,
    letGo: () => setFollowing(false),
    isReading: saving,
    update() {
      setFollowing(true);
      void save(read, 'errors.getJob.message');
    },
  };
}
