import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useJobStore } from '@/farm/jobDraft/store';
import type { JobDraft } from '@/farm/jobDraft/types';
import { useAppNavigation } from '@/ui/navigation';
import { useLeaveGuard } from '@/ui/useLeaveGuard';
import { STEPS } from './useKeptJob';

/** More than its first step asks for: fields are chosen again in a moment. */
const isWorthAsking = (job: JobDraft): boolean =>
  job.causes.length > 0 ||
  job.treatments.length > 0 ||
  job.bbchStages.length > 0 ||
  Boolean(job.justificationIds?.length || job.equipment || job.comment || job.sowPlant?.selectedCategoryId);

/** Whether something would be lost with the new job. `keep` writes what the open step holds into the draft. */
export function wouldLoseJob(keep?: () => void): boolean {
  const held = useJobStore.getState();
  keep?.();
  const isLoss = isWorthAsking(useJobStore.getState());
  useJobStore.setState(held); // the step is still open: what is unfinished there stays as it is
  return isLoss;
}

/** Asks before a step back leaves the wizard, and with it the job that is being planned. */
export function useJobGuard(isPlanning: boolean, keep?: () => void): void {
  const navigation = useAppNavigation();
  const { key } = useRoute();
  const [{ recordKey }] = useState(useJobStore.getState);
  useLeaveGuard('plannedJobGuard', () => {
    const isFirst = navigation.getState().routes.find(({ name }) => STEPS.includes(name))?.key === key;
    const isStillPlanned = useJobStore.getState().recordKey === recordKey;
    return isPlanning && isFirst && isStillPlanned && wouldLoseJob(keep);
  });
}
