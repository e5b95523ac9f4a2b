import { expect, test } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';
import { BOXES } from './boxes';

const CREATE =
  'mutation ($locationId: ID!, $boxInput: BoxInput!) { createBox(locationId: $locationId, boxInput: $boxInput) { id } }';
const boxInput = { name: ' Crate ', size: 12.5, unit: 'kg' };

test('crew makes the first box of a farm, and leaves the others to those who manage it', async () => {
  const { ask, store } = openBackend('crew');
  const locationId = store.first(FARMS, { name: 'Solberg gård' })!.id;
  await expect(ask(CREATE, { locationId, boxInput })).rejects.toThrow('role');
  for (const { id } of store.find(BOXES, { farmId: locationId })) store.remove(BOXES, id);
  for (let recordTry = 1; recordTry < 3; recordTry++)
    await ask(CREATE, { locationId, boxInput }, { recordKey: 'a', recordTry }); // the first answer was lost
  expect(store.find(BOXES, { farmId: locationId })).toMatchObject([{ ...boxInput, name: 'Crate' }]);
});

test.each([{ name: ' ' }, { size: 0 }, { size: -3 }, { unit: 'bushel' }])('no box has %j', async (wrong) => {
  const { ask, store } = openBackend();
  const locationId = store.find(FARMS)[0].id;
  await expect(ask(CREATE, { locationId, boxInput: { ...boxInput, ...wrong } })).rejects.toThrow(/box/i);
});
