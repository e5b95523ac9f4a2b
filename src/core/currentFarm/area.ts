import { roundTo } from '@/lib/numbers';
import { AREA_UNITS } from '@/lib/units';
import { AreaUnitEnum } from '../schema/enums';

type Convert = (value: number) => number;
const table = (makeConverter: (unit: AreaUnitEnum) => Convert) =>
  Object.fromEntries(Object.values(AreaUnitEnum).map((unit) => [unit, makeConverter(unit)])) as Record<
    AreaUnitEnum,
    Convert
  >;

/** From square metres into the farm's unit, to two decimals: `toAreaUnit[farm.areaUnit](area)`. */
export const toAreaUnit = table((unit) => (squareMeters) => {
  const area = squareMeters / AREA_UNITS[unit];
  return unit === AreaUnitEnum.SquareMeters ? area : roundTo(area, 2);
});

/** Offered to inputs of an area: from the farm's unit into square metres. */
export const toSquareMeters = table((unit) => (value) => value * AREA_UNITS[unit]);

/**
 * What comes to one hectare, acre or whatever the farm measures in. It divides by the exact area: a greenhouse of 149 m² is
 * shown as 0.01 ha, and would yield half as much again. Null without an area.
 */
export const perAreaUnit = (
  amount: number,
  squareMeters: number | null | undefined,
  unit: AreaUnitEnum,
): number | null => (squareMeters ? (amount * AREA_UNITS[unit]) / squareMeters : null);
