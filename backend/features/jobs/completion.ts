import { officeOf } from '../../access';
import type { Context } from '../../context';
import { addDays, dayAt, startOfDay, toMoment } from '../../days';
import { checkPast } from '../../limits';
import { tell } from '../../notices';
import { all, has, hasOneOf, isAtLeast, isOneOf, member } from '../../store/search';
import type { Store, Stored } from '../../store/store';
import { causesOf } from '../causes';
import { FARMS } from '../farms';
import { FIELDS, isSame, type VarietyRecord } from '../fields/fields';
import { ACCOUNTS } from '../people/accounts';
import { findWorkerOf, giveTo } from './assignees';
import { closeFields } from './closing';
import { copyFieldsOf } from './fields';
import { copyTreatment } from './input';
import { JOB_RUNS, JOBS, type JobRecord, type JobSowPlantRecord } from './records';
import { growAfter, isSameVariety } from './sowing';
import { bookConsumption } from './stock';
import { weatherAt } from './weather';
import { keepZones } from './zones';

/** Ends the work on a job: from now on it is a record. */
export function completeJob(context: Context, job: Stored<JobRecord>, completedDate: string): Stored<JobRecord> {
  const { store, callerId } = context;
  const workerId = findWorkerOf(store, job) ?? callerId;
  const done = store.change(JOBS, job.id, {
    jobStatus: 'COMPLETED',
    ...giveTo(workerId, job),
    worker: copyWorker(store, workerId),
    startDate: job.startDate && job.startDate > completedDate ? completedDate : job.startDate, // it was planned for later
    completedDate,
    completionId: store.newId(),
    completedById: callerId,
    usesToldApart: 'IN_ALL_CATALOGUES',
    causeNames: nameCauses(store, job),
    weather: weatherAt(store, job, completedDate),
    irrigationZones: keepZones(store, job),
    sowPlant: job.sowPlant && sow(context, job, completedDate),
    // The label may have been corrected since the job was planned.
    treatments: job.treatments?.map((one) => ({ ...one, ...copyTreatment(context, job.farmId, one.treatmentId) })),
  });
  const record = store.change(JOBS, job.id, { fieldCopyIds: copyFieldsOf(store, done) });
  settleCompletion(context, record);
  tell(context, [job.authorId, ...workersAt(store, record), ...officeOf(store, job.farmId)], 'JOB_COMPLETED', record);
  return record;
}

/** An inspector asks for the certificate that he had, whatever his account says by then. */
export function copyWorker(store: Store, accountId: string): JobRecord['worker'] {
  const { firstName, lastName, plantProtectionCertificate: certificate } = store.get(ACCOUNTS, accountId) ?? {};
  return { firstName, lastName, certificateNumber: certificate?.registrationNumber };
}

/** A record keeps the names of its causes, whatever the farm calls them later. */
const nameCauses = (store: Store, { causeIds, causeNames }: JobRecord): Record<string, string> =>
  Object.fromEntries(causesOf(store, causeIds).map(({ id, name }) => [id, causeNames?.[id] ?? name]));

/** Whoever has driven the job, and whoever is at work on a field that it closes */
function workersAt(store: Store, { id, farmId, fieldIds, treatments }: Stored<JobRecord>): string[] {
  const closed = treatments?.some(({ reEntryInterval }) => reEntryInterval) ? fieldIds : [];
  const runs = store.find(JOB_RUNS, { farmId, status: 'RUNNING' }).filter(({ jobId }) => {
    const fields = store.get(JOBS, jobId)?.fieldIds ?? [];
    return fields.some((fieldId) => closed.includes(fieldId));
  });
  return [...store.find(JOB_RUNS, { jobId: id }), ...runs].map(({ driverId }) => driverId);
}

/** Brings in order what follows from a completed job, once it is one, has changed, or is deleted. */
export function settleCompletion(
  context: Context,
  job: Stored<JobRecord> | null,
  before: Stored<JobRecord> | null = null,
): void {
  const { farmId, id } = (job ?? before)!;
  if (!job && !wasHarvested(context.store, before!)) unsow(context.store, before!);
  closeFields(context.store, farmId, [...new Set([...(job?.fieldIds ?? []), ...(before?.fieldIds ?? [])])]);
  bookConsumption(context.store, id, job);
}

const sowDateOf = ({ store }: Context, { farmId }: JobRecord, completedDate: string) =>
  `${dayAt(store.get(FARMS, farmId)!.timeZone, completedDate)}T00:00:00Z`;

type FieldState = NonNullable<JobSowPlantRecord['before']>;

const stateOf = ({ fieldType, varieties }: FieldState): FieldState => ({ fieldType, varieties });

const stateAfter = ({ newFieldType, before, varieties }: JobSowPlantRecord): FieldState => ({
  fieldType: newFieldType ?? before!.fieldType,
  varieties,
});

