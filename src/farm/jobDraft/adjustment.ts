import { FieldTypeEnum } from '@/core/schema/enums';
import type { JobEquipment } from './equipment';
import { adjustTreatment } from './treatments';
import type { DraftField, JobDraft } from './types';

const WITHOUT_ROWS: (FieldTypeEnum | undefined)[] = [FieldTypeEnum.Field, FieldTypeEnum.EcoZone];

type Adjusted = Pick<JobDraft, 'treatments' | 'adjustedProductsPercentage' | 'adjustedWaterPercentage'>;

/** A mix for all rows and trees of the usual size, with the rates as they were before they were fitted to the trees */
export const withoutAdjustment = ({ treatments, adjustedProductsPercentage: percentage }: Adjusted): Adjusted => ({
  treatments: percentage === 100 ? treatments : treatments.map((one) => adjustTreatment(one, 100, percentage)),
  adjustedProductsPercentage: 100,
  adjustedWaterPercentage: 100,
});

/** A job that is done keeps the mix that was sprayed, whatever is corrected in it. */
export const isRecord = ({ isNewJob, completedDate }: Pick<JobDraft, 'isNewJob' | 'completedDate'>): boolean =>
  !isNewJob && Boolean(completedDate);

/** Where there are no rows, driving between every second one would halve the water, and double the dose. */
export const canAdjustFor = (fields: readonly DraftField[]): boolean =>
  !fields.some(({ fieldType }) => WITHOUT_ROWS.includes(fieldType));

const getMachineId = (machine: JobEquipment | null | undefined) => machine?.equipmentId || machine?.id;

/** The copy that a saved job keeps of a machine is that machine. */
export const isSameMachine = (a: JobEquipment | null | undefined, b: JobEquipment | null | undefined): boolean =>
  getMachineId(a) === getMachineId(b);
