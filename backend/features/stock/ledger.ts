import type { Stored } from '../../store/store';
import type { StockMovementRecord } from './records';
import { convert, round } from './units';

type Movement = Stored<StockMovementRecord>;

/** What a movement did to the stock, and what was there after it. */
export interface Entry {
  movement: Movement;
  weightChange: number;
  /** Of a purchase: what was paid, in its own currency */
  costChange: number;
  weight: number;
  cost: number;
}

/**
 * Goes through the movements of one product, in their order. What leaves the stock, or turns up in it, counts at the
 * average cost of that moment: with nothing in stock, at the last one that held.
 */
export function reckon(movements: Movement[]): Entry[] {
  let [weight, cost, price] = [0, 0, 0];
  return movements.map((movement) => {
    const { type, amount, unit, packages, currency, stock } = movement;
    if (weight !== 0) price = cost / weight;
    const converted = convert(amount, unit, stock.unit) ?? 0;
    const weightChange = type === 'PURCHASE' ? converted : type === 'RECOUNT' ? round(converted - weight) : -converted;
    const paid = packages && round(packages.number * packages.price);
    // Nobody knows what a price in another currency is worth.
    const costChange = paid !== undefined && currency === stock.currency ? paid : round(weightChange * price);
    weight = round(weight + weightChange);
    cost = round(cost + costChange);
    return { movement, weightChange, costChange: paid ?? costChange, weight, cost };
  });
}
