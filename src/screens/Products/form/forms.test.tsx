import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { openHook } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { useReadProduct, type Product } from '@/farm/products/data';
import { switchLocale } from '@/i18n/store';
import { press } from '@/lib/testing/press';
import { FARMS } from '../../../../backend/features/farms';
import { PRODUCTS, TREATMENTS } from '../../../../backend/features/products/records';
import { EditProductScreen } from './product/EditProductScreen';
import { beginProduct, changeProduct } from './store';
import { CreateTreatmentScreen } from './treatment/CreateTreatmentScreen';
import { EditTreatmentScreen } from './treatment/EditTreatmentScreen';

const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

/** A product of the demo farm as its library hands it over. Each store numbers its records alike. */
async function readProduct(name: string): Promise<Product> {
  const { result, store } = await openHook(useReadProduct);
  const farm = store.first(FARMS, { country: 'NO' })!;
  return (await result.current(store.first(PRODUCTS, { farmId: farm.id, name })!.id))!;
}

test('a new product is made once, though the answer was lost and its treatment written again', async () => {
  const onDone = vi.fn();
  beginProduct({ name: 'Nettle brew' });
  const { store, line } = openScreen(CreateTreatmentScreen, { onDone });
  await screen.findByText('Apple (MABSD)');
  type('Application rate', '1,5');
  line.losesAnswers = true;
  await press('Save');
  await press(/^ok$/i);
  expect(store.find(PRODUCTS, { name: 'Nettle brew' })).toHaveLength(1);
  expect(onDone).not.toHaveBeenCalled();

  line.losesAnswers = false;
  type('Application rate', '2,5');
  await press('Save');
  await waitFor(() => expect(onDone).toHaveBeenCalledTimes(1));
  const [product, ...doubles] = store.find(PRODUCTS, { name: 'Nettle brew' });
  expect(doubles).toEqual([]);
  expect(store.find(TREATMENTS, { productId: product.id })).toMatchObject([{ amount: 2.5 }]);
});

test('a step back from the treatment of a new product loses nothing that was typed', async () => {
  beginProduct();
  openScreen(CreateTreatmentScreen, { onDone: vi.fn() });
  await screen.findByText('Apple (MABSD)');
  type('Application rate', '0,2');
  cleanup(); // back …
  openScreen(CreateTreatmentScreen, { onDone: vi.fn() }); // … and on again
  expect(await screen.findByDisplayValue('0,2')).toBeTruthy();
});

test("an advisor's new product is his own, whichever farm he looks at", async () => {
  const onDone = vi.fn();
  beginProduct({ name: 'Seaweed' });
  const { store, context } = openScreen(CreateTreatmentScreen, { onDone }, { person: 'advisor' });
  await screen.findByText('Apple (MABSD)');
  type('Application rate', '3');
  await press('Save');
  await waitFor(() => expect(onDone).toHaveBeenCalled());
  expect(store.find(PRODUCTS, { name: 'Seaweed' })).toMatchObject([{ accountId: context.callerId }]);
});

test('a trash can empties its section for good; a look at the date changes nothing, and 0 days stay 0', async () => {
  const { id: productId, treatments } = await readProduct('Spray sulfur 80');
  const [editTreatment] = treatments!;
  const { id: treatmentId } = editTreatment;
  const { store, went } = openScreen(EditTreatmentScreen, { editTreatment, productId, treatmentId });
  const dates = { licenseExpirationDate: '2027-05-01T00:00:00', withholdingPeriod: 0 };
  store.change(TREATMENTS, treatmentId, { ...dates, waterMin: 200, waterMax: 400, waterUnit: 'LITER_PER_HECTARE' });
  await press('Show optional details');

  await waitFor(() => expect(screen.getByText('01/05/2027')).toBeTruthy());
  await press('01/05/2027');
  fireEvent.click(screen.getByLabelText('Close'));
  fireEvent.click(screen.getByLabelText('Delete Water mix rate'));
  expect(screen.queryByDisplayValue('400')).toBeNull();
  await press('Save');
  await waitFor(() => expect(went).toEqual([['NewProductSettings']]));

  const { waterMin, waterMax, waterUnit, ...stored } = store.get(TREATMENTS, treatmentId)!;
  expect([waterMin, waterMax, waterUnit].filter(Boolean)).toEqual([]);
  expect(stored).toMatchObject({ withholdingPeriod: 0, amount: editTreatment.amount });
  expect(stored.licenseExpirationDate).toMatch('2027-05-01T00:00:00');
});

