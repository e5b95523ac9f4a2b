import { MEMBERS } from '../../access';
import type { Context } from '../../context';
import { readMoment, toMoment } from '../../days';
import { badInput, notFound, refusal } from '../../errors';
import { checkAmount } from '../../limits';
import type {
  JobEquipmentInput,
  JobInput,
  JobSowPlantInput,
  JobTreatmentInput,
  JobTypeEnum,
  JobUpdateInput,
} from '../../schema/types';
import { all, hasOneOf, isOneOf, type Condition } from '../../store/search';
import type { Store, Stored } from '../../store/store';
import { categoryOf } from '../fields/categories';
import { CAUSES, checkCauses } from '../causes';
import { checkMeasures, EQUIPMENT } from '../equipment';
import { canSeeField, checkShares, FIELDS } from '../fields/fields';
import { checkStages } from '../fields/growthStages';
import { giveTo } from './assignees';
import {
  CUSTOM_JOB_TYPES,
  JOBS,
  type JobMachine,
  type JobRecord,
  type JobSowPlantRecord,
  type JobTreatmentRecord,
  type LabelLimits,
} from './records';
import { isSameVariety } from './sowing';
import { coveredFieldIds, readZones } from './zones';
import { findAnyProduct, findAnyTreatment } from '../products/records';

/** More products than anybody mixes. */
const MOST_TREATMENTS = 100;

/** No screen shows products of these. The end of such a job must not close a field or empty the stock for them. */
const WITHOUT_PRODUCTS: (JobTypeEnum | undefined)[] = ['HARVEST', 'MULTI_LOCATION', 'CUSTOM'];

type Input = Partial<Omit<JobInput, 'jobType'>> & JobUpdateInput;

/**
 * What a caller says of a job, as it is stored. A key left out stays out, and so keeps its value in a change; null clears
 * it. What the job has already may be gone from the farm by now: a record is no reason to refuse its correction.
 */
export function readJob(context: Context, farmId: string, input: Input, held?: Stored<JobRecord>): Partial<JobRecord> {
  const { store } = context;
  const jobType = input.jobType ?? held?.jobType;
  const treatments = WITHOUT_PRODUCTS.includes(jobType) ? input.treatments && [] : input.treatments;
  checkFields(context, farmId, input.fields, held);
  checkCauses(context, farmId, input.causeIds, [...(held?.causeIds ?? []), ...findUsedCauses(store, farmId, input)]);
  checkStages(input.bbchStages);
  checkAmount(input.adjustedProductsPercentage, 400);
  checkAmount(input.adjustedWaterPercentage, 100);
  checkAmount(input.customDuration);
  if (treatments && treatments.length > MOST_TREATMENTS) throw badInput('These are too many products');
  if (input.customJobTypeId && input.customJobTypeId !== held?.customJobTypeId)
    checkCustomType(store, farmId, input.customJobTypeId);
  if (input.assignedAccountId && input.assignedAccountId !== held?.assignedAccountId)
    checkMember(store, farmId, input.assignedAccountId);
  const [fieldId] = input.fields ?? held?.fieldIds ?? [];
  const zones = listed(input.jobIrrigationZones);
  const assignedAccountId = input.assignedAccountId === '' ? null : input.assignedAccountId; // nobody
  const irrigationZones = zones && readZones(store, farmId, zones, held);
  return {
    jobType: input.jobType ?? undefined,
    customJobTypeId: input.customJobTypeId,
    ...(assignedAccountId !== undefined && (held ? giveTo(assignedAccountId, held) : { assignedAccountId })),
    dueDate: input.dueDate,
    startDate: readDate(input.startDate),
    completedDate: readDate(input.completedDate),
    customDuration: input.customDuration,
    fieldIds:
      jobType === 'IRRIGATE_FERTIGATE'
        ? irrigationZones && coveredFieldIds(store, { irrigationZones })
        : listed(input.fields && [...new Set(input.fields)]), // one named twice would double the dose
    causeIds: listed(input.causeIds),
    treatments: listed(treatments)?.map((one) => ({
      ...readTreatment(context, farmId, one, held),
      id: store.newId(),
    })),
    justificationIds: listed(input.justificationIds),
    bbchStages: listed(input.bbchStages)?.map((stage) => ({ ...stage, id: store.newId() })),
    equipment: input.equipment && { ...readMachine(store, farmId, input.equipment, held), id: store.newId() },
    adjustedProductsPercentage: input.adjustedProductsPercentage,
    adjustedWaterPercentage: input.adjustedWaterPercentage,
    irrigationZones,
    harvestCountingUnit: input.harvestCountingUnit,
    sowPlant: jobType === 'SOW_PLANT' && input.sowPlant ? readSowPlant(store, input.sowPlant, fieldId) : undefined,
    subscriberPlan: input.subscriberPlan,
    residuesR10PermitNumber: input.residuesR10PermitNumber,
    residuesR10Usage: input.residuesR10Usage,
    documentOnSewageSludge: input.documentOnSewageSludge,
  };
}

