import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test } from 'vitest';
import { expectFresh } from '@/core/testing/expectFresh';
import { openHook } from '@/core/testing/openFarm';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openScreen } from '@/core/testing/openScreen';
import { reopened } from '@/core/testing/reopened';
import { InventoryMovementTypeEnum } from '@/core/schema/enums';
import { useDeleteJob } from '@/farm/jobs/changes';
import type { Product } from '@/farm/products/data';
import {
  useCreateRecountMutation,
  useDeleteProductInventoryLog,
  useProductInventoryMovementsPaginated,
  useProductInventoryRecount,
  useProductInventoryStats,
  useStockProductInventoryByProductId,
  useStockProductInventoryPaginated,
  useUpdatePurchaseMutation,
} from '@/farm/stock/data';
import { useInventoryMovementStore } from '@/farm/stock/movement';
import { switchLocale } from '@/i18n/store';
import { closeLayers } from '@/lib/openLayers';
import { click, isGrey, press } from '@/lib/testing/press';
import { toMoment } from '../../../backend/days';
import { FARMS } from '../../../backend/features/farms';
import { PRODUCTS } from '../../../backend/features/products/records';
import { reckon } from '../../../backend/features/stock/ledger';
import { movementsOf, STOCK_MOVEMENTS } from '../../../backend/features/stock/records';
import { enterMovement } from '../../../backend/features/stock/stock';
import { openBackend } from '../../../backend/testing/openBackend';
import { ProductInventoryPurchaseScreen } from './details/movementScreens';
import { ProductInventoryScreen } from './list/ProductInventoryScreen';
import {
  ConfigureDisposeDetailsScreen,
  ConfigurePurchaseDetailsScreen,
  ConfigureRecountDetailsScreen,
} from './movement/MovementDetailsScreen';
import { SelectProductForInventoryScreen } from './movement/SelectProductForInventoryScreen';

const { Purchase, Dispose } = InventoryMovementTypeEnum;

/** Every demo farm has the same ids. */
const demo = openBackend().store;
const farmId = demo.find(FARMS)[0].id;
const productNamed = (name: string) => demo.first(PRODUCTS, { farmId, name })! as unknown as Product;

const fill = async (label: string, value: string) =>
  fireEvent.change(await screen.findByLabelText(label), { target: { value } });

test('the first purchase on a farm without a currency settles it, and is booked once, after that', async () => {
  const product = productNamed('Aphid away');
  useInventoryMovementStore.getState().chooseProduct(Purchase, product);
  const { store, line, went } = openScreen(ConfigurePurchaseDetailsScreen);
  store.change(FARMS, farmId, { currency: null });
  const purchases = () => store.find(STOCK_MOVEMENTS, { productId: product.id });

  await fill('Package size', '0,5');
  await fill('Number of packages', '4');
  await fill('Package price', 'cheap');
  expect(isGrey(screen.getByText('Save'))).toBe(true);
  await fill('Package price', '120');
  await press('Save');
  await screen.findByText("Set farm's currency");
  line.isCut = true;
  fireEvent.click(screen.getAllByText('Save').at(-1)!);
  await screen.findByText('Unable to update the farm.');
  await press(/^ok$/i);
  expect(purchases()).toEqual([]);

  line.isCut = false;
  line.delay = 30;
  line.meanwhile = { UpdateLocation: () => store.change(FARMS, farmId, { name: 'New name' }) };
  await waitFor(() => expect(isGrey(screen.getAllByText('Save').at(-1)!)).toBe(false));
  click(screen.getAllByText('Save').at(-1)!);
  fireEvent.click(screen.getAllByText('Save').at(-1)!);
  act(() => closeLayers()); // he taps a message
  expect(screen.queryByText("Set farm's currency")).toBeNull();
  await waitFor(() => expect(went).toEqual([['ProductInventory', { defaultTab: 'PURCHASED' }]]));
  expect(store.get(FARMS, farmId)).toMatchObject({ currency: 'NOK', name: 'New name' });
  expect(purchases()).toMatchObject([{ amount: 2, unit: 'KILOGRAM', packages: { price: 120 }, currency: 'NOK' }]);
});

