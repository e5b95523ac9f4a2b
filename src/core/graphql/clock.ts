import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';
import { setClockError } from '@/lib/farmCalendar';

/** Less than that is no clock that is wrong. */
const TOLERANCE_MS = 3 * 60_000;

/** How far this device's clock is ahead of the server's, as far as the answers prove it */
let aheadMs = 0;

/**
 * Each answer was written between the moment when its question left and the one when it arrived: however long it was on
 * its way, a clock that is right is never held to be wrong.
 */
export const compareClocks = new ApolloLink((operation, forward) => {
  const sentAt = Date.now();
  return forward(operation).pipe(
    tap(({ extensions }) => {
      if (typeof extensions?.now !== 'number') return;
      const [least, most] = [sentAt - extensions.now, Date.now() - extensions.now];
      if (least <= most) aheadMs = Math.min(Math.max(aheadMs, least), most); // else it was set meanwhile
      setClockError(Math.abs(aheadMs) > TOLERANCE_MS ? aheadMs : 0);
    }),
  );
});
