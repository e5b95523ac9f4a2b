import { isSameCrop } from '../../../src/lib/crops';
import { addDays, dayAt, startOfDay } from '../../days';
import { all, has, hasOneOf, isAtLeast, isOneOf, member } from '../../store/search';
import type { Store, Stored } from '../../store/store';
import { FARMS } from '../farms';
import { categoryOf } from '../fields/categories';
import { FIELDS, isSame, type FieldRecord, type VarietyRecord } from '../fields/fields';
import { JOBS, type JobRecord, type JobSowPlantRecord } from './records';

/** Beds of a greenhouse may grow the same. */
export const isSameVariety = (
  a: Pick<VarietyRecord, 'categoryId' | 'name' | 'identifier'>,
  b: Pick<VarietyRecord, 'categoryId' | 'name' | 'identifier'>,
): boolean => a.categoryId === b.categoryId && a.name === b.name && (a.identifier ?? '') === (b.identifier ?? '');

/** What is left of a list once each of the others has taken one like it out */
function without(varieties: VarietyRecord[], others: VarietyRecord[]): VarietyRecord[] {
  const left = [...varieties];
  for (const other of others) {
    const index = left.findIndex((one) => one.id === other.id || isSameVariety(one, other)); // renamed or not
    if (index >= 0) left.splice(index, 1);
  }
  return left;
}

const sumUp = (varieties: VarietyRecord[]) => varieties.reduce((sum, { percentage }) => sum + (percentage ?? 0), 0);

/** Whole shares that make `total` together, as they stand to one another now. */
function scale(varieties: VarietyRecord[], total: number): VarietyRecord[] {
  const sum = sumUp(varieties);
  if (!sum) return varieties;
  const shares = varieties.map(({ percentage }) => Math.floor(((percentage ?? 0) * total) / sum));
  const rest = total - shares.reduce((all, share) => all + share, 0);
  return varieties.map((variety, index) => ({ ...variety, percentage: shares[index] + (index === 0 ? rest : 0) }));
}

/** A plan stays as it is when somebody corrects the day of an older planting. */
const withoutDays = (varieties: VarietyRecord[]) => varieties.map((variety) => ({ ...variety, sowDate: null }));

/**
 * What grows on a field after a sowing that was planned earlier. The job adds and removes what it was planned to, also what
 * it leaves 0 % of the field; what people have entered since stays, and makes room for what is new.
 */
export function growAfter(present: VarietyRecord[], sowPlant: JobSowPlantRecord): VarietyRecord[] {
  const { addedIds = [], plannedOn, newFieldType } = sowPlant;
  const isAdded = ({ id }: VarietyRecord) => addedIds.includes(id);
  const varieties = sowPlant.varieties.filter((variety) => isAdded(variety) || variety.percentage !== 0);
  if (!plannedOn || isSame(withoutDays(plannedOn), withoutDays(present)) || newFieldType === 'GREEN_HOUSE')
    return varieties;
  const added = varieties.filter(isAdded);
  const removed = without(
    plannedOn,
    varieties.filter((variety) => !isAdded(variety)),
  );
  const left = without(without(present, removed), added);
  const grown = scale(left, 100 - sumUp(added)).filter(({ percentage }) => percentage !== 0);
  return [...grown, ...added];
}

type Growth = NonNullable<JobSowPlantRecord['before']>;

/** What people tell of a field: that something was sown there, or what they have entered by hand */
type Told = Stored<JobRecord> | Growth;

const isAmong = (varieties: VarietyRecord[], { id }: VarietyRecord) => varieties.some((one) => one.id === id);

const seedsOf = ({ varieties, sownIds = [] }: JobSowPlantRecord) => varieties.filter(({ id }) => sownIds.includes(id));

const growthAfter = ({ before, newFieldType, varieties, isPast }: JobSowPlantRecord): Growth =>
  isPast ? before! : { fieldType: newFieldType ?? before!.fieldType, varieties };

/** What a sowing makes of a field that was so until then */
function sowOn(before: Growth, sowPlant: JobSowPlantRecord, sowDate: string): JobSowPlantRecord {
  const { planned = sowPlant.varieties } = sowPlant;
  const former = [...before.varieties];
  const sownIds: string[] = [];
  const varieties = growAfter(before.varieties, { ...sowPlant, varieties: planned }).map((variety) => {
    // Last year's barley, sown again, is new.
    const index = sowPlant.addedIds?.includes(variety.id)
      ? -1
      : former.findIndex((held) => isSameVariety(held, variety));
    if (index >= 0) {
      const [held] = former.splice(index, 1);
      return { ...variety, id: held.id, sowDate: held.sowDate };
    }
    sownIds.push(variety.id);
    return { ...variety, sowDate };
  });
  return { ...sowPlant, planned, varieties, sownIds, before };
}

