import { expect, test } from 'vitest';
import type { ProductUnitEnum } from '@/core/schema/enums';
import { t } from '@/i18n';
import { showDecimalMark } from '@/lib/numbers';
import {
  calculateAdjustedAmount,
  formatExcess,
  formatRemainingVolumeFromSeason,
  getFieldConversionParams,
  getRateByArea,
} from './labelAlerts';
import type { TreatmentListItemType } from './treatments';
import type { DraftField } from './types';
import { toPlanned } from './uses';

test.each([
  // allowed, as the label's unit has it, typed, and what is left of that
  ['within the label', 2, 2, 2, null],
  ['a third too much', 2, 3, 3, '2'],
  ['typed in another unit', 2, 4, 5, '2.5'],
  ['typed in millilitres', 2, 2.5, 2500, '2000'],
  ['no less than it is', 0.29, 0.3, 0.3, '0.29'],
  ['never rounded up', 2, 3, 1, '0.666'],
  ['by the height of the trees', 3, 3.6, 1.2, '1'],
  ['small rates keep their digits', 0.005, 0.0085, 8.5, '5'],
  ['and are not made 0', 0.005, 0.0085, 0.0085, '0.005'],
])('the rate that the label allows: %s', (_, allowedMaxVolume, applicationRate, typed, compliant) => {
  const unit = 'LITER_PER_HECTARE' as const;
  const alert = { allowedMaxVolume, applicationRate, allowedMaxVolumeUnit: unit, applicationRateUnit: unit };
  expect(calculateAdjustedAmount(alert, typed)).toBe(compliant);
});

test('what is left for the season is that of the field which may get least, and never below nothing', () => {
  const alert = (allowedMaxVolume: number, accumulatedVolume: number) => ({
    fieldId: '1',
    fieldName: 'Nord',
    allowedMaxVolume,
    accumulatedVolume,
    allowedMaxVolumeUnit: 'LITER_PER_HECTARE' as const,
    accumulatedVolumeUnit: 'LITER_PER_HECTARE' as const,
  });
  expect(formatRemainingVolumeFromSeason([], t)).toBeNull();
  expect(formatRemainingVolumeFromSeason([alert(10, 7.5), alert(4, 5)], t)).toBe('0 l/ha');
  expect(formatRemainingVolumeFromSeason([alert(4.2, 2.1), alert(10, 7.9)], t)).toBe('2.1 l/ha'); // 2.0999999999999996
});

test('a rate by the size of trees is held against the label where they are largest', () => {
  const fields = [
    { plantHeight: 2, leafWallArea: 8000, areaSize: 10_000 },
    { plantHeight: 4, leafWallArea: null, areaSize: 20_000 },
    { plantHeight: 0, leafWallArea: 12_000, areaSize: 30_000 },
  ] as DraftField[];
  expect(getFieldConversionParams(fields, 'LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT')).toEqual({ plantHeight: 4 });
  expect(getFieldConversionParams(fields, 'LITER_PER_10000_SQUARE_METER_LWA')).toEqual({
    leafWallArea: 8000,
    fieldArea: 10_000,
  });
  expect(getFieldConversionParams([], 'LITER_PER_10000_SQUARE_METER_LWA').leafWallArea).toBeNull();
  expect(getFieldConversionParams(fields, 'LITER_PER_HECTARE')).toEqual({});
});

test.each<[number, ProductUnitEnum, number, string | undefined]>([
  [2, 'GRAM_PER_PLANT', 0, '6 KILOGRAM_PER_HECTARE'], // 3000 trees a hectare at the most
  [1, 'FLUID_OUNCE_PER_PLANT', 0, '88.72 LITER_PER_HECTARE'],
  [150, 'GRAM_PER_100_LITER', 500, '0.75 KILOGRAM_PER_HECTARE'],
  [1.5, 'KILOGRAM_PER_1000_LITER_WATER', 500, '0.75 KILOGRAM_PER_HECTARE'],
  [60, 'MILLILITER_PER_100_LITER', 500, '0.3 LITER_PER_HECTARE'],
  [150, 'GRAM_PER_100_LITER', 0, undefined], // no sprayer yet
  [4, 'KILOGRAM_PER_HECTARE', 500, undefined],
])('%d %s with %d l of water is %s', (applicationRate, applicationRateUnit, litersPerHectare, expected) => {
  const fields = [
    { numberOfPlants: 3000, areaSize: 10_000 },
    { numberOfPlants: 4000, areaSize: 20_000 },
  ] as DraftField[];
  const rate = getRateByArea({ applicationRate, applicationRateUnit }, fields, litersPerHectare);
  expect(rate && `${Number(rate.applicationRate.toFixed(2))} ${rate.applicationRateUnit}`).toBe(expected);
});

