import { officeOf } from '../../access';
import type { Context } from '../../context';
import { checkPast } from '../../limits';
import { tell } from '../../notices';
import type { Store, Stored } from '../../store/store';
import { causesOf } from '../causes';
import { ACCOUNTS } from '../people/accounts';
import { findWorkerOf, giveTo } from './assignees';
import { closeFields } from './closing';
import { copyFieldsOf, moveCopiesOf } from './fields';
import { copyTreatment } from './input';
import { JOB_RUNS, JOBS, type JobRecord } from './records';
import { growAnew } from './sowing';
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
    usesToldApart: 'ALWAYS',
    causeNames: nameCauses(store, job),
    weather: weatherAt(store, job, completedDate),
    irrigationZones: keepZones(store, job),
    // The label may have been corrected since the job was planned.
    treatments: job.treatments?.map((one) => ({ ...one, ...copyTreatment(context, job.farmId, one.treatmentId) })),
  });
  const record = store.change(JOBS, job.id, { fieldCopyIds: copyFieldsOf(store, growAnew(store, done)) });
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
  if (!job) growAnew(context.store, null, before!);
  closeFields(context.store, farmId, [...new Set([...(job?.fieldIds ?? []), ...(before?.fieldIds ?? [])])]);
  bookConsumption(context.store, id, job);
}

/** A spraying of August that is noted in winter had the weather of its day, and went onto what grew there then. */
const readDay = ({ store }: Context, job: Stored<JobRecord>, before: Stored<JobRecord>): Stored<JobRecord> =>
  store.change(JOBS, job.id, {
    weather: weatherAt(store, job, job.completedDate!),
    fieldCopyIds: moveCopiesOf(store, job, before),
  });

/** What follows from a completed job follows its corrections. */
export function correctRecord(context: Context, job: Stored<JobRecord>, before: Stored<JobRecord>): Stored<JobRecord> {
  const isMoved = job.completedDate !== before.completedDate;
  if (isMoved) checkPast(job.completedDate); // its fields would stay closed until then
  const { assignedAccountId: workerId } = job;
  const named = context.store.change(JOBS, job.id, {
    causeNames: nameCauses(context.store, job),
    worker: workerId === before.assignedAccountId ? undefined : workerId ? copyWorker(context.store, workerId) : null,
  });
  const corrected = isMoved ? readDay(context, growAnew(context.store, named, before), before) : named;
  settleCompletion(context, corrected, before);
  return corrected;
}
