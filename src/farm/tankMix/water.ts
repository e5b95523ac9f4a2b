import { HECTARE_IN_SQUARE_METERS } from '@/lib/units';
import { inputToNumber } from '@/lib/numbers';
import type { JobDraft } from '../jobDraft/types';
import { getProductUnitNormalizer, isLiquidUnit } from '../products/units';

/** How much water the chosen sprayer gives. Spreaders carry none. */
export function getLitersPerHectare({
  equipment,
  adjustedWaterPercentage,
}: Pick<JobDraft, 'equipment' | 'adjustedWaterPercentage'>): number {
  const { value, unit } = equipment?.rate ?? {};
  if (!unit || !isLiquidUnit(unit)) return 0;
  const perSquareMeter = inputToNumber(value) * getProductUnitNormalizer(unit);
  return (perSquareMeter * HECTARE_IN_SQUARE_METERS * adjustedWaterPercentage) / 100;
}
