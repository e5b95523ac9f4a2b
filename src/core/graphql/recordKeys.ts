import { ApolloLink } from '@apollo/client';
import { nanoid } from 'nanoid/non-secure';
import { type DoneAt, getSteadyTime, lookAtClock } from '@/lib/steadyClock';
import { noop } from '@/lib/values';
import { storage } from '@/platform/storage';
import { atSignOut } from '../auth/atSignOut';

/**
 * Names a record that is being made, from the moment its form, drawing or photo begins. The server keeps it with the
 * record: sent again after a lost answer, it means the same record.
 */
export type RecordKey = string;

export const newRecordKey = (): RecordKey => nanoid();

/** The key of what is made together with a record, each with one of its own: `keyOfPart(key, 'comment')` */
export const keyOfPart = (key: RecordKey, part: string): RecordKey => `${key}/${part}`;

/**
 * Options of the call that makes the record: `create({ variables, ...withRecordKey(key) })`. `doneAt` is for what was done
 * without a signal, and counts from then.
 */
export const withRecordKey = (recordKey: RecordKey | undefined, doneAt?: DoneAt) => ({
  context: { recordKey, doneAt },
});

const LAST_TRY = 'lastTry';
let lastTry = 0;
storage.get(LAST_TRY).then((kept) => (lastTry = Math.max(lastTry, Number(kept) || 0)), noop);
atSignOut(() => storage.remove(LAST_TRY).catch(noop));

/**
 * Rises with each try, also over a restart of the app, and where its clock is wrong and the server has not answered yet: one
 * that is overtaken on its way must not undo the next.
 */
function numberTry(): number {
  const { at, moment = at } = lookAtClock();
  lastTry = Math.max(lastTry + 1, moment);
  storage.set(LAST_TRY, `${lastTry}`).catch(noop);
  return lastTry;
}

/** In the request's `extensions`: browsers refuse a request with a header that the server doesn't list. */
export const sendRecordKeys = new ApolloLink((operation, forward) => {
  const { recordKey, doneAt } = operation.getContext() as { recordKey?: RecordKey; doneAt?: DoneAt };
  if (recordKey) operation.extensions = { ...operation.extensions, recordKey, recordTry: numberTry() };
  if (doneAt)
    operation.extensions = { ...operation.extensions, doneAt: doneAt.moment, agoMs: getSteadyTime() - doneAt.at };
  return forward(operation);
});
