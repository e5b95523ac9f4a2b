/**
 * Abbreviations for the keys of `equipmentUnitsFullName`: `LITER_PER_HECTARE` is "l/ha" here and
 * "liters / hectare" there.
 */
export const equipmentUnitsShort = {
  GALLON_PER_ACRE: 'gal/ac.',
  KILOGRAM_PER_HECTARE: 'kg/ha',
  POUND_PER_ACRE: 'lbs/ac.',
  LITER_PER_HECTARE: 'l/ha',
  GALLON: 'gal',
  LITER: 'l',
  POUND: 'lbs',
  KILOGRAM: 'kg',
};