test('the currency that somebody else has just settled for the farm stays', async () => {
  useInventoryMovementStore.getState().chooseProduct(Purchase, productNamed('Aphid away'));
  const { store, went } = openScreen(ConfigurePurchaseDetailsScreen);
  store.change(FARMS, farmId, { currency: null });
  await fill('Package size', '0,5');
  await fill('Number of packages', '4');
  await fill('Package price', '120');
  await press('Save');
  await screen.findByText("Set farm's currency");
  store.change(FARMS, farmId, { currency: 'EUR' });
  fireEvent.click(screen.getAllByText('Save').at(-1)!);
  await screen.findByText(/^Somebody has changed this/);
  expect([store.get(FARMS, farmId)!.currency, went]).toEqual(['EUR', []]);
  expect(screen.getAllByText(/EUR/).length).toBeGreaterThan(0);
});

test('what is bought may be a product that the farm never had', async () => {
  useInventoryMovementStore.setState({ movementType: Purchase });
  const { store, went } = openScreen(SelectProductForInventoryScreen);
  for (const { id } of store.find(PRODUCTS, { farmId })) store.remove(PRODUCTS, id);
  await screen.findByText('Please tap the "Add new product" button to add a product.');
  await press('Add new product');
  await press('Create your own products');
  await waitFor(() => expect(went).toHaveLength(1));
  const [route, { onDone }] = went[0] as [string, { onDone: (product: Product) => void }];
  expect(route).toBe('CreateProduct');
  act(() => onDone(productNamed('Aphid away')));
  await press('Aphid away');
  await waitFor(() => expect(went.at(-1)).toEqual(['ConfigurePurchaseDetails']));
  expect(useInventoryMovementStore.getState()).toMatchObject({ product: { name: 'Aphid away' } });
});

test('what is thrown away is entered in the unit of the stock, and once, though the answer was lost and somebody went back', async () => {
  const product = productNamed('Blight cover');
  useInventoryMovementStore.getState().chooseProduct(Dispose, product);
  const { store, context, line, went } = openScreen(reopened(ConfigureDisposeDetailsScreen));
  const counted = { type: 'RECOUNT', date: toMoment(), amount: 3.5, unit: 'LITER' } as const;
  enterMovement(context, farmId, product.id, counted);
  const disposals = () => store.find(STOCK_MOVEMENTS, { productId: product.id, type: 'DISPOSE' });
  await fill('Dispose amount', '1,5');
  await screen.findByText('2 l'); // left of 3.5
  line.losesAnswers = true;
  await press('Save');
  await press(/^ok$/i);
  line.losesAnswers = false;
  await press('Back and forward');
  await press('Save');
  await waitFor(() => expect(went).toEqual([['ProductInventory', { defaultTab: 'USED' }]]));
  expect(disposals()).toMatchObject([{ amount: 1.5, unit: 'LITER' }]);
});

/** The form that asks for the litres of a product, of which 18 are known to be there */
async function openCount() {
  const product = productNamed('Blight cover');
  useInventoryMovementStore.getState().resetStore();
  useInventoryMovementStore.getState().chooseProduct('RECOUNT', product);
  const farm = openScreen(ConfigureRecountDetailsScreen);
  const enter = (type: 'RECOUNT' | 'PURCHASE', amount: number) =>
    enterMovement(farm.context, farmId, product.id, { type, date: toMoment(), amount, unit: 'LITER' });
  enter('RECOUNT', 18);
  act(readAgainInFront);
  await screen.findAllByText(/^18 l/);
  const getCounts = () => farm.store.find(STOCK_MOVEMENTS, { productId: product.id, type: 'RECOUNT' });
  return { ...farm, enter, getCounts };
}

