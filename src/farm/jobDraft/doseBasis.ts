import { ProductUnitEnum as Unit } from '@/core/schema/enums';
import { kilogramsToGrams, kilogramsToOunces, litersToFluidOunces, litersToMilliliters } from '@/lib/units';
import {
  getProductUnitNormalizer,
  isAreaBasedUnit,
  isCanopyBasedUnit,
  isCountUnit,
  isLeafWallAreaBaseUnit,
  isPlantBasedUnit,
  isVolumeUnit,
  isWeightUnit,
} from '../products/units';
import type { DraftField } from './types';

/** What a rate can go by, beside area and water. Heights and distances are in metres. */
export type FieldMeasure = 'numberOfPlants' | 'plantHeight' | 'averageDistanceBetweenRows';

/** What must be known of every field before a rate in this unit says how much of the product a job takes */
function getNeededMeasures(unit: Unit | null | undefined): readonly FieldMeasure[] {
  if (isPlantBasedUnit(unit)) return ['numberOfPlants'];
  if (isCanopyBasedUnit(unit)) return ['plantHeight'];
  if (isLeafWallAreaBaseUnit(unit)) return ['plantHeight', 'averageDistanceBetweenRows'];
  return [];
}

export const getMissingMeasures = (field: DraftField, unit: Unit | null | undefined): FieldMeasure[] =>
  getNeededMeasures(unit).filter((measure) => !field[measure]);

/** The fields of which something is missing that the rate needs */
export const getIncompleteFields = (
  fields: readonly DraftField[],
  unit: Unit | null | undefined,
): readonly DraftField[] => fields.filter((field) => getMissingMeasures(field, unit).length > 0);

type PlantAmount = { amount: number; unit: Unit };

/** What each plant gets of a rate by area. The rate comes in kilograms, litres or cubic metres per square metre. */
function convertAreaBasedUnitToPlantBasedUnit(
  { normalizedAmount, originalUnit }: { normalizedAmount: number; originalUnit: Unit },
  squareMetersPerPlant: number,
  isImperial: boolean,
): PlantAmount {
  const amount = normalizedAmount * squareMetersPerPlant;
  if (isWeightUnit(originalUnit))
    return isImperial
      ? { amount: kilogramsToOunces(amount), unit: Unit.OuncePerPlant }
      : { amount: kilogramsToGrams(amount), unit: Unit.GramPerPlant };
  const liters = isVolumeUnit(originalUnit) ? amount * 1000 : amount;
  return isImperial
    ? { amount: litersToFluidOunces(liters), unit: Unit.FluidOuncePerPlant }
    : { amount: litersToMilliliters(liters), unit: Unit.MilliliterPerPlant };
}

/** Undefined unless the rate goes by area, and the plants of all fields have been counted. */
export function getAmountPerPlant(
  amount: number,
  unit: Unit | null | undefined,
  fields: readonly DraftField[],
  isImperial: boolean,
): PlantAmount | undefined {
  const isCounted = fields.length > 0 && fields.every(({ numberOfPlants }) => numberOfPlants);
  if (!unit || !isAreaBasedUnit(unit) || isCountUnit(unit) || !amount || !isCounted) return undefined;
  const squareMeters = fields.reduce((sum, { areaSize }) => sum + areaSize, 0);
  const plants = fields.reduce((sum, { numberOfPlants }) => sum + numberOfPlants!, 0);
  const rate = { normalizedAmount: amount * getProductUnitNormalizer(unit), originalUnit: unit };
  return convertAreaBasedUnitToPlantBasedUnit(rate, squareMeters / plants, isImperial);
}
