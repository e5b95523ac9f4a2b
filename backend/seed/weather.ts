import { WEATHER_ACCESS } from '../features/weather/weather';
import {
  ALL_READINGS,
  fahrenheit,
  WEATHER_STATIONS,
  type WeatherStationRecord,
} from '../features/weather/weatherStations';
import type { Store } from '../store/store';
import { toCoordinate, type Place } from './land';

type Readings = WeatherStationRecord['sensorData'];

/** The first one has every sensor, each of the others lacks what a real one may lack. None hides a field's name. */
const STATIONS: [type: 'WEATHER_LINK' | 'SENCROP', name: string, place: Place, readings: Readings][] = [
  ['WEATHER_LINK', 'Solberg', [632, 615], ALL_READINGS],
  ['WEATHER_LINK', 'Wind mast', [1180, 850], { wind: ALL_READINGS.wind }],
  ['WEATHER_LINK', 'New station', [180, 60], {}],
  [
    'SENCROP',
    'Orchard',
    [300, 330],
    { air: { currentTemperature: fahrenheit(57.2), wetBulb: fahrenheit(50.5), dewPoint: fahrenheit(46.8) } },
  ],
  ['SENCROP', 'Broken sensor', [1200, 340], { air: { currentTemperature: fahrenheit(0), humidity: 74 } }],
];

const ACCOUNTS = { WEATHER_LINK: 'demo-api-key', SENCROP: 'stations@tillora.example' };

export function addWeatherStations(store: Store, farmId: string): void {
  store.add(WEATHER_ACCESS, {
    farmId,
    provider: 'WEATHER_LINK',
    account: ACCOUNTS.WEATHER_LINK,
    secret: 'demo-api-secret',
  });
  store.add(WEATHER_ACCESS, { farmId, provider: 'SENCROP', account: ACCOUNTS.SENCROP });
  for (const [type, stationName, place, sensorData] of STATIONS) {
    const { x: longitude, y: latitude } = toCoordinate(place);
    store.add(WEATHER_STATIONS, {
      farmId,
      type,
      account: ACCOUNTS[type],
      stationName,
      latitude,
      longitude,
      sensorData,
    });
  }
}