test('an edited product keeps what somebody else has changed meanwhile, and takes over its new ingredients', async () => {
  const product = await readProduct('Spray sulfur 80');
  const { store, line, went } = openScreen(EditProductScreen, { product });
  await screen.findByDisplayValue('Spray sulfur 80');
  await press('Edit ingredients');
  const [[route, { onDone }]] = went as [[string, { onDone: () => void }]];
  expect(route).toBe('CreateIngredients');
  act(() => {
    changeProduct({ ingredients: [{ name: 'Sulphur', amount: '800,5', unit: 'g/Kg', active: true }] });
    onDone();
  });
  await screen.findByText('800,5 g/kg');

  const theirs = { id: store.newId(), name: 'Clay', amount: 200, unit: 'g/Kg', active: false };
  const ingredients = [...store.get(PRODUCTS, product.id)!.ingredients!, theirs];
  store.change(PRODUCTS, product.id, { name: 'Spray sulfur 80 WG', ingredients });
  line.meanwhile.UpdateLocationProduct = () =>
    store.change(PRODUCTS, product.id, { productSpec: { reEntryInterval: 14 } });
  await press('Save');
  await waitFor(() => expect(went).toContainEqual(['NewProductSettings']));
  const saved = store.get(PRODUCTS, product.id)!;
  expect(saved).toMatchObject({ name: 'Spray sulfur 80 WG', productSpec: { reEntryInterval: 14 } });
  expect(saved.ingredients!.map(({ name, amount }) => [name, amount])).toEqual([
    ['Clay', 200],
    ['Sulphur', 800.5],
  ]);
});

test('a rate is saved in the unit in which it was typed, once its user knows that somebody else has chosen another one', async () => {
  const { id: productId, treatments } = await readProduct('Spray sulfur 80');
  const [editTreatment] = treatments!;
  const { id: treatmentId, unit } = editTreatment;
  const { store, line, went } = openScreen(EditTreatmentScreen, { editTreatment, productId, treatmentId });
  await screen.findByLabelText('Application rate');
  type('Application rate', '3');
  const theirs = { amount: 2000, unit: 'GRAM_PER_HECTARE' } as const;
  store.change(TREATMENTS, treatmentId, theirs);
  await press('Save');
  await screen.findByText(/^Somebody has changed this meanwhile/);
  await press('OK');
  expect(store.get(TREATMENTS, treatmentId)).toMatchObject(theirs);
  line.meanwhile.UpdateLocationProductTreatment = () =>
    store.change(TREATMENTS, treatmentId, { withholdingPeriod: 42 });
  await press('Save');
  await waitFor(() => expect(went).toEqual([['NewProductSettings']]));
  expect(store.get(TREATMENTS, treatmentId)).toMatchObject({ amount: 3, unit, withholdingPeriod: 42 });
});

test('a product of the official catalogue is shown and can not be changed', async () => {
  const product = await readProduct('Spray sulfur 80');
  const governmentProductSpec = {
    governmentProductId: '1',
    country: 'DE',
    governmentReleaseDate: '2026-11-02T00:00:00',
  };
  const official = { ...product, governmentProductSpec };
  const { store } = openScreen(EditProductScreen, { product: official });
  const [sulfur] = store.get(PRODUCTS, product.id)!.ingredients!;
  store.change(PRODUCTS, product.id, { ingredients: [{ ...sulfur, amount: 2.125 }] });
  expect(await screen.findByLabelText('Product name')).toHaveProperty('readOnly', true);
  await press('Show optional details');
  expect(screen.queryByText('Add')).toBeNull();
  expect(screen.queryByText('Save')).toBeNull();

  onTestFinished(() => act(() => switchLocale('en')));
  await act(() => switchLocale('de'));
  screen.getByText('2,125 g/kg'); // with a point it would be two thousand
});
