/**
 * Kilograms in one pound: the very number that the app counts by. With another one, a farm that weighs in pounds could never
 * sell its last crate.
 */
export const POUND_IN_KILOGRAMS = 0.453592;

/** Litres in one (US) gallon, by the app as well: with another one, 20,000 of them read as 20,000.01 there. */
export const GALLON_IN_LITERS = 3.78541;

/** Kilograms in one of each unit that a harvest is weighed in */
export const KILOGRAMS = { KILOGRAM: 1, POUND: POUND_IN_KILOGRAMS };
