import { isSameCrop } from '../../../src/lib/crops';
import { dayAt } from '../../days';
import { all, any, has, hasOneOf, isNot, isOneOf, member, type Condition } from '../../store/search';
import { kind, type Store, type Stored } from '../../store/store';
import { FARMS } from '../farms';
import { categoryOf } from '../fields/categories';
import { FIELDS, isSame, type FieldRecord, type VarietyRecord } from '../fields/fields';
import { JOBS, type JobRecord } from './records';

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
 * Tells what grew on a job's fields on its day: what the first sowing of a later day has found there, or what grows there now.
 * A sowing that people told of after the next one has changed nothing there, and says itself what grew until that. Slurry for
 * wheat, spread before that was sown, was for the wheat.
 */
function grownOnDayOf(store: Store, job: JobRecord): (field: Stored<FieldRecord>) => VarietyRecord[] {
  const { farmId, fieldIds, sowPlant, completedDate, treatments = [] } = job;
  if (sowPlant?.sownIds) return () => sowPlant.varieties;
  if (!completedDate) return ({ varieties }) => varieties;
  const isSowing = all([isOneOf('farmId', [farmId]), isOneOf('jobType', ['SOW_PLANT']), has('sowPlant.before')]);
  const isThere = all([isSowing, hasOneOf('fieldIds', fieldIds)]);
  const ids = store.search(JOBS, isThere, [member('completedDate')], ['farmId', 'jobType']);
  const sowings = ids.map((id) => store.get(JOBS, id)!);
  const { timeZone } = store.get(FARMS, farmId)!;
  const isLater = (one: JobRecord) => dayAt(timeZone, one.completedDate!) > dayAt(timeZone, completedDate);
  const crops = treatments.flatMap(({ categoryId }) => (categoryId ? categoryOf(categoryId) : []));
  const isTreated = ({ categoryId }: VarietyRecord) => crops.some((crop) => isSameCrop(crop, categoryOf(categoryId)));
  return ({ id, varieties }) => {
    const there = sowings.filter((one) => one.fieldIds.includes(id));
    const last = there.findLast((one) => !isLater(one))?.sowPlant;
    const later = there.filter(isLater).map((one) => one.sowPlant!);
    const next = later.find(({ isPast }) => !isPast);
    if (!next) return varieties;
    const grown = last?.isPast ? last.varieties : next.before!.varieties;
    const sown = later[0]?.varieties ?? [];
    return sown.some(isTreated) && !grown.some(isTreated) ? sown : grown;
  };
}

/**
 * Copies of a job's fields as they are now, with what grew there on its day. Those of fields that are gone stay, and so do
 * all that a completed job has: a record of work done doesn't follow the field. Only where it had another day `before`, and
 * something else grew on that, it names what grew on this one.
 */
export function copyFieldsOf(store: Store, job: JobRecord, isRecord = false, before = job): string[] {
  const held = heldCopies(store, job);
  const [getGrown, getGrownBefore] = [job, before].map((one) => grownOnDayOf(store, one));
  return job.fieldIds.flatMap((id) => {
    const copy = held.find(({ fieldId }) => fieldId === id);
    const field = store.get(FIELDS, id);
    if (!field) return copy?.id ?? [];
    const varieties = getGrown(field);
    if (!copy || !isRecord) return copyField(store, { ...field, varieties }).id;
    return isSame(varieties, getGrownBefore(field)) ? copy.id : copyField(store, { ...copy, id, varieties }).id;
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