/** Null clears a list, and one left out stays out. */
const listed = <Entry>(list: Entry[] | null | undefined) => (list === null ? [] : list);

const readDate = (moment: string | null | undefined) => moment && toMoment(readMoment(moment));

function checkFields(context: Context, farmId: string, ids: string[] | null | undefined, held?: JobRecord): void {
  const canSee = canSeeField(context, farmId);
  const isThere = (id: string) => {
    const field = context.store.get(FIELDS, id);
    return held?.fieldIds.includes(id) || (field !== undefined && canSee(field));
  };
  if (ids && !ids.every(isThere)) throw refusal('INVALID_FIELDS_PASSED_TO_JOB', 'A field of this job is gone');
}

/** An advisor's own causes, once he has recommended a job against them: the farm plans it again for the next field. */
function findUsedCauses(store: Store, farmId: string, { causeIds }: Input): string[] {
  const ofAdvisors = causeIds?.filter((id) => store.get(CAUSES, id)?.accountId) ?? [];
  const isUsed = (id: string) =>
    store.search(JOBS, all([isOneOf('farmId', [farmId]), hasOneOf('causeIds', [id])])).length > 0;
  return ofAdvisors.filter(isUsed);
}

/** One that was deleted since will do: somebody was planning with it, or plans last year's job again. */
function checkCustomType(store: Store, farmId: string, id: string): void {
  if (store.get(CUSTOM_JOB_TYPES, id)?.farmId !== farmId) throw notFound(CUSTOM_JOB_TYPES.name);
}

export function checkMember(store: Store, farmId: string, accountId: string): void {
  if (!store.first(MEMBERS, { farmId, accountId })) throw notFound('member of this farm');
}

/**
 * A copy of the product, of the farm, of its advisor or of the caller himself. A completed job keeps the copy that it has.
 * A product that was deleted since comes from an earlier job: people plan last year's job again.
 */
export function readTreatment(
  context: Context,
  farmId: string,
  { originalTreatmentId: id, amount, unit }: JobTreatmentInput,
  held?: JobRecord,
): JobTreatmentCopy {
  checkAmount(amount);
  const heldCopy = held?.treatments?.find(({ treatmentId }) => treatmentId === id);
  const copy =
    (held?.jobStatus === 'COMPLETED' && heldCopy) ||
    copyTreatment(context, farmId, id) ||
    heldCopy ||
    findUsed(context.store, farmId, id);
  if (!copy) throw notFound('product');
  return { ...copy, amount, unit };
}

type JobTreatmentCopy = Omit<JobTreatmentRecord, 'id'>;

/**
 * A registered use with its product, of the farm or of the caller himself, or an advisor's that a job of his has used
 * here: what else he keeps is nobody's business. One that was deleted will do: somebody was planning with it.
 */
export function findTreatment({ store, callerId }: Context, farmId: string, id: string) {
  const treatment = findAnyTreatment(store, id);
  const product = findAnyProduct(store, treatment?.productId);
  const owner = product?.accountId;
  const isAtHand = owner
    ? owner === callerId || findUsed(store, farmId, id, isOneOf('authorId', [owner]))
    : product?.farmId === farmId;
  return treatment && product && isAtHand ? { treatment, product } : undefined;
}

