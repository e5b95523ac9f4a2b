import { expect, test } from 'vitest';
import { fahrenheitToCelsius, kilogramsToPounds } from '@/lib/units';
import { ProductUnitEnum, StockUnit } from '../schema/enums';
import * as units from './stockUnits';

test('amounts can be added only within a category; cubic metres are not litres', () => {
  expect(units.areStockUnitsCompatible(StockUnit.Gram, StockUnit.Pound)).toBe(true);
  expect(units.areStockUnitsCompatible(StockUnit.CubicMeter, StockUnit.Liter)).toBe(false);
  expect(() => units.getStockUnitCategory('KILOGRAM_PER_HECTARE' as StockUnit)).toThrow(
    'Unknown stock unit category for KILOGRAM_PER_HECTARE',
  );
});

test("a product's rate unit tells the unit of its stock", () => {
  const tell = (unit?: ProductUnitEnum) => [
    units.productUnitToStockUnit(unit),
    units.productUnitToStockUnitOnlyBaseUnits(unit),
  ];
  expect(tell(ProductUnitEnum.TonPerHectare)).toEqual(['KILOGRAM', 'KILOGRAM']);
  expect(tell(ProductUnitEnum.OuncePerPlant)).toEqual(['OUNCE', 'POUND']);
  expect(tell(ProductUnitEnum.FluidOuncePerAcre)).toEqual(['US_FLUID_OUNCE', 'US_GALLON']);
  expect(tell(undefined)).toEqual([undefined, undefined]);
});

test('conversions', () => {
  expect(kilogramsToPounds(1000)).toBeCloseTo(2204.6244, 4);
  expect([fahrenheitToCelsius(-40), fahrenheitToCelsius(212)]).toEqual([-40, 100]);
});
