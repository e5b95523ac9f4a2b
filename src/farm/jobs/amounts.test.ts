import { expect, test } from 'vitest';
import type { ConsumptionUnit } from '@/core/schema/enums';
import { getPrintAmount } from './amounts';

/** 1 lb is 0.453592 kg, 1 gal 3.78541 l. */
test.each<[number, ConsumptionUnit, metric: string, imperial: string]>([
  [1000.5, 'KILOGRAM', '1.00 tons', '2205.73 lbs'],
  [1000, 'KILOGRAM', '1000.00 kg', '2204.62 lbs'],
  [1, 'KILOGRAM', '1.00 kg', '2.20 lbs'],
  [0.4, 'KILOGRAM', '400 grams', '14.11 oz'],
  [0.0075, 'KILOGRAM', '7.50 grams', '0.26 oz'],
  [0.0004, 'LITER', '0.40 milliliters', '0.01 flOz'],
  [1500, 'LITER', '1500.00 liters', '396.26 gal'],
  [3, 'LITER', '3.00 liters', '101.44 flOz'],
  [0.4, 'LITER', '400 milliliters', '13.53 flOz'],
  [0, 'LITER', '0 milliliters', '0.00 flOz'],
  [30, 'CUBIC_METER', '30.00 cubicMeter', '30.00 cubicMeter'],
  [2.5, 'PIECES', '3 pieces', '3 pieces'],
])('%s %s', (amount, unit, metric, imperial) => {
  const print = (isImperial: boolean) => {
    const { value, unit: shown, precision } = getPrintAmount(amount, unit, isImperial);
    return `${value.toFixed(precision)} ${shown}`;
  };
  expect([print(false), print(true)]).toEqual([metric, imperial]);
});
