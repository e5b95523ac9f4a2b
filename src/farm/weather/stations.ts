import type * as Api from '@/core/graphql/api';
import { dateFromApiFormat } from '@/lib/dates';
import { calculateDistance, type Coords } from '@/lib/geometry';

export type WeatherStation = Api.ListWeatherStationsQuery['listWeatherStations'][number];
export type SensorData = WeatherStation['sensorData'];

/** Null for a station that doesn't know where it stands. In kilometres, or miles. */
export const getDistanceToStation = (
  { latitude, longitude }: WeatherStation,
  place: Coords,
  isImperial = false,
): number | null =>
  latitude === null || longitude === null
    ? null
    : calculateDistance(place, { latitude, longitude }, { units: isImperial ? 'miles' : 'kilometers' });

function findClosest(stations: readonly WeatherStation[], place: Coords): WeatherStation | undefined {
  let [closest, shortest]: [WeatherStation | undefined, number] = [undefined, Infinity];
  for (const station of stations) {
    const distance = getDistanceToStation(station, place) ?? Infinity;
    if (distance < shortest) [closest, shortest] = [station, distance];
  }
  return closest;
}

/** Some stations report once an hour. One that has been silent for longer than this knows nothing about the weather now. */
const SILENT_AFTER_MS = 3 * 3_600_000;

export const isSilent = ({ updatedAt }: SensorData, now: Date): boolean =>
  !!updatedAt && now.getTime() - dateFromApiFormat(updatedAt).getTime() > SILENT_AFTER_MS;

/** Temperature and either humidity or wet bulb: enough to know the delta T. A sensor that says 0 is broken. */
export function isWeatherStationHasDeltaT({ sensorData: { air } }: WeatherStation): boolean {
  return Boolean(air?.currentTemperature?.value && (air.humidity || air.wetBulb?.value));
}

/** The stations to ask about spraying: each sensor may stand on another one. */
export function findClosestStations(stations: readonly WeatherStation[], place: Coords, now: Date) {
  const talking = stations.filter(({ sensorData }) => !isSilent(sensorData, now));
  return {
    deltaTClosestWeatherStation: findClosest(talking.filter(isWeatherStationHasDeltaT), place),
    windClosestWeatherStation: findClosest(
      talking.filter(({ sensorData }) => sensorData.wind?.speedAverage?.value != null), // 0 is a calm
      place,
    ),
  };
}
