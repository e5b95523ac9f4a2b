import { expect, test } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { FIELDS } from '../fields/fields';

const LIST = '{ getSwissLocations { swissLocationId city } }';
const IMPORT = `mutation ($id: ID!) { importSwissLocation(swissLocationId: $id, locationName: "Hinterhof") { id swissSpec { swissLocationId } } }`;

test('a Swiss farm comes with its fields, one of them without a known crop', async () => {
  const { store, ask } = openBackend('new');
  const [{ swissLocationId: id }] = (await ask(LIST)).getSwissLocations;
  const { importSwissLocation: farm } = await ask(IMPORT, { id });
  expect(farm.swissSpec.swissLocationId).toBe(id);
  expect((await ask('{ locations { id type relation } }')).locations).toEqual([
    { id: farm.id, type: 'SWISS', relation: 'FARMER' },
  ]);
  const crops = store.find(FIELDS, { farmId: farm.id }).map(({ varieties }) => varieties[0].categoryId);
  expect(crops).toEqual(['swiss-wheat', 'swiss-grassland', 'swiss-apple', 'swiss-other']);
  expect((await ask(IMPORT, { id })).importSwissLocation.id).toBe(farm.id); // the answer was lost, and the app closed
  await expect(ask(IMPORT, { id: 'BEB1' })).rejects.toThrow('no such registered farm');
});

test('who has released nothing gets nothing', async () => {
  const { ask } = openBackend('crew');
  await expect(ask(LIST)).rejects.toThrow('no release');
  await expect(ask(IMPORT, { id: 'BEB104711' })).rejects.toThrow('no release');
});
