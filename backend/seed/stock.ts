import { addDays, dayAt, readMoment, toMoment } from '../days';
import { farmOf } from '../features/farms';
import { categoryId } from '../features/fields/categories';
import { FIELDS } from '../features/fields/fields';
import { addHarvest } from '../features/harvests/changes';
import { BATCH_WITHDRAWALS } from '../features/harvests/records';
import { JOBS } from '../features/jobs/records';
import { bookConsumption } from '../features/jobs/stock';
import { PRODUCTS } from '../features/products/records';
import { hasStock, STOCK_MOVEMENTS } from '../features/stock/records';
import { storageOf } from '../features/stock/batches';
import { enterMovement } from '../features/stock/stock';
import { round } from '../features/stock/units';
import type { InventoryMovementTypeEnum, StockUnit } from '../schema/types';
import type { Store } from '../store/store';
import type { People } from './people';
import { readTable } from '../tables';
import { lastTwo } from './lastTwo';

/** What comes round each year: day, type, product, amount (of a purchase: packages and what one holds), price of one. */
const EACH_YEAR = `
  03-12 | PURCHASE | Calcium nitrate | 160 x 25 KILOGRAM  | 92.5
  03-12 | PURCHASE | NPK 21-4-10     | 14 x 600 KILOGRAM  | 3900
  03-28 | PURCHASE | Spray sulfur 80 | 7 x 20 KILOGRAM    | 420
  03-28 | PURCHASE | Scab stop 70    | 5 x 5 KILOGRAM     | 1890
  05-08 | PURCHASE | Leaf calcium    | 9 x 20 LITER       | 515
  05-16 | RECOUNT  | Scab stop 70    | 5.5 KILOGRAM       |
  06-20 | PURCHASE | Blight cover    | 4 x 5 LITER        | 2350
  07-02 | DISPOSE  | Calcium nitrate | 50 KILOGRAM        |
  08-25 | RECOUNT  | Leaf calcium    | 18 LITER           |
  10-30 | RECOUNT  | Calcium nitrate | 125 KILOGRAM       |
  10-30 | RECOUNT  | Blight cover    | 3.5 LITER          |
  11-04 | DISPOSE  | Scab stop 70    | 0.5 KILOGRAM       |
`;

/** The same by days ago. The next fields want more fertilizer than there is, and nobody has entered the new sulfur. */
const LATELY = `
  23 | PURCHASE | NPK 21-4-10     | 3 x 600 KILOGRAM | 4150
  16 | PURCHASE | Calcium nitrate | 60 x 25 KILOGRAM | 98
  12 | RECOUNT  | Spray sulfur 80 | 12 KILOGRAM      |
  2  | RECOUNT  | NPK 21-4-10     | 5200 KILOGRAM    |
`;

/** What came round of the same within these days would fill it up again. */
const LATELY_DAYS = 24;

const ON_THE_ORCHARDS = `
  21 | PURCHASE | Leaf calcium | 3 x 20 KILOGRAM | 40
  20 | PURCHASE | Moth virus   | 4 x 20 KILOGRAM | 55
  19 | PURCHASE | Mite oil     | 5 x 20 KILOGRAM | 70
`;

const daysAgo = (days: string) => toMoment(Date.now() - Number(days) * 86_400_000);

function addMovements(
  store: Store,
  farmId: string,
  table: string,
  getMoments: (day: string, product: string) => string[],
) {
  const context = { store, callerId: '', origin: '' };
  const { currency } = farmOf(context, farmId);
  return readTable(table).flatMap(([day, type, name, what, price]) => {
    const { id: productId } = store.first(PRODUCTS, { farmId, name })!;
    const [, number, size, unit] = /^(?:(\d+) x )?([\d.]+) (\w+)$/.exec(what)!;
    const packages = number ? { number: Number(number), size: Number(size), price: Number(price) } : undefined;
    return getMoments(day, name).map((date) => ({
      date,
      enter: () =>
        (packages || hasStock(store, productId)) && // the year before last, that was used up before the first purchase
        enterMovement(context, farmId, productId, {
          type: type as InventoryMovementTypeEnum,
          date,
          amount: Number(size) * Number(number ?? 1),
          unit: unit as StockUnit,
          packages,
          currency: packages && currency!,
        }),
    }));
  });
}

/** Two seasons of purchases, counts and waste, and between them what the farm's jobs have used. */
export function addStock(store: Store, farmId: string): void {
  const today = dayAt('Europe/Oslo');
  const getLast = (product: string) => (LATELY.includes(product) ? addDays(today, -LATELY_DAYS) : today);
  const movements = [
    ...addMovements(store, farmId, EACH_YEAR, (day, product) =>
      lastTwo(day, getLast(product)).map((date) => `${date}T09:00:00`),
    ),
    ...addMovements(store, farmId, LATELY, (days) => [daysAgo(days)]),
  ];
  const uses = store.find(JOBS, { farmId, jobStatus: 'COMPLETED' }).map(({ id, completedDate }) => ({
    date: completedDate!,
    enter: () => bookConsumption(store, id, store.change(JOBS, id, { completionId: store.newId() })),
  }));
  for (const { enter } of [...movements, ...uses].toSorted((a, b) => readMoment(a.date) - readMoment(b.date))) enter();
}

export function addOrchardStock(store: Store, farmId: string): void {
  for (const { enter } of addMovements(store, farmId, ON_THE_ORCHARDS, (days) => [daysAgo(days)])) enter();
}

/** For benchmarks: the same once more, until there are so many movements. */
export function addMoreMovements(store: Store, farmId: string, movementCount: number): void {
  const movements = store.find(STOCK_MOVEMENTS, { farmId });
  for (let index = movements.length; index < movementCount; index++) {
    const { id: _, jobId: __, countsFrom: ___, ...movement } = movements[index % movements.length];
    store.add(STOCK_MOVEMENTS, movement);
  }
}

/** What went bad: variety, which part of what is left of its latest harvest, and why */
const WASTE = `
  Glen Ample | 1    | Soft after the rain
  Asterix    | 0.04 | Green ones
  Summerred  | 0.1  | Bruised
`;

/** What lies in storage beside what the jobs have harvested: a crate that was counted. */
export function addStorage(store: Store, farmId: string, people: People): void {
  const date = dayAt('Europe/Oslo', daysAgo('15'));
  addHarvest(
    { store, callerId: people.crew, origin: '' },
    farmId,
    {
      date,
      fieldIds: [store.first(FIELDS, { farmId, name: 'Drivhuset' })!.id],
      categoryId: categoryId('GLOBAL', 'cucumber'),
      variety: 'Euphoria',
      quality: 5,
      countingUnit: 'PIECES',
      pieceData: { count: 480 },
    },
    `${date}T14:00:00`,
  );
}

/** Once the farm has sold: what was thrown away can't be. */
export function addWaste(store: Store, farmId: string): void {
  for (const [variety, part, comment] of readTable(WASTE)) {
    const batches = storageOf(store, farmId).filter(({ batch }) => batch.variety === variety);
    const { batch, amounts } = batches.toSorted((a, b) => a.batch.date.localeCompare(b.batch.date)).at(-1)!;
    const volume = round(amounts.left.volume * Number(part));
    const { id: batchId, date } = batch;
    store.add(BATCH_WITHDRAWALS, { farmId, batchId, reason: 'WASTE', volume, pieces: 0, date, comment });
  }
}
