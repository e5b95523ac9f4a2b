import type { ConsumptionUnit, StockUnit } from '../../schema/types';
import type { Store, Stored } from '../../store/store';
import { POUND_IN_KILOGRAMS } from '../../units';
import { consumptionOf } from './consumption';
import type { JobRecord } from './records';
import { STOCK_MOVEMENTS, type StockMovementRecord } from '../stock/records';

/** Kilograms or litres in one of each. Where a product is bought by the one and used by the other, they weigh the same. */
const SIZES: Record<StockUnit | ConsumptionUnit, number> = {
  GRAM: 0.001,
  KILOGRAM: 1,
  POUND: POUND_IN_KILOGRAMS,
  OUNCE: POUND_IN_KILOGRAMS / 16,
  MILLILITER: 0.001,
  LITER: 1,
  CUBIC_METER: 1000,
  US_GALLON: 3.785411784,
  US_FLUID_OUNCE: 3.785411784 / 128,
  IMPERIAL_GALLON: 4.54609,
  IMPERIAL_FLUID_OUNCE: 4.54609 / 160,
  PIECES: 1,
};

const sum = (movements: StockMovementRecord[], member: 'productWeightChange' | 'productCostChange') =>
  movements.reduce((total, movement) => total + movement[member], 0);

/** What a completed job used up leaves the stock, once, whatever is corrected later. A deleted job gives it back. */
export function bookConsumption(store: Store, jobId: string, job: Stored<JobRecord> | null): void {
  const booked = store.find(STOCK_MOVEMENTS, { jobId });
  for (const { product, amount, unit } of job ? consumptionOf(store, job).products : []) {
    const purchases = store.find(STOCK_MOVEMENTS, { productId: product.id, type: 'PURCHASE' });
    // The farm keeps no stock of what it never bought.
    if (!job || !amount || !unit || !purchases.length) continue;
    const { productUnit, currency } = purchases[0];
    if ((unit === 'PIECES') !== (productUnit === 'PIECES')) continue;
    const productWeightChange = (-amount * SIZES[unit]) / SIZES[productUnit];
    const price = sum(purchases, 'productCostChange') / sum(purchases, 'productWeightChange');
    const movement: StockMovementRecord = {
      farmId: job.farmId,
      productId: product.id,
      type: 'CONSUMPTION',
      date: job.completedDate!,
      productWeightChange,
      productUnit,
      productCostChange: productWeightChange * price,
      currency,
      jobId,
    };
    const index = booked.findIndex(({ productId }) => productId === product.id);
    const [held] = index < 0 ? [] : booked.splice(index, 1);
    if (held) store.change(STOCK_MOVEMENTS, held.id, movement);
    else store.add(STOCK_MOVEMENTS, movement);
  }
  for (const { id } of booked) store.remove(STOCK_MOVEMENTS, id);
}
