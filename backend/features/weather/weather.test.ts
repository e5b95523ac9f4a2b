import { expect, test, vi } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';
import { STATION_ORDERS } from './weather';

const STATIONS = `query ($locationId: ID!) { listWeatherStations(locationId: $locationId) {
  id type stationName latitude sensorData { updatedAt air { currentTemperature { value unit } humidity } }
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
  const ask = (source: string, variables?: object) => backend.ask(source, { locationId, ...variables });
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

test('readings move from one look to the next, and a broken sensor stays at zero', async () => {
  const { stations } = openFarm();
  const chance = vi.spyOn(Math, 'random');
  const lookAt = (random: number) => {
    chance.mockReturnValue(random);
    return stations();
  };
  const looks = [await lookAt(0), await lookAt(0.9)];
  chance.mockRestore();
  const temperatures = (name: string) =>
    looks.map((list) => list.find((station: { stationName: string }) => station.stationName === name).sensorData.air);
  expect(new Set(temperatures('Solberg').map((air) => JSON.stringify(air))).size).toBe(2);
  for (const { currentTemperature } of temperatures('Broken sensor'))
    expect(currentTemperature).toEqual({ value: 0, unit: 'FAHRENHEIT' });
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
