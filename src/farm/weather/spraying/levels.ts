import type { TextKey } from '@/i18n';
import { milePerHourToFtPerSecond, milePerHourToMetersPerSecond } from '@/lib/units';
import { COLOR_DELTA_MARGINAL, COLOR_DELTA_PREFERRED, COLOR_DELTA_UNSUITABLE, COLOR_WHITE_70 } from '@/ui/theme';
import { isWeatherStationHasDeltaT, type WeatherStation } from '../stations';
import { getDeltaT } from './deltaT';

/** From here up to the level before it in its list */
type SprayingLevel = { from: number; message: TextKey; color: string };

const DELTA_T = 'jobs.jobsRunning.sprayingWarnings.deltaT';
const WIND = 'jobs.jobsRunning.sprayingWarnings.wind';

/** What the weather means for spraying, from the highest readings to the lowest. */
const SPRAYING_WARNINGS_WEATHER_BOUNDARIES: Record<string, SprayingLevel[]> = {
  deltaTInCelsius: [
    { from: 12.1, message: `${DELTA_T}.unsuitable`, color: COLOR_DELTA_UNSUITABLE },
    { from: 10.1, message: `${DELTA_T}.unsuitableForFine`, color: COLOR_DELTA_MARGINAL },
    { from: 8.1, message: `${DELTA_T}.sprayWithCaution`, color: COLOR_DELTA_MARGINAL },
    { from: 2, message: `${DELTA_T}.allClear`, color: COLOR_DELTA_PREFERRED },
    { from: 0, message: `${DELTA_T}.sprayWithCaution`, color: COLOR_DELTA_MARGINAL },
    { from: -Infinity, message: `${DELTA_T}.unsuitable`, color: COLOR_DELTA_UNSUITABLE },
  ],
  deltaTInFahrenheit: [
    { from: 21.6, message: `${DELTA_T}.unsuitable`, color: COLOR_DELTA_UNSUITABLE },
    { from: 14.5, message: `${DELTA_T}.sprayWithCaution`, color: COLOR_DELTA_MARGINAL },
    { from: 3.6, message: `${DELTA_T}.allClear`, color: COLOR_DELTA_PREFERRED },
    { from: 0, message: `${DELTA_T}.sprayWithCaution`, color: COLOR_DELTA_MARGINAL },
    { from: -Infinity, message: `${DELTA_T}.unsuitable`, color: COLOR_DELTA_UNSUITABLE },
  ],
  windInMetersPerSecond: [
    { from: 5.1, message: `${WIND}.unsuitable`, color: COLOR_DELTA_UNSUITABLE },
    { from: 3.4, message: `${WIND}.increasedRisk`, color: COLOR_DELTA_MARGINAL },
    { from: 1.6, message: `${WIND}.ideal`, color: COLOR_DELTA_PREFERRED },
    { from: 0.5, message: `${WIND}.acceptable`, color: COLOR_DELTA_PREFERRED },
    { from: -Infinity, message: `${WIND}.avoid`, color: COLOR_DELTA_PREFERRED },
  ],
};

const { deltaTInCelsius, deltaTInFahrenheit, windInMetersPerSecond } = SPRAYING_WARNINGS_WEATHER_BOUNDARIES;

export const getDeltaTLevels = (isImperial: boolean) => (isImperial ? deltaTInFahrenheit : deltaTInCelsius);

/** A number and what it means; null where nothing measures it */
export type Warning = Omit<SprayingLevel, 'from'> & { value: number | null };

const UNKNOWN: Warning = { value: null, message: 'labels.notApplicable', color: COLOR_WHITE_70 };

const judge = (levels: SprayingLevel[], reading: number): Omit<Warning, 'value'> =>
  levels.find(({ from }) => reading >= from)!;

export function getDeltaTWarning(station: WeatherStation | undefined, isImperial: boolean): Warning {
  if (!station || !isWeatherStationHasDeltaT(station)) return UNKNOWN;
  const value = getDeltaT(station, isImperial);
  return { ...judge(getDeltaTLevels(isImperial), value), value };
}

/** In metres per second, on imperial farms in feet per second. A calm has no verdict. */
export function getWindWarning(station: WeatherStation | undefined, isImperial: boolean): Warning {
  const milesPerHour = station?.sensorData.wind?.speedAverage?.value;
  if (!milesPerHour) return { ...UNKNOWN, value: milesPerHour ?? null };
  const speed = milePerHourToMetersPerSecond(milesPerHour);
  const value = isImperial ? milePerHourToFtPerSecond(milesPerHour) : speed;
  return { ...judge(windInMetersPerSecond, speed), value };
}
