import { getSetMs, getSteadyTime } from '@/lib/steadyClock';

/** Between a position and its arrival. What is older by more, again and again, tells that the phone's clock is wrong. */
const LONGEST_WAY_MS = 60_000;

let leastAge = Infinity;
let setMs = 0;

/**
 * Satellites tell the true time, and a phone's clock may be hours off: its positions would look too old, or as if they were
 * still to come. Here they get the phone's steady time, which everything else on it goes by. `places` arrive together.
 */
export function toPhoneTime<Place extends { timestamp: number }>(places: Place[]): Place[] {
  const latest = Math.max(...places.map(({ timestamp }) => timestamp));
  if (setMs !== getSetMs()) [setMs, leastAge] = [getSetMs(), Infinity]; // browsers give positions the time that is set
  leastAge = Math.min(leastAge, getSteadyTime() - latest);
  if (Math.abs(leastAge) <= LONGEST_WAY_MS) return places;
  return places.map((place) => ({ ...place, timestamp: place.timestamp + leastAge }));
}
