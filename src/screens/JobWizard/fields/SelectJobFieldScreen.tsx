import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSave } from '@/core/graphql/useSave';
import { JobTypeEnum } from '@/core/schema/enums';
import { FieldPickerScreen } from '@/farm/fieldPicker';
import type { Field } from '@/farm/fields';
import { useJobStore } from '@/farm/jobDraft/store';
import { useActiveSowPlantJobs } from '@/farm/jobs/fieldJobs';
import { useIntl } from '@/i18n';
import { showAlert } from '@/platform/alert';
import type { ScreenProps } from '@/ui/navigation';
import { useJobGuard } from '../givingUp';
import { useKeptJob } from '../useKeptJob';
import { useNextStep } from '../useNextStep';

/** The fields of a job. Opened with an action of its own, it changes those of a job that is there already. */
export function SelectJobFieldScreen({
  navigation,
  route,
}: ScreenProps<'SelectJobField'> | ScreenProps<'SelectJobFieldModal'>) {
  const { t } = useIntl();
  const { actionButton, ...params } = route.params;
  const [{ jobType, fields, isNewJob }] = useState(useJobStore.getState);
  const goOn = useNextStep('SelectJobField');
  const { save } = useSave();
  const picked = useRef(fields);
  useKeptJob(!actionButton?.onPress, () => useJobStore.getState().setFields(picked.current));
  useJobGuard(!actionButton?.onPress);
  const isSowing = jobType === JobTypeEnum.SowPlant;
  const { fieldsWithActiveSowPlantJobs, loading } = useActiveSowPlantJobs({ skip: !isSowing });

  const getDisabledReason = ({ id, varieties }: Field) => {
    if (fieldsWithActiveSowPlantJobs.has(id)) return t('jobs.sowPlant.hasActiveSowPlantJob');
    const isHarvestNameless = jobType === JobTypeEnum.Harvest && varieties.length === 0; // it could not be saved
    return isHarvestNameless ? t('jobs.selectField.hasNoCrop') : undefined;
  };

  /**
   * A single field leads on at once, maybe before that was known. Neither of two sowings on it could be completed. Where the
   * preview is open, it may be taken by the very job that is made there.
   */
  const tellTaken = useEffectEvent(() => {
    const taken = picked.current.find(({ id }) => fieldsWithActiveSowPlantJobs.has(id));
    const isPreviewed = navigation.getState().routes.some(({ name }) => name === 'JobPreviewSummaryScreen');
    if (taken && params.multiple === false && !isPreviewed)
      showAlert(taken.name, t('fields.edit.sowPlantActiveJobWarning'));
  });
  useEffect(() => {
    if (!loading) tellTaken();
  }, [loading]);

  const submit = (selected: Field[]) => {
    useJobStore.getState().setFields(selected);
    if (actionButton?.onPress) void save(async () => actionButton.onPress!(selected), 'errors.updateJob.message');
    else goOn();
  };
  return (
    <FieldPickerScreen
      {...params}
      initialFields={fields as readonly Field[]}
      isNew={isNewJob}
      actionTitle={actionButton?.title}
      actionAtFoot={!actionButton?.onPress}
      onSubmit={submit}
      onChange={(selected) => (picked.current = selected)}
      getDisabledReason={getDisabledReason}
      isChecking={isSowing && loading}
      drawField={(onDone) =>
        navigation.navigate('DrawField', {
          onDone: (field) => {
            navigation.popTo(route.name, route.params);
            onDone(field);
          },
        })
      }
      isInFront={() => navigation.isFocused()}
    />
  );
}
