import type { GraphQLFieldResolver } from 'graphql';
import type { Context } from './context';
import { refusal } from './errors';
import { EQUIPMENT } from './features/equipment';
import { isSold } from './features/harvests/batches';
import { requireRight } from './features/jobs/access';
import { renewReview } from './features/jobs/changes';
import { settleCompletion } from './features/jobs/completion';
import { JOBS, type JobRecord } from './features/jobs/records';
import { SALES } from './features/sales/records';
import { refuse, refuseOvertaken } from './overtaken';
import { forgetOldRuns, RUNS, type RunRecord } from './runs';
import { keepChanges, keepJournal, takeBack, type Write } from './store/journal';
import type { Store, Stored } from './store/store';

type Resolver = GraphQLFieldResolver<unknown, Context>;

/**
 * A draft and the job that is made of it at once are one record: whoever lost the answer to the first sends the second
 * under the same key.
 */
const SAME_RECORD: Record<string, string> = { saveDraft: 'createJob' };

/** The answer of a run, with its records as they are now. */
function readAnswer(store: Store, { answer, writes }: RunRecord): unknown {
  const kinds = new Map(writes.map((write) => [write.id, write.kind]));
  return JSON.parse(answer, (_, value) => {
    const written = kinds.get(value?.id);
    return written ? { ...value, ...store.get(written, value.id) } : value;
  });
}

/** Whether the record that a run was about, the answered one or else the first, was deleted since. */
function isGone(store: Store, { answer, writes }: RunRecord): boolean {
  const made = writes.filter(({ before }) => !before);
  const main = made.find(({ id }) => id === JSON.parse(answer)?.id) ?? made[0];
  return main !== undefined && !store.get(main.kind, main.id);
}

/** A machine of the farm that is another one than it was made as: whoever made it can't take that back. */
function isChangedMachine(store: Store, id: string, made: Write['after']): boolean {
  const machine = store.get(EQUIPMENT, id);
  return machine !== undefined && JSON.stringify(machine) !== JSON.stringify(made);
}

/**
 * What the farm has accepted or begun meanwhile is its own: whoever proposed it can't write another dose into it. Neither
 * is a harvest another one once it was sold, or a sale once it has ended: storage has the goods back.
 */
function refuseLateCorrection(context: Context, writes: readonly Write[]): void {
  for (const { id, before, after } of writes) {
    if (!before && isSold(context.store, id))
      throw refusal('HARVEST_COULD_NOT_BE_UPDATED', 'A sale has taken from this harvest');
    if (!before && isChangedMachine(context.store, id, after)) refuse();
    const sale = before ? undefined : context.store.get(SALES, id);
    if (sale && sale.status !== after?.status) refuse();
    const job = before ? undefined : context.store.get(JOBS, id);
    if (!job || job.jobStatus === after?.jobStatus) continue;
    requireRight(context, job, job.assignedAccountId === context.callerId);
    // The record tells what somebody else has done, not what was planned. Work that one registers himself is his to correct.
    if (job.jobStatus === 'COMPLETED' && job.completedById !== context.callerId)
      throw refusal('JOB_IS_COMPLETED', 'Somebody has completed this job');
  }
}

/**
 * Makes a mutation safe to send again: where the signal is weak, answers get lost. With the same key and input it answers
 * the record as it is now. With another input it starts over as if it had never run, but its records keep their ids, and
 * what others have changed in them since. A deleted record is made anew.
 */
export const once =
  (resolve: Resolver): Resolver =>
  (source, args, context, info) => {
    const { store, callerId, recordKey, recordTry = 0 } = context;
    if (!recordKey) return resolve(source, args, { ...context, store: refuseOvertaken(context) }, info);
    const { fieldName } = info;
    const maker = SAME_RECORD[fieldName] ?? fieldName;
    const name = JSON.stringify([callerId, maker, args.locationId ?? args.accountId, recordKey, args.jobId]);
    const { reaToken: _secret, ...asked } = args; // a login that was renewed in between asks for the same
    const input = JSON.stringify([fieldName, asked]);

    const held = store.first(RUNS, { name });
    if (held && recordTry < held.recordTry) return readAnswer(store, held); // a later try has overtaken it
    const earlier = held && !isGone(store, held) ? held : undefined;
    if (earlier?.input === input) return readAnswer(store, store.change(RUNS, earlier.id, { recordTry }));

    const checked = refuseOvertaken(context);
    if (earlier) refuseLateCorrection(context, earlier.writes);
    const found = earlier && takeBack(store, earlier.writes);
    const journal = keepJournal(checked, earlier);
    const answer = resolve(source, args, { ...context, store: journal.store }, info) ?? null;
    const run: RunRecord = {
      name,
      recordKey,
      recordTry,
      input,
      answer: JSON.stringify(answer),
      ...journal.getJournal(),
    };
    if (held) store.change(RUNS, held.id, run);
    else {
      forgetOldRuns(store);
      store.add(RUNS, run);
    }
    if (!earlier || !found) return answer;
    keepChanges(store, earlier.writes, found, run.writes);
    for (const { id } of run.writes) {
      const [job, before] = [store.get(JOBS, id), found.get(id) as unknown as Stored<JobRecord> | undefined];
      if (!job || !before) continue;
      renewReview(context, job, before);
      if (job.jobStatus === 'COMPLETED') settleCompletion(context, job, before);
    }
    return readAnswer(store, run);
  };
