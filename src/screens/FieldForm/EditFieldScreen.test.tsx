import { fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { isGrey } from '@/lib/testing/press';
import { openScreen } from '@/core/testing/openScreen';
import { LocationTypeEnum } from '@/core/schema/enums';
import { useFieldsBasedOnRoleQuery, type Field } from '@/farm/fields';
import type { ScreenProps } from '@/ui/navigation';
import { FARMS } from '../../../backend/features/farms';
import { FIELDS } from '../../../backend/features/fields/fields';
import { EditFieldScreen } from './EditFieldScreen';

vi.mock('@/map', async (load) => ({ ...(await load<object>()), MapView: () => null })); // needs a real browser

/** Opens the form of a field of the demo farm, of which more is stored. */
async function edit(name: string, more: object = {}, type: LocationTypeEnum = LocationTypeEnum.Global) {
  const onDone = vi.fn();
  function Opener(props: ScreenProps<'EditField'>) {
    const found = useFieldsBasedOnRoleQuery().fields.find((field) => field.name === name);
    const [field, setField] = useState<Field>(); // a route keeps the record with which it was opened
    if (found && !field) setField(found);
    return field ? <EditFieldScreen {...props} route={{ ...props.route, params: { field, onDone } }} /> : null;
  }
  const farm = openScreen(Opener);
  const { id, farmId } = farm.store.find(FIELDS).find((field) => field.name === name)!;
  farm.store.change(FARMS, farmId, { type });
  const stored = farm.store.change(FIELDS, id, more);
  const nameInput = await screen.findByLabelText('Field name');
  const getStored = () => farm.store.get(FIELDS, id);
  return { ...farm, onDone, stored, getStored, nameInput, save: screen.getByRole('button', { name: 'Save' }) };
}

const { Global, SIEX } = LocationTypeEnum;

test.each([Global, SIEX])('a new name for a greenhouse changes nothing else on a %s farm', async (farmType) => {
  const details = {
    numberOfPlants: 900,
    plantHeight: 2.134,
    averageDistanceBetweenRows: 1.203,
    averageDistanceBetweenTreesInRows: 0.4,
    comment: 'Heated',
  };
  const { save, nameInput, stored, getStored, onDone } = await edit('Drivhuset', details, farmType);
  fireEvent.change(nameInput, { target: { value: 'Tomathuset' } });
  save.click();
  save.click();
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(getStored()).toMatchObject({ ...stored, name: 'Tomathuset' });
});

test('a failed save keeps what was typed', async () => {
  const { save, line, getStored, onDone } = await edit('Eplehagen vest');
  fireEvent.click(screen.getByRole('button', { name: 'Optional details' }));
  const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
  type('Canopy height', '250');
  type('Distance between rows', '');
  expect(screen.getByLabelText('Leaf Wall Area')).toHaveProperty('value', '');
  line.isCut = true;
  save.click();
  await screen.findByText('Unable to update the field.');
  expect(screen.getByLabelText('Canopy height')).toHaveProperty('value', '250');
  line.isCut = false;
  await waitFor(() => expect(isGrey(save)).toBe(false));
  save.click();
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(getStored()).toMatchObject({ plantHeight: 2.5, averageDistanceBetweenRows: null, numberOfPlants: 17800 });
});

test('what colleagues change meanwhile stays, and shows where nobody has typed', async () => {
  const { store, line, save, nameInput, stored, getStored, onDone } = await edit('Eplehagen vest');
  fireEvent.click(screen.getByRole('button', { name: 'Optional details' }));
  fireEvent.change(screen.getByLabelText('Plant supplier'), { target: { value: 'Nes' } });
  const varieties = [{ ...stored.varieties[0], name: 'Aroma' }];
  const geometry = [stored.geometry[0].map(({ x, y }) => ({ x: x + 0.001, y }))];
  store.change(FIELDS, stored.id, { name: 'Vest', varieties, geometry });
  line.meanwhile.EditField = () => store.change(FIELDS, stored.id, { comment: 'Wet', numberOfPlants: 777 });
  save.click();
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  const theirs = { name: 'Vest', varieties, geometry, comment: 'Wet', numberOfPlants: 777 };
  expect({ ...getStored(), productiveArea: undefined }).toMatchObject({ ...stored, ...theirs, treeSupplier: 'Nes' });
  expect(nameInput).toHaveProperty('value', 'Vest');
});

test('sizes are saved again after a lost answer, however they were typed', async () => {
  const { save, line, getStored, onDone } = await edit('Eplehagen vest');
  fireEvent.click(screen.getByRole('button', { name: 'Optional details' }));
  const typed = { 'Canopy height': '250,5', 'Distance between rows': '0', 'Total number of plants': '0' };
  for (const [label, value] of Object.entries(typed))
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  line.meanwhile.EditField = () => (line.losesAnswers = true);
  save.click();
  await screen.findByText('Unable to update the field.');
  line.losesAnswers = false;
  await waitFor(() => expect(isGrey(save)).toBe(false));
  save.click();
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(getStored()).toMatchObject({ plantHeight: 2.505, numberOfPlants: null });
});

test('a field that a colleague has deleted is not made anew', async () => {
  const { store, save, nameInput, getStored, onDone, sent } = await edit('Eplehagen vest');
  fireEvent.change(nameInput, { target: { value: 'Vest' } });
  store.remove(FIELDS, getStored()!.id);
  sent.length = 0;
  save.click();
  await screen.findByText('Somebody has deleted this meanwhile.');
  expect(new Set(sent)).toEqual(new Set(['GetWholeField', 'GetFields']));
  expect([onDone.mock.calls, nameInput]).toMatchObject([[], { value: 'Vest' }]);
});

test('a field that is to be sown can not be sown by a second job, also before the first one is known here', async () => {
  await edit('Utsikten');
  const button = screen.getByText('Create Sow/Plant Job');
  expect(isGrey(button)).toBe(true);
  await screen.findByText('This field already has an active Sow/Plant job');
  expect(isGrey(button)).toBe(true);
});
