import type { WeatherStation, WeatherStationSensorData, WeatherStationUnit } from '../../schema/types';
import { kind, type Stored } from '../../store/store';
import { weatherOf } from './climate';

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

const KELVIN_OF_MORNING = 287.15;
const WIND_OF_MORNING = 2.8;
const round = (value: number) => Math.round(value * 10) / 10;

/**
 * The station as it is now. What it holds was read on one mild morning: since then it got as much warmer or colder, and
 * more or less windy, as records of work there say. A sensor that says 0 is broken, and stays so.
 */
export function readStation(station: Stored<WeatherStationRecord>): Stored<WeatherStationRecord> {
  const { sensorData, longitude, latitude } = station;
  if (Object.keys(sensorData).length === 0) return station;
  const now = weatherOf({ x: longitude ?? 0, y: latitude ?? 0 }, Date.now());
  const follow = (_: string, reading: any) => {
    if (!reading?.value) return reading;
    if (reading.unit === 'FAHRENHEIT') return fahrenheit(round(reading.value + (now.temp - KELVIN_OF_MORNING) * 1.8));
    if (reading.unit === 'MILES_PER_HOUR')
      return milesPerHour(round((reading.value * now.windSpeed) / WIND_OF_MORNING));
    return reading;
  };
  const readings = JSON.parse(JSON.stringify(sensorData), follow);
  return { ...station, sensorData: { ...readings, updatedAt: new Date().toISOString() } };
}
