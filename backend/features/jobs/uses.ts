import type { Store } from '../../store/store';
import { fieldsOfJob, type FieldOfJob } from './fields';
import type { JobRecord, JobTreatmentRecord } from './records';

type Use = Pick<JobTreatmentRecord, 'categoryId' | 'product'>;

/** Whether the job has the product more than once. */
export const isSeveral = ({ product: { id } }: Use, uses: readonly Use[]): boolean =>
  uses.filter(({ product }) => product.id === id).length > 1;

/**
 * The fields that a use of a product goes onto. Of two uses of one product each is for the fields that grow its crop, if
 * any do: else every field would get both.
 */
export function fieldsFor<Field extends Pick<FieldOfJob, 'varieties'>>(
  use: Use,
  uses: readonly Use[],
  fields: Field[],
): Field[] {
  if (!isSeveral(use, uses)) return fields;
  const own = fields.filter(({ varieties }) => varieties.some((one) => one.categoryId === use.categoryId));
  return own.length ? own : fields;
}

/** Jobs that were completed before uses were told apart keep their amounts. */
export const areUsesToldApart = ({ jobStatus, usesToldApart = false }: JobRecord): boolean =>
  jobStatus !== 'COMPLETED' || usesToldApart;

/** What a job puts onto one of its fields */
export function usesOn(store: Store, job: JobRecord, fieldId: string): JobTreatmentRecord[] {
  const { treatments = [] } = job;
  if (!treatments.some((use) => isSeveral(use, treatments)) || !areUsesToldApart(job)) return treatments;
  const fields = fieldsOfJob(store, job);
  return treatments.filter((use) => fieldsFor(use, treatments, fields).some(({ id }) => id === fieldId));
}
