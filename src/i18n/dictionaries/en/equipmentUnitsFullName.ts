/**
 * Written-out names of the units for equipment, both rates per area and plain amounts.
 * `equipmentUnitsShort` has the same keys, so a new unit belongs in both.
 */
export const equipmentUnitsFullName = {
  GALLON_PER_ACRE: 'gallons / acre',
  KILOGRAM_PER_HECTARE: 'kilograms / hectare',
  POUND_PER_ACRE: 'pounds / acre',
  LITER_PER_HECTARE: 'liters / hectare',
  GALLON: 'gallons',
  LITER: 'liters',
  POUND: 'pounds',
  KILOGRAM: 'kilograms',
};
