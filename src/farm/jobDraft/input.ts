import type * as Api from '@/core/graphql/api';
import { JobTypeEnum } from '@/core/schema/enums';
import { makeEquipmentInput } from './equipment';
import { makeTreatmentInput } from './treatments';
import type { DraftBbchStage, DraftField, DraftSowPlant, JobDraft } from './types';

/** What the Spanish registry asks for with each fertilising */
const REGISTRY_FIELDS = {
  subscriberPlan: true,
  residuesR10PermitNumber: 0,
  residuesR10Usage: false,
  documentOnSewageSludge: false,
};

const getIds = (records: readonly { id: string }[]) => records.map(({ id }) => id);

/** Without an amount of seed there is nothing to sow. */
function makeSowPlantInput({ newFieldType, seed, varieties }: DraftSowPlant): Api.JobSowPlantInput | undefined {
  const { unit } = seed;
  if (!(seed.amount > 0) || !unit) return undefined;
  return {
    newFieldType,
    seed: { ...seed, unit },
    varieties: varieties.map(({ categoryId, name, percentage, sowDate, identifier, rows, length, width, isNew }) => {
      return { categoryId, name, percentage, sowDate, identifier, rows, length, width, ...(isNew && { isNew }) };
    }),
  };
}

/** Growth stages of the crops that the job's fields grow now: a field may have left the job since one was chosen. */
export function getStagesOfFields(stages: readonly DraftBbchStage[], fields: readonly DraftField[]): DraftBbchStage[] {
  const grown = fields.flatMap(({ varieties }) => varieties.map(({ varietyCategory }) => varietyCategory.id));
  return stages.filter(({ categoryId }) => grown.includes(categoryId));
}

const makeStagesInput = ({ bbchStages, fields }: JobDraft) =>
  getStagesOfFields(bbchStages, fields).map(({ categoryId, bbchStageId }) => ({ categoryId, bbchStageId }));

/** The whole job as the server is asked to create it, or to compute its tank mix. */
export function makeJobInput(draft: JobDraft, isSIEXLocation: boolean): Api.JobInput {
  const { jobType, sowPlant, startDate, completedDate, harvestCountingUnit, justificationIds } = draft;
  const isFertilizer = jobType === JobTypeEnum.Fertilizer;
  const equipment = makeEquipmentInput(draft.equipment);
  const sowPlantInput = jobType === JobTypeEnum.SowPlant && sowPlant ? makeSowPlantInput(sowPlant) : undefined;
  return {
    jobType,
    customJobTypeId: draft.customJobType?.id ?? null,
    multiLocationJobType: draft.multiLocationJobType && {
      name: draft.multiLocationJobType.name ?? '',
      jobPoints: [...draft.multiLocationJobType.jobPoints],
    },
    fields: getIds(draft.fields),
    causeIds: getIds(draft.causes),
    treatments: draft.treatments.map(makeTreatmentInput),
    assignedAccountId: draft.assignedAccount?.assignedAccountId ?? null,
    ...(equipment && { equipment }),
    dueDate: draft.dueDate,
    ...(startDate && { startDate }),
    ...(completedDate && { completedDate }),
    ...(jobType === JobTypeEnum.Harvest && harvestCountingUnit && { harvestCountingUnit }),
    ...(sowPlantInput && { sowPlant: sowPlantInput }),
    ...(justificationIds && { justificationIds: [...justificationIds] }),
    adjustedProductsPercentage: draft.adjustedProductsPercentage,
    adjustedWaterPercentage: draft.adjustedWaterPercentage,
    ...(isSIEXLocation && isFertilizer && REGISTRY_FIELDS),
    ...((isFertilizer || jobType === JobTypeEnum.Spraying) && { bbchStages: makeStagesInput(draft) }),
  };
}
