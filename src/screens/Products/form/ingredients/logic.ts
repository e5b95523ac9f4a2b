import type { ProductTypeEnum } from '@/core/schema/enums';
import type { IngredientValues } from '@/farm/products/form/productValues';
import { isDecimalText } from '@/farm/products/form/texts';
import { isAdjuvantType, isFertilizerType } from '@/farm/products/productTypes';
import { inputToNumber } from '@/lib/numbers';
import { isComplete } from '@/ui/forms/record/form';

/** An adjuvant has no active substances; those of a product that was something else before don't count. */
const getCounted = (rows: readonly IngredientValues[], type: ProductTypeEnum) =>
  isAdjuvantType(type) ? rows.filter(({ active }) => !active) : rows;

const trimmed = (text: string | null | undefined) => text?.trim() || undefined;

export const findMissing = ({ name, amount, unit, fertilizerElement }: IngredientValues, type: ProductTypeEnum) => ({
  name: isFertilizerType(type) ? !fertilizerElement : !trimmed(name),
  amount: !(isDecimalText(amount ?? '') && inputToNumber(amount) > 0),
  unit: !trimmed(unit),
});

/** What the product keeps of the rows, or null as long as one of them is incomplete */
export function makeIngredients(rows: readonly IngredientValues[], type: ProductTypeEnum): IngredientValues[] | null {
  const counted = getCounted(rows, type);
  if (!counted.every((row) => isComplete(findMissing(row, type)))) return null;
  return counted.map((row) => ({
    ...row,
    name: row.name.trim(),
    amount: trimmed(row.amount),
    registrationNumber: trimmed(row.registrationNumber),
    groupName: trimmed(row.groupName),
  }));
}

/** By liquid and by weight; fertilizers go by weight alone. */
const INGREDIENT_UNITS = { metric: ['g/L', 'g/Kg'], imperial: ['lbs/gal', 'oz/lb'] } as const;

export function getIngredientUnits(isImperialUnitSystem: boolean, type: ProductTypeEnum) {
  const units = INGREDIENT_UNITS[isImperialUnitSystem ? 'imperial' : 'metric'];
  return isFertilizerType(type) ? units.slice(1) : units;
}
