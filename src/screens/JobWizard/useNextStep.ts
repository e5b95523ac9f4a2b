import { useUserData } from '@/core/currentFarm';
import { useJobStore } from '@/farm/jobDraft/store';
import { getNextStep } from '@/farm/jobs/jobTypes';
import { useAppNavigation, type RouteName } from '@/ui/navigation';

/** Leads on from a step of the wizard, as the type of the job has it. The steps take no parameters. */
export function useNextStep(step: RouteName): () => void {
  const { isAdvisor } = useUserData();
  const navigation = useAppNavigation();
  return () => {
    const next = getNextStep(useJobStore.getState().jobType, step, isAdvisor);
    if (next) navigation.navigate(next as 'ConfigureMembers');
  };
}
