import type * as Api from '@/core/graphql/api';
import { FieldTypeEnum } from '@/core/schema/enums';
import { dayToApiFormat } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { makePointInput } from '@/lib/geometry';
import { isSameMachine, withoutAdjustment } from './adjustment';
import type { JobEquipment } from './equipment';
import { toTreatmentListItemTypeFromJobTreatmentApiType } from './treatments';
import type { DraftField, DraftSowPlant, JobDraft } from './types';

type JobField = NonNullable<Api.JobFragment['fields']>[number];

const isKnown = ([, value]: [string, unknown]) => value !== null && value !== undefined;

/**
 * A saved job keeps a few members of its fields, as they were. The rest, such as row distances that doses need, comes
 * from the farm's own list.
 */
function completeField(field: JobField, farmFields: readonly DraftField[]): DraftField {
  const held = farmFields.find(({ id }) => id === field.id);
  const blank = { id: field.id, name: '', geometry: [], areaSize: 0, varieties: [] };
  const varieties = field.varieties?.map((variety) => ({ sowDate: null, ...variety }));
  return { ...blank, ...held, ...Object.fromEntries(Object.entries({ ...field, varieties }).filter(isKnown)) };
}

type SowPlant = NonNullable<Api.JobFragment['sowPlant']>;

/** The varieties of a saved sowing, with what it adds */
export const markNewVarieties = ({ varieties, newVarietyIds }: Pick<SowPlant, 'varieties' | 'newVarietyIds'>) =>
  (varieties ?? []).map((variety) => ({ ...variety, isNew: newVarietyIds.includes(variety.id) }));

function readSowPlant(sowPlant: SowPlant): DraftSowPlant {
  const { newFieldType, seed } = sowPlant;
  const varieties = markNewVarieties(sowPlant);
  const first = varieties.find(({ isNew }) => isNew) ?? varieties[0];
  return {
    newFieldType: newFieldType ?? FieldTypeEnum.Rows,
    seed: {
      amount: seed?.amount ?? 0,
      unit: seed?.unit,
      name: seed?.name ?? '',
      registrationNumber: seed?.registrationNumber ?? undefined,
      batchNumber: seed?.batchNumber ?? undefined,
    },
    varieties: varieties.map(({ varietyCategory, sowDate, ...variety }) => ({
      ...variety,
      categoryId: varietyCategory.id,
      sowDate: sowDate ?? getNow().toISOString(),
    })),
    selectedCategoryId: first?.varietyCategory.id ?? null,
    newVarietyName: first?.name ?? '',
    showSeedDetails: Boolean(seed?.name),
    newVarietyIdentifier: '',
  };
}

/** A saved job as the wizard's steps edit it. What it doesn't say stays as in a new draft. */
export function readJob(job: Api.JobFragment, farmFields: readonly DraftField[] = []): Partial<JobDraft> {
  const points = job.multiLocationJobType?.jobPoints ?? [];
  return {
    jobType: job.jobType,
    customJobType: job.customJobType,
    multiLocationJob: job.jobType === 'MULTI_LOCATION' ? job : null,
    multiLocationJobType: job.multiLocationJobType && {
      name: job.multiLocationJobType.name,
      jobPoints: points.map(({ point, completed, field }) => ({
        point: makePointInput(point),
        completed,
        ...(field && { fieldId: field.id }),
      })),
    },
    fields: (job.fields ?? []).map((field) => completeField(field, farmFields)),
    causes: job.jobCauses ?? [],
    treatments: (job.treatments ?? []).map(toTreatmentListItemTypeFromJobTreatmentApiType),
    justificationIds: job.justifications?.map(({ id }) => id),
    equipment: job.equipment,
    assignedAccount: job.assignedAccount,
    ...(job.dueDate && { dueDate: job.dueDate }),
    startDate: job.startDate,
    completedDate: job.completedDate,
    jobConsumption: job.jobConsumption,
    adjustedProductsPercentage: job.adjustedProductsPercentage ?? 100,
    adjustedWaterPercentage: job.adjustedWaterPercentage ?? 100,
    isNewJob: false,
    harvestCountingUnit: job.harvestJobType?.countingUnit,
    sowPlant: job.sowPlant && readSowPlant(job.sowPlant),
    bbchStages: (job.bbchStages ?? []).map(({ category, bbchStage }) => ({
      categoryId: category.id,
      bbchStageId: bbchStage.id,
      categoryName: category.localizedName || category.name || '',
      bbchCode: bbchStage.bbchCode,
      groupCode: bbchStage.groupCode,
      stageName: bbchStage.name,
    })),
  };
}

/** What a copy of a saved job takes over: neither its days nor what was done already. */
export function makeCopy({ multiLocationJobType, dueDate }: JobDraft): Partial<JobDraft> {
  const today = dayToApiFormat(getNow());
  return {
    multiLocationJob: null,
    multiLocationJobType: multiLocationJobType && {
      ...multiLocationJobType,
      jobPoints: multiLocationJobType.jobPoints.map((point) => ({ ...point, completed: false })),
    },
    dueDate: dueDate < today ? today : dueDate,
    startDate: undefined,
    completedDate: undefined,
    isNewJob: true,
  };
}

type FarmNow = { fields?: readonly DraftField[]; machines?: readonly JobEquipment[] };

/**
 * Last year's job without what the farm no longer has, as far as that is known, on its fields as they are by now. Its
 * machine gives as much as it did, out of the tank that it has by now. With another mix or another machine, the rates are
 * those for all rows and trees of the usual size.
 */
export function leaveOutGone(draft: JobDraft, { treatments }: Pick<Api.JobFragment, 'treatments'>, farm: FarmNow) {
  const { fields, equipment } = draft;
  const goneIds = (treatments ?? []).flatMap(({ id, isDeleted }) => (isDeleted ? id : []));
  const machine = equipment && (farm.machines ?? [equipment]).find((one) => isSameMachine(one, equipment));
  const isMachineGone = !!equipment && !machine;
  const mix = isMachineGone || goneIds.length > 0 ? withoutAdjustment(draft) : draft;
  return {
    fields: farm.fields ? fields.flatMap(({ id }) => farm.fields!.find((field) => field.id === id) ?? []) : fields,
    equipment: machine && { ...machine, rate: equipment.rate },
    treatments: mix.treatments.filter(({ id }) => !goneIds.includes(id)),
    adjustedProductsPercentage: mix.adjustedProductsPercentage,
    adjustedWaterPercentage: mix.adjustedWaterPercentage,
  };
}
