import { fireEvent, waitFor, within } from '@testing-library/react';
import { expect, test } from 'vitest';
import { cache } from '@/core/graphql/cache';
import { openScreen } from '@/core/testing/openScreen';
import { FETCH_EQUIPMENT } from '@/farm/equipment/documents';
import { EQUIPMENT } from '../../../backend/features/equipment';
import { FARMS } from '../../../backend/features/farms';
import { CreateEquipmentScreen } from './CreateEquipmentScreen';
import { EquipmentSettingsScreen } from './EquipmentSettingsScreen';

const press = async (name: string | RegExp) => {
  const button = await waitFor(() => within(document.body).getAllByRole('button', { name }).at(-1)!);
  button.click();
};
const type = (label: string, text: string) =>
  fireEvent.change(within(document.body).getByLabelText(label), { target: { value: text } });

test('a changed rate shows at once, and a deleted machine is gone', async () => {
  const { store, findByText, queryByText } = openScreen(EquipmentSettingsScreen);
  await press('Edit Field sprayer');
  expect(document.body.textContent).toMatch(/liters\/.?hectare/);
  type('Application rate', '212,5');
  await press('Save');
  await findByText('212.5 l/ha');
  const sprayer = store.first(EQUIPMENT, { name: 'Field sprayer' })!;
  expect(sprayer).toMatchObject({ rate: { value: '212.5', unit: 'LITER_PER_HECTARE' }, tankSize: { value: '3000' } });

  await press('Edit Tipping trailer');
  await press('Delete');
  await press('Delete'); // yes, really
  await waitFor(() => expect(queryByText('Tipping trailer')).toBeNull());
  const { farmId } = sprayer; // other farms have one, too
  expect(store.first(EQUIPMENT, { farmId, name: 'Tipping trailer' })).toBeUndefined();
});

test('what somebody else has changed of a machine meanwhile stays, also while the save is on its way', async () => {
  const { store, line, sent } = openScreen(EquipmentSettingsScreen);
  await press('Edit Field sprayer');
  type('Equipment name', 'Old sprayer');
  const { id } = store.first(EQUIPMENT, { name: 'Field sprayer' })!;
  store.change(EQUIPMENT, id, { rate: { value: '150', unit: 'LITER_PER_HECTARE' }, registrationNumber: '77' });
  line.meanwhile.UpdateEquipment = () => store.change(EQUIPMENT, id, { tankSize: { value: '5100', unit: 'LITER' } });
  await press('Save');
  await waitFor(() => expect(store.get(EQUIPMENT, id)!.name).toBe('Old sprayer'));
  const theirs = { rate: { value: '150' }, registrationNumber: '77', tankSize: { value: '5100' } };
  expect(store.get(EQUIPMENT, id)).toMatchObject(theirs);
  expect(sent.filter((name) => name === 'UpdateEquipment')).toHaveLength(2);
});

test('who renames a machine just after somebody else is told, keeps his name, and may insist', async () => {
  const { store, line, findByText, getByLabelText, queryByLabelText } = openScreen(EquipmentSettingsScreen);
  await press('Edit Field sprayer');
  type('Equipment name', 'Old sprayer');
  const { id } = store.first(EQUIPMENT, { name: 'Field sprayer' })!;
  line.meanwhile.UpdateEquipment = () => store.change(EQUIPMENT, id, { name: 'Big sprayer' });
  await press('Save');
  await findByText(/^Somebody has changed this meanwhile/);
  await press('OK');
  expect(store.get(EQUIPMENT, id)!.name).toBe('Big sprayer');
  expect(getByLabelText('Equipment name')).toHaveProperty('value', 'Old sprayer');

  const isSaved = () => store.get(EQUIPMENT, id)!.name === 'Old sprayer';
  Object.defineProperty(line, 'losesAnswers', { get: isSaved, configurable: true });
  await press('Save');
  await findByText('Unable to update equipment.');
  await press('OK');
  expect(isSaved()).toBe(true);
  Object.defineProperty(line, 'losesAnswers', { value: false });
  await press('Save'); // nobody but himself was faster
  await waitFor(() => expect(queryByLabelText('Equipment name')).toBeNull());
});

test('without a signal the row stays open with what was typed', async () => {
  const { line, findByText, getByLabelText } = openScreen(EquipmentSettingsScreen);
  await press('Edit Field sprayer');
  type('Equipment name', 'Old sprayer');
  line.isCut = true;
  await press('Save');
  await findByText('Unable to update equipment.');
  expect(getByLabelText('Equipment name')).toHaveProperty('value', 'Old sprayer');
});

test('a machine that is saved again after a lost answer is made once, and does not stand for the whole list', async () => {
  const created: unknown[] = [];
  const params = {
    equipmentType: 'FERTILIZER_SPREADER',
    onCreated: (machine: unknown) => created.push(machine),
  } as const;
  const { store, line, findByText } = openScreen(CreateEquipmentScreen, params);
  await findByText('Spray tank');
  type('Equipment name', 'Row spreader');
  type('Tank size', '600');
  line.losesAnswers = true;
  await press('Save');
  await findByText('Unable to create equipment.');
  await press('OK');
  line.losesAnswers = false;
  await press('Save');
  await waitFor(() =>
    expect(created).toMatchObject([{ name: 'Row spreader', tankSize: { value: '600', unit: 'KILOGRAM' } }]),
  );
  const [{ id: locationId }] = store.find(FARMS);
  expect(store.find(EQUIPMENT, { farmId: locationId, name: 'Row spreader' })).toHaveLength(1);
  expect(cache.readQuery({ query: FETCH_EQUIPMENT, variables: { locationId } })).toBeNull();
});
