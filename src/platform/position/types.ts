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