/** What a sowing makes of a field that was so until then */
function sowOn(before: FieldState, sowPlant: JobSowPlantRecord, sowDate: string) {
  const former = [...before.varieties];
  const sownIds: string[] = [];
  const varieties = growAfter(before.varieties, sowPlant).map((variety) => {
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
  return { ...sowPlant, varieties, sownIds, before: stateOf(before) };
}

/**
 * The field becomes what was sown there. What was done without a signal is heard of late: what others have sown since comes
 * after it, and what somebody has entered on the field since stays.
 */
function sow(context: Context, job: Stored<JobRecord>, completedDate: string): JobSowPlantRecord {
  const { store } = context;
  const field = store.get(FIELDS, job.fieldIds[0]);
  if (!field) return job.sowPlant!;
  const later = findLaterSowings(store, { ...job, completedDate }).filter(
    (other) => other.sowPlant!.before && other.completedDate! <= toMoment(), // the noon of a corrected day may lie ahead
  );
  const states = [...later.map(({ sowPlant }) => sowPlant!.before!), stateOf(field)];
  const isAsSown =
    !(field.replantedAt && field.replantedAt > completedDate) &&
    later.every(({ sowPlant }, index) => isSame(stateAfter(sowPlant!), states[index + 1]));
  const sown = sowOn(states[0], job.sowPlant!, sowDateOf(context, job, completedDate));

  let last = sown;
  for (const next of isAsSown ? later : []) {
    last = sowOn(stateAfter(last), next.sowPlant!, sowDateOf(context, next, next.completedDate!));
    store.change(JOBS, next.id, { sowPlant: last });
  }
  const present = isAsSown ? stateAfter(last) : stateOf(field);
  const isSown = ({ id }: VarietyRecord) => sown.sownIds.includes(id);
  const former = [...(field.formerVarieties ?? []), ...field.varieties, ...sown.varieties.filter(isSown)];
  const isFormer = ({ id }: VarietyRecord) => !present.varieties.some((variety) => variety.id === id);
  store.change(FIELDS, field.id, { ...present, formerVarieties: former.filter(isFormer) });
  return sown;
}

/** What else was sown on the field, the first one first */
const findSowings = (store: Store, { id, farmId, fieldIds }: Stored<JobRecord>): Stored<JobRecord>[] =>
  store
    .search(
      JOBS,
      all([
        isOneOf('farmId', [farmId]),
        has('sowPlant'),
        isOneOf('jobStatus', ['COMPLETED']),
        hasOneOf('fieldIds', [fieldIds[0]]),
      ]),
      [member('completedDate'), 'id'],
    )
    .flatMap((other) => (other === id ? [] : store.get(JOBS, other)!));

/** On the same day, what was entered later was sown later: whoever corrects a day sends its noon. */
const isLater = (one: Stored<JobRecord>, other: Stored<JobRecord>): boolean =>
  one.completedDate === other.completedDate
    ? Number(one.id) > Number(other.id)
    : one.completedDate! > other.completedDate!;

const findLaterSowings = (store: Store, job: Stored<JobRecord>): Stored<JobRecord>[] =>
  findSowings(store, job).filter((other) => isLater(other, job));

/** Whether the field was harvested since something was sown there */
function wasHarvested(store: Store, { farmId, fieldIds, completedDate, sowPlant }: Stored<JobRecord>): boolean {
  if (!sowPlant) return false;
  const { timeZone } = store.get(FARMS, farmId)!;
  const nextDay = startOfDay(timeZone, addDays(dayAt(timeZone, completedDate!), 1)); // until then the old crop is harvested
  const isHarvest = all([
    isOneOf('farmId', [farmId]),
    isOneOf('jobStatus', ['COMPLETED']),
    hasOneOf('fieldIds', [fieldIds[0]]),
    isOneOf('jobType', ['HARVEST']),
    isAtLeast('completedDate', nextDay),
  ]);
  return store.search(JOBS, isHarvest).length > 0;
}

/**
 * A sowing that is deleted was a mistake: the field is again what it was before. If it has changed since, it loses no more
 * than what came with the job and is still the same.
 */
function unsow(store: Store, job: Stored<JobRecord>): void {
  const field = store.get(FIELDS, job.fieldIds[0]);
  if (!field || !job.sowPlant?.sownIds) return;
  const { varieties, sownIds, newFieldType, before } = job.sowPlant;
  const isSown = (held: VarietyRecord) => sownIds.includes(held.id) && varieties.some((sown) => isSame(sown, held));
  const withoutSowing = (state: FieldState): FieldState =>
    before && isSame([state.fieldType, state.varieties], [newFieldType ?? before.fieldType, varieties])
      ? before
      : { fieldType: state.fieldType, varieties: state.varieties.filter((variety) => !isSown(variety)) };

  // Other seed may have been sown over it since, or beside it. Taken back as well, that must not bring the mistake back.
  const later = findLaterSowings(store, job);
  const hasIt = (list: VarietyRecord[] | undefined) => list?.some(({ id }) => sownIds.includes(id));
  const next = later.find(({ sowPlant }) => hasIt(sowPlant!.before?.varieties));
  if (next?.sowPlant)
    store.change(JOBS, next.id, { sowPlant: { ...next.sowPlant, before: withoutSowing(next.sowPlant.before!) } });
  if (later.some(({ sowPlant }) => hasIt(sowPlant!.varieties))) return;

  const now = withoutSowing(field);
  const isFormer = (held: VarietyRecord) =>
    !sownIds.includes(held.id) && !now.varieties.some((variety) => variety.id === held.id);
  store.change(FIELDS, field.id, { ...now, formerVarieties: field.formerVarieties?.filter(isFormer) });
}

/** What was sown got its date from the job, and follows it, also where others tell what the field was before them. */
function redateSown(store: Store, job: Stored<JobRecord>, sowDate: string): Stored<JobRecord> {
  const redate = (varieties: VarietyRecord[] = []) =>
    varieties.map((variety) => (job.sowPlant!.sownIds!.includes(variety.id) ? { ...variety, sowDate } : variety));
  const field = store.get(FIELDS, job.fieldIds[0]);
  if (field)
    store.change(FIELDS, field.id, {
      varieties: redate(field.varieties),
      formerVarieties: redate(field.formerVarieties),
    });
  for (const { id, sowPlant } of [job, ...findSowings(store, job)]) {
    const before = sowPlant!.before && { ...sowPlant!.before, varieties: redate(sowPlant!.before.varieties) };
    store.change(JOBS, id, { sowPlant: { ...sowPlant!, varieties: redate(sowPlant!.varieties), before } });
  }
  return store.get(JOBS, job.id)!;
}

/**
 * Last year's sowing, entered after this year's, becomes history: the field goes on growing what it did. One that was dated
 * too early grows there again, unless something younger does.
 */
function moveSowing(context: Context, job: Stored<JobRecord>, before: Stored<JobRecord>): Stored<JobRecord> {
  const { store } = context;
  const { completedDate, fieldIds } = job;
  const isSown = ({ id }: VarietyRecord) => job.sowPlant!.sownIds!.includes(id);
  if (!job.sowPlant?.sownIds?.length || !completedDate) return job;
  const others = findSowings(store, job);
  const passed = others.filter((other) => isLater(other, job) !== isLater(other, before));
  const isKept = ({ sowPlant }: JobRecord) => job.sowPlant!.varieties.some(({ id }) => sowPlant!.sownIds?.includes(id));
  const isBeside = others.some(({ sowPlant }) => sowPlant!.varieties.some(isSown)) || passed.some(isKept); // in any order
  const isPast = !isBeside && passed.length > 0;
  if (isPast) unsow(store, before);
  const sowDate = sowDateOf(context, job, completedDate);
  const moved = redateSown(store, job, sowDate);

  const field = store.get(FIELDS, fieldIds[0]);
  if (!field || !isPast || field.varieties.some(isSown)) return moved;
  const { varieties, newFieldType } = moved.sowPlant!;
  const sown = { fieldType: newFieldType ?? field.fieldType, varieties };
  const now = { fieldType: field.fieldType, varieties: field.varieties };
  const [next] = findLaterSowings(store, job);
  if (next) store.change(JOBS, next.id, { sowPlant: { ...next.sowPlant!, before: sown } });
  const present = next || now.varieties.some((variety) => (variety.sowDate ?? '') > sowDate) ? now : sown;
  const former = [...(field.formerVarieties ?? []), ...now.varieties, ...varieties.filter(isSown)];
  const isFormer = ({ id }: VarietyRecord) => !present.varieties.some((variety) => variety.id === id);
  store.change(FIELDS, field.id, { ...present, formerVarieties: former.filter(isFormer) });
  return store.change(JOBS, job.id, { sowPlant: { ...moved.sowPlant!, before: next ? next.sowPlant!.before : now } });
}

/** A spraying of this morning that is noted in the evening had the weather of the morning. */
const readWeather = ({ store }: Context, job: Stored<JobRecord>): Stored<JobRecord> =>
  store.change(JOBS, job.id, { weather: weatherAt(store, job, job.completedDate!) });

/** What follows from a completed job follows its corrections. */
export function correctRecord(context: Context, job: Stored<JobRecord>, before: Stored<JobRecord>): Stored<JobRecord> {
  const isMoved = job.completedDate !== before.completedDate;
  if (isMoved) checkPast(job.completedDate); // its fields would stay closed until then
  const { assignedAccountId: workerId } = job;
  const named = context.store.change(JOBS, job.id, {
    causeNames: nameCauses(context.store, job),
    worker: workerId === before.assignedAccountId ? undefined : workerId ? copyWorker(context.store, workerId) : null,
  });
  const corrected = isMoved ? moveSowing(context, readWeather(context, named), before) : named;
  settleCompletion(context, corrected, before);
  return corrected;
}
