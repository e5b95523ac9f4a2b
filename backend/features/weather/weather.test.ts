import { expect, onTestFinished, test, vi } from 'vitest';
import { RUNS } from '../../runs';
import { openBackend } from '../../testing/openBackend';
import { openJobs } from '../../testing/openJobs';
import { FARMS } from '../farms';
import { JOBS } from '../jobs/records';
import { STATION_ORDERS } from './weather';

const STATIONS = `query ($locationId: ID!) { listWeatherStations(locationId: $locationId) {
  id type stationName latitude sensorData { updatedAt air { currentTemperature { value unit } humidity } wind { speedAverage { value } } }
} }`;
const CREDENTIALS = `query ($locationId: ID!) {
  listWeatherLinkCredentials(locationId: $locationId) { id apiKey apiSecret }
  listSencropEmails(locationId: $locationId)
  listMetosCredentials(locationId: $locationId) { id }
}`;
const ADD = `mutation ($locationId: ID!, $key: String!) {
  addMetosCredentials(locationId: $locationId, input: { publicKey: $key, privateKey: "secret" }) { id publicKey privateKey }
}`;
const REMOVE =
  'mutation ($locationId: ID!, $id: ID!) { removeMetosCredentials(locationId: $locationId, id: $id) { id } }';

function openFarm(person?: string) {
  const backend = openBackend(person);
  const [{ id: locationId }, vineyard] = backend.store.find(FARMS);
  const ask = (source: string, variables?: object, extensions?: Record<string, unknown>) =>
    backend.ask(source, { locationId, ...variables }, extensions);
  const stations = async () => (await ask(STATIONS)).listWeatherStations;
  return { ...backend, ask, stations, vineyard };
}

test('the farm has the stations of the accounts that it has access to, no others', async () => {
  const { ask, stations, vineyard } = openFarm();
  const before = await stations();
  await expect(ask(ADD, { key: 'wrong key' })).rejects.toThrow('refuses');
  expect(await stations()).toHaveLength(before.length);

  const { addMetosCredentials } = await ask(ADD, { key: 'key' });
  expect(addMetosCredentials).toMatchObject({ publicKey: 'key', privateKey: 'secret' });
  const [added] = (await stations()).filter(({ type }: { type: string }) => type === 'METOS');
  expect(added.latitude).toBeCloseTo(before[0].latitude, 1);

  await expect(ask(REMOVE, { id: addMetosCredentials.id, locationId: vineyard.id })).rejects.toThrow('no such');
  await ask(REMOVE, { id: addMetosCredentials.id });
  expect(await stations()).toHaveLength(before.length);
  await ask(ADD, { key: 'key' });
  expect(await stations()).toContainEqual(expect.objectContaining({ id: added.id })); // the same station as before
});

test('the keys of an account are gone with its access, and a corrected one counts', async () => {
  const { store, ask } = openFarm();
  const add = async (privateKey: string, recordTry: number) => {
    const source = ADD.replace('"secret"', JSON.stringify(privateKey));
    return (await ask(source, { key: 'key' }, { recordKey: 'a', recordTry })).addMetosCredentials;
  };
  const { id } = await add('first-key', 1);
  expect(await add('second-key', 2)).toMatchObject({ id, privateKey: 'second-key' });
  expect(await add('second-key', 3)).toMatchObject({ id, privateKey: 'second-key' });
  await ask(REMOVE, { id }, { recordKey: 'b', recordTry: 1 });
  expect(JSON.stringify(store.find(RUNS))).not.toMatch(/first-key|second-key/);
});

test('a station tells the same weather as the record of work beside it, and a broken sensor stays at zero', async () => {
  const { store, farm, ask, createJob, finishJob, field } = openJobs();
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  for (const moment of ['2026-01-15T05:00:00Z', '2026-07-15T13:00:00Z']) {
    vi.setSystemTime(moment);
    const { id } = await createJob({ jobType: 'CUSTOM', fields: [field('Eplehagen øst')] });
    await finishJob(id);
    const { temp, windSpeed } = store.get(JOBS, id)!.weather!;
    const { listWeatherStations } = await ask(STATIONS, { locationId: farm });
    const named = (name: string) =>
      listWeatherStations.find(({ stationName }: { stationName: string }) => stationName === name).sensorData;
    const { air, wind } = named('Solberg');
    expect((air.currentTemperature.value - 32) / 1.8).toBeCloseTo(temp! - 273.15, 0);
    expect(wind.speedAverage.value * 0.44704).toBeCloseTo(windSpeed!, 0);
    expect(named('Broken sensor').air.currentTemperature).toEqual({ value: 0, unit: 'FAHRENHEIT' });
  }
});

test('the keys to the accounts are for those who manage the farm', async () => {
  await expect(openFarm('manager').ask(CREDENTIALS)).resolves.toMatchObject({
    listWeatherLinkCredentials: [{ apiKey: 'demo-api-key' }],
    listSencropEmails: ['stations@tillora.example'],
    listMetosCredentials: [],
  });
  for (const person of ['crew', 'advisor']) await expect(openFarm(person).ask(CREDENTIALS)).rejects.toThrow('role');
});

test('an order is stored as it was written', async () => {
  const { ask, store } = openFarm();
  const input = {
    price: '$845',
    fullName: 'Ingrid Solberg',
    businessName: 'Solberg gård',
    address: 'Sundvegen 112',
    zipCode: '2350',
    city: 'Nes på Hedmarken',
    email: 'farmer@tillora.example',
    vatNumber: 'NO 987 654 321',
    weatherStationName: 'Vantage Vue & WeatherLink Live Bundle',
  };
  const { createOrderWeatherStation } = await ask(
    `mutation ($locationId: ID!, $input: OrderWeatherStationInput!) {
      createOrderWeatherStation(locationId: $locationId, input: $input) { ${Object.keys(input).join(' ')} }
    }`,
    { input },
  );
  expect(createOrderWeatherStation).toEqual(input);
  expect(store.find(STATION_ORDERS)).toMatchObject([input]);
});
