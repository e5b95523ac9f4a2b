import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';
import { getClockError, getSteadyTime, setClockError } from '@/lib/steadyClock';

/**
 * Each answer was written between the moment when its question left and the one when it arrived: however long it was on
 * its way, a clock that is right is never held to be wrong.
 */
export const compareClocks = new ApolloLink((operation, forward) => {
  const sentAt = getSteadyTime();
  return forward(operation).pipe(
    tap(({ extensions }) => {
      if (typeof extensions?.now !== 'number') return;
      const tookMs = getSteadyTime() - sentAt;
      const most = Date.now() - extensions.now;
      setClockError(Math.min(Math.max(getClockError() ?? 0, most - tookMs), most));
    }),
  );
});
