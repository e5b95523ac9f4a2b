import { getSteadyTime } from '@/lib/steadyClock';
import { calculateDistance, type Coords } from '@/lib/geometry';
import type { Place, PositionSource } from './types';

export type Track = (Coords & { timestamp: number })[];

const toHeading = (from: Coords, to: Coords) => {
  const east = (to.longitude - from.longitude) * Math.cos((from.latitude * Math.PI) / 180);
  return ((Math.atan2(east, to.latitude - from.latitude) * 180) / Math.PI + 360) % 360;
};

/** The place on the track at a moment of it, with the speed and heading of the stretch it lies on; the last place stays. */
export function getPlaceOnTrack(track: Track, timestamp: number): Omit<Place, 'timestamp'> {
  const next = track.findIndex((place) => place.timestamp > timestamp);
  const to = track[next === -1 ? track.length - 1 : next];
  const from = track[next === -1 ? track.length - 1 : Math.max(0, next - 1)];
  const seconds = (to.timestamp - from.timestamp) / 1000;
  const share = seconds ? (timestamp - from.timestamp) / 1000 / seconds : 0;
  return {
    latitude: from.latitude + (to.latitude - from.latitude) * share,
    longitude: from.longitude + (to.longitude - from.longitude) * share,
    altitude: null,
    accuracy: 3,
    heading: seconds ? toHeading(from, to) : null,
    speed: seconds ? calculateDistance(from, to, { units: 'meters' }) / seconds : 0,
  };
}

/** Ends nearer than this to its start: it can be driven round and round. */
const ROUND_M = 50;

/** Plays a recorded track from now on, `speedUp` times as fast as it was driven. */
export function replayTrack(track: Track, speedUp = 1): PositionSource {
  const start = getSteadyTime();
  const [first, last] = [track[0], track[track.length - 1]];
  const isRound = calculateDistance(first, last, { units: 'meters' }) < ROUND_M;
  const length = isRound ? Math.max(1, last.timestamp - first.timestamp) : Infinity;
  const getCurrent = (): Place => {
    const now = getSteadyTime();
    return { ...getPlaceOnTrack(track, first.timestamp + (((now - start) * speedUp) % length)), timestamp: now };
  };
  return {
    getCurrent: async () => getCurrent(),
    async watch(receive, { intervalMs, distanceM }) {
      let last: Place | undefined;
      const tick = () => {
        const place = getCurrent();
        if (last && calculateDistance(last, place, { units: 'meters' }) < distanceM) return;
        last = place;
        receive(place);
      };
      tick();
      const timer = setInterval(tick, intervalMs);
      return () => clearInterval(timer);
    },
  };
}
