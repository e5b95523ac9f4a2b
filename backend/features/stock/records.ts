import type { InventoryMovementTypeEnum, StockUnit } from '../../schema/types';
import { kind, type Store, type Stored } from '../../store/store';

/** How a farm's stock of a product is counted, since its first purchase. */
export interface StockAccount {
  /** Rises with each stock that is begun, as the ids of movements and completed jobs do. */
  id: string;
  unit: StockUnit;
  currency: string;
  /** The farm's day of that purchase. */
  firstDay: string;
}

/** What came into a stock or left it, as somebody entered it. Whatever follows from it is reckoned in `ledger.ts`. */
export interface StockMovementRecord {
  farmId: string;
  productId: string;
  type: InventoryMovementTypeEnum;
  date: string;
  /** What was bought in all, counted, thrown away or used */
  amount: number;
  unit: StockUnit;
  /** What a purchase brought, and the price of one package */
  packages?: { number: number; size: number; price: number };
  /** Of that price */
  currency?: string;
  comment?: string | null;
  /** The job that used it up */
  jobId?: string;
  /**
   * `completionId` of that job: whatever is corrected later, the use counts as of then. Of work that was noted after a count,
   * and done before it, the id of that count: it has seen the use.
   */
  countsFrom?: string;
  /** Each movement has its own copy: the stock outlives its first purchase, and ends with its last movement. */
  stock: StockAccount;
}

export const STOCK_MOVEMENTS = kind<StockMovementRecord>('stockMovement');

/** What was deleted, under the ids that it had: somebody else may delete it as well. */
export const DELETED_STOCK_MOVEMENTS = kind<StockMovementRecord>('deletedStockMovement');

type Movement = Stored<StockMovementRecord>;

/** Movements count in the order in which they were entered, whatever their day; a use before the count that has seen it. */
const inOrder = (movements: Movement[]) =>
  movements.toSorted(
    (a, b) =>
      Number(a.countsFrom ?? a.id) - Number(b.countsFrom ?? b.id) || Number(!a.countsFrom) - Number(!b.countsFrom),
  );

export const movementsOf = (store: Store, productId: string): Movement[] =>
  inOrder(store.find(STOCK_MOVEMENTS, { productId }));

/** The movements of each product of a farm that has a stock. */
export function stocksOf(store: Store, farmId: string): Map<string, Movement[]> {
  const stocks = new Map<string, Movement[]>();
  for (const movement of inOrder(store.find(STOCK_MOVEMENTS, { farmId }))) {
    const held = stocks.get(movement.productId);
    if (held) held.push(movement);
    else stocks.set(movement.productId, [movement]);
  }
  return stocks;
}

export const stockOf = (store: Store, productId: string): StockAccount | undefined =>
  store.first(STOCK_MOVEMENTS, { productId })?.stock;

export const hasStock = (store: Store, productId: string) => stockOf(store, productId) !== undefined;
