import { requireRole } from '../../access';
import type { Context } from '../../context';
import { toMoment } from '../../days';
import { badInput, forbidden, notFound, refusal } from '../../errors';
import type { Resolvers, RunStatus } from '../../schema/types';
import type { Store, Stored } from '../../store/store';
import { isManagedBy, isOpen, isUnderWay, jobOf } from './access';
import { assigneeThen, giveTo } from './assignees';
import { completeJob } from './completion';
import { checkMember } from './input';
import { JOB_RUNS, JOBS, type JobRecord, type JobRunRecord } from './records';
import { followLateWork, takesLateWork } from './tracks';

const isGoing = ({ status }: JobRunRecord) => status !== 'COMPLETED';

/** When the caller pressed. A press that waited for a signal counts from then. */
const pressedAt = ({ doneAt }: Context): string => toMoment(doneAt);

/** Whoever hears within a minute that the job is done has not worked on it yet. */
const isLate = ({ doneAt = Date.now() }: Context): boolean => Date.now() - doneAt > 60_000;

/** Unless he was at work when somebody else completed it, and comes back into the signal just after his pause. */
const wasAtWork = (job: JobRecord, run: JobRunRecord | undefined): boolean =>
  run?.history.at(-2)?.status === 'RUNNING' && job.completedById !== run.driverId;

/** What comes late never begins before what the run did last. */
function enter(
  store: Store,
  run: Stored<JobRunRecord>,
  status: RunStatus,
  moment: string,
  startKey?: string,
): Stored<JobRunRecord> {
  // Resumed on another device while it ran: from now on that one records it.
  if (run.status === status) return startKey ? store.change(JOB_RUNS, run.id, { startKey }) : run;
  const last = run.history.at(-1)?.timestamp ?? '';
  const timestamp = moment < last ? last : moment;
  return store.change(JOB_RUNS, run.id, { status, startKey, history: [...run.history, { timestamp, status }] });
}

/**
 * Somebody else has completed the job while its driver was at work without a signal. What the driver pressed takes its place
 * before the end of his run, and his last press tells how long he was at work.
 */
function enterLate(context: Context, runId: string, status: RunStatus): Stored<JobRunRecord> {
  const { store } = context;
  const moment = pressedAt(context);
  followLateWork(context, store.get(JOB_RUNS, runId)!, moment);
  const run = store.get(JOB_RUNS, runId)!;
  const end = run.history.at(-1)!;
  const before = run.history.slice(0, -1);
  const last = before.at(-1);
  if (last?.status === status) return run;
  const timestamp = [moment, last?.timestamp ?? ''].sort()[1];
  const { id, startDate } = store.get(JOBS, run.jobId)!;
  if (!startDate || startDate > timestamp) store.change(JOBS, id, { startDate: timestamp });
  const history = [...before, { timestamp, status }, { ...end, timestamp: [timestamp, end.timestamp].sort()[1] }];
  return store.change(JOB_RUNS, runId, { isLate: true, history });
}

/**
 * A run that nobody has begun was made by whoever ticks the job off, and ends then, however long ago the work was done: its driver
 * may have been at work until now, and is heard of later.
 */
export function endRuns(store: Store, jobId: string, end: string): void {
  for (const run of store.find(JOB_RUNS, { jobId }))
    enter(store, run, 'COMPLETED', run.history.length === 0 && run.startDate > end ? run.startDate : end);
}

/** Everybody works on open jobs, an advisor only on his own. */
function jobToRun(context: Context, farmId: string, jobId: string): Stored<JobRecord> {
  const job = jobOf(context, farmId, jobId);
  const isHis = [job.assignedAccountId, assigneeThen(context, job)].includes(context.callerId);
  if (!isHis && requireRole(context, farmId).role === 'ADVISOR')
    throw forbidden('Advisors carry out their own jobs only', 'JOB_IS_OF_OTHER');
  return job;
}

/** Work that nobody knew of joins the record of a job that was completed meanwhile, but of none that was long over. */
const isLongOver = (context: Context, job: JobRecord): boolean =>
  job.jobStatus === 'COMPLETED' && isLate(context) && !takesLateWork(job, pressedAt(context));

const refuseCompleted = (context: Context, job: JobRecord) =>
  refusal(isLongOver(context, job) ? 'JOB_IS_LONG_COMPLETED' : 'JOB_IS_COMPLETED', 'Somebody else was faster');

function requireOpen(job: JobRecord): void {
  if (job.jobStatus === 'CANCELED') throw refusal('JOB_IS_CANCELED', 'This job was cancelled');
  if (!isOpen(job)) throw badInput('This job is not open');
}

