import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { JobTypeEnum } from '@/core/schema/enums';
import { openScreen } from '@/core/testing/openScreen';
import { LOCATION_PRODUCT } from '@/farm/products/documents';
import { press } from '@/lib/testing/press';
import { FARMS } from '../../../backend/features/farms';
import { LIBRARIES, LIBRARY_PRODUCTS } from '../../../backend/features/products/libraries';
import { PRODUCTS, TREATMENTS } from '../../../backend/features/products/records';
import { openBackend } from '../../../backend/testing/openBackend';
import { AddNewProductScreen } from './add/AddNewProductScreen';
import { NewProductSettingsScreen } from './library/NewProductSettingsScreen';
import { ProductsPickerScreen } from './picker/ProductsPickerScreen';

test('a product that could not be deleted stays and says why, and goes at the next try', async () => {
  const { line } = openScreen(NewProductSettingsScreen);
  fireEvent.click(await screen.findByLabelText('Edit Aphid away'));
  const remove = async () => {
    fireEvent.click(screen.getByLabelText('More: Aphid away'));
    await press('Delete');
    await screen.findByText('The product will be removed from your farm');
    fireEvent.click(screen.getAllByText('Delete').at(-1)!);
  };
  line.isCut = true;
  await remove();
  await screen.findByText('Unable to delete the product.');
  await press(/^ok$/i);

  line.isCut = false;
  await remove();
  await waitFor(() => expect(screen.queryByText('Aphid away')).toBeNull());
});

test('a product just made is on top, as it is by now, until it is deleted', async () => {
  const { went, store, client } = openScreen(NewProductSettingsScreen);
  await screen.findByText('Aphid away');
  const [{ id: locationId }] = store.find(FARMS);
  const { id: productId } = store.add(PRODUCTS, {
    ...store.first(PRODUCTS, { farmId: locationId })!,
    name: 'Zucchini oil',
  });
  const variables = { locationId, productId };
  const { data } = await client.query({ query: LOCATION_PRODUCT, variables, fetchPolicy: 'no-cache' });
  await press('Add new product');
  await press('Create your own products');
  const [, { onDone }] = went.at(-1) as [string, { onDone: (made: unknown) => void }];
  act(() => onDone(data!.product));
  fireEvent.click(await screen.findByLabelText('Edit Zucchini oil'));
  fireEvent.click(screen.getByLabelText('More: Zucchini oil'));
  await press('Delete');
  await screen.findByText('The product will be removed from your farm');
  fireEvent.click(screen.getAllByText('Delete').at(-1)!);
  await waitFor(() => expect(screen.queryByText('Zucchini oil')).toBeNull());
});

test('a product that a search has hidden comes back closed: its menus would stand where those of another one were', async () => {
  openScreen(NewProductSettingsScreen);
  fireEvent.click(await screen.findByLabelText('Edit Aphid away'));
  const search = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });
  search('barley');
  await waitFor(() => expect(screen.queryByText('Aphid away')).toBeNull());
  fireEvent.click(screen.getByLabelText('Edit Barley clean'));
  search('');
  await screen.findByLabelText('Edit Aphid away');
  screen.getByLabelText('More: Barley clean');
});

test('without a signal the library does not look empty', async () => {
  const { line } = openScreen(NewProductSettingsScreen);
  line.isCut = true;
  await screen.findByText('Could not load data');
  line.isCut = false;
  await press('Retry');
  await screen.findByText('Aphid away');
});

test('an advisor takes official treatments to his own products, once, though the answer was lost', async () => {
  const onDone = vi.fn();
  const params = { isGovernmentProduct: true, onDone };
  const { store, context, line } = openScreen(AddNewProductScreen, params, { person: 'advisor' });
  const [farm] = store.find(FARMS);
  store.change(FARMS, farm.id, { country: 'DE' });
  const products = (owner: object) => store.find(PRODUCTS, owner).map(({ name }) => name);
  const before = [products({ farmId: farm.id }), products({ accountId: context.callerId })];

  const [first, second] = await screen.findAllByText('Afidane 50 WG');
  fireEvent.click(first);
  fireEvent.click(second);
  line.losesAnswers = true;
  await press('Done');
  await press(/^ok$/i);
  line.losesAnswers = false;
  await press('Done');
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());

  expect(products({ farmId: farm.id })).toEqual(before[0]);
  expect(products({ accountId: context.callerId })).toEqual([...before[1], 'Afidane 50 WG']);
  const { id: productId } = store.first(PRODUCTS, { accountId: context.callerId, name: 'Afidane 50 WG' })!;
  expect(store.find(TREATMENTS, { productId })).toHaveLength(2);
});

test('a whole library is taken over, after a question', async () => {
  const onDone = vi.fn();
  const { id, name } = openBackend().store.first(LIBRARIES, { name: 'Berries' })!; // every demo farm has the same ids
  const { store, sent } = openScreen(AddNewProductScreen, { library: { id, name }, onDone });
  await press('Add all treatments');
  expect(sent).not.toContain('CopyLibraryTreatmentsToLocation');
  await press('Add');
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  const farmId = store.find(FARMS)[0].id;
  expect(store.find(PRODUCTS, { farmId, libraryId: id })).toHaveLength(
    store.find(LIBRARY_PRODUCTS, { libraryId: id }).length,
  );
});

test('a job keeps the rate that was typed, and gets what was chosen behind it', async () => {
  const held = { id: '1', name: 'Held', amount: '9.5', unit: null, originalProduct: { id: '2', name: 'Held' } };
  const selectedTreatments = [{ ...held, originalTreatment: { id: '3', varietyCategory: null } }];
  const setSelectedTreatments = vi.fn();
  const params = { jobType: JobTypeEnum.Spraying, title: 'Spraying', selectedTreatments, setSelectedTreatments };
  openScreen(ProductsPickerScreen, params);
  fireEvent.click((await screen.findAllByText('Aphid away'))[0]);
  await press('Done (2)');
  const chosen = { name: 'Aphid away', amount: '0.14', unit: 'KILOGRAM_PER_HECTARE' };
  expect(setSelectedTreatments.mock.calls).toEqual([[[selectedTreatments[0], expect.objectContaining(chosen)]]]);
});
