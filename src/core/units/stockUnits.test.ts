import { expect, test } from 'vitest';
import { fahrenheitToCelsius, kilogramsToPounds } from '@/lib/units';
import { ProductUnitEnum as Unit } from '../schema/enums';
import { productUnitToStockUnitOnlyBaseUnits } from './stockUnits';

test("a product's rate unit tells what its stock is counted in", () => {
  const units = [Unit.TonPerHectare, Unit.OuncePerPlant, Unit.FluidOuncePerAcre, undefined];
  expect(units.map(productUnitToStockUnitOnlyBaseUnits)).toEqual(['KILOGRAM', 'POUND', 'US_GALLON', undefined]);
});

test('conversions', () => {
  expect(kilogramsToPounds(1000)).toBeCloseTo(2204.6244, 4);
  expect([fahrenheitToCelsius(-40), fahrenheitToCelsius(212)]).toEqual([-40, 100]);
});
