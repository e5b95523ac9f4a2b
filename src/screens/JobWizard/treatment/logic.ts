import { type JobTypeEnum, JobTypeEnum as JobType, type ProductUnitEnum } from '@/core/schema/enums';
import { getIncompleteFields } from '@/farm/jobDraft/doseBasis';
import type { TreatmentListItemType } from '@/farm/jobDraft/treatments';
import type { DraftBbchStage, DraftField, JobDraft } from '@/farm/jobDraft/types';
import { getFieldsFor } from '@/farm/jobDraft/uses';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { inputToNumber } from '@/lib/numbers';
import { isComplete } from '@/ui/forms/record/form';

/** A crop whose growth stage is asked for. As long as it is open, one has to be chosen. */
export type OpenStage = Pick<DraftBbchStage, 'categoryId'> & Partial<DraftBbchStage>;

export const isChosen = (stage: OpenStage): stage is DraftBbchStage => Boolean(stage.bbchStageId);

/** What a dose lacks that is to be measured out on these fields. `units` are those of the type of job. */
export const findMissing = (
  { amount, unit }: TreatmentListItemType,
  fields: readonly DraftField[],
  units: readonly ProductUnitEnum[],
) => ({
  amount: !(inputToNumber(amount) > 0),
  unit: unit === null || !units.includes(unit),
  measures: getIncompleteFields(fields, unit).length > 0,
});

type TreatmentStep = Pick<JobDraft, 'jobType' | 'fields' | 'treatments' | 'causes' | 'justificationIds'> & {
  stages: readonly OpenStage[];
};
type Surroundings = {
  isSIEXLocation: boolean;
  /** That the type of job may be dosed in */
  units: readonly ProductUnitEnum[];
};

export function isTreatmentStepReady(step: TreatmentStep, { isSIEXLocation, units }: Surroundings): boolean {
  const { jobType, fields, treatments, causes, justificationIds, stages } = step;
  return (
    treatments.length > 0 &&
    treatments.every((one) => isComplete(findMissing(one, getFieldsFor(one, treatments, fields), units))) &&
    (!JOB_TYPES[jobType].hasCauses || causes.length > 0) &&
    (!needsJustification(jobType, isSIEXLocation) || !!justificationIds?.length) &&
    stages.every(isChosen)
  );
}

/** The Spanish registry wants to know why plant protection was used. */
export const needsJustification = (jobType: JobTypeEnum, isSIEXLocation: boolean) =>
  isSIEXLocation && jobType === JobType.Spraying;
