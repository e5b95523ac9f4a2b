import * as Location from 'expo-location';
import { replayTrack, type Track } from './replay';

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

export const toPlace = ({ coords, timestamp }: Location.LocationObject): Place => ({ ...coords, timestamp });

const deviceSource: PositionSource = {
  getCurrent: async () => toPlace(await Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.Highest })),
  async watch(receive, { intervalMs, distanceM }) {
    const options = { accuracy: Location.Accuracy.Highest, timeInterval: intervalMs, distanceInterval: distanceM };
    const subscription = await Location.watchPositionAsync(options, (location) => receive(toPlace(location)));
    return () => subscription.remove();
  },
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
