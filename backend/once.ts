import { createHash } from 'node:crypto';
import type { GraphQLFieldResolver } from 'graphql';
import { LONGEST_LINE } from '../src/lib/text';
import { requireRole } from './access';
import type { Context } from './context';
import { followCorrection, refuseLateCorrection, refuseOrphans } from './corrections';
import { badInput, notFound } from './errors';
import { FARMS } from './features/farms';
import { canSeeField, FIELDS } from './features/fields/fields';
import { jobOf } from './features/jobs/access';
import { JOBS } from './features/jobs/records';
import { canSeeNote } from './features/notes/notes';
import { FIELD_NOTES } from './features/notes/records';
import { ACCOUNTS } from './features/people/accounts';
import { refuseOvertaken } from './overtaken';
import { forgetOldRuns, isId, nameRun, RUNS, type RunRecord } from './runs';
import { keepChanges, keepJournal, takeBack, type Write } from './store/journal';
import type { Store } from './store/store';

type Resolver = GraphQLFieldResolver<unknown, Context>;

/**
 * A draft and the job that is made of it at once are one record: whoever lost the answer to the first sends the second
 * under the same key.
 */
const SAME_RECORD: Record<string, string> = { saveDraft: 'createJob' };

/** Keys that open weather stations are kept with the farm's access alone: they are gone with it. */
const leaveSecretsOut = (member: string, value: unknown) => (member === 'secret' ? undefined : value);

/** Whoever has made or changed a record may not see it any more: its key opens it no longer than its id does. */
function refuseUnseen(context: Context, id: string | undefined): void {
  const { store } = context;
  if (store.get(FARMS, id)) requireRole(context, id!);
  const [field, note, job] = [store.get(FIELDS, id), store.get(FIELD_NOTES, id), store.get(JOBS, id)];
  if (field && !canSeeField(context, field.farmId)(field)) throw notFound(FIELDS.name);
  if (note && !canSeeNote(context, note.farmId)(note)) throw notFound(FIELD_NOTES.name);
  if (job) jobOf(context, job.farmId, job.id);
}

/** The answer of a run, with its records as they are now */
function readAnswer(context: Context, { answer, writes }: RunRecord): unknown {
  const { store } = context;
  refuseUnseen(context, JSON.parse(answer)?.id);
  const kinds = new Map(writes.map((write) => [write.id, write.kind]));
  return JSON.parse(answer, (_, value) => {
    const written = kinds.get(value?.id);
    return written ? { ...value, ...store.get(written, value.id) } : value;
  });
}

/** Whether the record that a run was about, the answered one or else the first, was deleted since. */
function isGone(store: Store, { answer, writes }: RunRecord): boolean {
  const made = writes.filter(({ before }) => !before);
  const answeredId = JSON.parse(answer)?.id;
  const main = made.find(({ id }) => id === answeredId) ?? made[0];
  return main !== undefined && !store.get(main.kind, main.id);
}

const ADDRESS = ['email', 'newEmail', 'emailVerificationKey'];

/**
 * People stay who they are, with the address that they have proved or are about to: other farms may have invited them, too, and
 * would open theirs to another.
 */
const isOwn = ({ kind, before, after }: Write) =>
  kind.name !== ACCOUNTS.name || (before !== null && ADDRESS.every((member) => before[member] === after?.[member]));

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
    if (isId(recordKey) || recordKey.length > LONGEST_LINE) throw badInput('This is no key of a record');
    const { fieldName } = info;
    const maker = SAME_RECORD[fieldName] ?? fieldName;
    const name = nameRun(callerId, maker, args.locationId ?? args.accountId, recordKey, args.jobId);
    const { reaToken: _secret, ...asked } = args; // a login that was renewed in between asks for the same
    const request = JSON.stringify([fieldName, asked]);
    const input = createHash('sha256').update(request).digest('hex');

    const held = store.first(RUNS, { name });
    if (held && recordTry < held.recordTry) return readAnswer(context, held); // a later try has overtaken it
    const isThere = held && !isGone(store, held);
    if (isThere && held.input === input) return readAnswer(context, store.change(RUNS, held.id, { recordTry }));
    const earlier = isThere ? { ...held, writes: held.writes.filter(isOwn) } : undefined;

    const checked = refuseOvertaken(context);
    if (earlier) refuseLateCorrection(context, earlier.writes);
    const found = earlier && takeBack(store, earlier.writes);
    const journal = keepJournal(checked, earlier, request);
    const answer = resolve(source, args, { ...context, store: journal.store }, info) ?? null;
    const run: RunRecord = {
      name,
      recordKey,
      recordTry,
      input,
      answer: JSON.stringify(answer, leaveSecretsOut),
      ...journal.getJournal(),
    };
    const remembered: RunRecord = JSON.parse(JSON.stringify(run, leaveSecretsOut));
    if (held) store.change(RUNS, held.id, remembered);
    else {
      forgetOldRuns(store);
      store.add(RUNS, remembered);
    }
    if (!earlier || !found) return answer;
    refuseOrphans(store, earlier.writes, found);
    keepChanges(store, earlier.writes, found, run.writes);
    followCorrection(context, run.writes, found);
    return readAnswer(context, run);
  };
