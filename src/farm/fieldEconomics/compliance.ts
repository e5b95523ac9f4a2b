import { perAreaUnit } from '@/core/currentFarm/area';
import type * as Api from '@/core/graphql/api';
import { AreaUnitEnum } from '@/core/schema/enums';
import { roundTo } from '@/lib/numbers';
import { HECTARE_IN_SQUARE_METERS, kilogramsToPounds } from '@/lib/units';

export type Compliance = Api.GetFieldComplianceQuery['getFieldCompliance'];
export type ProductStanding = Compliance['productCompliance'][number];

type Ingredient = Compliance['sprayIngredients'][number];

/** What a hectare got in kilograms, or an acre in pounds: no unit stands beside it, so it is read as the farm's own. */
export const getAmountPerArea = ({ usedAmount }: Pick<Ingredient, 'usedAmount'>, isImperial: boolean): number =>
  isImperial ? kilogramsToPounds(perAreaUnit(usedAmount, HECTARE_IN_SQUARE_METERS, AreaUnitEnum.Acres)!) : usedAmount;

const SCALE_PARTS = 5;
const STEPS = [0.2, 0.5, 1, 2, 5, 10];

/** Six numbers from 0 to one that no amount goes beyond, as round as that allows */
export function getScale(amounts: readonly number[]): number[] {
  const most = Math.max(0, ...amounts);
  const size = most > 0 ? 10 ** Math.floor(Math.log10(most)) : 1;
  const toPlain = (value: number) => Number(value.toPrecision(12)); // 3 * 0.1 is a little more than 0.3
  const factor = most > 0 ? STEPS.find((one) => toPlain(one * size * SCALE_PARTS) >= most)! : 0.2;
  return Array.from({ length: SCALE_PARTS + 1 }, (_, index) => toPlain(factor * size * index));
}

/** The products that break their label come first. */
export const sortByViolation = (products: readonly ProductStanding[]): ProductStanding[] => [
  ...products.filter(({ hasViolation }) => hasViolation),
  ...products.filter(({ hasViolation }) => !hasViolation),
];

/**
 * How many decimals volumes need that are to be compared: one to three. From 1 on two are enough: "21.412" is a large
 * number to half of the growers.
 */
export function getVolumePrecision(...volumes: (number | null)[]): number {
  const most = Math.max(...volumes.map((volume) => volume ?? 0)) < 1 ? 3 : 2;
  const isEnough = (precision: number) =>
    volumes.every((volume) => roundTo(volume ?? 0, precision) === roundTo(volume ?? 0, most));
  return [1, 2].find(isEnough) ?? most;
}

const UNITS: Record<string, string> = {
  LITER_PER_HECTARE: 'L/ha',
  KILOGRAM_PER_HECTARE: 'kg/ha',
  GALLON_PER_ACRE: 'gal/ac',
  POUND_PER_ACRE: 'lb/ac',
};

/** "L/ha", or "pieces/per/hectare" for what nobody measures a volume by */
export const formatProductUnit = (unit: string | null): string =>
  unit ? (UNITS[unit] ?? unit.toLowerCase().replaceAll('_', '/')) : '';
