import { ConsumptionUnit } from '@/core/schema/enums';
import {
  kilogramsToGrams,
  kilogramsToOunces,
  kilogramsToPounds,
  kilogramsToTons,
  litersToFluidOunces,
  litersToGallons,
  litersToMilliliters,
  UNIT_CUBIC_METERS,
  UNIT_FLUID_OUNCES,
  UNIT_GALLONS,
  UNIT_GRAMS,
  UNIT_KILOGRAMS,
  UNIT_LITERS,
  UNIT_MILLILITERS,
  UNIT_OUNCES,
  UNIT_PIECES,
  UNIT_POUNDS,
  UNIT_TONS,
} from '@/lib/units';

/** `unit` is the name under "units." in the dictionary. */
type PrintAmount = { value: number; unit: string; precision: number };

/** Whole grams and millilitres, but where half of one would be another dose: 0.4 g for a small plot are not 0 g. */
const getSmallPrecision = (amount: number): number => (amount > 0 && amount < 10 ? 2 : 0);

const printWeight = (kilograms: number): PrintAmount => {
  const grams = kilogramsToGrams(kilograms);
  if (kilograms > 1000) return { value: kilogramsToTons(kilograms), unit: UNIT_TONS, precision: 2 };
  if (kilograms < 1) return { value: grams, unit: UNIT_GRAMS, precision: getSmallPrecision(grams) };
  return { value: kilograms, unit: UNIT_KILOGRAMS, precision: 2 };
};

const printImperialWeight = (kilograms: number): PrintAmount => {
  const pounds = kilogramsToPounds(kilograms);
  return pounds < 1
    ? { value: kilogramsToOunces(kilograms), unit: UNIT_OUNCES, precision: 2 }
    : { value: pounds, unit: UNIT_POUNDS, precision: 2 };
};

const printVolume = (liters: number): PrintAmount => {
  const milliliters = litersToMilliliters(liters);
  return liters < 1
    ? { value: milliliters, unit: UNIT_MILLILITERS, precision: getSmallPrecision(milliliters) }
    : { value: liters, unit: UNIT_LITERS, precision: 2 };
};

const printImperialVolume = (liters: number): PrintAmount => {
  const gallons = litersToGallons(liters);
  return gallons < 1
    ? { value: litersToFluidOunces(liters), unit: UNIT_FLUID_OUNCES, precision: 2 }
    : { value: gallons, unit: UNIT_GALLONS, precision: 2 };
};

/** An amount in the unit in which people read it: 0.4 l as 400 ml */
export function getPrintAmount(value: number, unit: ConsumptionUnit, isImperialUnitSystem: boolean): PrintAmount {
  switch (unit) {
    case ConsumptionUnit.Kilogram:
      return isImperialUnitSystem ? printImperialWeight(value) : printWeight(value);
    case ConsumptionUnit.Liter:
      return isImperialUnitSystem ? printImperialVolume(value) : printVolume(value);
    case ConsumptionUnit.CubicMeter:
      return { value, unit: UNIT_CUBIC_METERS, precision: 2 };
    case ConsumptionUnit.Pieces:
      return { value: Math.round(value), unit: UNIT_PIECES, precision: 0 };
    default:
      throw new Error(`Unknown consumption unit: ${unit}`);
  }
}

export const isNumber = (value: unknown): value is number => typeof value === 'number' && !Number.isNaN(value);
