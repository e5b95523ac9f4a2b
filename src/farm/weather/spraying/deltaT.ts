import { fahrenheitToCelsius } from '@/lib/units';
import type { WeatherStation } from '../stations';

/** Stull's approximation: degrees Celsius, for air of this temperature and humidity (per cent). */
export const estimateWetBulb = (celsius: number, humidity: number): number =>
  celsius * Math.atan(0.151977 * Math.sqrt(humidity + 8.313659)) +
  Math.atan(celsius + humidity) -
  Math.atan(humidity - 1.676331) +
  0.00391838 * humidity ** 1.5 * Math.atan(0.023101 * humidity) -
  4.686035;

type Reading = number | null | undefined;

/** How fast drops dry: dry bulb minus wet bulb. Without a wet bulb the humidity tells it, and then degrees are Celsius. */
function deltaTCalculation(dryBulb: Reading, wetBulb: Reading, humidity: Reading): number {
  if (!dryBulb) return 0;
  if (wetBulb) return dryBulb - wetBulb;
  return humidity ? dryBulb - estimateWetBulb(dryBulb, humidity) : 0;
}

/** In Celsius degrees, on imperial farms in Fahrenheit ones: 1.8 of them for each. */
export function getDeltaT(station: WeatherStation | undefined, isImperial: boolean): number {
  const { currentTemperature, wetBulb, humidity } = station?.sensorData.air ?? {};
  const [dry, wet] = [currentTemperature?.value, wetBulb?.value];
  const toCelsius = (reading: Reading) => (typeof reading === 'number' ? fahrenheitToCelsius(reading) : undefined);
  if (!isImperial) return deltaTCalculation(toCelsius(dry), toCelsius(wet), humidity);
  if (!dry || wet || !humidity) return deltaTCalculation(dry, wet, undefined);
  const celsius = fahrenheitToCelsius(dry);
  return (celsius - estimateWetBulb(celsius, humidity)) * 1.8;
}
