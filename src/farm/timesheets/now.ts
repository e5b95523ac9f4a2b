import { getClockError } from '@/core/graphql/clock';
import { onFarm } from '@/lib/farmCalendar';
import { useCurrentDate } from '@/lib/useCurrentDate';

/** The present moment of hours. A phone whose clock is wrong must not make wrong ones, so the server's counts. */
export const getWorkTime = (device = Date.now()): Date => onFarm(device - getClockError());

/** The same, renewed every minute, and whether this device shows another time */
export function useWorkTime() {
  const shown = useCurrentDate().getTime();
  const now = getWorkTime(shown);
  return { now, isClockWrong: now.getTime() !== shown };
}
