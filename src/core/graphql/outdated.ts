import type { ApolloClient, OperationVariables } from '@apollo/client';
import { canonicalStringify } from '@apollo/client/utilities';
import { getNow } from '@/lib/farmCalendar';
import { noop, wait } from '@/lib/values';
import { isAppInFront } from '@/platform/appState';
import { atSignOut } from '../auth/atSignOut';
import { type Question, readAnew } from './pageReader';

export const nameQuestion = (operationName = '', variables: OperationVariables = {}): string =>
  `${operationName} ${canonicalStringify(variables)}`;

/** When the server has given what the app holds. They go on over restarts, so they are by its clock: this one may be set. */
const answerTimes = new Map<string, number>();
/** What was asked again since, without reaching the server */
const outdated = new Map<string, Question>();
let cutOffAt = 0;

const listeners = new Set<() => void>();
const tell = () => listeners.forEach((listener) => listener());

/** Calls when something may have become outdated, or is so no longer. */
export function onOutdated(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export const getAnswerTime = (name: string): number => answerTimes.get(name) ?? 0;

/** Whether the app shows something that it could not read again */
export const isCutOff = (): boolean => outdated.size > 0;

const TRY_AGAIN_MS = 5000;

let isCatchingUp = false;

/** Asks for all of it as soon as the server can be reached. The screens follow. */
async function catchUp(client: ApolloClient): Promise<void> {
  if (isCatchingUp) return;
  isCatchingUp = true;
  while (isCutOff()) {
    await wait(TRY_AGAIN_MS);
    for (const [name, question] of isAppInFront() ? outdated : []) {
      await readAnew(client, question).catch(noop);
      if (outdated.has(name)) break;
    }
    tell(); // time goes on, and so do people from one screen to the next
  }
  isCatchingUp = false;
}

export function noteAnswer(name: string, at = getNow().getTime()): void {
  answerTimes.set(name, at);
  if (outdated.delete(name)) tell();
}

export function noteSilence(client: ApolloClient, name: string, question: Question): void {
  if (!isCutOff()) cutOffAt = getNow().getTime();
  outdated.delete(name); // the others are tried before it
  outdated.set(name, question);
  tell();
  void catchUp(client);
}

/** Lists are read each minute: what is hardly older is as good as new. */
const YOUNG_MS = 2 * 60_000;
/** Signals come and go: the next try may reach the server. */
const SHORT_MS = TRY_AGAIN_MS - 1000;

/** They only offer choices for filters, or tell whether there is anything: read once, they are older than all that one reads. */
const CHOICES = ['GetCustomJobTypes', 'GetLocationProducts', 'GetLocationCauses', 'GetOneJob'];
const isRead = (name: string) => !CHOICES.includes(name.split(' ')[0]);

/**
 * Of when the oldest of these answers is that could not be read again; undefined where there is none. Nobody is told of a
 * short silence, unless he looks at something old.
 */
export function findOldest(names: readonly string[]): number | undefined {
  const times = names.filter((name) => outdated.has(name) && isRead(name)).map(getAnswerTime);
  if (times.length === 0) return undefined;
  const oldest = Math.min(...times);
  const now = getNow().getTime();
  return now - oldest > YOUNG_MS || now - cutOffAt > SHORT_MS ? oldest : undefined;
}

atSignOut(() => {
  answerTimes.clear();
  outdated.clear();
  tell();
});
