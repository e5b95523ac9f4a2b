import type {
  EquipmentInput,
  FieldTypeEnum,
  HarvestCountingUnitEnum,
  JobInput,
  JobReviewStatusEnum,
  JobSeedInput,
  JobStatusEnum,
  JobTypeEnum,
  JobWeather,
  MultiLocationJobPointInput,
  ProductUnitEnum,
  RunStatus,
  SafetyChecklistItemInput,
} from '../../schema/types';
import { all, hasOneOf, isOneOf, type Condition } from '../../store/search';
import { kind, type Store, type Stored } from '../../store/store';
import type { FieldRecord, VarietyRecord } from '../fields/fields';
import type { IngredientRecord, ProductRecord, TreatmentRecord } from '../products/records';

/** What the Spanish register wants to know of fertilising. */
type RegisterDetails = Pick<
  JobInput,
  'subscriberPlan' | 'residuesR10PermitNumber' | 'residuesR10Usage' | 'documentOnSewageSludge'
>;

/** Moments of a job are UTC, written as "2024-05-06T07:08:09": lists are sorted and filtered by these texts. */
export interface JobRecord extends RegisterDetails {
  farmId: string;
  jobType: JobTypeEnum;
  customJobTypeId?: string | null;
  jobStatus: JobStatusEnum;
  authorId: string;
  assignedAccountId?: string | null;
  /** Whose it was before, or nobody's, since it can be begun. In the order of the moments. */
  formerAssignees?: { accountId: string | null; until: string }[];
  /** Who was to do it when he left the farm. */
  releasedById?: string | null;
  /** The day for which it is planned. */
  dueDate?: string | null;
  startDate?: string | null;
  completedDate?: string | null;
  /** Rises with each job that is completed, as the ids of records do. */
  completionId?: string;
  /** Who completed it. */
  completedById?: string;
  /** Whoever has done the work, as he was called by then. */
  worker?: { firstName?: string | null; lastName?: string | null; certificateNumber?: string | null } | null;
  /** Whether each of several uses of one product counts for its own crop; see `uses.ts`. */
  usesToldApart?: boolean | 'IN_ALL_CATALOGUES' | 'ALWAYS';
  /** Seconds, entered by hand. */
  customDuration?: number | null;
  fieldIds: string[];
  /** The fields as they were when the job was completed: ids of `FIELD_COPIES`, in the order of `fieldIds`. */
  fieldCopyIds?: string[] | null;
  causeIds?: string[];
  /** What the causes were called when the job was completed, by their ids. */
  causeNames?: Record<string, string>;
  treatments?: JobTreatmentRecord[];
  justificationIds?: string[];
  bbchStages?: { id: string; categoryId: string; bbchStageId: string }[];
  equipment?: JobMachine | null;
  adjustedProductsPercentage?: number | null;
  adjustedWaterPercentage?: number | null;
  /** In watering order. Its fields are those that these zones cover. */
  irrigationZones?: JobZoneRecord[];
  /** Its points are records of their own. */
  multiLocationName?: string | null;
  harvestCountingUnit?: HarvestCountingUnitEnum | null;
  sowPlant?: JobSowPlantRecord | null;
  safetyChecklist?: SafetyChecklistItemInput[];
  /** Who has confirmed it. It says nothing of anybody else who gets the job. */
  safetyCheckedById?: string;
  productImages?: JobImage[];
  review?: JobReviewRecord;
  /** While the work was done. */
  weather?: JobWeather | null;
}

/** A product of the job, and what its label said when it was chosen. */
export interface JobTreatmentRecord {
  id: string;
  treatmentId: string;
  /** The offer that this use was taken from: farm and advisor may each have a copy. */
  takenFromId?: string;
  amount: number;
  unit?: ProductUnitEnum | null;
  categoryId?: string | null;
  /** Days until people may enter the field again. */
  reEntryInterval?: number | null;
  /** Days until the harvest. */
  withholdingPeriod?: number | null;
  /** As it was when it was chosen. */
  product: Pick<Stored<ProductRecord>, 'id' | 'name' | 'createdAt' | 'farmId' | 'accountId' | 'takenFromId'>;
  /** All as they were when the job was completed: a label that is corrected today must not rewrite past years. */
  label?: LabelLimits;
  ingredients?: IngredientRecord[];
  /** Of the product */
  registrationNumber?: string | null;
}

