import { JobTypeEnum } from '@/core/schema/enums';
import { useJobStore } from '@/farm/jobDraft/store';
import { useIntl } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';

/** The wizard's steps, each opened over the preview to change its part of the draft */
export function useEditors(jobType: JobTypeEnum) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { changeOnEdit } = useJobStore.getState();
  const open = (
    route: `Configure${'Comment' | 'SowPlant' | 'Members' | 'Equipment' | 'Harvest' | 'Treatment'}Modal`,
  ) => {
    return () => {
      changeOnEdit(() => changeOnEdit(undefined)); // all that the step has to say stands in the draft
      navigation.navigate(route);
    };
  };
  const selectFields = () =>
    navigation.navigate('SelectJobFieldModal', {
      modal: true,
      multiple: true,
      commonCategoryAndVarietiesOnly: jobType === JobTypeEnum.Harvest,
      title: t('jobs.selectField.editTitle'),
      actionButton: { title: t('labels.save'), onPress: () => navigation.goBack() },
    });
  return {
    comment: open('ConfigureCommentModal'),
    sowPlant: open('ConfigureSowPlantModal'),
    members: open('ConfigureMembersModal'),
    equipment: open('ConfigureEquipmentModal'),
    harvest: open('ConfigureHarvestModal'),
    treatment: open('ConfigureTreatmentModal'),
    // What grows after a sowing was planned for this one field.
    fields: jobType === JobTypeEnum.SowPlant ? undefined : selectFields,
  };
}
