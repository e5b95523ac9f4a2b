import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { expectFresh } from '@/core/testing/expectFresh';
import { openFarm, openHook } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { useCustomers } from '@/farm/customers/data';
import {
  useAggregatedSalesQuery,
  useCancelSale,
  useCreateSale,
  useDeleteSale,
  useEditSale,
  useFirstSale,
  useReturnSale,
  useSaleById,
  useSalesPaginated,
} from '@/farm/sales/data';
import { GET_SALE } from '@/farm/sales/documents';
import { useAggregatedHarvestBatchesQuery, useHarvestBatchesPaginated } from '@/farm/storage/data';
import { click, isGrey, press } from '@/lib/testing/press';
import { translatePage } from '@/lib/testing/translatePage';
import { wait } from '@/lib/values';
import { FARMS } from '../../../backend/features/farms';
import { BATCH_WITHDRAWALS, HARVEST_BATCHES } from '../../../backend/features/harvests/records';
import { CUSTOMERS, SALES } from '../../../backend/features/sales/records';
import { EditSaleScreen } from './form/EditSaleScreen';
import { SalesStatsCards } from './list/SalesStatsCards';
import { RegisterSaleScreen } from './form/RegisterSaleScreen';
import { SalesScreen } from './list/SalesScreen';
import { SaleSummaryScreen } from './summary/SaleSummaryScreen';

const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

/** Every demo farm has the same ids. */
const demo = openFarm().store;
const farm = demo.first(FARMS, { country: 'NO' })!;
const opal = demo.find(HARVEST_BATCHES, { farmId: farm.id, variety: 'Opal' }).at(-1)!;
const batchPreselected = {
  ...opal,
  soldVolume: 396,
  wasteVolume: 0,
  soldPieces: 0,
  wastePieces: 0,
  field: null,
  customId: null,
  comment: null,
};

