import { type JobTypeEnum, JobTypeEnum as JobType, type ProductUnitEnum } from '@/core/schema/enums';
import { getIncompleteFields } from '@/farm/jobDraft/doseBasis';
import type { TreatmentListItemType } from '@/farm/jobDraft/treatments';
import type { DraftBbchStage, DraftField, JobDraft } from '@/farm/jobDraft/types';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { inputToNumber } from '@/lib/numbers';

/** A crop whose growth stage is asked for. As long as it is open, one has to be chosen. */
export type OpenStage = Pick<DraftBbchStage, 'categoryId'> & Partial<DraftBbchStage>;

export const isChosen = (stage: OpenStage): stage is DraftBbchStage => Boolean(stage.bbchStageId);

/** A dose that can be measured out on all fields */
const isDosed = (
  { amount, unit }: TreatmentListItemType,
  fields: readonly DraftField[],
  units: readonly ProductUnitEnum[],
): boolean =>
  unit !== null && units.includes(unit) && inputToNumber(amount) > 0 && getIncompleteFields(fields, unit).length === 0;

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
    treatments.every((treatment) => isDosed(treatment, fields, units)) &&
    (!JOB_TYPES[jobType].hasCauses || causes.length > 0) &&
    (!needsJustification(jobType, isSIEXLocation) || !!justificationIds?.length) &&
    stages.every(isChosen)
  );
}

/** The Spanish registry wants to know why plant protection was used. */
export const needsJustification = (jobType: JobTypeEnum, isSIEXLocation: boolean) =>
  isSIEXLocation && jobType === JobType.Spraying;