/** What was entered by hand stays, but for seeds that were a mistake, if nobody has changed them. */
function enterOn(before: Growth, entered: Growth, mistakes: VarietyRecord[]): Growth {
  const isGone = (one: VarietyRecord) => mistakes.some((seed) => isSame(seed, one)) && !isAmong(before.varieties, one);
  return { ...entered, varieties: entered.varieties.filter((one) => !isGone(one)) };
}

const isDoneThere = ({ farmId, fieldIds }: JobRecord) =>
  all([isOneOf('farmId', [farmId]), isOneOf('jobStatus', ['COMPLETED']), hasOneOf('fieldIds', [fieldIds[0]])]);

const dayOf = (store: Store, { farmId, completedDate }: JobRecord) =>
  dayAt(store.get(FARMS, farmId)!.timeZone, completedDate!);

/** When the day on which the job was done begins on the farm, or one that many days `later` */
const startOfDayOf = (store: Store, job: JobRecord, later = 0) =>
  startOfDay(store.get(FARMS, job.farmId)!.timeZone, addDays(dayOf(store, job), later));

/** Whether the field was harvested since something was sown there */
function wasHarvested(store: Store, job: JobRecord): boolean {
  const isLater = isAtLeast('completedDate', startOfDayOf(store, job, 1)); // until then the old crop is harvested
  return store.search(JOBS, all([isDoneThere(job), isOneOf('jobType', ['HARVEST']), isLater])).length > 0;
}

/** What was sown on the field, in the order in which people told of it: a day that is corrected later doesn't change that. */
function findSowings(store: Store, job: Stored<JobRecord>, held: Stored<JobRecord>): Stored<JobRecord>[] {
  const placeOf = ({ sowPlant }: JobRecord) => sowPlant!.place ?? 0;
  const numberOf = ({ id, completionId }: Stored<JobRecord>) => Number(completionId ?? id);
  const inOrder = (a: Stored<JobRecord>, b: Stored<JobRecord>) =>
    placeOf(a) - placeOf(b) || a.completedDate!.localeCompare(b.completedDate!) || numberOf(a) - numberOf(b);
  const ids = store.search(JOBS, all([isDoneThere(job), has('sowPlant.before')]));
  const others = ids.flatMap((id) => (id === job.id ? [] : store.get(JOBS, id)!));
  if (job.sowPlant!.before) return [held, ...others].toSorted(inOrder).map((one) => (one === held ? job : one));

  // A new one may be heard of late. What it was planned on comes before it, unless that has got a later day since.
  const isEarlier = (one: Stored<JobRecord>) =>
    one.completedDate! < job.completedDate! ||
    (numberOf(one) < Number(job.id) && dayOf(store, one) === dayOf(store, job));
  const sowings = others.toSorted(inOrder);
  return sowings.toSpliced(sowings.findLastIndex(isEarlier) + 1, 0, job);
}

/** All that was told of the field of a sowing, in its order. What no sowing has made of it was entered by hand. */
function findHistory(store: Store, job: Stored<JobRecord>, held: Stored<JobRecord>, field: FieldRecord): Told[] {
  const sowings = findSowings(store, job, held);
  const present: Growth = { fieldType: field.fieldType, varieties: field.varieties };
  const isReplanted = field.replantedAt && field.replantedAt > job.completedDate!;
  const history: Told[] = [];
  let grown: Growth | undefined;
  for (const [index, { sowPlant }] of sowings.entries()) {
    // Since a new one was done, others may have sown there, or entered something.
    const next = sowings[index + 1]?.sowPlant!.before ?? present;
    const before = sowPlant!.before ?? (isReplanted ? grown : next);
    if (before && !isSame(before, grown)) history.push(before);
    history.push(sowings[index]);
    grown = sowPlant!.before ? growthAfter(sowPlant!) : before;
  }
  return isSame(present, grown) ? history : [...history, present];
}

/**
 * Lays all that was told of a field over one another anew, once a sowing there is done, has got another day than it had in
 * `held`, or is deleted as a mistake. Each was planned on what people knew by then.
 */
