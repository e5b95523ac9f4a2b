import type { ValueScale } from '@/ui/charts/scales';
import { estimateWetBulb } from './deltaT';
import { getDeltaTLevels } from './levels';

/** Per cent */
export const [MIN_HUMIDITY, MAX_HUMIDITY] = [10, 100];
const HUMIDITIES = Array.from({ length: 91 }, (_, step) => MIN_HUMIDITY + step);
const HOTTEST = 50;
/** Scales can't place infinity. */
const FAR_OFF = 1000;

/** The degrees Celsius at which air of this humidity reaches a delta T: it rises evenly with the temperature. */
function findTemperature(deltaT: number, humidity: number): number {
  const [coldest, hottest] = [0, HOTTEST].map((celsius) => celsius - estimateWetBulb(celsius, humidity));
  return hottest > deltaT ? (HOTTEST * (deltaT - coldest)) / (hottest - coldest) : FAR_OFF;
}

/**
 * What the air means for spraying, at each temperature (`x`, in the farm's degrees) and humidity (`y`). Each zone begins
 * at the left edge and lies over the ones before it.
 */
export function getDeltaTZones(isImperial: boolean, x: ValueScale, y: ValueScale): { color: string; path: string }[] {
  const [left, right] = x.range();
  const findEnd = (limit: number, humidity: number) => {
    const degrees = isImperial ? findTemperature(limit / 1.8, humidity) * 1.8 + 32 : findTemperature(limit, humidity);
    return Math.min(Math.max(x(degrees), left), right);
  };
  // Below zero there is only noise: no air is wetter than wet.
  const levels = getDeltaTLevels(isImperial).filter(({ from }) => from >= 0);
  return levels.map(({ color }, index) => {
    const limit = index === 0 ? Infinity : levels[index - 1].from;
    const ends = HUMIDITIES.map((humidity) => `L${findEnd(limit, humidity).toFixed(1)} ${y(humidity).toFixed(1)}`);
    return { color, path: `M${left} ${y(MIN_HUMIDITY)}${ends.join('')}H${left}Z` };
  });
}
