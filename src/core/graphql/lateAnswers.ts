import { ApolloLink } from '@apollo/client';
import { catchError, mergeMap, type Observable, of, tap, throwError } from 'rxjs';

/** The server's latest write by the time of this app's last change */
let lastChange = 0;

const getLastWrite = ({ extensions }: ApolloLink.Result): number => (extensions?.lastWrite as number | undefined) ?? 0;

/**
 * What was asked before a change and is answered after it may still be without it: lists and records would go back to what
 * they were. It is asked again, also where it got lost: Apollo Client gives one answer, or one failure, to all who have asked
 * the same meanwhile.
 */
export const lateAnswers = new ApolloLink((operation, forward) => {
  if (operation.operationType === 'mutation')
    return forward(operation).pipe(tap((answer) => (lastChange = Math.max(lastChange, getLastWrite(answer)))));
  const ask = (): Observable<ApolloLink.Result> => {
    const known = lastChange;
    return forward(operation).pipe(
      catchError((error) => (known < lastChange ? ask() : throwError(() => error))),
      mergeMap((answer) => (known < lastChange && getLastWrite(answer) < lastChange ? ask() : of(answer))),
    );
  };
  return ask();
});
