import type { Coordinate, JobWeather } from '../../schema/types';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const YEAR = 365.25 * DAY;

/** A wave that is highest at `peak`. */
const wave = (time: number, length: number, peak: number) => Math.cos((2 * Math.PI * (time - peak)) / length);

/** The same for the same day, and between 0 and 1. */
const chance = (day: number, what: number) => Math.abs(Math.sin(day * 12.9898 + what * 78.233) * 43758.5453) % 1;

const round = (value: number) => Math.round(value * 10) / 10;

/**
 * Stands in for the service that knows the weather of every place and hour: warmer to the south, in summer and in the
 * afternoon, with some wind, and rain now and then. Records of work and weather stations both ask it, and agree.
 */
export function weatherOf({ x, y }: Coordinate, time: number) {
  const day = Math.floor(time / DAY);
  const latitude = Math.abs(y);
  const summer = y < 0 ? 15 * DAY : 197 * DAY;
  const celsius =
    27 - 0.36 * latitude + (3 + latitude / 7) * wave(time, YEAR, summer) + 4 * wave(time, DAY, (15 - x / 15) * HOUR);
  return {
    temp: round(273.15 + celsius + 4 * chance(day, 0) - 2),
    windSpeed: round(0.8 + 3.4 * chance(day, 1)),
    windDeg: Math.round(chance(day, 2) * 359),
    rain: round(chance(day, 3) < 0.2 ? chance(day, 4) * 3 : 0),
  } satisfies JobWeather;
}
