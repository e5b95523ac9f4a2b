import { expect, test } from 'vitest';
import { JobTypeEnum, ProductUnitEnum as Unit } from '@/core/schema/enums';
import {
  getProductUnitList,
  getProductUnitNormalizer,
  isAreaBasedUnit,
  isCanopyBasedUnit,
  isCountUnit,
  isLeafWallAreaBaseUnit,
  isLiquidUnit,
  isPlantBasedUnit,
  isSolidUnit,
  isVolumeUnit,
  isWaterBasedUnit,
  isWeightUnit,
} from './units';

const GROUPS = {
  area: isAreaBasedUnit,
  water: isWaterBasedUnit,
  canopy: isCanopyBasedUnit,
  plant: isPlantBasedUnit,
  leafWall: isLeafWallAreaBaseUnit,
  solid: isSolidUnit,
  weight: isWeightUnit,
  liquid: isLiquidUnit,
  volume: isVolumeUnit,
  count: isCountUnit,
};

// A wrong factor or group is a wrong dose, so every unit stands here, with the factor as plain decimals.
test.each([
  ['GRAM_PER_SQUARE_METER', 0.001, 'area solid weight'],
  ['GRAM_PER_1000_SQUARE_METER', 0.000001, 'area solid weight'],
  ['LITER_PER_SQUARE_METER', 1, 'area liquid'],
  ['LITER_PER_1000_SQUARE_METER', 0.001, 'area liquid'],
  ['MILLILITER_PER_1000_SQUARE_METER', 0.000001, 'area liquid'],
  ['GRAM_PER_HECTARE', 0.0000001, 'area solid weight'],
  ['MILLILITER_PER_HECTARE', 0.0000001, 'area liquid'],
  ['KILOGRAM_PER_HECTARE', 0.0001, 'area solid weight'],
  ['LITER_PER_HECTARE', 0.0001, 'area liquid'],
  ['CUBIC_METER_PER_HECTARE', 0.0001, 'area volume'],
  ['PIECES_PER_HECTARE', 0.0001, 'area count'],
  ['TON_PER_HECTARE', 0.1, 'area solid weight'],
  ['POUND_PER_ACRE', 0.00011208492510242509, 'area solid weight'],
  ['OUNCE_PER_ACRE', 0.000007005307818901568, 'area solid weight'],
  ['GALLON_PER_ACRE', 0.0009353943551296561, 'area liquid'],
  ['FLUID_OUNCE_PER_ACRE', 0.000007307764538432266, 'area liquid'],
  ['PIECES_PER_ACRE', 0.00024710516301527604, 'area count'],
  ['GRAM_PER_LITER_WATER', 0.001, 'water weight'],
  ['GRAM_PER_100_LITER', 0.00001, 'water weight'],
  ['KILOGRAM_PER_1000_LITER_WATER', 0.001, 'water'],
  ['LITER_PER_LITER_WATER', 1, 'water liquid'],
  ['MILLILITER_PER_100_LITER', 0.00001, 'water liquid'],
  ['LITER_PER_1000_LITER_WATER', 0.001, 'water liquid'],
  ['GRAM_PER_PLANT', 0.001, 'plant solid weight'],
  ['OUNCE_PER_PLANT', 0.0283495, 'plant solid weight'],
  ['MILLILITER_PER_PLANT', 0.001, 'plant liquid'],
  ['FLUID_OUNCE_PER_PLANT', 0.0295735, 'plant liquid'],
  ['KILOGRAM_PER_HECTARE_AND_METER_CROWN_HEIGHT', 1, 'canopy solid weight'],
  ['LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT', 1, 'canopy liquid'],
  ['KILOGRAM_PER_10000_SQUARE_METER_LWA', 0.0001, 'leafWall solid weight'],
  ['LITER_PER_10000_SQUARE_METER_LWA', 0.0001, 'leafWall liquid'],
] as const)('%s: times %d, %s', (unit, factor, groups) => {
  expect(getProductUnitNormalizer(unit)).toBe(factor);
  expect(
    Object.entries(GROUPS)
      .filter(([, belongs]) => belongs(unit))
      .map(([name]) => name)
      .join(' '),
  ).toBe(groups);
});

test('what is no unit belongs to no group, and has no factor', () => {
  expect(Object.values(GROUPS).some((belongs) => belongs('') || belongs(undefined) || belongs('LITER'))).toBe(false);
  expect(() => getProductUnitNormalizer('' as Unit)).toThrow('Unknown product unit');
});

test('farms are offered units of their own system, and only solids and pieces for fertilizing', () => {
  expect(getProductUnitList(true, JobTypeEnum.Spraying)).toEqual([
    Unit.FluidOuncePerAcre,
    Unit.GallonPerAcre,
    Unit.OuncePerAcre,
    Unit.PoundPerAcre,
    Unit.PiecesPerAcre,
    Unit.OuncePerPlant,
    Unit.FluidOuncePerPlant,
  ]);
  expect(getProductUnitList(false, JobTypeEnum.Fertilizer)).toEqual([
    Unit.GramPerSquareMeter,
    Unit.GramPerThousandSquareMeters,
    Unit.GramPerHectare,
    Unit.KilogramPerHectare,
    Unit.TonPerHectare,
    Unit.PiecesPerHectare,
    Unit.KilogramPerMeterCanopyHeight,
    Unit.GramPerPlant,
    Unit.KilogramPerTenThousandMeterLWA,
  ]);
  const sizes = [JobTypeEnum.Spraying, JobTypeEnum.Fertilizer, JobTypeEnum.Fertigate, JobTypeEnum.Harvest, undefined];
  expect(sizes.map((type) => getProductUnitList(false, type).length)).toEqual([24, 9, 14, 24, 24]);
  expect(sizes.map((type) => getProductUnitList(true, type).length)).toEqual([7, 4, 7, 7, 7]);
});
