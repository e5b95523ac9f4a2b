import type { StockUnit } from '../../schema/types';
import { GALLON_IN_LITERS, POUND_IN_KILOGRAMS } from '../../../src/lib/units';

/** Kilograms or litres in one of each. Where a product is bought by the one and used by the other, they weigh the same. */
const SIZES: Record<Exclude<StockUnit, 'PIECES'>, number> = {
  GRAM: 0.001,
  KILOGRAM: 1,
  POUND: POUND_IN_KILOGRAMS,
  OUNCE: POUND_IN_KILOGRAMS / 16,
  MILLILITER: 0.001,
  LITER: 1,
  CUBIC_METER: 1000,
  US_GALLON: GALLON_IN_LITERS,
  US_FLUID_OUNCE: GALLON_IN_LITERS / 128,
  IMPERIAL_GALLON: 4.54609,
  IMPERIAL_FLUID_OUNCE: 4.54609 / 160,
};

/** Screens show amounts and money as they come: six decimals are more than any scale tells. */
export const round = (value: number) => Math.round(value * 1e6) / 1e6 + 0; // no -0

/** Null where one counts pieces and the other doesn't. */
export function convert(amount: number, from: StockUnit, to: StockUnit): number | null {
  if (from === to) return round(amount);
  if (from === 'PIECES' || to === 'PIECES') return null;
  return round((amount * SIZES[from]) / SIZES[to]);
}
