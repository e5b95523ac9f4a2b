import { matchesQuery } from '../../../src/lib/matchesQuery';
import { recordOf } from '../../access';
import type { Context } from '../../context';
import { dayAt, readMoment, toMoment } from '../../days';
import { badInput, notFound } from '../../errors';
import { checkAmount, checkCurrency, checkPast, MOST } from '../../limits';
import type { InventoryMovementTypeEnum, ProductInventoryMovementFilterInput, Resolvers } from '../../schema/types';
import { page } from '../../store/page';
import { one } from '../../store/references';
import { all, isAtLeast, isAtMost, isOneOf, searchPage, type Condition, type LongList } from '../../store/search';
import type { Store, Stored } from '../../store/store';
import { farmOf } from '../farms';
import { plannedUseOf } from '../jobs/stock';
import { JOBS } from '../jobs/records';
import { callerOf } from '../people/accounts';
import { PRODUCTS } from '../products/records';
import { reckon, type Entry } from './ledger';
import {
  DELETED_STOCK_MOVEMENTS,
  movementsOf,
  STOCK_MOVEMENTS,
  stockOf,
  stocksOf,
  type StockMovementRecord,
} from './records';
import { convert, round } from './units';

// ---------------------------------------------------------------- what is answered

/** Each type of movement shows some of this. */
function describe(store: Store, { movement, weightChange, costChange, weight, cost }: Entry) {
  const { id, type, date, productId, packages, unit, currency, stock, comment, jobId } = movement;
  return {
    id,
    type,
    date,
    comment,
    jobId,
    jobType: store.get(JOBS, jobId)?.jobType,
    productName: store.get(PRODUCTS, productId)?.name,
    productWeightChange: weightChange,
    productUnit: stock.unit,
    productCostChange: costChange,
    currency: currency ?? stock.currency,
    packageSize: packages?.size,
    packagePrice: packages?.price,
    packagesNumber: packages?.number,
    packageUnit: unit,
    storeProductWeight: weight,
    storeProductCost: cost,
  };
}

const describeMovement = (store: Store, { id, productId }: Stored<StockMovementRecord>) =>
  describe(
    store,
    reckon(movementsOf(store, productId)).find(({ movement }) => movement.id === id)!,
  );

const findMovement =
  (type: InventoryMovementTypeEnum) =>
  (_: unknown, args: { locationId: string; productInventoryMovementId: string }, { store }: Context) => {
    const movement = store.get(STOCK_MOVEMENTS, args.productInventoryMovementId);
    const isIt = movement?.type === type && movement.farmId === args.locationId;
    return isIt ? describeMovement(store, movement) : null;
  };

/** What is left of a product */
function describeStock(store: Store, productId: string, movements: Stored<StockMovementRecord>[]) {
  const { weight, cost } = reckon(movements).at(-1)!;
  const { id, unit, currency } = movements[0].stock;
  return {
    id,
    farmId: movements[0].farmId,
    productId,
    productName: store.get(PRODUCTS, productId)?.name,
    productWeight: weight,
    productUnit: unit,
    productCost: cost,
    currency,
  };
}

export type StockInventory = ReturnType<typeof describeStock>;

// ---------------------------------------------------------------- filters

type Filter = Omit<ProductInventoryMovementFilterInput, 'movementTypes'>;

const isNamed = (name: string | null | undefined, part: string | null | undefined) =>
  matchesQuery(name ?? '', part ?? '');

const productsNamed = (store: Store, farmId: string, name: string) =>
  store.find(PRODUCTS, { farmId }).flatMap((product) => (isNamed(product.name, name) ? product.id : []));

const MOVEMENT_LIST: LongList<StockMovementRecord> = {
  kind: STOCK_MOVEMENTS,
  indexed: ['farmId', 'type'],
  sortable: ['date'],
};

function matching(store: Store, farmId: string, filter: ProductInventoryMovementFilterInput): Condition {
  const { movementTypes, dateFrom, dateTo, productName } = filter;
  return all([
    isOneOf('farmId', [farmId]),
    ...(movementTypes?.length ? [isOneOf('type', movementTypes)] : []),
    ...(dateFrom ? [isAtLeast('date', toMoment(readMoment(dateFrom)))] : []),
    ...(dateTo ? [isAtMost('date', toMoment(readMoment(dateTo)))] : []),
    ...(productName ? [isOneOf('productId', productsNamed(store, farmId, productName))] : []),
  ]);
}

/** Money of the farm's own currency. What was paid in another one can't be added to it. */
function sumCosts(context: Context, farmId: string, { productName, dateFrom, dateTo }: Filter) {
  const { store } = context;
  const stocks = stocksOf(store, farmId);
  if (!stocks.size) return null;
  const currency = farmOf(context, farmId).currency ?? [...stocks.values()][0][0].stock.currency;
  const from = dateFrom ? toMoment(readMoment(dateFrom)) : '';
  const to = dateTo ? toMoment(readMoment(dateTo)) : '~';
  const sums = { purchased: 0, stock: 0, used: 0, currency };
  for (const [productId, movements] of stocks) {
    if (!isNamed(store.get(PRODUCTS, productId)?.name, productName)) continue;
    const entries = reckon(movements);
    if (movements[0].stock.currency === currency) sums.stock += entries.at(-1)!.cost;
    for (const { movement, costChange } of entries) {
      const isMeant = movement.date >= from && movement.date <= to;
      if (!isMeant || (movement.currency ?? movement.stock.currency) !== currency) continue;
      if (movement.type === 'PURCHASE') sums.purchased += costChange;
      else sums.used -= costChange;
    }
  }
  return { ...sums, purchased: round(sums.purchased), stock: round(sums.stock), used: round(sums.used) };
}

