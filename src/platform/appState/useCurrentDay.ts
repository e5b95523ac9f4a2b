import { useEffect, useState } from 'react';
import { dayToApiFormat } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { TIMERS_MAX_TIMEOUT } from '@/lib/useCurrentDate';
import { onAppStateChange } from '.';

const getDay = () => dayToApiFormat(getNow());

/**
 * The current day, such as "2024-05-03". Apps stay open for weeks, and the compiler would keep what `getNow` said first.
 * With an interval of 0 no midnight changes it before the app is left and comes back to the front.
 */
export function useCurrentDay(interval = TIMERS_MAX_TIMEOUT): string {
  const [day, setDay] = useState(getDay);
  useEffect(() => {
    const look = () => setDay(getDay());
    const stopWatching = onAppStateChange(look);
    const timer = interval > 0 ? setInterval(look, interval) : undefined;
    return () => {
      stopWatching();
      clearInterval(timer);
    };
  }, [interval]);
  return day;
}
