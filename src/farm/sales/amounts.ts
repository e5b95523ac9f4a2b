import { type HarvestCountingUnitEnum, HarvestUnitEnum } from '@/core/schema/enums';
import { roundTo } from '@/lib/numbers';
import { kilogramsToPounds, poundsToKilograms } from '@/lib/units';
import { getCountingMode, getHarvestUnits } from '../harvests/amounts';
import type { HarvestBox } from '../harvests/boxes/logic';
import {
  type Amounts,
  getBatchAvailablePieces,
  getBatchAvailableVolume,
  isMoreThan,
  MAX_VOLUME_PRECISION,
} from '../storage/logic';

/** How somebody counts what he sells. Without a unit he weighs it, as everything is weighed on the farm. */
type Counting = {
  countingUnit: HarvestCountingUnitEnum | undefined;
  /** One that holds nothing is none. */
  box: HarvestBox;
  isImperialUnitSystem: boolean;
};

const fromKilograms = (kilograms: number, unit: HarvestUnitEnum) =>
  unit === HarvestUnitEnum.Pound ? kilogramsToPounds(kilograms) : kilograms;
const toKilograms = (weight: number, unit: HarvestUnitEnum) =>
  unit === HarvestUnitEnum.Pound ? poundsToKilograms(weight) : weight;

/** Rounded down to so many decimals. What computers are off by does not count: 4 − 3.6 gives 0.4. */
export function floorFloat(value: number, precision = MAX_VOLUME_PRECISION): number {
  const scale = 10 ** precision;
  return Math.floor(roundTo(value * scale, 6)) / scale;
}

const sum = (batches: readonly Amounts[], getAmount: (batch: Amounts) => number) =>
  batches.reduce((total, batch) => total + getAmount(batch), 0);

/** How much of it batches still hold: pieces, whole boxes, or a weight as the farm weighs */
export function getAvailableAmount(
  batches: readonly Amounts[],
  { countingUnit, box, isImperialUnitSystem }: Counting,
): number {
  const { countInBoxes, countInPieces } = getCountingMode(countingUnit);
  if (countInPieces) return sum(batches, getBatchAvailablePieces);
  const kilograms = sum(batches, getBatchAvailableVolume);
  if (countInBoxes) return box.size > 0 ? floorFloat(fromKilograms(kilograms, box.unit) / box.size, 0) : 0;
  // Rounded, a pound is off by less than anybody weighs; the server lets that go along.
  return isImperialUnitSystem ? roundTo(kilogramsToPounds(kilograms), MAX_VOLUME_PRECISION) : floorFloat(kilograms);
}

/** The weight of a counted amount; pieces have none. */
function getKilograms(amount: number, { countingUnit, box, isImperialUnitSystem }: Counting): number {
  const { countInBoxes, countInPieces } = getCountingMode(countingUnit);
  if (countInPieces) return 0;
  return countInBoxes
    ? toKilograms(amount * box.size, box.unit)
    : toKilograms(amount, getHarvestUnits(isImperialUnitSystem));
}

/** Whether batches hold less than that. Weights may be off by half a gram, boxes and pieces are counted. */
function isTooMuch(amount: number, batches: readonly Amounts[], counting: Counting): boolean {
  const { countInBoxes, countInPieces } = getCountingMode(counting.countingUnit);
  return countInBoxes || countInPieces
    ? amount > getAvailableAmount(batches, counting)
    : isMoreThan(getKilograms(amount, counting), sum(batches, getBatchAvailableVolume));
}

export type AmountCheck = {
  problem?: 'batchAmountWarning' | 'invalidAmount';
  /** Of the variety after the sale: pieces, or kilograms */
  left?: number;
};

type Supply = {
  /** The batches chosen by hand; undefined where the server chooses them */
  chosen: readonly Amounts[] | undefined;
  /** All of the variety; undefined while nobody knows */
  stored: Amounts | undefined;
};

/** Whether so much can be sold, and what is left then */
export function checkAmount(amount: number, counting: Counting, { chosen, stored }: Supply): AmountCheck {
  if (chosen && isTooMuch(amount, chosen, counting)) return { problem: 'batchAmountWarning' };
  if (!stored) return {};
  if (amount < 0 || isTooMuch(amount, [stored], counting)) return { problem: 'invalidAmount' };
  if (getCountingMode(counting.countingUnit).countInPieces) return { left: getBatchAvailablePieces(stored) - amount };
  const { totalVolume, soldVolume, wasteVolume } = stored;
  return { left: totalVolume - soldVolume - wasteVolume - getKilograms(amount, counting) };
}
