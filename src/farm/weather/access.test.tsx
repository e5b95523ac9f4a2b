import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openHook } from '@/core/testing/openFarm';
import { WEATHER_ACCESS } from '../../../backend/features/weather/weather';
import { useGetConnectedWeatherStationProviders, useStationAccess } from './access';
import { useWeatherStations } from './data';

async function openAccess(type: Parameters<typeof useStationAccess>[0]) {
  const { result, store, ...farm } = await openHook(() => ({
    access: useStationAccess(type),
    stations: useWeatherStations().data?.listWeatherStations,
    providers: useGetConnectedWeatherStationProviders().providers,
  }));
  await waitFor(() => expect([result.current.providers, result.current.stations]).not.toContain(undefined));
  const accounts = () => store.find(WEATHER_ACCESS, { provider: type }).map(({ account }) => account);
  return { ...farm, result, store, accounts };
}

test('a new access takes the place of all stored ones, and the map follows', async () => {
  const { result, store, accounts } = await openAccess('WEATHER_LINK');
  const [{ farmId }] = store.find(WEATHER_ACCESS);
  store.add(WEATHER_ACCESS, { farmId, provider: 'WEATHER_LINK', account: 'second' }); // from another device
  expect(result.current.access.stored).toMatchObject([{ values: ['demo-api-key', 'demo-api-secret'] }]);

  await result.current.access.connect(['new key', 'secret']);
  expect(accounts()).toEqual(['new key']);
  await waitFor(() => {
    const { access, stations } = result.current;
    expect(access.stored).toMatchObject([{ values: ['new key', 'secret'] }]);
    expect(stations!.filter(({ type }) => type === 'WEATHER_LINK')).toHaveLength(1);
  });
});

test.each([
  ['WEATHER_LINK', ['wrong key', 'secret'], 'demo-api-key'],
  ['SENCROP', ['wrong@tillora.example'], 'stations@tillora.example'],
] as const)('%s: a refused access leaves the farm its old one', async (type, values, account) => {
  const { result, accounts } = await openAccess(type);
  const stations = result.current.stations!.length;
  await expect(result.current.access.connect([...values])).rejects.toThrow('refuses');
  expect(accounts()).toEqual([account]);
  await waitFor(() => expect(result.current.access.stored?.map((access) => access.values[0])).toEqual([account]));
  expect(result.current.stations).toHaveLength(stations);
});

test('a line that breaks on the way leaves the farm an access that works, and the next try leaves one', async () => {
  const { result, accounts, line, sent } = await openAccess('SENCROP');
  const cut = { get: () => sent.includes('RemoveSencropEmail'), configurable: true };
  Object.defineProperty(line, 'isCut', cut);
  expect(await result.current.access.connect(['new@tillora.example'])).toMatchObject({ message: 'Failed to fetch' });
  expect(accounts()).toEqual(['stations@tillora.example', 'new@tillora.example']);
  Object.defineProperty(line, 'isCut', { value: false });
  expect(await result.current.access.connect(['new@tillora.example'])).toBeUndefined();
  expect(accounts()).toEqual(['new@tillora.example']);
  await result.current.access.connect(['new@tillora.example ']); // a keyboard's proposal ends with a blank
  expect(accounts()).toEqual(['new@tillora.example']);
});

test('without a signal nothing is removed', async () => {
  const { result, accounts, line } = await openAccess('SENCROP');
  line.isCut = true;
  await expect(result.current.access.connect(['new@tillora.example'])).rejects.toThrow('Failed to fetch');
  await expect(result.current.access.disconnect()).rejects.toThrow('Failed to fetch');
  expect(accounts()).toEqual(['stations@tillora.example']);
});

test('a disconnected provider can be connected again', async () => {
  const { result, accounts } = await openAccess('SENCROP');
  expect(result.current.providers).toEqual(['WEATHER_LINK', 'SENCROP']);
  await result.current.access.disconnect();
  expect(accounts()).toEqual([]);
  await waitFor(() => expect(result.current.providers).toEqual(['WEATHER_LINK']));
  expect(result.current.stations!.some(({ type }) => type === 'SENCROP')).toBe(false);
});
