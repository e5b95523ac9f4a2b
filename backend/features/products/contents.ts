import type { ConsumptionUnit } from '../../schema/types';
import { GALLON_IN_LITERS, POUND_IN_KILOGRAMS } from '../../../src/lib/units';
import { WEIGHTS } from '../tankMix';
import type { IngredientRecord } from './records';

/** Kilograms of an ingredient in a kilogram or litre of the product, by what labels give contents in */
const CONTENTS: Record<string, number> = {
  'g/L': 0.001,
  'g/Kg': 0.001,
  'lbs/gal': POUND_IN_KILOGRAMS / GALLON_IN_LITERS,
  'oz/lb': 1 / 16,
};

/** Kilograms of an ingredient in so much of its product; null where the label or the amount doesn't tell */
export function weighIngredient(
  { amount, unit }: IngredientRecord,
  used: { amount: number | null; unit: ConsumptionUnit | null },
): number | null {
  const content = CONTENTS[unit ?? ''];
  const weight = used.unit && used.amount !== null ? used.amount * WEIGHTS[used.unit] : null;
  return !content || weight === null ? null : weight * content * (amount ?? 0);
}