/** What name and label say now. */
export function copyTreatment(context: Context, farmId: string, treatmentId: string) {
  const found = findTreatment(context, farmId, treatmentId);
  if (!found) return undefined;
  const { takenFromId, categoryId, withholdingPeriod, ...label } = found.treatment;
  const { id, name, createdAt, accountId, productSpec, ingredients, farmId: owner } = found.product;
  return {
    treatmentId,
    takenFromId,
    categoryId,
    withholdingPeriod,
    reEntryInterval: productSpec?.reEntryInterval,
    product: { id, name, createdAt, farmId: owner, accountId, takenFromId: found.product.takenFromId },
    label: readLimits(label),
    ingredients,
    registrationNumber: productSpec?.registrationNumber,
  };
}

const readLimits = (label: LabelLimits): LabelLimits => ({
  causeIds: label.causeIds,
  maxApplicationsVegetation: label.maxApplicationsVegetation,
  maxApplicationsCategory: label.maxApplicationsCategory,
  maxApplicationsCause: label.maxApplicationsCause,
  maxVolumePerSeason: label.maxVolumePerSeason,
  maxVolumePerSeasonUnit: label.maxVolumePerSeasonUnit,
  unit: label.unit,
});

function findUsed(store: Store, farmId: string, treatmentId: string, ...more: Condition[]) {
  const hasUsed = all([isOneOf('farmId', [farmId]), hasOneOf('treatments', [treatmentId], 'treatmentId'), ...more]);
  const [jobId] = store.search(JOBS, hasUsed, ['id DESC']);
  return store.get(JOBS, jobId)?.treatments?.find((one) => one.treatmentId === treatmentId);
}

/** The machine as the job has it already, else a copy of the farm's; either with the rate and tank of this job. */
export function readMachine(
  store: Store,
  farmId: string,
  { equipmentId, rate, tankSize }: JobEquipmentInput,
  held?: JobRecord,
): Omit<JobMachine, 'id'> {
  checkMeasures({ rate, tankSize });
  const copy = held?.equipment?.equipmentId === equipmentId ? held.equipment : store.get(EQUIPMENT, equipmentId);
  if (!copy || ('farmId' in copy && copy.farmId !== farmId)) throw machineIsGone(store, farmId, equipmentId);
  const { name, equipmentType, registrationNumber, inspectionDate, isOwnEquipment } = copy;
  const papers = { registrationNumber, inspectionDate, isOwnEquipment };
  return { equipmentId, name, equipmentType, ...papers, rate: rate ?? copy.rate, tankSize: tankSize ?? copy.tankSize };
}

function machineIsGone(store: Store, farmId: string, equipmentId: string) {
  const wasUsed = all([isOneOf('farmId', [farmId]), isOneOf('equipment.equipmentId', [equipmentId])]);
  return store.search(JOBS, wasUsed).length
    ? refusal('EQUIPMENT_CONFIGURATION_WAS_DELETED', 'This machine was deleted')
    : refusal('EQUIPMENT_CONFIGURATION_NOT_FOUND', 'There is no such machine');
}

function readSowPlant(store: Store, input: JobSowPlantInput, fieldId: string | undefined): JobSowPlantRecord {
  const { newFieldType, seed, varieties } = input;
  checkAmount(seed.amount);
  checkShares(varieties);
  const plannedOn = store.get(FIELDS, fieldId)?.varieties ?? [];
  const read = varieties.map(({ isNew, ...variety }) => {
    const { categoryId, name, percentage, rows, length, width } = variety;
    checkAmount(percentage, 100);
    [rows, length, width].forEach((measure) => checkAmount(measure));
    const record = { ...variety, id: store.newId(), categoryId: categoryOf(categoryId).id, name: name?.trim() ?? '' };
    return { record, isAdded: isNew ?? !plannedOn.some((held) => isSameVariety(held, record)) };
  });
  return {
    newFieldType,
    seed,
    plannedOn,
    varieties: read.map(({ record }) => record),
    addedIds: read.flatMap(({ record, isAdded }) => (isAdded ? record.id : [])),
  };
}
