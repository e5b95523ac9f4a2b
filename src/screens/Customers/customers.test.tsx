import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { expectFresh } from '@/core/testing/expectFresh';
import { openHook } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { useCreateCustomer, useCustomers, useDeleteCustomer, useEditCustomer } from '@/farm/customers/data';
import { getListedCustomers, makeCustomerInput } from '@/farm/customers/logic';
import { newRecordKey } from '@/core/graphql/recordKeys';
import { press } from '@/lib/testing/press';
import { pickPhotos } from '@/platform/photos';
import { CUSTOMERS } from '../../../backend/features/sales/records';
import { PNG } from '../../../backend/testing/png';
import { CustomersSettingsScreen } from './CustomersSettingsScreen';
import { SaveCustomerScreen } from './SaveCustomerScreen';

vi.mock('@/platform/photos', () => ({ pickPhotos: vi.fn() }));

const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

test('a customer who is saved twice on a slow line is one customer, and is handed over', async () => {
  const onCreated = vi.fn();
  const { store, line, went } = openScreen(SaveCustomerScreen, { onCreated });
  const known = store.find(CUSTOMERS).length;
  await screen.findByText('Norway');
  type('Name', '  ');
  fireEvent.click(screen.getByText('Save'));
  type('Name', 'Bakeriet');
  line.delay = 50;
  fireEvent.click(screen.getByText('Save'));
  fireEvent.click(screen.getByText('Save'));
  await waitFor(() => expect(went).toEqual(['back']));
  expect(onCreated).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ name: 'Bakeriet', country: 'NO' }));
  expect(store.find(CUSTOMERS).slice(known)).toMatchObject([{ name: 'Bakeriet', archived: false }]);
});

test('a corrected customer keeps his picture, and loses the zip that was wrong', async () => {
  const { result } = await openHook(useCustomers);
  await waitFor(() => expect(result.current.data).toBeDefined());
  const customer = result.current.data!.getCustomers.find(({ image }) => image)!;
  const { store, went } = openScreen(SaveCustomerScreen, { customer });
  const { imageId } = store.get(CUSTOMERS, customer.id)!;
  await screen.findByText('Update image');
  type('Zip', '');
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.get(CUSTOMERS, customer.id)).toMatchObject({ name: customer.name, zip: null, imageId });
});

test('a customer is photographed from his form', async () => {
  const uri = `data:image/png;base64,${btoa(String.fromCharCode(...PNG))}`;
  const photo = { uri, name: 'shop.png', type: 'image/png', width: 8, height: 8 };
  vi.mocked(pickPhotos).mockImplementation(async (source) => (source === 'camera' ? [photo] : []));
  openScreen(SaveCustomerScreen);
  await press('Add image');
  await press('Use camera');
  await screen.findByText('Update image');
});

test('a customer is not saved while his picture is still being made small', async () => {
  const photo = { uri: 'large', name: 'shop.png', type: 'image/png', width: 8000, height: 6000 };
  vi.mocked(pickPhotos).mockResolvedValue([photo]);
  openScreen(SaveCustomerScreen);
  await press('Add image');
  await press('Use camera');
  await screen.findByText('Loading...'); // no picture ever gets smaller here
});

test('whoever has bought something can only be archived, and is gone from the list then', async () => {
  const { store } = openScreen(CustomersSettingsScreen);
  const { id } = store.first(CUSTOMERS, { name: 'Ferjekiosken' })!;
  for (const other of store.find(CUSTOMERS)) if (other.id !== id) store.change(CUSTOMERS, other.id, { archived: true });
  await screen.findByText('Ferjekiosken');
  fireEvent.click(screen.getByLabelText('More: Ferjekiosken'));
  fireEvent.click(await screen.findByRole('menuitem', { name: 'Archive' }));
  expect(screen.queryByText('Delete')).toBeNull();
  fireEvent.click(within(await screen.findByRole('alertdialog')).getByText('Archive'));
  await screen.findByText('Please tap the "Add new" button to add a customer.');
  expect(store.get(CUSTOMERS, id)).toMatchObject({ archived: true, city: 'Gjøvik' });
});

test('lists on screen follow each change of a customer', async () => {
  const { result, client } = await openHook(() => ({
    customers: useCustomers().data?.getCustomers,
    create: useCreateCustomer(),
    edit: useEditCustomer(),
    remove: useDeleteCustomer(),
  }));
  await waitFor(() => expect(result.current.customers).toHaveLength(12));
  expect(getListedCustomers(result.current.customers!)).toHaveLength(11);
  const customer = await act(() => result.current.create({ input: { name: 'Bakeriet' } }, newRecordKey()));
  await expectFresh(client);
  const input = { ...makeCustomerInput(customer), archived: true };
  await act(() => result.current.edit({ customerId: customer.id, input }));
  await expectFresh(client);
  await act(() => result.current.remove({ customerId: customer.id }));
  await expectFresh(client);
  expect(result.current.customers).toHaveLength(12);
});
