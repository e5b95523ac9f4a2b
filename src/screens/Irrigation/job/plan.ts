import type * as Api from '@/core/graphql/api';
import { JobTypeEnum } from '@/core/schema/enums';
import { getUniqueLocationCategories } from '@/farm/fields/crops';
import type { VarietyCategory } from '@/farm/fields/types';
import type { IrrigationZone } from '@/farm/irrigation/data';
import { makeJobTreatmentsInputFromApiFormat } from '@/farm/jobs/editInput';
import type { Job } from '@/farm/jobs/data';
import type { Product } from '@/farm/products/data';
import { isSameCrop } from '@/lib/crops';

/** A zone in its turn, and for how many seconds it is watered: 0 until that is said */
export type PlannedZone = { irrigationZone: IrrigationZone; duration: number };

/** What goes with the water */
export type PlannedProduct = {
  id: string;
  amount?: number | null;
  unit?: Api.ProductUnitEnum | null;
  originalProduct: { id: string; name: string | null; takenFromId?: string | null };
  originalTreatment: { id: string };
  isDeleted?: boolean | null;
};

export type PlannedAssignee = {
  assignedAccountId: string;
  firstName?: string | null;
  lastName?: string | null;
  email?: string | null;
};

/** An irrigation job, as far as its steps have come. Each step hands it on with what it has asked for. */
export type IrrigationPlan = {
  jobIrrigationZones?: readonly PlannedZone[];
  treatments?: readonly PlannedProduct[];
  assignedAccount?: PlannedAssignee;
  dueDate?: string;
};

/** A job that there is, as the steps take it. When it was done is not theirs to hand on. */
export const makePlan = ({ jobIrrigationZones, treatments, assignedAccount, dueDate }: Job): IrrigationPlan => ({
  jobIrrigationZones: jobIrrigationZones?.flatMap(({ irrigationZone, duration }) =>
    irrigationZone ? { irrigationZone, duration: duration ?? 0 } : [],
  ),
  treatments: treatments?.flatMap(({ originalProduct, originalTreatment, ...rest }) =>
    originalProduct && originalTreatment ? { ...rest, originalProduct, originalTreatment } : [],
  ),
  assignedAccount: assignedAccount?.assignedAccountId
    ? { ...assignedAccount, assignedAccountId: assignedAccount.assignedAccountId }
    : undefined,
  dueDate: dueDate ?? undefined,
});

/** The zones of a job that the farm has still: a copy of it waters no other. */
export const getRemainingZones = ({ jobIrrigationZones }: Job): PlannedZone[] =>
  (jobIrrigationZones ?? []).flatMap(({ zoneId, irrigationZone, duration }) =>
    zoneId && irrigationZone ? { irrigationZone: { ...irrigationZone, id: zoneId }, duration: duration ?? 0 } : [],
  );

/** What is known of a plan, as the server takes it: all of a new job, or what has changed of one that there is */
export const makeIrrigationJobChange = ({
  jobIrrigationZones,
  treatments,
  assignedAccount,
  dueDate,
}: IrrigationPlan): Pick<Api.JobInput, 'jobIrrigationZones' | 'treatments' | 'assignedAccountId' | 'dueDate'> => ({
  ...(jobIrrigationZones && {
    jobIrrigationZones: jobIrrigationZones.map(({ irrigationZone, duration }) => ({
      irrigationZoneId: irrigationZone.id,
      duration,
    })),
  }),
  ...(treatments && { treatments: makeJobTreatmentsInputFromApiFormat(treatments) }),
  ...(assignedAccount && { assignedAccountId: assignedAccount.assignedAccountId }),
  ...(dueDate && { dueDate }),
});

export const makeIrrigationJobInput = (plan: IrrigationPlan, dueDate: string): Api.JobInput => ({
  jobType: JobTypeEnum.IrrigateFertigate,
  ...makeIrrigationJobChange({ jobIrrigationZones: [], treatments: [], ...plan, dueDate }),
});

// ---------------------------------------------------------------- durations

export const sumDurations = (zones: readonly { duration?: number | null }[]): number =>
  zones.reduce((sum, { duration }) => sum + (duration ?? 0), 0);

// ---------------------------------------------------------------- products

/** The crops that grow where it is watered */
export const getCrops = (zones: readonly PlannedZone[] = []): VarietyCategory[] =>
  getUniqueLocationCategories(
    zones.flatMap(({ irrigationZone }) => (irrigationZone.fieldCoverage ?? []).map(({ field }) => field)),
  );

/** With the rate for a crop that grows there: that of another one has other waiting days. Without any use there is no rate. */
export function planProduct(product: Product, crops: readonly VarietyCategory[]): PlannedProduct | undefined {
  const uses = product.treatments ?? [];
  const use = uses.find(({ varietyCategory }) => crops.some((crop) => isSameCrop(crop, varietyCategory))) ?? uses[0];
  return use && { id: use.id, amount: use.amount, unit: use.unit, originalProduct: product, originalTreatment: use };
}
