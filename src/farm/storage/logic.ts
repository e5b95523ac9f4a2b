import { inputToNumber, roundTo } from '@/lib/numbers';
import { HALF_A_GRAM, kilogramsToPounds, poundsToKilograms } from '@/lib/units';
import type { HarvestBatch, StorageTotals } from './data';

/** What has become of a batch, or of several together */
export type Amounts = Pick<
  HarvestBatch | StorageTotals,
  'totalVolume' | 'soldVolume' | 'wasteVolume' | 'totalPieces' | 'soldPieces' | 'wastePieces'
>;

/** Whether it was counted in pieces: it has no weight. */
export const isCounted = ({ totalVolume, totalPieces }: Amounts): boolean => !totalVolume && totalPieces > 0;

/** Decimals of weights, in kilograms and in pounds */
export const MAX_VOLUME_PRECISION = 3;

/** What sums of decimals are off by */
const NOISE = 1e-9;

/** Whether kilograms are more than there is. Nobody weighs half a gram. */
export const isMoreThan = (kilograms: number, left: number): boolean => kilograms > left + HALF_A_GRAM + NOISE;

/** Kilograms in storage */
export function getBatchAvailableVolume({ totalVolume, soldVolume, wasteVolume }: Amounts): number {
  const left = roundTo(totalVolume - soldVolume - wasteVolume, 6);
  return left < HALF_A_GRAM ? 0 : left;
}

export const getBatchAvailablePieces = ({ totalPieces, soldPieces, wastePieces }: Amounts): number =>
  Math.max(0, totalPieces - soldPieces - wastePieces);

/** How much of what was harvested is in storage, in whole percent. What was counted counts by its pieces. */
export function getPercentageInStorage(batch: Amounts): number {
  const { totalVolume, soldVolume, wasteVolume, totalPieces, soldPieces, wastePieces } = batch;
  if (totalVolume) return Math.round((100 * (totalVolume - (soldVolume + wasteVolume))) / totalVolume);
  return totalPieces ? Math.round((100 * (totalPieces - (soldPieces + wastePieces))) / totalPieces) : 0;
}

/** All that is left of a batch, as it is weighed on the farm */
export const getOfferedWaste = (batch: Amounts, isImperialUnitSystem: boolean): string => {
  const left = getBatchAvailableVolume(batch);
  return String(roundTo(isImperialUnitSystem ? kilogramsToPounds(left) : left, MAX_VOLUME_PRECISION));
};

/** The kilograms that somebody throws away, or null for what can't be: nothing, or more than there is. */
export function readWaste(typed: string, batch: Amounts, isImperialUnitSystem: boolean): number | null {
  const amount = inputToNumber(typed);
  const kilograms = isImperialUnitSystem ? poundsToKilograms(amount) : amount;
  const left = getBatchAvailableVolume(batch);
  if (!(kilograms > 0) || isMoreThan(kilograms, left)) return null;
  // Whoever writes off all but half a gram writes off all.
  return kilograms > left - HALF_A_GRAM - NOISE ? left : kilograms;
}
