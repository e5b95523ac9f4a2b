import { readMoment, toMoment } from '../../days';
import type { InventoryMovementTypeEnum, ProductInventoryReportInput } from '../../schema/types';
import type { Store, Stored } from '../../store/store';
import { namesIn } from '../../tables';
import type { FarmRecord } from '../farms';
import { findAnyProduct } from '../products/records';
import { reckon } from '../stock/ledger';
import { stocksOf, type StockAccount } from '../stock/records';
import { round } from '../stock/units';
import { tableOf, type Table } from './table';
import type { Texts } from './texts';
import { amountIn } from './units';

interface Line {
  name: string;
  stock: StockAccount;
  atBeginning: number;
  changes: Record<InventoryMovementTypeEnum, number>;
  atEnd: number;
  value: number;
}

function linesFor(store: Store, farm: Stored<FarmRecord>, input: ProductInventoryReportInput): Line[] {
  const [from, to] = [input.dateFrom, input.dateTo].map((moment) => toMoment(readMoment(moment)));
  const { products } = input;
  const lines = [...stocksOf(store, farm.id)].flatMap(([id, movements]) => {
    const entries = reckon(movements);
    // Movements count in the order in which they were entered, and each keeps its own day.
    const moved = entries.flatMap((entry, index) =>
      entry.movement.date <= to ? { ...entry, gained: entry.cost - (entries[index - 1]?.cost ?? 0) } : [],
    );
    if (!moved.length || (products?.length && !products.includes(id))) return [];
    const sum = (isMeant: (entry: (typeof moved)[number]) => boolean) =>
      round(moved.reduce((total, entry) => (isMeant(entry) ? total + entry.weightChange : total), 0));
    const changed = (type: InventoryMovementTypeEnum) =>
      sum(({ movement }) => movement.date >= from && movement.type === type);
    return {
      name: findAnyProduct(store, id)?.name ?? '',
      stock: movements[0].stock,
      atBeginning: sum(({ movement }) => movement.date < from),
      changes: {
        PURCHASE: changed('PURCHASE'),
        CONSUMPTION: -changed('CONSUMPTION'),
        DISPOSE: -changed('DISPOSE'),
        RECOUNT: changed('RECOUNT'),
      },
      atEnd: sum(() => true),
      value: round(moved.reduce((total, { gained }) => total + gained, 0)),
    };
  });
  return lines;
}

/** A line for each product that has a stock */
export function tableOfInventory(
  store: Store,
  farm: Stored<FarmRecord>,
  input: ProductInventoryReportInput,
  texts: Texts,
  locale: string | null | undefined,
): Table {
  const amount = (read: (line: Line) => number) => (line: Line) => amountIn(read(line), line.stock.unit);
  const compareNames = namesIn(locale);
  const lines = linesFor(store, farm, input).toSorted((a, b) => compareNames(a.name, b.name));
  return tableOf(lines, [
    { width: 24, parts: [[texts('product'), ({ name }) => name]] },
    { width: 12, parts: [[texts('atBeginning'), amount(({ atBeginning }) => atBeginning)]] },
    { width: 10, parts: [[texts('bought'), amount(({ changes }) => changes.PURCHASE)]] },
    { width: 10, parts: [[texts('used'), amount(({ changes }) => changes.CONSUMPTION)]] },
    { width: 10, parts: [[texts('disposed'), amount(({ changes }) => changes.DISPOSE)]] },
    { width: 12, parts: [[texts('recounted'), amount(({ changes }) => changes.RECOUNT)]] },
    { width: 12, parts: [[texts('atEnd'), amount(({ atEnd }) => atEnd)]] },
    {
      width: 12,
      parts: [
        [
          texts('value'),
          ({ value, stock }) => ({ amount: Number(value.toFixed(2)), unit: stock.currency, isMoney: true }),
        ],
      ],
    },
  ]);
}
