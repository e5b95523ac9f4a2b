import { ApolloLink } from '@apollo/client';
import { catchError, mergeMap, type Observable, of, tap, throwError } from 'rxjs';

/** Rises with all that the server writes: the first number with each change, the second with each new record. */
const getProgress = ({ extensions: { lastWrite = 0, lastId = 0 } = {} }: ApolloLink.Result): number =>
  (lastWrite as number) + (lastId as number);

/**
 * What was asked before a change and is answered after it may still be without it: lists and records would go back to what
 * they were. It is asked again, also where it got lost: Apollo Client gives one answer, or one failure, to all who have asked
 * the same meanwhile.
 */
export function lateAnswers(): ApolloLink {
  let lastChange = 0; // how far the server was by the time of this app's last change
  return new ApolloLink((operation, forward) => {
    if (operation.operationType === 'mutation')
      return forward(operation).pipe(tap((answer) => (lastChange = Math.max(lastChange, getProgress(answer)))));
    const ask = (): Observable<ApolloLink.Result> => {
      const known = lastChange;
      return forward(operation).pipe(
        catchError((error) => (known < lastChange ? ask() : throwError(() => error))),
        mergeMap((answer) => (known < lastChange && getProgress(answer) < lastChange ? ask() : of(answer))),
      );
    };
    return ask();
  });
}
