import { expect, test } from 'vitest';
import { AREA_UNITS } from '../../src/lib/units';
import type { EquipmentInput, JobTypeEnum, ProductUnitEnum } from '../schema/types';
import { computeConsumption, type Mix } from './tankMix';

const HECTARE = 10_000;
const ACRE = AREA_UNITS.ACRES;

const sprayer = (rate: string, tank: string): EquipmentInput => ({
  rate: { value: rate, unit: 'LITER_PER_HECTARE' },
  tankSize: { value: tank, unit: 'LITER' },
});

const spreader = (tank: string): EquipmentInput => ({
  rate: { value: '0', unit: 'KILOGRAM_PER_HECTARE' },
  tankSize: { value: tank, unit: 'KILOGRAM' },
});

const american = (rate: string, tank: string): EquipmentInput => ({
  rate: { value: rate, unit: 'GALLON_PER_ACRE' },
  tankSize: { value: tank, unit: 'GALLON' },
});

type Field = Mix<unknown>['fields'][number];
type Numbers = [amount: number | null, tank: number | null, lastTank: number | null];

interface Case {
  type?: JobTypeEnum;
  fields: Field[];
  machine?: EquipmentInput | null;
  waterPercentage?: number;
  water: Numbers | null;
  products: [amount: number, unit: ProductUnitEnum, ...Numbers][];
}

const twoHectares: Field[] = [{ areaSize: 1.2 * HECTARE }, { areaSize: 0.8 * HECTARE }];