test('who counts the stock hears first what a colleague has bought since', async () => {
  const { enter, getCounts, went } = await openCount();
  const before = getCounts().length;
  await fill('Product amount', '17');
  enter('PURCHASE', 20);
  await press('Save');
  await screen.findByText(/^Somebody has changed this/);
  expect(getCounts()).toHaveLength(before);
  await press(/^ok$/i);
  await press('Save');
  await waitFor(() => expect(went).toHaveLength(1));
  expect(getCounts()).toHaveLength(before + 1);
});

test.each([
  ['without that hears of it first', '16', true],
  ['that, too, is not', '36.5', false],
])(
  'who corrects his count after its answer was lost is not told of himself; once a colleague has bought 20 l, who counts %s, and his count holds',
  async (_, amount, isTold) => {
    const { store, enter, getCounts, line, went } = await openCount();
    const getLast = () => getCounts().at(-1)!.amount;
    const loseAnswerTo = async (amount: number) => {
      await fill('Product amount', String(amount));
      Object.defineProperty(line, 'losesAnswers', { get: () => getLast() === amount, configurable: true });
      await press('Save');
      await screen.findByText('Unable to make recount');
      await press(/^ok$/i);
      Object.defineProperty(line, 'losesAnswers', { value: false, configurable: true });
    };
    await loseAnswerTo(17);
    await loseAnswerTo(16.5); // nobody but himself was faster
    enter('PURCHASE', 20);
    await fill('Product amount', amount);
    await press('Save');
    if (isTold) {
      await screen.findByText(/^Somebody has changed this/);
      expect([getLast(), went]).toEqual([16.5, []]);
      await press(/^ok$/i);
      await press('Save');
    }
    await waitFor(() => expect(went).toHaveLength(1));
    expect(reckon(movementsOf(store, getCounts()[0].productId)).at(-1)!.weight).toBe(Number(amount));
  },
);

test('a disposal whose answer was lost stays when another product is chosen after it', async () => {
  const [first, second] = [productNamed('Blight cover'), productNamed('Calcium nitrate')];
  const choose = (product: Product) => useInventoryMovementStore.getState().chooseProduct(Dispose, product);
  choose(first);
  const { store, line, went } = openScreen(reopened(ConfigureDisposeDetailsScreen));
  const count = () => store.find(STOCK_MOVEMENTS, { farmId, type: 'DISPOSE' }).length;
  const known = count();
  await fill('Dispose amount', '1');
  await waitFor(() => expect(isGrey(screen.getByText('Save'))).toBe(false));
  line.losesAnswers = true;
  await press('Save');
  await press(/^ok$/i);
  line.losesAnswers = false;
  act(() => choose(second));
  await fill('Dispose amount', '2');
  await waitFor(() => expect(isGrey(screen.getByText('Save'))).toBe(false));
  await press('Save');
  await waitFor(() => expect(went).toHaveLength(1));
  expect(count() - known).toBe(2);
});

test('a corrected price that could not be stored stands there for the next try', async () => {
  const [{ id: movementId }] = demo.find(STOCK_MOVEMENTS, { farmId, type: 'PURCHASE' });
  const { store, line, went } = openScreen(ProductInventoryPurchaseScreen, { movementId });
  const edit = async () => {
    went.length = 0;
    fireEvent.click(await screen.findByRole('button', { name: 'More' }));
    await press('Edit');
    await waitFor(() => expect(went).toHaveLength(1));
    return (went[0] as [string, { value: string; onDone: (price: string) => void }])[1];
  };
  const { onDone } = await edit();
  line.isCut = true;
  act(() => onDone('77,5'));
  await press(/^ok$/i);
  line.isCut = false;
  const again = await edit();
  expect(again.value).toBe('77,5');
  const { packages } = store.get(STOCK_MOVEMENTS, movementId)!;
  store.change(STOCK_MOVEMENTS, movementId, { packages: { ...packages!, price: 80 } }); // somebody else, meanwhile
  act(() => again.onDone(again.value));
  await screen.findByText(/^Somebody has changed this/);
  await press(/^ok$/i);
  await screen.findByText(/^80 /);
  const last = await edit();
  act(() => last.onDone(last.value));
  await screen.findByText(/^77.50 /);
  expect(store.get(STOCK_MOVEMENTS, movementId)!.packages).toMatchObject({ price: 77.5 });

  line.delay = 50;
  const hasty = await edit();
  act(() => hasty.onDone('12'));
  const menu = screen.getByRole('button', { name: 'More' });
  expect(isGrey(menu), 'another price would be passed over until this one is stored').toBe(true);
  await waitFor(() => expect(isGrey(menu)).toBe(false));
  expect(store.get(STOCK_MOVEMENTS, movementId)!.packages).toMatchObject({ price: 12 });
});

