import { useEffect, useState } from 'react';
import { getNow } from './farmCalendar';

export const TIMERS_MAX_TIMEOUT = 60_000;

/** The current date, renewed every minute while the screen is shown. An interval of 0 never renews it. */
export function useCurrentDate(interval = TIMERS_MAX_TIMEOUT): Date {
  const [date, setDate] = useState(() => getNow());
  useEffect(() => {
    if (interval === 0) return undefined;
    const timer = setInterval(() => setDate(getNow()), interval);
    return () => clearInterval(timer);
  }, [interval]);
  return date;
}
