/** Between a position and its arrival. What is older by more, again and again, tells that the phone's clock is wrong. */
const LONGEST_WAY_MS = 60_000;

let leastAge = Infinity;

/**
 * Satellites tell the true time, and a phone's clock may be hours off: its positions would look too old, or as if they were
 * still to come. Here they get the phone's time, which everything else on it goes by. `places` arrive together.
 */
export function toPhoneTime<Place extends { timestamp: number }>(places: Place[]): Place[] {
  const latest = Math.max(...places.map(({ timestamp }) => timestamp));
  leastAge = Math.min(leastAge, Date.now() - latest);
  if (Math.abs(leastAge) <= LONGEST_WAY_MS) return places;
  return places.map((place) => ({ ...place, timestamp: place.timestamp + leastAge }));
}
