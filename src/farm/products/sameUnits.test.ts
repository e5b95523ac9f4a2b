import { expect, test } from 'vitest';
import { computeConsumption } from '../../../backend/features/tankMix';
import { ALL_PRODUCT_UNITS, getProductUnitNormalizer, isCanopyBasedUnit } from './units';

/** One of everything that a rate can go by. */
const FIELD = { areaSize: 1, numberOfPlants: 1, plantHeight: 1, leafWallArea: 1 };
const ONE_LITER = { rate: { value: '10000', unit: 'LITER_PER_HECTARE' as const } };

test.each(ALL_PRODUCT_UNITS)('the app and the tank mix of the server measure %s alike', (unit) => {
  const treatments = [{ product: 'any', amount: 1, unit }];
  const mix = { jobType: 'SPRAYING' as const, treatments, fields: [FIELD], machine: ONE_LITER };
  const perHectare = isCanopyBasedUnit(unit) ? 10_000 : 1;
  expect((computeConsumption(mix).products[0].amount! * perHectare) / getProductUnitNormalizer(unit)).toBeCloseTo(1, 4);
});