export const jobRuns: Resolvers = {
  Query: {
    runIncompleteForDriver(_, { locationId, jobId }, context) {
      const runs = context.store.find(JOB_RUNS, { farmId: locationId, jobId, driverId: context.callerId });
      return runs.find(isGoing) ?? null;
    },
  },
  Mutation: {
    createRunWithoutRefill(_, { locationId, jobId, driverId }, context) {
      const { store, callerId } = context;
      const job = jobToRun(context, locationId, jobId);
      const isOver = job.jobStatus === 'COMPLETED';
      const runs = store.find(JOB_RUNS, { jobId, driverId });
      const isWork = isLate(context) || wasAtWork(job, runs.at(-1));
      if (isOver && !(isWork && takesLateWork(job, pressedAt(context)))) throw refuseCompleted(context, job);
      if (!isOver) requireOpen(job);
      const isHis = driverId === (job.assignedAccountId ?? callerId);
      // He had no signal when it was given to another one. Unless that one is at work on it, the job is still his.
      const holder = assigneeThen(context, job) ?? callerId;
      const isStillHis = !isHis && driverId === callerId && driverId === holder && !isUnderWay(job);
      if (!isHis && !isStillHis && !isManagedBy(context, locationId))
        throw forbidden('Somebody else does this job', 'JOB_IS_OF_OTHER');
      checkMember(store, locationId, driverId);
      if (isStillHis && !isOver) store.change(JOBS, jobId, giveTo(driverId, job));
      const going = isOver ? runs.at(-1) : runs.find(isGoing); // the end of the job has ended his run, too
      if (going) return going;
      const startDate = pressedAt(context);
      const run = { farmId: locationId, jobId, driverId, startDate };
      return isOver
        ? store.add(JOB_RUNS, {
            ...run,
            status: 'COMPLETED',
            history: [{ timestamp: startDate, status: 'COMPLETED' }],
            isLate: true,
          })
        : store.add(JOB_RUNS, { ...run, status: 'NEW', history: [] });
    },

    updateRun(_, { locationId, runId, runStatus }, context) {
      const { store, callerId } = context;
      const run = store.get(JOB_RUNS, runId);
      if (run?.farmId !== locationId) throw notFound('run');
      if (run.driverId !== callerId && !isManagedBy(context, locationId)) throw forbidden('This is not your run');
      if (runStatus !== 'RUNNING' && runStatus !== 'PAUSED') throw badInput('A run is started or paused here');
      const job = store.get(JOBS, run.jobId);
      const isOvertaken = job && takesLateWork(job, pressedAt(context)) && job.completedById !== run.driverId;
      if (job && isLongOver(context, job)) throw refuseCompleted(context, job);
      if (isOvertaken && run.history.length > 0 && isLate(context)) return enterLate(context, runId, runStatus);
      // Sent before its driver has finished the job, and come after it: nothing changes.
      if (!isGoing(run) || !job || !isOpen(job)) return run;
      const moment = pressedAt(context);
      const isBegun = job.jobStatus === 'IN_PROGRESS';
      // Two may work on it, and whoever began first may be heard of last.
      const isFirst = !isBegun || (run.history.length === 0 && moment < job.startDate!);
      if (runStatus === 'RUNNING' && isFirst)
        store.change(JOBS, job.id, { jobStatus: 'IN_PROGRESS', startDate: moment });
      const startKey = runStatus === 'RUNNING' ? context.recordKey : undefined;
      return enter(store, run, runStatus, moment, startKey);
    },

    finishRunWithoutRefill(_, { locationId, jobId }, context) {
      const { store } = context;
      const job = jobToRun(context, locationId, jobId);
      // The answer to the first request was lost, or somebody else was faster. With a key only he can have been.
      if (job.jobStatus === 'COMPLETED') {
        if (context.recordKey) throw refuseCompleted(context, job);
        return job;
      }
      // Whoever manages the farm may have watered all the same.
      const isDeclinedWatering = job.jobStatus === 'CANCELED' && job.jobType === 'IRRIGATE_FERTIGATE';
      if (!isDeclinedWatering || !isManagedBy(context, locationId)) requireOpen(job);
      const presses = store.find(JOB_RUNS, { jobId }).flatMap(({ history }) => history.at(-1)?.timestamp ?? []);
      const end = [pressedAt(context), ...presses].toSorted().at(-1)!; // no field opens before the work there was over
      endRuns(store, jobId, end);
      return completeJob(context, job, end);
    },
  },
  Job: {
    runStatusHistory: ({ id }, _, { store }) =>
      store
        .find(JOB_RUNS, { jobId: id })
        .flatMap(({ id: runId, history }) => history.map((entry) => ({ runId, ...entry })))
        .toSorted((a, b) => a.timestamp.localeCompare(b.timestamp)),
  },
};
