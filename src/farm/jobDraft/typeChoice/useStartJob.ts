import { useState } from 'react';
import { useUserData } from '@/core/currentFarm';
import { JobTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';
import { CREATE_BUTTON_TYPE, JOB_TYPES } from '../../jobs/jobTypes';
import { useFindUnsavedJob } from '../../jobs/points/unsaved';
import { isPlanned } from '../planned';
import { useJobStore } from '../store';
import type { DraftField } from '../types';
import type { JobTypeOffer } from './offers';

/** Opens the step that asks which fields a job is for. */
export function useSelectFields() {
  const { t } = useIntl();
  const { isAdvisor } = useUserData();
  const navigation = useAppNavigation();
  return (type: JobTypeEnum) => {
    const plan = t(isAdvisor ? 'jobs.selectField.recommendTitle' : 'jobs.configureTreatment.title');
    navigation.navigate('SelectJobField', {
      title: `${plan} • ${t(`jobs.types.${type}`)}`,
      subtitle: t('jobs.selectField.subtitle'),
      multiple: type !== JobTypeEnum.SowPlant,
      commonCategoryAndVarietiesOnly: type === JobTypeEnum.Harvest,
    });
  };
}

/**
 * Starts a new job of the chosen type, on these fields if any are given. What an earlier job left in the wizard is gone.
 * Places to mark need a name first: `naming` belongs to the dialog that asks for it. Those that were marked before, and
 * neither saved nor discarded, come first.
 */
export function useStartJob(fields?: readonly DraftField[]) {
  const navigation = useAppNavigation();
  const selectFields = useSelectFields();
  const [isNaming, setNaming] = useState(false);
  const findUnsavedJob = useFindUnsavedJob();
  /** Those that another tab of the browser is still marking are left to it: whoever discards them here takes them from there. */
  const findLeftJob = async () => {
    const unsaved = findUnsavedJob();
    const isOwn = unsaved?.recordKey === useJobStore.getState().recordKey;
    return unsaved && (isOwn || !(await isPlanned(unsaved))) ? unsaved : undefined;
  };

  const startJob = async ({ type, customType }: JobTypeOffer) => {
    const unsaved = type === JobTypeEnum.MultiLocation ? await findLeftJob() : undefined;
    const draft = useJobStore.getState();
    draft.resetStore(unsaved?.recordKey);
    draft.setJobType(type === CREATE_BUTTON_TYPE ? JobTypeEnum.Custom : type);
    draft.setCustomJobType(customType);
    draft.setFields(fields);
    if (type === CREATE_BUTTON_TYPE) navigation.navigate('CreateCustomJobType');
    else if (unsaved) navigation.navigate('ConfigureMultiLocation', { name: unsaved.name });
    else if (type === JobTypeEnum.MultiLocation) setNaming(true);
    else if (JOB_TYPES[type].hasZones) navigation.navigate('SelectIrrigationZone', {});
    else selectFields(type);
  };

  const naming = {
    visible: isNaming,
    onRequestClose: () => setNaming(false),
    onRequestConfirm: (name: string) => {
      setNaming(false);
      navigation.navigate('ConfigureMultiLocation', { name });
    },
  };
  return { startJob, naming };
}