// ---------------------------------------------------------------- changes

type Entered = Pick<StockMovementRecord, 'type' | 'date' | 'amount' | 'unit' | 'packages' | 'currency' | 'comment'>;

/** Writes down what came in or went out, in the order in which it is called. */
export function enterMovement(context: Context, farmId: string, productId: string, entered: Entered) {
  const { store } = context;
  checkPast(entered.date); // jobs before the first purchase take nothing out of the stock
  if (store.get(PRODUCTS, productId)?.farmId !== farmId) throw notFound(PRODUCTS.name);
  const stock = stockOf(store, productId) ?? beginStock(context, farmId, entered);
  if (convert(entered.amount, entered.unit, stock.unit) === null)
    throw badInput(`This stock is counted in ${stock.unit}`);
  const date = toMoment(readMoment(entered.date));
  return describeMovement(store, store.add(STOCK_MOVEMENTS, { ...entered, date, farmId, productId, stock }));
}

function beginStock(context: Context, farmId: string, { type, unit, currency, date }: Entered) {
  if (type !== 'PURCHASE') throw badInput('This product was never purchased');
  const firstDay = dayAt(farmOf(context, farmId).timeZone, date);
  return { id: context.store.newId(), unit, currency: currency!, firstDay };
}

function checkPrice(price: number, packages: number): void {
  if (!(price >= 0)) throw badInput('A price is not below 0');
  checkAmount(price * packages, MOST);
}

export const stock: Resolvers = {
  Query: {
    getStockProductInventories(_, { locationId, filterBy, pageInput }, context) {
      const { store } = context;
      const stocks = [...stocksOf(store, locationId)].map(([id, movements]) => describeStock(store, id, movements));
      const found = stocks.filter(({ productName }) => isNamed(productName, filterBy?.productName));
      return page(found, pageInput, ['productName'], callerOf(context).locale);
    },
    getStockProductInventoryByProductId(_, { locationId, productId }, { store }) {
      const movements = movementsOf(store, productId);
      return movements[0]?.farmId === locationId ? describeStock(store, productId, movements) : null;
    },
    getProductInventoryCostStats: (_, { locationId, filter }, context) => sumCosts(context, locationId, filter ?? {}),
    getProductInventoryMovements(_, { locationId, filterBy, pageInput }, { store }) {
      const found = searchPage(store, MOVEMENT_LIST, matching(store, locationId, filterBy ?? {}), pageInput);
      const productIds = new Set(found.content.map(({ productId }) => productId));
      const entries = [...productIds].flatMap((productId) => reckon(movementsOf(store, productId)));
      const byId = new Map(entries.map((entry) => [entry.movement.id, entry]));
      return { ...found, content: found.content.map(({ id }) => describe(store, byId.get(id)!)) };
    },
    getProductInventoryPurchase: findMovement('PURCHASE'),
    getProductInventoryRecount: findMovement('RECOUNT'),
    getProductInventoryDispose: findMovement('DISPOSE'),
    getProductInventoryConsumption: findMovement('CONSUMPTION'),
  },
  Mutation: {
    createProductInventoryPurchase(_, { locationId, productId, input }, context) {
      const { packageSize: size, packagesNumber: number, packagePrice: price, packageUnit: unit, ...details } = input;
      if (!(size > 0 && number > 0)) throw badInput('A purchase brings more than nothing');
      checkAmount(number * size, MOST);
      checkPrice(price, number);
      checkCurrency(input.currency);
      const packages = { number, size, price };
      return enterMovement(context, locationId, productId, {
        ...details,
        type: 'PURCHASE',
        amount: number * size,
        unit,
        packages,
      });
    },
    createProductInventoryRecount(_, { locationId, productId, input }, context) {
      const { storeProductWeight: amount, productUnit: unit, ...details } = input;
      if (!(amount >= 0)) throw badInput('Nobody counts less than nothing');
      return enterMovement(context, locationId, productId, { ...details, type: 'RECOUNT', amount, unit });
    },
    createProductInventoryDispose(_, { locationId, productId, input }, context) {
      const { productWeight: amount, productUnit: unit, ...details } = input;
      if (!(amount > 0)) throw badInput('Nobody throws away less than something');
      return enterMovement(context, locationId, productId, { ...details, type: 'DISPOSE', amount, unit });
    },
    updateProductInventoryPurchasePrice(_, { locationId, productInventoryMovementId, packagePrice }, context) {
      const { id, packages } = recordOf(context, STOCK_MOVEMENTS, locationId, productInventoryMovementId);
      if (!packages) throw badInput('Only a purchase has a price');
      checkPrice(packagePrice, packages.number);
      const changed = { packages: { ...packages, price: packagePrice } };
      return describeMovement(context.store, context.store.change(STOCK_MOVEMENTS, id, changed));
    },
    deleteProductInventoryMovement(_, { locationId, productInventoryMovementId }, context) {
      const { store } = context;
      const deleted = store.get(DELETED_STOCK_MOVEMENTS, productInventoryMovementId); // by somebody else, or the answer was lost
      if (deleted?.farmId === locationId) return deleted;
      const movement = recordOf(context, STOCK_MOVEMENTS, locationId, productInventoryMovementId);
      const answer = describeMovement(store, movement);
      store.remove(STOCK_MOVEMENTS, movement.id);
      store.add(DELETED_STOCK_MOVEMENTS, movement, movement.id);
      return answer;
    },
  },
  StockProductInventory: {
    product: one(PRODUCTS, 'productId'),
    plannedJobsProductWeight: ({ farmId, productId, productUnit }, _, { store }) =>
      plannedUseOf(store, farmId, productId, productUnit),
  },
};
