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
 * average cost of that moment: with nothing in stock, at the last one that held. What was used before it was bought costs
 * what the next purchase does: else that one would be worth what is left of both.
 */
export function reckon(movements: Movement[]): Entry[] {
  let [weight, cost, price] = [0, 0, 0];
  let owed: { entry: Entry; amount: number; price: number }[] = [];
  return movements.map((movement) => {
    const { type, amount, unit, packages, currency, stock } = movement;
    if (weight !== 0) price = cost / weight;
    const converted = convert(amount, unit, stock.unit) ?? 0;
    const weightChange = type === 'PURCHASE' ? converted : type === 'RECOUNT' ? round(converted - weight) : -converted;
    const paid = packages && round(packages.number * packages.price);
    // Nobody knows what a price in another currency is worth.
    const isOwnMoney = paid !== undefined && currency === stock.currency;
    const costChange = isOwnMoney ? paid : round(weightChange * price);
    let bought = weightChange;
    for (const debt of type === 'PURCHASE' && weightChange > 0 ? owed : []) {
      const part = Math.min(debt.amount, bought);
      const difference = isOwnMoney ? round(part * (debt.price - paid / weightChange)) : 0;
      debt.entry.costChange = round(debt.entry.costChange + difference);
      cost += difference;
      debt.amount = round(debt.amount - part);
      bought = round(bought - part);
    }
    weight = round(weight + weightChange);
    cost = round(cost + costChange);
    const entry = { movement, weightChange, costChange: paid ?? costChange, weight, cost };
    owed = type === 'RECOUNT' ? [] : owed.filter(({ amount }) => amount > 0);
    if (weight < 0 && weightChange < 0) owed.push({ entry, amount: Math.min(-weight, -weightChange), price });
    return entry;
  });
}
