import { FieldDetailsTab, useLocationPermissions, useUserData } from '@/core/currentFarm';
import type { Field } from '@/farm/fields/types';
import { useAppNavigation } from '@/ui/navigation';

/** What can be added to a field from here; a function is missing for those who may not. */
export function useAddToField(field: Field) {
  const navigation = useAppNavigation();
  const { isSIEXLocation } = useUserData();
  const { canCreateJob, canRecommendJob } = useLocationPermissions();
  const fieldsPreselected = [field];
  return {
    addNote: () => navigation.navigate('CreateNoteAI', { field }),
    addJob:
      canCreateJob || canRecommendJob
        ? () => navigation.navigate(isSIEXLocation ? 'SelectSIEXJobType' : 'SelectJobType', { fieldsPreselected })
        : undefined,
    addHarvest: () =>
      navigation.navigate('RegisterHarvest', {
        fieldsPreselected,
        onDone: () => navigation.navigate('FieldDetails', { field, preselectedTab: FieldDetailsTab.Harvest }),
      }),
  };
}
