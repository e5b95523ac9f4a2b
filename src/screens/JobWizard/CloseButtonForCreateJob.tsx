import { useUserData } from '@/core/currentFarm';
import { useJobStore } from '@/farm/jobDraft/store';
import { askToConfirm } from '@/ui/askToConfirm';
import { CloseButton } from '@/ui/headers/buttons';
import { useAppNavigation } from '@/ui/navigation';
import { wouldLoseJob } from './givingUp';

type CloseButtonForCreateJobProps = {
  /** Writes what the step holds into the draft. */
  keep?: () => void;
};

/** Gives the job up, and leads back to where the wizard was entered. Whoever has entered something is asked first. */
export function CloseButtonForCreateJob({ keep }: CloseButtonForCreateJobProps) {
  const navigation = useAppNavigation();
  const { isSIEXLocation, isDriver } = useUserData();
  const close = () => {
    const { resetStore, jobCreationSourceData } = useJobStore.getState();
    const { source, initialNavigationDepth } = jobCreationSourceData;
    resetStore();
    if (source === 'editField') {
      const depth = navigation.getState().routes.length;
      const above = depth - (initialNavigationDepth ?? depth);
      if (above > 0) navigation.pop(above);
      else navigation.goBack();
    } else if (isDriver) {
      navigation.popTo('Main', { screen: 'Jobs' }); // crew can't plan another one
    } else {
      navigation.popTo(isSIEXLocation ? 'SelectSIEXJobType' : 'SelectJobType', {});
    }
  };
  return <CloseButton onPress={() => (wouldLoseJob(keep) ? askToConfirm('plannedJobGuard', close) : close())} />;
}
