import { roundTo } from '@/lib/numbers';
import { AreaUnitEnum } from '../schema/enums';

const SQUARE_METERS_IN: Record<AreaUnitEnum, number> = {
  [AreaUnitEnum.SquareMeters]: 1,
  [AreaUnitEnum.Hectares]: 10_000,
  [AreaUnitEnum.Decares]: 1000,
  [AreaUnitEnum.Acres]: 4046.856,
};

type Convert = (value: number) => number;
const table = (makeConverter: (unit: AreaUnitEnum) => Convert) =>
  Object.fromEntries(Object.values(AreaUnitEnum).map((unit) => [unit, makeConverter(unit)])) as Record<
    AreaUnitEnum,
    Convert
  >;

/** From square metres into the farm's unit, to two decimals: `toAreaUnit[farm.areaUnit](area)`. */
export const toAreaUnit = table((unit) => (squareMeters) => {
  const area = squareMeters / SQUARE_METERS_IN[unit];
  return unit === AreaUnitEnum.SquareMeters ? area : roundTo(area, 2);
});

/** From the farm's unit into square metres. */
export const toSquareMeters = table((unit) => (value) => value * SQUARE_METERS_IN[unit]);

/**
 * What comes to one hectare, acre or whatever the farm measures in. It divides by the exact area: a greenhouse of 149 m² is
 * shown as 0.01 ha, and would yield half as much again. Null without an area.
 */
export const perAreaUnit = (
  amount: number,
  squareMeters: number | null | undefined,
  unit: AreaUnitEnum,
): number | null => (squareMeters ? (amount * SQUARE_METERS_IN[unit]) / squareMeters : null);