export function growAnew(store: Store, job: Stored<JobRecord> | null, held?: Stored<JobRecord>): Stored<JobRecord> {
  const own = (job ?? held)!;
  const field = store.get(FIELDS, own.fieldIds[0]);
  if (!field || !own.sowPlant || (held && !own.sowPlant.before) || (!job && wasHarvested(store, own))) return own;
  const sowDateOf = (one: JobRecord) => `${dayOf(store, one)}T00:00:00Z`;
  const { sownIds = [], plannedOn = [] } = own.sowPlant;
  const mistakes = job ? [] : seedsOf(own.sowPlant);
  /** What was sown gets the new day of its job, wherever it is told of. */
  const redate = <Value>(record: Value): Value =>
    JSON.parse(JSON.stringify(record), (_, value) =>
      job && sownIds.includes(value?.id) ? { ...value, sowDate: sowDateOf(own) } : value,
    );

  let grown: Growth = { fieldType: field.fieldType, varieties: plannedOn }; // as far as anybody knew
  const sown: VarietyRecord[] = [];
  for (const [place, told] of redate(findHistory(store, own, held ?? own, field)).entries()) {
    if ('fieldType' in told) grown = enterOn(grown, told, mistakes);
    else if (job || told.id !== own.id) {
      const sowPlant = told.sowPlant!;
      const sowDate = sowDateOf(told);
      // Whoever planned it once this job was heard of has said what is to grow beside it, or in its place.
      const isKnown = Number(told.id) > Number(own.completionId ?? 0);
      const isOld = held && !sowPlant.planned; // stored before plans were kept: it stays as it is
      const stands = sowPlant.before && (isKnown || isOld || isSame(sowPlant.before, grown));
      const now = stands ? { ...sowPlant, before: grown } : sowOn(grown, sowPlant, sowDate);
      // Last year's sowing, told of after this year's, is history, unless it was beside that.
      const younger = sown.filter((one) => one.sowDate! > sowDate && isAmong(grown.varieties, one));
      now.isPast = (younger.length > 0 && !younger.some((one) => isAmong(now.varieties, one))) || undefined;
      store.change(JOBS, told.id, { sowPlant: { ...now, place } });
      sown.push(...seedsOf(now));
      grown = growthAfter(now);
    }
  }

  const record = store.get(JOBS, own.id) ?? own;
  const { formerVarieties = [], varieties } = field;
  const grew = varieties.filter((one) => job || isAmong(sown, one)); // the rest was there by mistake
  const known = [...formerVarieties, ...grew, ...(held ? [] : seedsOf(record.sowPlant!))];
  const isFormer = (one: VarietyRecord) => !isAmong([...grown.varieties, ...mistakes], one);
  store.change(FIELDS, field.id, { ...grown, formerVarieties: redate(known.filter(isFormer)) });
  return record;
}

/** Tells what grew on a job's fields on its day: what the next sowing has found there, or what grows there now. */
export function grownOnDayOf(store: Store, job: JobRecord): (field: Stored<FieldRecord>) => VarietyRecord[] {
  const { farmId, jobType, fieldIds, completedDate, sowPlant, treatments = [] } = job;
  if (sowPlant?.sownIds) return () => sowPlant.varieties;
  if (!completedDate) return ({ varieties }) => varieties;
  const isSowing = all([isOneOf('farmId', [farmId]), isOneOf('jobType', ['SOW_PLANT']), has('sowPlant.before')]);
  const isThere = all([isSowing, hasOneOf('fieldIds', fieldIds)]);
  const ids = store.search(JOBS, isThere, [member('completedDate'), 'id'], ['farmId', 'jobType']);
  const sowings = ids.map((id) => store.get(JOBS, id)!);
  const end = startOfDayOf(store, job, jobType === 'HARVEST' ? 0 : 1); // the next crop is sown behind the combine
  const isTreated = (grown: VarietyRecord) =>
    treatments.some(({ categoryId }) => categoryId && isSameCrop(categoryOf(categoryId), categoryOf(grown.categoryId)));

  return ({ id, varieties }) => {
    const there = sowings.filter((one) => one.fieldIds.includes(id));
    const later = there.filter((one) => one.completedDate! >= end);
    const next = later.find((one) => !one.sowPlant!.isPast)?.sowPlant;
    if (!next) return varieties;
    // Told of after the next one, a sowing has changed nothing on the field: it says itself what grew until that.
    const last = there.findLast((one) => one.completedDate! < end)?.sowPlant;
    const grown = last?.isPast ? last.varieties : next.before!.varieties;
    // Slurry for wheat, spread before that was sown, was for the wheat; and so was all work on bare soil. What is sown there on
    // one day may be several jobs: each tells of one variety.
    const { varieties: sown } = later.findLast((one) => dayOf(store, one) === dayOf(store, later[0]))!.sowPlant!;
    return grown.length === 0 || (sown.some(isTreated) && !grown.some(isTreated)) ? sown : grown;
  };
}
