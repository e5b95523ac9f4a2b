// The very numbers that the app counts by. With others, a farm that weighs in pounds could never sell its last crate.

/** Kilograms in one pound */
export const POUND_IN_KILOGRAMS = 0.453592;
/** Litres in one (US) gallon */
export const GALLON_IN_LITERS = 3.78541;
/** Square metres in one acre */
export const ACRE_IN_SQUARE_METERS = 4046.8564224;

/** Kilograms in one of each unit that a harvest is weighed in */
export const KILOGRAMS = { KILOGRAM: 1, POUND: POUND_IN_KILOGRAMS };