test('who opens a purchase again reads the price that a colleague has corrected meanwhile', async () => {
  const [{ id: movementId, packages }] = demo.find(STOCK_MOVEMENTS, { farmId, type: 'PURCHASE' });
  const { store } = openScreen(reopened(ProductInventoryPurchaseScreen), { movementId });
  await screen.findByText(/^92.50 /);
  store.change(STOCK_MOVEMENTS, movementId, { packages: { ...packages!, price: 80 } });
  await press('Back and forward');
  await screen.findByText(/^80 /);
});

test('without a signal the inventory does not look empty', async () => {
  const { line } = openScreen(ProductInventoryScreen as never);
  line.isCut = true;
  await screen.findByText('Could not load data');
  line.isCut = false;
  await press('Retry');
  await screen.findByText('Calcium nitrate');
});

test('who takes another language reads amounts with its decimal mark, also those that he has seen before', async () => {
  openScreen(ProductInventoryScreen as never);
  const [stock] = await screen.findAllByText(/^Stock: \d+\.\d+ /); // what is left follows from the day
  const [amount] = /[\d.]+/.exec(stock!.textContent)!;
  onTestFinished(() => act(() => switchLocale('en')));
  await act(() => switchLocale('es'));
  await screen.findAllByText(new RegExp(`^Existencias: ${amount.replace('.', ',')} `));
});

test('on a farm that never bought anything it says what it is for', async () => {
  const { store } = openScreen(ProductInventoryScreen as never);
  for (const { id } of store.find(STOCK_MOVEMENTS, { farmId })) store.remove(STOCK_MOVEMENTS, id);
  await screen.findByTestId('noDataScreenInfo');
});

test('nothing on screen is old once a movement or a job has changed', async () => {
  const { id: productId } = productNamed('Scab stop 70');
  const [first] = demo.find(STOCK_MOVEMENTS, { productId, type: 'PURCHASE' });
  const counts = demo.find(STOCK_MOVEMENTS, { productId, type: 'RECOUNT' });
  const [use] = demo.find(STOCK_MOVEMENTS, { productId, type: 'CONSUMPTION' });
  const { result, client, store } = await openHook(() => ({
    figures: useProductInventoryStats({}).figures,
    movements: useProductInventoryMovementsPaginated({ filterBy: {} }),
    stocks: useStockProductInventoryPaginated(),
    stock: useStockProductInventoryByProductId(productId).stock,
    count: useProductInventoryRecount(counts[0].id).movement,
    recount: useCreateRecountMutation(),
    reprice: useUpdatePurchaseMutation(),
    remove: useDeleteProductInventoryLog(),
    deleteJob: useDeleteJob(),
  }));
  await waitFor(() => expect(result.current.count).toBeTruthy());
  const input = { date: new Date().toISOString(), storeProductWeight: 3, productUnit: 'KILOGRAM' } as const;
  await act(() => result.current.recount({ productId, input }));
  await expectFresh(client);
  await act(() => result.current.reprice({ logId: first.id, packagePrice: 5 }));
  await expectFresh(client);
  await act(() => result.current.deleteJob({ jobId: use.jobId! }));
  await expectFresh(client);
  const latest = store.find(STOCK_MOVEMENTS, { productId, type: 'RECOUNT' }).at(-1)!;
  await act(() => result.current.remove({ productInventoryMovementId: latest.id }));
  await expectFresh(client);
});
