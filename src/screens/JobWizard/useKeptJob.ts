import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useLocation } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { claimPlannedJob, forgetPlannedJob, keepPlannedJob } from '@/farm/jobDraft/planned';
import { bringToToday } from '@/farm/jobDraft/resume';
import { useJobStore } from '@/farm/jobDraft/store';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { onAppStateChange } from '@/platform/appState';
import { type RouteName, useAppNavigation } from '@/ui/navigation';

const TYPE_CHOICE: RouteName[] = ['SelectJobType', 'SelectSIEXJobType'];
export const STEPS: RouteName[] = Object.values(JOB_TYPES).flatMap(({ steps }) => steps);

/**
 * Keeps the new job on this device for as long as one of the wizard's steps is open: phones close an app that lies
 * behind another one, and browsers reload their pages. `keep` writes what the step holds into the draft.
 */
export function useKeptJob(isPlanning: boolean, keep?: () => void): void {
  const navigation = useAppNavigation();
  const { key } = useRoute();
  const userId = useProfile().id;
  const farmId = useLocation().id;

  const leftAt = useRef(0);
  const write = useEffectEvent(() => {
    leftAt.current = Date.now();
    const { routes } = navigation.getState();
    const held = useJobStore.getState();
    const isInFront = routes.findLast(({ name }) => STEPS.includes(name))?.key === key;
    if (!isInFront || !held.isNewJob) return; // the summary edits a saved job over it
    keep?.();
    const steps = routes.filter(({ name }) => [...TYPE_CHOICE, ...STEPS].includes(name));
    keepPlannedJob({
      userId,
      farmId,
      keptAt: Date.now(),
      steps: steps.map(({ name, params }) => ({ name, params })),
      draft: useJobStore.getState(),
    });
    useJobStore.setState(held); // the step is still open: what is unfinished there stays as it is
  });
  useEffect(() => {
    if (!isPlanning) return undefined;
    write();
    const release = claimPlannedJob(useJobStore.getState());
    const stopFocus = navigation.addListener('focus', () => write());
    const stopState = onAppStateChange((state) => (state === 'active' ? bringToToday(leftAt.current) : write()));
    return () => {
      release();
      stopFocus();
      stopState();
      // Created, or given up. When he is only signed out, the screens are still in the navigator's state.
      if (!navigation.getState().routes.some(({ name }) => STEPS.includes(name))) forgetPlannedJob();
    };
  }, [navigation, isPlanning]);
}
