import { useUserData } from '@/core/currentFarm';
import { useJobStore } from '@/farm/jobDraft/store';
import { CloseButton } from '@/ui/headers/buttons';
import { useAppNavigation } from '@/ui/navigation';

/** Gives the job up, and leads back to where the wizard was entered. */
export function CloseButtonForCreateJob() {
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
  return <CloseButton onPress={close} />;
}
