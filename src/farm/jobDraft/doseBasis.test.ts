import { expect, test } from 'vitest';
import type { ProductUnitEnum } from '@/core/schema/enums';
import { getAmountPerPlant, getIncompleteFields, getMissingMeasures } from './doseBasis';
import type { DraftField } from './types';

const field = (members: Partial<DraftField>) => ({ id: '1', name: 'Nord', areaSize: 10_000, ...members }) as DraftField;

test.each<[string, ProductUnitEnum, Partial<DraftField>, string]>([
  ['area needs nothing more', 'LITER_PER_HECTARE', {}, ''],
  ['water neither', 'GRAM_PER_100_LITER', {}, ''],
  ['a count of 0 is none', 'MILLILITER_PER_PLANT', { numberOfPlants: 0 }, 'numberOfPlants'],
  ['plants were counted', 'OUNCE_PER_PLANT', { numberOfPlants: 300 }, ''],
  ['canopy', 'LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT', { averageDistanceBetweenRows: 4 }, 'plantHeight'],
  ['leaf wall', 'KILOGRAM_PER_10000_SQUARE_METER_LWA', {}, 'plantHeight averageDistanceBetweenRows'],
  ['half a leaf wall', 'LITER_PER_10000_SQUARE_METER_LWA', { plantHeight: 2 }, 'averageDistanceBetweenRows'],
])('what a rate has to know of a field: %s', (_, unit, members, missing) => {
  const [incomplete] = getIncompleteFields([field(members)], unit);
  expect(incomplete ? getMissingMeasures(incomplete, unit).join(' ') : '').toBe(missing);
});

/** Worked out by hand */
test.each<[string, number, ProductUnitEnum, number, boolean, [number, ProductUnitEnum] | undefined]>([
  ['2 l on 500 trees', 2, 'LITER_PER_HECTARE', 500, false, [4, 'MILLILITER_PER_PLANT']],
  ['the same in ounces', 2, 'LITER_PER_HECTARE', 500, true, [0.135256, 'FLUID_OUNCE_PER_PLANT']],
  ['3 kg, 20 m² a tree', 3, 'KILOGRAM_PER_HECTARE', 500, false, [6, 'GRAM_PER_PLANT']],
  ['the same in ounces', 3, 'KILOGRAM_PER_HECTARE', 500, true, [0.211644, 'OUNCE_PER_PLANT']],
  ['1 lb an acre: 453.592 g on 202.343 trees', 1, 'POUND_PER_ACRE', 500, false, [2.241698, 'GRAM_PER_PLANT']],
  ['30 m³ are 30 000 l', 30, 'CUBIC_METER_PER_HECTARE', 500, false, [60_000, 'MILLILITER_PER_PLANT']],
  ['hives are not shared out', 4, 'PIECES_PER_HECTARE', 500, false, undefined],
  ['a rate by water says nothing of trees', 100, 'GRAM_PER_100_LITER', 500, false, undefined],
  ['no rate yet', 0, 'LITER_PER_HECTARE', 500, false, undefined],
  ['nobody counted', 2, 'LITER_PER_HECTARE', 0, false, undefined],
])('for each tree: %s', (_, amount, unit, numberOfPlants, isImperial, expected) => {
  const perPlant = getAmountPerPlant(amount, unit, [field({ numberOfPlants })], isImperial);
  expect(perPlant?.unit).toBe(expected?.[1]);
  if (expected) expect(perPlant!.amount).toBeCloseTo(expected[0], 5);
});
