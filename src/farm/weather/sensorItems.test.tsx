import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { useLocationsContext } from '@/core/currentFarm';
import { openFarm, openHook } from '@/core/testing/openFarm';
import { type Place, position } from '@/platform/position';
import { FARMS } from '../../../backend/features/farms';
import { milesPerHour, WEATHER_STATIONS } from '../../../backend/features/weather/weatherStations';
import { useClosestWeatherStations } from './data';
import { useWeatherStationSensorItems } from './sensorItems';
import { findClosestStations, type SensorData, type WeatherStation } from './stations';

const measured = (value: number, unit: 'CENTIBARS' | null = null) => ({ value, unit });
const readings = {
  rain: { rainfall: { last24hr: measured(12.7) }, lastRain: { amount: measured(10) } },
  wind: { speedAverage: measured(10), speedMax: measured(0) },
  air: { currentTemperature: measured(68), dewPoint: measured(50), humidity: 100 },
  leafAndSoil: { moisture: measured(60, 'CENTIBARS'), temperature: measured(70), leafWetness: 20 },
} as SensorData;

async function readItems(areaUnit: 'HECTARE' | 'ACRES', sensorData?: SensorData) {
  const { Providers, store } = openFarm();
  for (const { id } of store.find(FARMS)) store.change(FARMS, id, { areaUnit });
  const { result } = renderHook(
    () => ({ items: useWeatherStationSensorItems(sensorData), farm: useLocationsContext()?.userLocation }),
    { wrapper: Providers },
  );
  await waitFor(() => expect(result.current?.farm).toBeDefined());
  return result.current.items.map(({ title, value, unit }) => `${title}: ${value} ${unit}`);
}

const METRIC = [
  'Last 24 hours: 12.7 mm',
  'Last rain: 10 mm',
  'Average wind speed: 4.5 m/s',
  'Max wind speed: undefined m/s',
  'Air temperature: 20 °C',
  'Dew point: 10 °C',
  'Soil moisture 20 cm: 60 cb',
  'Soil temperature 20 cm: 21.1 °C',
  'Leaf wetness: 20 %',
  'Relative air humidity: 100 %',
];
const IMPERIAL = [
  'Last 24 hours: 0.5 in',
  'Last rain: 0.4 in',
  'Average wind speed: 10 mi/h',
  'Max wind speed: undefined mi/h',
  'Air temperature: 68 °F',
  'Dew point: 50 °F',
  'Soil moisture 8 inches: 60 cb',
  'Soil temperature 8 inches: 70 °F',
  'Leaf wetness: 20 %',
  'Relative air humidity: 100 %',
];

test.each([
  ['HECTARE', METRIC],
  ['ACRES', IMPERIAL],
] as const)('readings are written as on a farm of %s, and keep their zeros', async (areaUnit, items) => {
  expect(await readItems(areaUnit, readings)).toEqual(items);
});

test('soil moisture without a unit is a share of water', async () => {
  const items = await readItems('HECTARE', { leafAndSoil: { moisture: measured(31) } } as SensorData);
  expect(items).toContain('Soil moisture 20 cm: 31 %');
});

test('the nearest station with the sensor that is asked for, the first one of equals, and none that is silent', () => {
  const station = (id: string, latitude: number | null, sensorData: object) =>
    ({ id, latitude, longitude: 11, sensorData }) as WeatherStation;
  const air = { air: { currentTemperature: measured(68), humidity: 40 } };
  const wind = { wind: { speedAverage: measured(5) } };
  const stations = [
    station('lost', null, { ...air, ...wind }),
    station('far', 61, { ...air, ...wind }),
    station('thermometer alone', 60, { air: { currentTemperature: measured(68) } }),
    station('calm, with a broken thermometer', 60, {
      air: { currentTemperature: measured(0), humidity: 40 },
      wind: { speedAverage: measured(0) },
    }),
    station('silent', 60, { ...air, ...wind, updatedAt: '2026-05-12T08:00:00' }),
    station('air', 60.1, air),
    station('air too', 60.1, air),
  ];
  const find = (list: WeatherStation[]) => {
    const closest = findClosestStations(list, { latitude: 60, longitude: 11 }, new Date('2026-05-12T11:30:00Z'));
    return [closest.deltaTClosestWeatherStation?.id, closest.windClosestWeatherStation?.id];
  };
  expect(find(stations)).toEqual(['air', 'calm, with a broken thermometer']);
  expect(find(stations.slice(2, 3))).toEqual([undefined, undefined]);
});

test('wind that rises during a spraying is told', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  onTestFinished(() => void vi.useRealTimers());
  const { result, store } = await openHook(() => ({ station: useClosestWeatherStations().windClosestWeatherStation }));
  const getWind = () => result.current.station?.sensorData.wind?.speedAverage?.value;
  await waitFor(() => expect(getWind()).toBeGreaterThan(0));
  const before = getWind()!;
  for (const { id } of store.find(WEATHER_STATIONS))
    store.change(WEATHER_STATIONS, id, { sensorData: { wind: { speedAverage: milesPerHour(30) } } });
  await act(() => vi.advanceTimersByTimeAsync(10 * 60_000));
  await waitFor(() => expect(getWind()).toBeGreaterThan(4 * before));
});

test('on the way from the yard to a field, the wind there takes the place of the one at home', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const asked = vi.spyOn(position, 'getCurrent').mockRejectedValueOnce(new Error('No satellites in the shed'));
  onTestFinished(() => void [vi.useRealTimers(), asked.mockRestore()]);
  const { result, store } = await openHook(() => ({ station: useClosestWeatherStations().windClosestWeatherStation }));
  for (const stationName of ['Solberg', 'Wind mast']) {
    const { latitude, longitude } = store.first(WEATHER_STATIONS, { stationName })!;
    asked.mockResolvedValue({ latitude, longitude } as Place);
    await act(() => vi.advanceTimersByTimeAsync(5 * 60_000));
    await waitFor(() => expect(result.current.station?.stationName).toBe(stationName));
  }
});