test('a sale from one batch that is saved twice on a slow line, and once more after a lost answer, is booked once', async () => {
  const { store, line, went, sent } = openScreen(RegisterSaleScreen, { batchPreselected });
  const known = store.find(SALES).length;
  await press('Customer');
  await press('Ferjekiosken');
  await screen.findByText('Crate (12 kg)');
  type('Amount', '58');
  await screen.findByText('Amount is bigger than selected batches hold');
  type('Amount', '57');
  await screen.findByText(/^After this sale, you'll have/);
  fireEvent.click(screen.getByText('Save')); // price and quality are missing
  type('Estimated price', '14,5');
  fireEvent.click(screen.getByRole('radio', { name: '4' }));
  type('Amount', '50');
  line.losesAnswers = true;
  await press('Save');
  await press('OK');
  line.losesAnswers = false;
  await act(async () => readAgainInFront()); // the storage lacks what this sale has taken
  await waitFor(() => expect(sent.at(-1)).not.toBe('CreateSale'));
  await act(() => wait(100));
  expect(screen.queryByText('Amount is bigger than selected batches hold')).toBeNull();
  type('Amount', '57');
  line.delay = 50;
  const save = screen.getByText('Save');
  fireEvent.click(save);
  fireEvent.click(save);
  await waitFor(() => expect(went).toEqual([['Sales']]));
  const [sale, ...others] = store.find(SALES).slice(known);
  expect(others).toEqual([]);
  expect(sale).toMatchObject({ unitPrice: 14.5, currency: 'NOK', batches: [{ batchId: opal.id, volume: 684 }] });
  expect(store.find(BATCH_WITHDRAWALS, { saleId: sale.id })).toHaveLength(1);
});

test('what a colleague wrote off while the form was open is missing in it after the refusal', async () => {
  const { store, line, went } = openScreen(RegisterSaleScreen, { batchPreselected });
  await press('Customer');
  await press('Ferjekiosken');
  await screen.findByText('Crate (12 kg)');
  type('Estimated price', '14');
  fireEvent.click(screen.getByRole('radio', { name: '4' }));
  type('Amount', '50');
  await screen.findByText(/^After this sale, you'll have/);
  const writeOff = () =>
    store.add(BATCH_WITHDRAWALS, {
      farmId: farm.id,
      batchId: opal.id,
      reason: 'WASTE',
      volume: 600,
      pieces: 0,
      date: opal.date,
    });
  line.meanwhile = { CreateSale: writeOff };
  await press('Save');
  await press('OK');
  expect(await screen.findByText('Amount is bigger than selected batches hold')).toBeDefined();
  line.meanwhile = {};
  type('Amount', '7');
  await press('Save');
  await waitFor(() => expect(went).toEqual([['Sales']]));
});

test('whoever chooses another customer reads his name, also where the browser has translated the page', async () => {
  openScreen(RegisterSaleScreen, { batchPreselected });
  for (const name of ['Ferjekiosken', 'Mjøsgrønt engros', 'Gardsbutikken']) {
    await press('Customer');
    await press(name);
    await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());
    expect(screen.getByText(name)).toBeDefined();
    translatePage();
  }
});

test('a customer whom a colleague deletes while the form is open is asked for again', async () => {
  const { store, line } = openScreen(RegisterSaleScreen, { batchPreselected });
  const { id } = store.add(CUSTOMERS, { farmId: farm.id, name: 'Bakeriet', archived: false });
  await press('Customer');
  await press('Bakeriet');
  await screen.findByText('Crate (12 kg)');
  type('Estimated price', '14');
  fireEvent.click(screen.getByRole('radio', { name: '4' }));
  type('Amount', '7');
  await screen.findByText(/^After this sale, you'll have/);
  line.meanwhile = { CreateSale: () => store.remove(CUSTOMERS, id) };
  await press('Save');
  await press('OK');
  await waitFor(() => expect(screen.queryByText('Bakeriet')).toBeNull());
  expect(isGrey(screen.getByText('Save'))).toBe(true);
});

test('without a signal no store is taken for an empty one, and no farm for one without customers', async () => {
  const { line, went } = openScreen(RegisterSaleScreen);
  await press('Variety');
  line.meanwhile = { GetHarvestBatches: () => (line.isCut = true) };
  await press('Korona');
  expect(await screen.findByText('Could not load data')).toBeDefined();
  expect(screen.queryByText('No batches of this variety available.')).toBeNull();
  line.isCut = false;
  const batches = screen.getByRole('button', { name: /^Batch/ });
  fireEvent.click(batches);
  await waitFor(() => expect(screen.queryByText('Could not load data')).toBeNull());
  await waitFor(() => expect(batches).toHaveProperty('disabled', false));
  fireEvent.click(batches);
  await screen.findByText('First In - First Out');
  expect(went).toEqual([]);
});

test('no batch of the variety before is on offer while those of the next one are read', async () => {
  const { line } = openScreen(RegisterSaleScreen);
  await press('Variety');
  await press('Korona');
  const batches = screen.getByRole('button', { name: /^Batch/ });
  await waitFor(() => expect(isGrey(batches)).toBe(false));
  line.delay = 50;
  await press('Variety');
  await press('Opal');
  expect(isGrey(batches)).toBe(true);
  await waitFor(() => expect(isGrey(batches)).toBe(false));
});

test('a batch that does not go with those ticked says why', async () => {
  const { store } = openScreen(RegisterSaleScreen);
  const [counted] = store.find(HARVEST_BATCHES, { farmId: farm.id, variety: 'Discovery' });
  store.change(HARVEST_BATCHES, counted.id, { totalVolume: 0, totalPieces: 40 });
  await press('Variety');
  await press('Discovery');
  const batches = screen.getByRole('button', { name: /^Batch/ });
  await waitFor(() => expect(isGrey(batches)).toBe(false));
  click(batches);
  await press('Manual batch allocation');
  await press('Continue');
  fireEvent.click(await screen.findByRole('checkbox', { name: /40 pieces/ }));
  const [weighed] = screen.getAllByRole('checkbox', { name: /kg/ });
  expect(isGrey(weighed)).toBe(true);
  fireEvent.click(weighed);
  const reason = await screen.findByRole('alertdialog', { name: /can't be sold together/ });
  fireEvent.click(within(reason).getByText('OK'));
  expect(weighed.getAttribute('aria-checked')).toBe('false');
});

async function readSale(id: string) {
  const { client } = openFarm();
  const { data } = await client.query({ query: GET_SALE, variables: { locationId: farm.id, id } });
  return data!.getSaleById!;
}

test('a corrected sale keeps its archived customer, and its price to the last decimal', async () => {
  const archived = demo.first(CUSTOMERS, { name: 'Grønsakbilen' })!;
  const old = demo.find(SALES, { customerId: archived.id })[0];
  const onDone = vi.fn();
  const { store } = openScreen(EditSaleScreen, { sale: await readSale(old.id), onDone });
  await screen.findByText('Grønsakbilen');
  expect(screen.queryByText('Variety')).toBeNull();
  type('Comment', 'Paid in cash');
  await press('Save');
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(store.get(SALES, old.id)).toMatchObject({ ...old, imageIds: [], comment: 'Paid in cash' });
});

test('the page of a sale leads to its fields; deleted, all of it lies in storage again', async () => {
  const sale = demo.find(SALES).find(({ pieceData }) => pieceData)!;
  const { store, went } = openScreen(SaleSummaryScreen, { sale: await readSale(sale.id) });
  await screen.findByText('Drivhuset');
  await screen.findByText('Estimated price (Price per piece)');
  fireEvent.click(screen.getByLabelText('More'));
  fireEvent.click(await screen.findByRole('menuitem', { name: 'Delete' }));
  fireEvent.click(within(await screen.findByRole('alertdialog')).getByText('Delete'));
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.get(SALES, sale.id)).toBeUndefined();
  expect(store.find(BATCH_WITHDRAWALS, { saleId: sale.id })).toEqual([]);
});

test('a farm that counts in another money than its country sells for its own, however late that is known', async () => {
  const { store, line } = openScreen(RegisterSaleScreen);
  store.change(FARMS, farm.id, { currency: 'EUR' });
  line.delay = 50;
  await screen.findByText('NOK');
  type('Comment', 'By the lorry');
  await screen.findByText('EUR');
});

test('sales of a variety that grows nowhere any more, and to an archived customer, can still be found', async () => {
  const { store } = openScreen(SalesScreen as never);
  const sale = store.find(SALES, { farmId: farm.id }).sort((a, b) => b.date.localeCompare(a.date))[0];
  store.change(SALES, sale.id, { variety: 'Akerø' });
  store.change(CUSTOMERS, sale.customerId, { name: 'Abel', archived: true });
  await screen.findAllByText('→ Abel', { exact: false });
  await press('Variety');
  await press('Akerø');
  await press('Customer');
  await press('Abel');
  await waitFor(() => expect(screen.getAllByTestId('saleItem')).toHaveLength(1));
});

test('the pounds that were sold are one number', async () => {
  const { store } = openScreen(SalesScreen as never);
  store.change(FARMS, farm.id, { areaUnit: 'ACRES' });
  expect((await screen.findAllByText('lbs')).length).toBeGreaterThan(0);
});

test('a farm that has sold nothing yet is told what the sales are for', async () => {
  const { store } = openScreen(SalesScreen as never);
  for (const { id } of store.find(SALES)) store.remove(SALES, id);
  await screen.findByTestId('screenIntro');
});

const TERMS = { date: '2026-12-24', estimatedPrice: 10, currency: 'NOK', quality: 3 };
const PLUMS = {
  variety: 'Opal',
  countingUnit: 'WEIGHT',
  weightData: { weight: 5, unit: 'KILOGRAM' },
  batchAllocation: 'FIRST_IN_FIRST_OUT',
  harvestBatchDateFrom: '2020-01-01',
} as const;

test('whatever becomes of a sale, lists, revenue, customers and storage on screen are those of the server', async () => {
  const sale = demo.find(SALES, { status: 'COMPLETED' }).at(-1)!;
  const { result, client, store } = await openHook(() => ({
    list: useSalesPaginated(),
    first: useFirstSale(),
    totals: useAggregatedSalesQuery({ customerIds: null }),
    page: useSaleById(sale.id),
    customers: useCustomers(),
    batches: useHarvestBatchesPaginated(),
    storage: useAggregatedHarvestBatchesQuery({ varieties: null }),
    create: useCreateSale(),
    edit: useEditSale(),
    remove: useDeleteSale(),
    cancel: useCancelSale(),
    giveBack: useReturnSale(),
  }));
  await waitFor(() => expect(result.current.list.rows).toHaveLength(10));
  const customerId = store.add(CUSTOMERS, { farmId: farm.id, name: 'New', archived: false }).id;
  const terms = { ...TERMS, customerId };
  const sell = async () => act(() => result.current.create({ input: { ...terms, ...PLUMS } }));
  const [first, second, third] = [await sell(), await sell(), await sell()];
  await expectFresh(client);
  await act(() => result.current.edit({ saleId: sale.id, input: terms }));
  await expectFresh(client);
  await act(() => result.current.cancel({ saleId: first.id }));
  await expectFresh(client);
  await act(() => result.current.giveBack({ saleId: second.id }));
  await expectFresh(client);
  for (const { id: saleId } of [second, third]) {
    await act(() => result.current.remove({ saleId }));
    await expectFresh(client);
  }
});

test('a new sale counts, also where the revenue was asked for before and is answered after it', async () => {
  const { result, client, line, sent } = await openHook(() => ({
    totals: useAggregatedSalesQuery({ customerIds: null }),
    create: useCreateSale(),
  }));
  await waitFor(() => expect(result.current.totals.totals).toBeDefined());
  const { customerId } = demo.find(SALES).at(-1)!;
  line.delayBack = 200;
  act(() => void result.current.totals.refetch());
  await waitFor(() => expect(sent.at(-1)).toBe('GetAggregatedSales'));
  await act(() => wait(50)); // the server has answered by then
  line.delayBack = 0;
  await act(() => result.current.create({ input: { ...TERMS, ...PLUMS, customerId } }));
  await expectFresh(client);
});

test("a season without sales has earned nothing in the farm's own money", async () => {
  openScreen(() => <SalesStatsCards data={[]} />);
  await screen.findByText('NOK');
});
