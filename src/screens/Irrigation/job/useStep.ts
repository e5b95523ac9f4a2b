import { useState } from 'react';
import { newRecordKey } from '@/core/graphql/recordKeys';
import { useSave } from '@/core/graphql/useSave';
import { useIntl } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';
import type { IrrigationPlan } from './plan';
import { getNextStep, type IrrigationStepName, type IrrigationStepParams } from './steps';

/** What the button of a step says and does, given what the step has come to */
export function useStep(step: IrrigationStepName, { editor, recordKey: givenKey, ...plan }: IrrigationStepParams = {}) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { save } = useSave();
  const [ownKey] = useState(newRecordKey);
  const recordKey = givenKey ?? ownKey;
  const findNext = (result: IrrigationPlan) => getNextStep(step, { ...plan, ...result }, editor !== undefined);
  return (result: IrrigationPlan) => ({
    label: t(findNext(result) ? 'labels.next' : 'labels.save'),
    onPress() {
      const next = findNext(result);
      if (next) return navigation.navigate(next, { ...plan, ...result, editor, recordKey });
      if (!editor) return undefined;
      const failure = result.treatments ? 'errors.createTreatment.message' : 'errors.updateJob.message';
      return save(() => editor.save(result), failure, editor.close);
    },
  });
}
