import { inputToNumber, separateNumber } from '@/lib/numbers';
import {
  centimetersToMeters,
  feetToMeters,
  inchesToMeters,
  metersToCentimeters,
  metersToFeet,
  metersToInches,
  UNIT_CENTIMETERS,
  UNIT_FEET,
  UNIT_INCHES,
  UNIT_METERS,
} from '@/lib/units';

/** Heights and distances of plants: the server has metres, the forms centimetres or inches. */
export const averageDistanceToApiFormat = (value: number, isImperial: boolean): number =>
  isImperial ? inchesToMeters(value) : centimetersToMeters(value);
export const averageDistanceFromApiFormat = (metres: number, isImperial: boolean): number =>
  isImperial ? metersToInches(metres) : metersToCentimeters(metres);
export const getAverageDistanceUnits = (isImperial: boolean) => (isImperial ? UNIT_INCHES : UNIT_CENTIMETERS);

/** Beds in a greenhouse: metres or feet */
export const distanceToApiFormat = (value: number, isImperial: boolean): number =>
  isImperial ? feetToMeters(value) : value;
export const distanceFromApiFormat = (metres: number, isImperial: boolean): number =>
  isImperial ? metersToFeet(metres) : metres;
export const getDistanceUnits = (isImperial: boolean) => (isImperial ? UNIT_FEET : UNIT_METERS);
/** A bed's size as a form shows it, without the noise of the conversion; what is kept and sent stays exact. */
export const formatBedSize = (size: number | null | undefined): string => separateNumber(size ?? 0, 2);

/**
 * Square metres of leaf wall as a text, for the form. Height and row distance are typed in one unit, so it cancels out.
 */
export function leafWallAreaCalculation(
  canopyHeight: string | undefined,
  rowDistance: string | undefined,
  area: number | null | undefined,
): string {
  const [height, distance] = [inputToNumber(canopyHeight), inputToNumber(rowDistance)];
  return area && height > 0 && distance > 0 ? String(Math.round((2 * height * area) / distance)) : '';
}
