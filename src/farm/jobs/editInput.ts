import type * as Api from '@/core/graphql/api';
import { convertToJobPointInput, type JobPoint } from './points/inputs';

type Measure<Unit> = { value?: string | null; unit?: Unit | null };
const copyMeasure = <Unit>({ value, unit }: Measure<Unit>) => ({ value, unit });

type Equipment = NonNullable<Api.JobFragment['equipment']>;
const makeEquipmentInput = ({ id, equipmentId, rate, tankSize }: Equipment): Api.JobEquipmentInput => ({
  equipmentId: equipmentId || id, // `id` is that of the job's own copy
  ...(rate && { rate: copyMeasure(rate) }),
  ...(tankSize && { tankSize: copyMeasure(tankSize) }),
});

const makePointInput = (point: JobPoint): Api.MultiLocationJobPointInput => ({
  ...convertToJobPointInput(point),
  ...(point.images && { images: point.images.map(({ id }) => String(id)) }),
});

const getIds = (records: readonly { id: string }[] | null | undefined) => records?.map(({ id }) => id) ?? [];

/**
 * A saved job as a change of it is sent: lay the changed members over it. Treatments, growth stages and what is sown are
 * left out, and stay as they are.
 */
export const makeJobEditInput = (job: Api.JobFragment): Api.JobUpdateInput => ({
  jobType: job.jobType,
  customJobTypeId: job.customJobType?.id ?? null,
  fields: getIds(job.fields),
  startDate: job.startDate,
  completedDate: job.completedDate,
  causeIds: getIds(job.jobCauses),
  ...(job.justifications && { justificationIds: getIds(job.justifications) }),
  dueDate: job.dueDate,
  assignedAccountId: job.assignedAccount?.assignedAccountId || null,
  ...(job.equipment && { equipment: makeEquipmentInput(job.equipment) }),
  adjustedProductsPercentage: job.adjustedProductsPercentage,
  adjustedWaterPercentage: job.adjustedWaterPercentage,
  multiLocationJobType: job.multiLocationJobType && {
    name: job.multiLocationJobType.name ?? '',
    jobPoints: job.multiLocationJobType.jobPoints?.map(makePointInput) ?? [],
  },
  ...(job.harvestJobType && { harvestCountingUnit: job.harvestJobType.countingUnit }),
});

type Treatment = {
  id: string;
  originalTreatment?: { id: string } | null;
  amount?: number | null;
  unit?: Api.ProductUnitEnum | null;
};

export const makeJobTreatmentsInputFromApiFormat = (treatments: readonly Treatment[]): Api.JobTreatmentInput[] =>
  treatments.map(({ id, originalTreatment, amount, unit }) => ({
    originalTreatmentId: originalTreatment?.id ?? id,
    amount: amount ?? 0,
    unit,
  }));
