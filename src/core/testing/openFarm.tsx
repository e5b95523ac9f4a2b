import { ApolloClient, ApolloLink } from '@apollo/client';
import { LocalState } from '@apollo/client/local-state';
import { ApolloProvider } from '@apollo/client/react';
import { renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { type ExecutionArgs, type ExecutionResult, subscribe } from 'graphql';
import { delay, from, identity, mergeMap, NEVER, Observable, of, tap, throwError } from 'rxjs';
import { onTestFinished } from 'vitest';
import { getCurrentTest } from 'vitest/suite';
import { readExtensions } from '../../../backend/context';
import { execute } from '../../../backend/execute';
import { openBackend } from '../../../backend/testing/openBackend';
import { LocationProvider, useLocationsContext } from '../currentFarm';
import { cache } from '../graphql/cache';
import { compareClocks } from '../graphql/clock';
import { lateAnswers } from '../graphql/lateAnswers';
import { sendReadings } from '../graphql/readings';
import { sendRecordKeys } from '../graphql/recordKeys';
import { noteRefusals } from '../graphql/refusals';
import { readFilesLink } from '../graphql/uploads';
import { ProfileProvider } from '../profile';

/** As in the app, where the profile may be there before the farms. */
const WithFarms = ({ children }: PropsWithChildren) => (useLocationsContext()?.userLocations ? children : null);

/** What a subscription tells, until nobody listens any more */
const listen = (question: ExecutionArgs) =>
  new Observable<ExecutionResult>((listener) => {
    const events = subscribe(question) as Promise<AsyncGenerator<ExecutionResult>>;
    void events.then(async (told) => {
      for await (const event of told) listener.next(event);
    });
    return () => void events.then((told) => told.return(undefined));
  });

/**
 * Lets each answer take a time of its own, so that they come in another order than they were asked for:
 * `ANSWER_SEED=7 npx vitest run --project components`
 */
const { ANSWER_SEED } = process.env;
const MOST_MS = 150;
let random = Number(ANSWER_SEED);
const takeTime = () => {
  random = (random * 48_271) % 0x7fffffff;
  return (MOST_MS * random) / 0x7fffffff;
};

/**
 * Signs somebody of the demo farm in, on the backend's real schema and a store of its own. `person` is the part of his
 * address before the "@". `line` makes the way to the server or back slow, cuts it, or loses what the server answers;
 * `meanwhile` is what others do while the first operation of a name is on its way. `sent` names the operations that left.
 */
export function openFarm(person?: string) {
  const { schema, context, store } = openBackend(person);
  const meanwhile: Record<string, () => unknown> = {};
  const line = { delay: 0, delayBack: 0, isCut: false, losesAnswers: false, meanwhile };
  const sent: string[] = [];
  const fail = () => throwError(() => new TypeError('Failed to fetch'));
  let isOver = false; // what is answered later would stand in the next test, in its cache or as an alert
  if (getCurrentTest()) onTestFinished(() => void (isOver = true)); // some files open one farm for all of their tests
  const wire = new ApolloLink((operation, forward) => {
    const { operationName = '' } = operation;
    sent.push(operationName);
    return of(operation).pipe(
      delay(line.delay),
      tap(() => {
        const { [operationName]: act, ...others } = line.meanwhile;
        line.meanwhile = others;
        act?.();
      }),
      mergeMap(() => (line.isCut ? fail() : forward(operation))),
      mergeMap((answer) => (line.losesAnswers ? fail() : of(answer))),
      line.delayBack || ANSWER_SEED ? delay(line.delayBack || takeTime()) : identity,
      mergeMap((answer) => (isOver ? NEVER : of(answer))),
    );
  });
  void cache.reset();
  document.body.replaceChildren(); // alerts of the test before
  const backend = new ApolloLink(({ query, variables, operationName, extensions, operationType }) => {
    const contextValue = { ...context, ...readExtensions(extensions) };
    const question = { schema, document: query, variableValues: variables, operationName, contextValue };
    return operationType === 'subscription' ? listen(question) : from(execute(question));
  });
  const link = ApolloLink.from([
    noteRefusals,
    readFilesLink,
    sendRecordKeys,
    sendReadings,
    lateAnswers(),
    compareClocks,
    wire,
    backend,
  ]);
  const client = new ApolloClient({ cache, link, localState: new LocalState() });
  const Providers = ({ children }: PropsWithChildren) => (
    <ApolloProvider client={client}>
      <LocationProvider>
        <ProfileProvider>
          <WithFarms>{children}</WithFarms>
        </ProfileProvider>
      </LocationProvider>
    </ApolloProvider>
  );
  return { Providers, store, context, line, sent, client };
}

/** Runs a hook on the demo farm, once farm and profile are there: `result.current` is what it gives now. */
export async function openHook<Result>(useHook: () => Result, person?: string) {
  const { Providers, ...farm } = openFarm(person);
  const { result } = renderHook(useHook, { wrapper: Providers });
  await waitFor(() => {
    if (!result.current) throw new Error('The farm is not open yet');
  });
  return { ...farm, result };
}