/** How much a label allows in a season */
export type LabelLimits = Pick<
  TreatmentRecord,
  | 'causeIds'
  | 'maxApplicationsVegetation'
  | 'maxApplicationsCategory'
  | 'maxApplicationsCause'
  | 'maxVolumePerSeason'
  | 'maxVolumePerSeasonUnit'
  | 'unit'
>;

/** What is watered for how many seconds. */
export interface JobZoneRecord {
  zoneId: string;
  /** Of `ZONE_COPIES`: the zone as it was when the work was done, or when it was deleted. */
  copyId?: string;
  duration: number;
}

/** The job's own copy of a machine, with the rate and the tank of this job. */
export interface JobMachine extends EquipmentInput {
  id: string;
  /** The farm's machine. */
  equipmentId: string;
}

export interface JobSowPlantRecord {
  newFieldType?: FieldTypeEnum | null;
  seed: JobSeedInput;
  /** All that grows on the field once the job is done. */
  varieties: VarietyRecord[];
  /** Those of them that the job adds. */
  addedIds?: string[];
  /** What grew on the field when the job was planned: what is gone of it, the job removes. */
  plannedOn?: VarietyRecord[];
  /**
   * All that was to grow. Once the job is done, `varieties` are what came of it; where an earlier sowing is corrected or deleted
   * after that, the plan tells what comes of it now.
   */
  planned?: VarietyRecord[];
  /** Those that it has sown. */
  sownIds?: string[];
  /** What the field was until then. */
  before?: Pick<FieldRecord, 'fieldType' | 'varieties'>;
  /** Its place among all that was told of the field. By its day alone, one that is corrected would push others away. */
  place?: number;
  /** Whether something younger grew there already: it is a record then, and has changed nothing on the field. */
  isPast?: boolean;
}

export interface JobReviewRecord {
  id: string;
  reviewerId: string;
  /** Who wants to know the verdict. */
  requestedById: string;
  status: JobReviewStatusEnum;
  comment?: string | null;
}

/** A photo, and who added it. */
export interface JobImage {
  fileId: string;
  accountId: string;
}

export const JOBS = kind<JobRecord>('job');

/** One person's work on a job. */
export interface JobRunRecord {
  farmId: string;
  jobId: string;
  driverId: string;
  status: RunStatus;
  startDate: string;
  /** The key of the request that has last started or resumed it: only the device that sent it records the way. */
  startKey?: string | null;
  /** In time order. */
  history: { timestamp: string; status: RunStatus }[];
  /** Somebody else completed the job without knowing of this work: it was done without a signal. */
  isLate?: true;
}

export const JOB_RUNS = kind<JobRunRecord>('jobRun');

/** A comment on a job; the schema calls it a note. */
export interface JobCommentRecord {
  jobId: string;
  accountId: string;
  note: string;
}

export const JOB_COMMENTS = kind<JobCommentRecord>('jobComment');

/** A place that a multi-location job marks. */
export interface JobPointRecord extends Omit<MultiLocationJobPointInput, 'images'> {
  farmId: string;
  jobId: string;
  images?: JobImage[];
}

export const JOB_POINTS = kind<JobPointRecord>('jobPoint');

/** A kind of work that the farm has named itself. */
export interface CustomJobTypeRecord {
  farmId: string;
  authorId: string;
  name: string;
  description?: string | null;
  /** Whether runs record positions; nothing means yes. */
  isTrackingEnabled?: boolean | null;
  /** Comes from a partner company, and stays as that wants it. */
  companyCustomJobId?: string | null;
  /** No list offers it any more; the jobs of this type still name it. */
  deleted?: boolean;
}

export const CUSTOM_JOB_TYPES = kind<CustomJobTypeRecord>('customJobType');

/** Whether people work on a field right now. */
export const hasActiveJob = (store: Store, field: { id: string; farmId: string }) =>
  isAnyJob(store, field.farmId, ['IN_PROGRESS', 'PAUSED'], hasOneOf('fieldIds', [field.id]));

/** Whether a machine is needed for a job that is neither done nor declined. */
export const hasUnfinishedJob = (store: Store, machine: { id: string; farmId: string }) =>
  isAnyJob(
    store,
    machine.farmId,
    ['NOT_STARTED', 'IN_PROGRESS', 'PAUSED', 'DRAFT'],
    isOneOf('equipment.equipmentId', [machine.id]),
  );

function isAnyJob(store: Store, farmId: string, statuses: JobStatusEnum[], condition: Condition): boolean {
  const isIt = all([isOneOf('farmId', [farmId]), isOneOf('jobStatus', statuses), condition]);
  return store.search(JOBS, isIt).length > 0;
}
