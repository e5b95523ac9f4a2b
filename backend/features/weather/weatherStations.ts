import type { WeatherStation, WeatherStationSensorData, WeatherStationUnit } from '../../schema/types';
import { kind, type Stored } from '../../store/store';

/** A station of an account at one of the providers. */
export interface WeatherStationRecord extends Omit<WeatherStation, 'id'> {
  farmId: string;
  account: string;
}

export const WEATHER_STATIONS = kind<WeatherStationRecord>('weatherStation');

const measureIn = (unit: WeatherStationUnit) => (value: number) => ({ value, unit });
export const fahrenheit = measureIn('FAHRENHEIT');
export const milesPerHour = measureIn('MILES_PER_HOUR');
export const millimeters = measureIn('MILLIMETERS');
const centibars = measureIn('CENTIBARS');
const inchesOfMercury = measureIn('INCHES_OF_MERCURY');

/** A mild morning after rain, as a station with every sensor sees it. */
export const ALL_READINGS: WeatherStationSensorData = {
  air: {
    currentTemperature: fahrenheit(57.2),
    dewPoint: fahrenheit(47.9),
    feelsLike: fahrenheit(56.8),
    wetBulb: fahrenheit(51.8),
    windChill: fahrenheit(57.2),
    humidity: 71,
  },
  wind: { speedAverage: milesPerHour(6.3), speedMax: milesPerHour(11.2), direction: 210 },
  rain: {
    rainfall: { last15min: millimeters(0), last60min: millimeters(0), last24hr: millimeters(10) },
    lastRain: { amount: millimeters(4.2) },
  },
  leafAndSoil: { moisture: centibars(38), temperature: fahrenheit(54.3), leafWetness: 20 },
  barometer: { absolute: inchesOfMercury(29.4), seaLevel: inchesOfMercury(29.9) },
  other: { uvIndex: 2 },
};

/** The station as it is now: every reading has moved a little since somebody looked last. */
export function readStation(station: Stored<WeatherStationRecord>): Stored<WeatherStationRecord> {
  const { sensorData } = station;
  if (Object.keys(sensorData).length === 0) return station;
  const change = 0.99 + Math.random() / 50;
  const move = (value: number) => Math.round(value * change * 10) / 10;
  const moved = JSON.parse(JSON.stringify(sensorData), (_, value) => (typeof value === 'number' ? move(value) : value));
  return { ...station, sensorData: { ...moved, updatedAt: new Date().toISOString() } };
}
