import { useEffect, useRef, useState } from 'react';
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

type DateObservable = { subscribe: (receiver: (now: number) => void) => () => void };

/** Offered to clocks: tells its one receiver the time at once and then every second while `active`, without redrawing the screen. */
export function useCurrentDateObservable(active = true): DateObservable {
  const receiver = useRef<((now: number) => void) | null>(null);
  const [observable] = useState<DateObservable>(() => ({
    subscribe(next) {
      receiver.current = next;
      next(Date.now());
      return () => {
        if (receiver.current === next) receiver.current = null;
      };
    },
  }));
  useEffect(() => {
    if (!active) return undefined;
    const timer = setInterval(() => receiver.current?.(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [active]);
  return observable;
}
