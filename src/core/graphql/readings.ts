import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

/** A record that is read to be changed: its id, and the number of the server's latest write by then, once they are known */
export interface Reading {
  id?: string;
  lastWrite?: number;
}

/** Those whose change has not left yet. See `changeLatest`. */
export const readings = new Set<Reading>();

/** In the request's `extensions`, too: from which state of a record a change was made. */
export const sendReadings = new ApolloLink((operation, forward) => {
  const { operationType, variables } = operation;
  if (operationType === 'mutation') {
    const sent = readings.size > 0 ? JSON.stringify(variables) : '';
    const reading = [...readings].find(({ id }) => id && sent.includes(`"${id}"`)); // wherever it names the record
    if (!reading) return forward(operation);
    readings.delete(reading); // what else the save sends follows its own change
    operation.extensions = { ...operation.extensions, madeFrom: { [reading.id!]: reading.lastWrite } };
    return forward(operation);
  }
  const waiting = [...readings].filter(({ id }) => !id);
  return forward(operation).pipe(
    tap(({ extensions }) => {
      if (typeof extensions?.lastWrite !== 'number') return;
      // Other questions may be on their way, too: the oldest answer is on the safe side.
      for (const reading of waiting)
        reading.lastWrite = Math.min(reading.lastWrite ?? extensions.lastWrite, extensions.lastWrite);
    }),
  );
});