/** Worked out by hand. A wrong figure here burns a crop or leaves it to the fungus. */
const MIXES: Record<string, Case> = {
  'per hectare: 2 ha take 1000 l, which are two tanks of 400 l and one of 200 l': {
    fields: twoHectares,
    machine: sprayer('500', '400'),
    water: [1000, 400, 200],
    products: [
      [1.5, 'KILOGRAM_PER_HECTARE', 3, 1.2, 0.6],
      [250, 'MILLILITER_PER_HECTARE', 0.5, 0.2, 0.1],
      [40, 'GRAM_PER_1000_SQUARE_METER', 0.8, 0.32, 0.16],
    ],
  },
  'every second row: half the water, and half of what goes by water, but as much for the area': {
    fields: twoHectares,
    machine: sprayer('500', '400'),
    waterPercentage: 50,
    water: [500, 400, 100],
    products: [
      [1.5, 'KILOGRAM_PER_HECTARE', 3, 2.4, 0.6],
      [100, 'MILLILITER_PER_100_LITER', 0.5, 0.4, 0.1],
    ],
  },
  'by water: 1000 l': {
    fields: twoHectares,
    machine: sprayer('500', '1000'),
    water: [1000, 1000, 1000],
    products: [
      [200, 'GRAM_PER_100_LITER', 2, 2, 2],
      [2, 'GRAM_PER_LITER_WATER', 2, 2, 2],
      [1.5, 'KILOGRAM_PER_1000_LITER_WATER', 1.5, 1.5, 1.5],
      [0.5, 'LITER_PER_1000_LITER_WATER', 0.5, 0.5, 0.5],
    ],
  },
  'acres: 7.5 at 20 gallons are 150 gallons, three full tanks of 50': {
    fields: [{ areaSize: 5 * ACRE }, { areaSize: 2.5 * ACRE }],
    machine: american('20', '50'),
    water: [567.8115, 189.2705, 189.2705],
    products: [
      [2, 'POUND_PER_ACRE', 6.80388, 2.26796, 2.26796], // 15 lb, 5 lb
      [32, 'FLUID_OUNCE_PER_ACRE', 7.09764, 2.36588, 2.36588], // 240 fl oz, 80 fl oz
      [8, 'OUNCE_PER_ACRE', 1.70097, 0.56699, 0.56699], // 60 oz, 20 oz
    ],
  },
  'by plant: 800 trees': {
    fields: [
      { areaSize: HECTARE, numberOfPlants: 300 },
      { areaSize: HECTARE, numberOfPlants: 500 },
    ],
    machine: sprayer('400', '500'),
    water: [800, 500, 300],
    products: [
      [5, 'MILLILITER_PER_PLANT', 4, 2.5, 1.5],
      [20, 'GRAM_PER_PLANT', 16, 10, 6],
      [1, 'OUNCE_PER_PLANT', 22.6796, 14.17475, 8.50485],
    ],
  },
  'by canopy: 1 ha of 2 m and 3 ha of 4 m are 14, not 4 ha of 3 m': {
    fields: [
      { areaSize: HECTARE, plantHeight: 2 },
      { areaSize: 3 * HECTARE, plantHeight: 4 },
    ],
    machine: sprayer('500', '1000'),
    water: [2000, 1000, 1000],
    products: [
      [0.5, 'LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT', 7, 3.5, 3.5],
      [0.25, 'KILOGRAM_PER_HECTARE_AND_METER_CROWN_HEIGHT', 3.5, 1.75, 1.75],
    ],
  },
  'by leaf wall: 12 500 m² and 8000 m²': {
    fields: [
      { areaSize: HECTARE, plantHeight: 2.5, averageDistanceBetweenRows: 4 },
      { areaSize: HECTARE / 2, plantHeight: 2, averageDistanceBetweenRows: 2.5 },
    ],
    machine: sprayer('400', '1000'),
    water: [600, 1000, 600],
    products: [
      [0.8, 'LITER_PER_10000_SQUARE_METER_LWA', 1.64, 2.73333, 1.64],
      [1, 'KILOGRAM_PER_10000_SQUARE_METER_LWA', 2.05, 3.41667, 2.05],
    ],
  },
  'a spreader is filled by weight: 1200 kg are two loads of 500 kg and one of 200 kg': {
    type: 'FERTILIZER',
    fields: [{ areaSize: 4 * HECTARE }],
    machine: spreader('500'),
    water: null,
    products: [
      [200, 'KILOGRAM_PER_HECTARE', 800, 333.33333, 133.33333],
      [0.1, 'TON_PER_HECTARE', 400, 166.66667, 66.66667],
    ],
  },
  'a job that needs less than a tank': {
    fields: [{ areaSize: 0.3 * HECTARE }],
    machine: sprayer('500', '400'),
    water: [150, 400, 150],
    products: [[2, 'KILOGRAM_PER_HECTARE', 0.6, 1.6, 0.6]],
  },
  'recommended without a machine: what goes by area is known, what goes by water is not': {
    fields: twoHectares,
    machine: null,
    water: null,
    products: [
      [1.5, 'LITER_PER_HECTARE', 3, null, null],
      [100, 'MILLILITER_PER_100_LITER', null, null, null],
    ],
  },
  'a rate that is still being typed': {
    fields: twoHectares,
    machine: sprayer('', '400'),
    water: null,
    products: [[1.5, 'LITER_PER_HECTARE', 3, null, null]],
  },
  'a tank without a size': {
    fields: twoHectares,
    machine: sprayer('500', '0'),
    water: [1000, null, null],
    products: [[1.5, 'LITER_PER_HECTARE', 3, null, null]],
  },
  'fields whose trees nobody has counted or measured': {
    fields: [{ areaSize: HECTARE, numberOfPlants: 300, plantHeight: 2 }, { areaSize: HECTARE }],
    machine: sprayer('500', '1000'),
    water: [1000, 1000, 1000],
    products: [
      [5, 'MILLILITER_PER_PLANT', null, null, null],
      [1, 'LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT', null, null, null],
      [1, 'LITER_PER_10000_SQUARE_METER_LWA', null, null, null],
      [1, 'LITER_PER_HECTARE', 2, 2, 2],
    ],
  },
  'slurry and predators, on a sown field': {
    type: 'SOW_PLANT',
    fields: twoHectares,
    water: null,
    products: [
      [30, 'CUBIC_METER_PER_HECTARE', 60, null, null],
      [5000, 'PIECES_PER_HECTARE', 10_000, null, null],
    ],
  },
};

test.each(Object.entries(MIXES))('%s', (_, { type = 'SPRAYING', products, water, ...mix }) => {
  const treatments = products.map(([amount, unit]) => ({ product: unit, amount, unit }));
  const consumption = computeConsumption({ ...mix, jobType: type, treatments });
  const round = ({ amount, tank, lastTank }: Record<'amount' | 'tank' | 'lastTank', number | null>) =>
    [amount, tank, lastTank].map((value) => value && Number(value.toFixed(5)));
  expect(consumption.water && round(consumption.water)).toEqual(water);
  expect(consumption.products.map((total) => [total.product, ...round(total)])).toEqual(
    products.map(([, unit, ...numbers]) => [unit, ...numbers]),
  );
});
