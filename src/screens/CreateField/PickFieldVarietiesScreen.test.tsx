import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { isGrey, press } from '@/lib/testing/press';
import { openScreen } from '@/core/testing/openScreen';
import { useFieldMetaStore, type NewFieldParams } from '@/farm/fieldForm';
import { makeCategory } from '@/farm/fields/testing/makeField';
import { FIELDS } from '../../../backend/features/fields/fields';
import { PickFieldVarietiesScreen } from './PickFieldVarietiesScreen';

afterEach(() => void vi.useRealTimers());

const corners = [
  { latitude: 60, longitude: 10 },
  { latitude: 60, longitude: 10.002 },
  { latitude: 60.001, longitude: 10.002 },
];

/** What the steps before have left behind, and a named variety */
async function fillIn(onDone: () => void, parcel?: Partial<NewFieldParams>) {
  const params = { polygon: [...corners, corners[0]], circle: null, onDone, ...parcel };
  const farm = openScreen<'PickVarieties'>(PickFieldVarietiesScreen, params);
  await screen.findByRole('button', { name: 'Save' }); // then the farm's day is known
  const form = useFieldMetaStore.getState();
  form.resetFieldMetaStore();
  form.setFieldName('New orchard');
  form.setCategories([makeCategory('global-apple')]);
  fireEvent.change(await screen.findByLabelText('Variety'), { target: { value: 'Gala' } });
  const findNew = () => farm.store.find(FIELDS).filter(({ name }) => name === 'New orchard');
  return { ...farm, findNew, save: screen.getByRole('button', { name: 'Save' }) };
}

test('a second press on a slow line makes no second field', async () => {
  const onDone = vi.fn();
  const { line, save, findNew } = await fillIn(onDone);
  line.delay = 100;
  save.click();
  save.click();
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(findNew()).toMatchObject([{ fieldType: 'ROWS', varieties: [{ name: 'Gala', percentage: 100 }] }]);
  expect(onDone.mock.lastCall).toMatchObject([{ name: 'New orchard', areaSize: findNew()[0].areaSize }]);
});

test('a parcel of the registry keeps its name and its size', async () => {
  const onDone = vi.fn();
  const sigPacFieldId = '28:79:0:0:12:34:1';
  const { save, findNew } = await fillIn(onDone, { sigPacFieldId, spanishSpec: { surfaceArea: 9000 } });
  screen.getByText('~ 9.00 daa');
  save.click();
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(findNew()).toMatchObject([{ registrationNumber: sigPacFieldId, spanishSpec: { surfaceArea: 9000 } }]);
});

test('a failed save keeps what was typed, for another try', async () => {
  const onDone = vi.fn();
  const { line, save, findNew } = await fillIn(onDone);
  line.isCut = true;
  save.click();
  await screen.findByText('Unable to create the field.');
  expect([screen.getByLabelText('Variety')]).toMatchObject([{ value: 'Gala' }]);
  line.isCut = false;
  await waitFor(() => expect(isGrey(save)).toBe(false));
  save.click();
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(findNew()).toHaveLength(1);
});

test.each(['Gala', 'Galaxy'])('after a lost answer "%s" makes no second field', async (variety) => {
  const onDone = vi.fn();
  const { line, save, findNew } = await fillIn(onDone);
  line.losesAnswers = true;
  save.click();
  await screen.findByText('Unable to create the field.');
  expect(findNew()).toHaveLength(1);
  line.losesAnswers = false;
  fireEvent.change(screen.getByLabelText('Variety'), { target: { value: variety } });
  await waitFor(() => expect(isGrey(save)).toBe(false));
  save.click();
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(findNew()).toMatchObject([{ varieties: [{ name: variety }] }]);
  expect(onDone.mock.lastCall).toMatchObject([{ id: findNew()[0].id }]);
});

test('a field counts as saved also when the farm can not be read again', async () => {
  const onDone = vi.fn(() => (line.isCut = true)); // the question has left, and finds no way
  const { line, save, sent } = await fillIn(onDone);
  line.delay = 30;
  save.click();
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(sent.at(-1)).toBe('GetFields');
  await new Promise((resolve) => setTimeout(resolve, 60));
  expect(screen.queryByRole('alertdialog')).toBeNull();
});

test('an orchard is planted today only until somebody says otherwise, and the form asks for it', async () => {
  await fillIn(vi.fn());
  screen.getByText('Planted earlier? Change the date');
  const { onVarietyChange, categories } = useFieldMetaStore.getState();
  act(() => onVarietyChange(0, categories[0]!, { sowDate: '2004-05-01' }));
  expect(screen.queryByText('Planted earlier? Change the date')).toBeNull();
});

test('in a form that was left open overnight, a field can have been planted this morning', async () => {
  vi.setSystemTime('2031-05-05T10:00:00Z');
  await fillIn(vi.fn());
  vi.setSystemTime('2031-05-06T10:00:00Z');
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  screen.getByText('Planted earlier? Change the date');
  await press('05/05/2031');
  await press('6');
  await press('Use');
  screen.getByText('06/05/2031');
});
