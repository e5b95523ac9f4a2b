import * as Location from 'expo-location';
import { replayTrack, type Track } from './replay';
import { toPlace } from './toPlace';
import { watchDevice } from './watchDevice';

export { toPlace };

/** Where the device is; speed in metres per second, heading in degrees, time in milliseconds since 1970. */
export type Place = {
  latitude: number;
  longitude: number;
  altitude: number | null;
  accuracy: number | null;
  heading: number | null;
  speed: number | null;
  timestamp: number;
};
export type WatchOptions = { intervalMs: number; distanceM: number };
type Stop = () => void;

export type PositionSource = {
  getCurrent: () => Promise<Place>;
  watch: (receive: (place: Place) => void, options: WatchOptions) => Promise<Stop>;
};

const deviceSource: PositionSource = {
  getCurrent: async () => toPlace(await Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.Highest })),
  watch: watchDevice,
};

let source = deviceSource;

/** From now on the positions come from a recorded track: a job can be run at a desk. Without a track, from the device. */
export const replayPositions = (track?: Track, speedUp?: number): void => {
  source = track ? replayTrack(track, speedUp) : deviceSource;
};
// In the browser's console: tilloraReplay([{ latitude, longitude, timestamp }, …], 10)
Object.assign(globalThis, { tilloraReplay: replayPositions });

export const position: PositionSource = {
  getCurrent: () => source.getCurrent(),
  watch: (receive, options) => source.watch(receive, options),
};
