import { useSave } from '@/core/graphql/useSave';
import { useIntl } from '@/i18n';
import { useAppNavigation, type Routes } from '@/ui/navigation';
import type { IrrigationPlan } from './plan';

/** Takes what has changed of a job that there is, and leaves the steps once that is saved. */
type Editor = { save: (changes: IrrigationPlan) => Promise<unknown>; close: () => void };

export type IrrigationStepParams = IrrigationPlan & { editor?: Editor };

export type IrrigationStepName = Extract<
  keyof Routes,
  | 'SelectIrrigationZone'
  | 'IrrigationJobZonesOrder'
  | 'IrrigationJobTreatments'
  | 'IrrigationJobTreatmentsConfirmRates'
  | 'IrrigationJobMembers'
  | 'IrrigationJobDate'
>;

/** What is asked next; nothing after the last step. Of a job that there is, only what belongs together. */
export function getNextStep(
  step: IrrigationStepName,
  { treatments }: IrrigationPlan,
  isEditing: boolean,
): IrrigationStepName | undefined {
  if (step === 'SelectIrrigationZone') return 'IrrigationJobZonesOrder';
  if (step === 'IrrigationJobTreatments' && treatments?.length) return 'IrrigationJobTreatmentsConfirmRates';
  if (isEditing || step === 'IrrigationJobDate') return undefined;
  if (step === 'IrrigationJobZonesOrder') return 'IrrigationJobTreatments';
  return step === 'IrrigationJobMembers' ? 'IrrigationJobDate' : 'IrrigationJobMembers';
}

/** What the button of a step says and does, given what the step has come to */
export function useStep(step: IrrigationStepName, { editor, ...plan }: IrrigationStepParams = {}) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { save } = useSave();
  const findNext = (result: IrrigationPlan) => getNextStep(step, { ...plan, ...result }, editor !== undefined);
  return (result: IrrigationPlan) => ({
    label: t(findNext(result) ? 'labels.next' : 'labels.save'),
    onPress() {
      const next = findNext(result);
      if (next) return navigation.navigate(next, { ...plan, ...result, editor });
      if (!editor) return undefined;
      const failure = result.treatments ? 'errors.createTreatment.message' : 'errors.updateJob.message';
      return save(() => editor.save(result), failure, editor.close);
    },
  });
}
