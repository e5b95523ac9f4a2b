import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import { askToConfirm } from '@/ui/askToConfirm';
import { useAppNavigation } from '@/ui/navigation';

/**
 * Whoever goes back leaves the job, by the arrow, the key of the device or the browser: a run that goes on is paused
 * first, if he wants that. A job that somebody has deleted is left for the others, once nothing lies over it.
 * Gives the way out that leaves everything as it is.
 */
export function useLeaveRun(jobId: string): () => void {
  const navigation = useAppNavigation();
  type Leave = Parameters<Parameters<typeof navigation.addListener<'beforeRemove'>>[1]>[0];
  const leave = useEffectEvent((event: Leave) => {
    if (event.data.action.type !== 'GO_BACK') return;
    const { run, stopJobRun, clearCurrentJobData } = useJobTrackingStore.getState();
    if (run?.status !== JobRunStatusEnum.Running) return clearCurrentJobData();
    event.preventDefault();
    const pauseAndLeave = () =>
      stopJobRun(() => {
        clearCurrentJobData();
        navigation.pop();
      });
    askToConfirm('jobRunningGuard', () => void pauseAndLeave());
  });
  useEffect(() => navigation.addListener('beforeRemove', (event) => leave(event)), [navigation]);
  const isGone = useJobTrackingStore(({ goneJobId }) => goneJobId === jobId);
  const isInFront = useIsFocused();
  useEffect(() => {
    if (isGone && isInFront) navigation.navigate('Jobs', { filters: {} });
  }, [isGone, isInFront, navigation]);
  return () => navigation.pop();
}
