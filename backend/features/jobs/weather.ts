import { readMoment } from '../../days';
import type { JobWeather } from '../../schema/types';
import type { Store } from '../../store/store';
import { fieldsOfJob } from './fields';
import type { JobRecord } from './records';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const YEAR = 365.25 * DAY;

/** A wave that is highest at `peak`. */
const wave = (time: number, length: number, peak: number) => Math.cos((2 * Math.PI * (time - peak)) / length);

/** The same for the same day, and between 0 and 1. */
const chance = (day: number, what: number) => Math.abs(Math.sin(day * 12.9898 + what * 78.233) * 43758.5453) % 1;

/**
 * Stands in for the service that knows the weather of every place and hour: warmer to the south, in summer and in the
 * afternoon, with some wind, and rain now and then.
 */
export function weatherAt(store: Store, job: JobRecord, moment: string): JobWeather | null {
  const place = fieldsOfJob(store, job)[0]?.geometry[0]?.[0];
  if (!place) return null;
  const time = readMoment(moment);
  const day = Math.floor(time / DAY);
  const latitude = Math.abs(place.y);
  const summer = place.y < 0 ? 15 * DAY : 197 * DAY;
  const celsius =
    27 -
    0.36 * latitude +
    (3 + latitude / 7) * wave(time, YEAR, summer) +
    4 * wave(time, DAY, (15 - place.x / 15) * HOUR);
  const rain = chance(day, 3) < 0.2 ? chance(day, 4) * 3 : 0;
  return {
    temp: round(273.15 + celsius + 4 * chance(day, 0) - 2),
    windSpeed: round(0.8 + 3.4 * chance(day, 1)),
    windDeg: Math.round(chance(day, 2) * 359),
    rain: round(rain),
  };
}

const round = (value: number) => Math.round(value * 10) / 10;