test.each([
  [3, 2, '3 kg/ha', '2 kg/ha'],
  [0.1401, 0.14, '0.1401 kg/ha', '0.14 kg/ha'],
  [2.0004, 2, '2.0004 kg/ha', '2 kg/ha'],
])('%d exceeds %d, and can be seen to', (applicationRate, allowedMaxVolume, rate, max) => {
  const unit = 'KILOGRAM_PER_HECTARE' as const;
  const alert = { applicationRate, allowedMaxVolume, applicationRateUnit: unit, allowedMaxVolumeUnit: unit };
  expect(formatExcess(alert, t)).toEqual({ rate, max });
});

test('where people write 1,5, a rate of "1.125" would be more than a thousand', () => {
  showDecimalMark(',');
  const unit = 'LITER_PER_HECTARE' as const;
  const alert = {
    applicationRate: 1.1254,
    allowedMaxVolume: 1.125,
    applicationRateUnit: unit,
    allowedMaxVolumeUnit: unit,
  };
  const excess = formatExcess(alert, t);
  showDecimalMark('.');
  expect(excess).toEqual({ rate: '1,1254 l/ha', max: '1,125 l/ha' });
});

test.each([
  [
    'each for its crop',
    [
      ['apple', 1, 'KILOGRAM_PER_HECTARE'],
      ['potato', 1, 'KILOGRAM_PER_HECTARE'],
    ],
    1,
    ['a'],
  ],
  [
    'two on one crop',
    [
      ['apple', 1, 'KILOGRAM_PER_HECTARE'],
      ['apple', 1.5, 'KILOGRAM_PER_HECTARE'],
    ],
    2.5,
    ['a', 'b'],
  ],
  [
    'in two units',
    [
      ['apple', 0.14, 'KILOGRAM_PER_HECTARE'],
      ['apple', 140, 'GRAM_PER_HECTARE'],
    ],
    0.28,
    ['a', 'b'],
  ],
  [
    'one of them in the water',
    [
      ['apple', 1, 'KILOGRAM_PER_HECTARE'],
      ['apple', 100, 'GRAM_PER_100_LITER'],
    ],
    1.5,
    ['a', 'b'],
  ],
  [
    'each for its part of a field',
    [
      ['potato', 1, 'KILOGRAM_PER_HECTARE'],
      ['pear', 1.5, 'KILOGRAM_PER_HECTARE'],
    ],
    1,
    ['a', 'b'],
  ],
  [
    'one for a crop that is not there',
    [
      ['apple', 1, 'KILOGRAM_PER_HECTARE'],
      ['plum', 2, 'KILOGRAM_PER_HECTARE'],
    ],
    1,
    ['a', 'b'],
  ],
] as [string, [string, number, ProductUnitEnum][], number, string[]][])(
  'what a field gets of one product: %s',
  (_, uses, rate, ids) => {
    const grow = (id: string, ...crops: string[]) =>
      ({ id, varieties: crops.map((crop) => ({ varietyCategory: { id: crop } })) }) as DraftField;
    const fields = [grow('a', 'apple'), grow('b', 'potato', 'pear')];
    const treatments = uses.map(([crop, amount, unit], index) => ({
      id: String(index),
      amount: String(amount),
      unit,
      originalProduct: { id: 'p' },
      originalTreatment: { id: String(index), varietyCategory: { id: crop } },
    })) as TreatmentListItemType[];
    const asked = toPlanned(treatments[0], treatments, fields, 500);
    expect(asked.planned.applicationRate).toBeCloseTo(rate);
    expect(asked.fields.map(({ id }) => id)).toEqual(ids);
  },
);
