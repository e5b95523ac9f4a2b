import { ApolloLink, type OperationVariables } from '@apollo/client';
import { ServerError } from '@apollo/client/errors';
import { print } from 'graphql';
import { Observable, tap } from 'rxjs';
import { noop } from '@/lib/values';
import { keptFiles } from '@/platform/files';
import { readOwner } from '../auth/idToken';
import { type KeptAnswer, readRegister } from './answerFiles';
import { cache } from './cache';
import { keepAnswer, keepSoon, KEPT } from './keepAnswers';
import { isCutOff, nameQuestion, noteAnswer, noteSilence } from './outdated';
import type { Question } from './pageReader';

async function find(name: string, { query }: Question): Promise<{ data: object; at: number } | undefined> {
  const register = await readRegister();
  const file = register?.files[name];
  if (!file || register.owner !== (await readOwner())) return undefined;
  const answer = JSON.parse((await keptFiles.read(file.key)) ?? 'null') as KeptAnswer | null;
  // An earlier version of the app asked for something else.
  return answer?.document === print(query) ? { data: answer.data, at: file.at } : undefined;
}

/** On a weak signal people see after this time what the device has, until the answer is there. */
const LONGEST_WAIT_MS = 5000;
/** The same, once they have waited in vain. Where the line works again, nothing old flashes up before the answer. */
const SHORT_WAIT_MS = 500;

const TOO_MANY_REQUESTS = 429;
/** Else a proxy on the way has refused, with a page of its own or because too many ask: what the server has is unknown. */
const isRefusedByServer = (error: unknown): boolean =>
  ServerError.is(error) &&
  error.statusCode < 500 &&
  error.statusCode !== TOO_MANY_REQUESTS &&
  !error.response.headers.get('content-type')?.startsWith('text/html');

const isLaterPage = ({ pageInput, page = pageInput }: OperationVariables): boolean => page?.offset > 0;

/**
 * Where the server can't be reached, its last answer stands in for it: what the app holds stays, and is noted as outdated;
 * what it doesn't hold, as after a start in a dead spot, comes from the device.
 *
 * A question may name the list that it reads a part of, or more than its first page: `context: { list: variables }`. The
 * cache gives the whole list to whoever asks for its first page, so that stands for all.
 */
export const lastAnswers = new ApolloLink((operation, forward) => {
  const { operationName = '', operationType, query, client } = operation;
  if (operationType !== 'query') return forward(operation).pipe(tap(() => void keepSoon())); // it may change what is kept
  const { mustBeNew, list: variables = operation.variables } = operation.getContext();
  const question: Question = { query, variables };
  const name = nameQuestion(operationName, variables);
  const isPart = isLaterPage(operation.variables);
  const isKept = KEPT.includes(operationName) && !isPart;

  return new Observable((listener) => {
    let isShown = false;
    const isHeld = cache.readQuery(question) !== null; // and newer than what lies on the device
    const showLast = async () => {
      if (isHeld) return noteSilence(client, name, question);
      const last = isKept && !mustBeNew ? await find(name, question).catch(noop) : undefined;
      if (!last || listener.closed) return;
      isShown = true;
      const held = cache.readQuery<object>(question); // whoever has asked at the same time has brought it by now
      if (!held) noteAnswer(name, last.at);
      noteSilence(client, name, question);
      listener.next({ data: (held ?? last.data) as ApolloLink.Result['data'] });
    };
    const patience = setTimeout(() => void showLast(), !isHeld && isCutOff() ? SHORT_WAIT_MS : LONGEST_WAIT_MS);
    const asking = forward(operation).subscribe({
      next(answer) {
        clearTimeout(patience);
        if (!isPart) noteAnswer(name);
        if (isKept) keepAnswer(name, question);
        else void keepSoon();
        listener.next(answer);
      },
      async error(error) {
        clearTimeout(patience);
        if (isRefusedByServer(error)) noteAnswer(name);
        else if (!isShown) await showLast();
        if (isShown) listener.complete();
        else listener.error(error);
      },
      complete: () => listener.complete(),
    });
    return () => {
      clearTimeout(patience);
      asking.unsubscribe();
    };
  });
});
