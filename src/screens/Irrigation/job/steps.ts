import type { RecordKey } from '@/core/graphql/recordKeys';
import type { Routes } from '@/ui/navigation';
import type { IrrigationPlan } from './plan';

/** Takes what has changed of a job that there is, and leaves the steps once that is saved. */
type Editor = {
  /** Work that is done lies behind us. */
  isDone?: boolean;
  save: (changes: IrrigationPlan) => Promise<unknown>;
  close: () => void;
};

/** The first step gives a new job its key: whoever goes back after a lost answer, and forward again, plans the same job. */
export type IrrigationStepParams = IrrigationPlan & { editor?: Editor; recordKey?: RecordKey };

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
