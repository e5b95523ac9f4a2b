import type * as Api from '@/core/graphql/api';
import type { FieldTypeEnum, HarvestCountingUnitEnum, JobTypeEnum } from '@/core/schema/enums';
import type { RecordKey } from '@/core/graphql/recordKeys';
import type { Field } from '../fields/types';
import type { JobEquipment } from './equipment';
import type { TreatmentListItemType } from './treatments';
import type { DraftVariety } from './varietyShares';

/** A field of the farm. Of one that is gone since, a saved job knows no more than this. */
export type DraftField = Pick<Field, 'id' | 'name' | 'geometry' | 'areaSize' | 'varieties'> & Partial<Field>;

type DraftPoint = {
  point: { x: number; y: number };
  completed: boolean;
  /** Of the field that it lies in */
  fieldId?: string | null;
  comment?: string | null;
};

export type DraftSeed = {
  amount: number;
  unit?: Api.SowUnitEnum | null;
  name: string;
  registrationNumber?: string | null;
  batchNumber?: string | null;
};

/** What the field grows after sowing or planting, and what the form of that step holds meanwhile */
export type DraftSowPlant = {
  newFieldType: FieldTypeEnum;
  seed: DraftSeed;
  varieties: readonly DraftVariety[];
  selectedCategoryId: string | null;
  newVarietyName: string;
  showSeedDetails: boolean;
  newVarietyIdentifier: string;
  /** As typed: in feet on farms that measure so */
  newVarietyWidth?: number;
  newVarietyLength?: number;
  /** The field that `varieties` started from, and what was to grow there then */
  builtFor?: { fieldId: string; choice?: string };
};

/** One growth stage for each crop of the job's fields */
export type DraftBbchStage = {
  categoryId: string;
  bbchStageId: string;
  categoryName: string;
  bbchCode: number;
  groupCode: number;
  stageName: string;
};

export type DraftAssignee = {
  id: string;
  /** The account's id; `id` may be that of the assignment. */
  assignedAccountId?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  email?: string | null;
  profileImage?: { path: string } | null;
};

/** Where the wizard was entered, for its close button */
type JobCreationSource = { source: 'selectJobType' | 'editField'; initialNavigationDepth?: number };

/** The job that is being written */
export type JobDraft = {
  /** Of the record that will be created */
  recordKey: RecordKey;
  jobType: JobTypeEnum;
  customJobType?: { id: string; name: string } | null;
  /** The saved job with points that is being accepted */
  multiLocationJob?: Api.JobFragment | null;
  multiLocationJobType: { name: string | null; jobPoints: readonly DraftPoint[] } | null;
  fields: readonly DraftField[];
  causes: readonly Api.CauseFragment[];
  treatments: readonly TreatmentListItemType[];
  justificationIds?: readonly string[];
  equipment?: JobEquipment | null;
  assignedAccount?: DraftAssignee | null;
  /** A day: "2026-05-03" */
  dueDate: string;
  /** The day from which it was brought to today by itself */
  movedFrom?: string;
  /** Moments, as the server writes them */
  startDate?: string | null;
  completedDate?: string | null;
  /** The start was chosen, and not only filled in: a job that is planned for later today has not begun yet. */
  hasChosenStart: boolean;
  comment?: string;
  /** The advisor who is asked to look the job over once it is there */
  reviewerId?: string;
  jobConsumption?: Api.JobFragment['jobConsumption'];
  adjustedProductsPercentage: number;
  adjustedWaterPercentage: number;
  /** Only new jobs show what their products' labels warn of. */
  isNewJob: boolean;
  harvestCountingUnit?: HarvestCountingUnitEnum | null;
  harvestCountingUnitEditable: boolean;
  sowPlant: DraftSowPlant | null;
  /** The field on which no other work was left at the first try. At the next one the job itself may be there. */
  clearFieldId?: string;
  bbchStages: readonly DraftBbchStage[];
  jobCreationSourceData: JobCreationSource;
};
