import * as Location from 'expo-location';
import { API_HOST, REPLAY_SPEED, REPLAY_TRACK } from '../settings';
import { getLastKnown } from './getLastKnown';
import { toPhoneTime } from './phoneTime';
import { PRECISE } from './precise';
import { replayTrack, type Track } from './replay';
import { toPlace } from './toPlace';
import type { Place, PositionSource, WatchOptions } from './types';
import { watchDevice } from './watchDevice';

export { toPhoneTime, toPlace };
export type { Place, WatchOptions };

const deviceSource: PositionSource = {
  getCurrent: async () => toPlace(await Location.getCurrentPositionAsync(PRECISE)),
  watch: (receive, options) => watchDevice((place) => receive(toPhoneTime([place])[0]), options),
};

let isReplay = false;
let source: Promise<PositionSource> = Promise.resolve(deviceSource);

/** Then nobody has to allow anything. */
export const isReplayingPositions = () => isReplay;

/** From now on the positions come from a recorded track: a job can be run at a desk. Without a track, from the device. */
export function replayPositions(track?: Track | Promise<Track>, speedUp?: number): void {
  isReplay = track !== undefined;
  source = Promise.resolve(track).then((known) => (known ? replayTrack(known, speedUp) : deviceSource));
}
// In the browser's console: tilloraReplay([{ latitude, longitude, timestamp }, …], 10)
Object.assign(globalThis, { tilloraReplay: replayPositions });

/**
 * From the start with `/?replay=/tracks/storaakeren.json&speed=10` in the address. Only on one's own machine: no link may
 * lead a real job astray. Elsewhere, and on phones, the build's settings name the track.
 */
const { hostname = '', search = '' } = globalThis.location ?? {};
const asked = new URLSearchParams(['localhost', '127.0.0.1'].includes(hostname) ? search : '');
const address = asked.get('replay') || REPLAY_TRACK;
if (address) {
  const track = fetch(new URL(address, API_HOST)).then((answer) => answer.json() as Promise<Track>);
  replayPositions(track, Number(asked.get('speed') || REPLAY_SPEED));
}

export const position: PositionSource & { getLastKnown: () => Promise<Place | null> } = {
  getCurrent: async () => (await source).getCurrent(),
  /** At once, without looking for satellites; null where the device knows none. */
  getLastKnown: async () => (isReplay ? (await source).getCurrent() : getLastKnown()),
  watch: async (receive, options) => (await source).watch(receive, options),
};
