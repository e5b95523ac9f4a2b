import { all, any, has, hasOneOf, isNot, isOneOf, type Condition } from '../../store/search';
import { kind, type Store, type Stored } from '../../store/store';
import { FIELDS, isSame, type FieldRecord } from '../fields/fields';
import type { JobRecord } from './records';
import { grownOnDayOf } from './sowing';

/** What a job tells of its fields, and what its amounts are computed from. */
type Copied =
  | 'farmId'
  | 'name'
  | 'registrationNumber'
  | 'spanishSpec'
  | 'geometry'
  | 'areaSize'
  | 'varieties'
  | 'numberOfPlants'
  | 'plantHeight'
  | 'averageDistanceBetweenRows';

/** A field as it was when a job was planned or done there. Jobs share a copy until the field changes. */
type FieldCopyRecord = Pick<FieldRecord, Copied> & { fieldId: string };

const FIELD_COPIES = kind<FieldCopyRecord>('fieldCopy');

/** A field as its job shows it: the farm's own, or a copy in its place. */
export type FieldOfJob = Pick<FieldRecord, Copied | 'reentryAllowedDate' | 'harvestAllowedDate'> & { id: string };

function copyField(store: Store, field: Pick<FieldRecord, Copied> & { id: string }): Stored<FieldCopyRecord> {
  const { farmId, name, geometry, varieties, registrationNumber, spanishSpec } = field;
  const { areaSize, numberOfPlants, plantHeight, averageDistanceBetweenRows } = field;
  const measures = { areaSize, numberOfPlants, plantHeight, averageDistanceBetweenRows };
  const registered = { registrationNumber, spanishSpec };
  const copy: FieldCopyRecord = { fieldId: field.id, farmId, name, geometry, varieties, ...registered, ...measures };
  const saysThis = (held: FieldCopyRecord) => JSON.stringify({ ...held, ...copy }) === JSON.stringify(held);
  return store.find(FIELD_COPIES, { fieldId: field.id }).findLast(saysThis) ?? store.add(FIELD_COPIES, copy);
}

const heldCopies = (store: Store, { fieldCopyIds }: Pick<JobRecord, 'fieldCopyIds'>) =>
  (fieldCopyIds ?? []).flatMap((id) => store.get(FIELD_COPIES, id) ?? []);

/**
 * Copies of a job's fields as they are now, with what grew there on its day. Those of fields that are gone stay, and so do
 * all that a completed job has: a record of work done doesn't follow the field.
 */
export function copyFieldsOf(store: Store, job: JobRecord, isRecord = false): string[] {
  const held = heldCopies(store, job);
  const findGrown = grownOnDayOf(store, job);
  return job.fieldIds.flatMap((id) => {
    const copy = held.find(({ fieldId }) => fieldId === id);
    if (copy && isRecord) return copy.id;
    const field = store.get(FIELDS, id);
    return (field ? copyField(store, { ...field, varieties: findGrown(field) }) : copy)?.id ?? [];
  });
}

/** The copies of a record that had another day `before`. Where something else grew on that, they name what grew on this one. */
export function moveCopiesOf(store: Store, job: JobRecord, before: JobRecord): string[] {
  const [findGrown, findGrownBefore] = [job, before].map((one) => grownOnDayOf(store, one));
  const fieldCopyIds = job.fieldCopyIds ?? copyFieldsOf(store, job); // the first records had none
  return heldCopies(store, { fieldCopyIds }).map((copy) => {
    const field = store.get(FIELDS, copy.fieldId);
    if (!field || isSame(findGrown(field), findGrownBefore(field))) return copy.id;
    return copyField(store, { ...copy, id: field.id, varieties: findGrown(field) }).id;
  });
}

const KNOWN_FIELDS = new WeakMap<JobRecord, FieldOfJob[]>();

/**
 * For a job that is only read, and asked for its fields once for each of them: with hundreds that would take the server
 * many seconds.
 */
export function keepFieldsOf<Job extends JobRecord>(store: Store, job: Job): Job {
  KNOWN_FIELDS.set(job, fieldsOfJob(store, job));
  return job;
}

export function fieldsOfJob(store: Store, job: JobRecord): FieldOfJob[] {
  const known = KNOWN_FIELDS.get(job);
  if (known) return known;
  const copies = heldCopies(store, job);
  return job.fieldIds.flatMap((id) => {
    const field = store.get(FIELDS, id);
    const copy = copies.find(({ fieldId }) => fieldId === id);
    if (!copy || (field && job.jobStatus !== 'COMPLETED')) return field ?? [];
    const { reentryAllowedDate, harvestAllowedDate } = field ?? {};
    return { ...copy, id, reentryAllowedDate, harvestAllowedDate };
  });
}

/** Finds jobs with a field of this kind, as `fieldsOfJob` shows it. */
export function isOnFields(
  store: Store,
  farmId: string,
  fits: (field: Pick<FieldRecord, Copied>) => boolean,
): Condition {
  const fields = store.find(FIELDS, { farmId });
  const copies = store.find(FIELD_COPIES, { farmId }).filter(fits);
  const present = new Set(fields.map(({ id }) => id));
  const ids = (records: { id: string }[]) => records.map(({ id }) => id);
  const showsCopies = all([isOneOf('jobStatus', ['COMPLETED']), has('fieldCopyIds')]);
  return any([
    all([showsCopies, hasOneOf('fieldCopyIds', ids(copies))]),
    all([isNot(showsCopies), hasOneOf('fieldIds', ids(fields.filter(fits)))]),
    hasOneOf('fieldCopyIds', ids(copies.filter(({ fieldId }) => !present.has(fieldId)))),
  ]);
}
