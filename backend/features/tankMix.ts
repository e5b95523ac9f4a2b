import { AREA_UNITS, GALLON_IN_LITERS, POUND_IN_KILOGRAMS } from '../../src/lib/units';
import { MOST } from '../limits';
import type {
  ConsumptionUnit,
  EquipmentInput,
  EquipmentRateUnitEnum,
  EquipmentTankSizeUnitEnum,
  JobTypeEnum,
  ProductUnitEnum,
} from '../schema/types';
import { leafWallAreaOf } from './fields/fields';
import type { FieldOfJob } from './jobs/fields';

// ---------------------------------------------------------------- units

/** An amount in the unit that answers are in, and how much of it there is in one of these. */
type Amount = [unit: ConsumptionUnit, size: number];

const KILOGRAM: Amount = ['KILOGRAM', 1];
const GRAM: Amount = ['KILOGRAM', 0.001];
const TON: Amount = ['KILOGRAM', 1000];
const POUND: Amount = ['KILOGRAM', POUND_IN_KILOGRAMS];
const OUNCE: Amount = ['KILOGRAM', POUND_IN_KILOGRAMS / 16];
const LITER: Amount = ['LITER', 1];
const MILLILITER: Amount = ['LITER', 0.001];
const GALLON: Amount = ['LITER', GALLON_IN_LITERS];
const FLUID_OUNCE: Amount = ['LITER', GALLON_IN_LITERS / 128];
const CUBIC_METER: Amount = ['CUBIC_METER', 1];
const PIECE: Amount = ['PIECES', 1];

/** Square metres. */
const { HECTARE, ACRES: ACRE } = AREA_UNITS;

/** What a rate is measured by, and how much of that gets the amount. */
const perArea = (amount: Amount, area: number) => ({ amount, by: 'area', per: area }) as const;
const perWater = (amount: Amount, liters: number) => ({ amount, by: 'water', per: liters }) as const;
const perPlant = (amount: Amount) => ({ amount, by: 'plants', per: 1 }) as const;
/** For each hectare and metre of the canopy's height. */
const perCanopy = (amount: Amount) => ({ amount, by: 'canopy', per: HECTARE }) as const;
const perLeafWall = (amount: Amount) => ({ amount, by: 'leafWall', per: 10_000 }) as const;

type Rate = ReturnType<typeof perArea | typeof perWater | typeof perPlant | typeof perCanopy | typeof perLeafWall>;

const RATES: Record<ProductUnitEnum, Rate> = {
  GRAM_PER_SQUARE_METER: perArea(GRAM, 1),
  GRAM_PER_1000_SQUARE_METER: perArea(GRAM, 1000),
  LITER_PER_SQUARE_METER: perArea(LITER, 1),
  LITER_PER_1000_SQUARE_METER: perArea(LITER, 1000),
  MILLILITER_PER_1000_SQUARE_METER: perArea(MILLILITER, 1000),
  GRAM_PER_HECTARE: perArea(GRAM, HECTARE),
  KILOGRAM_PER_HECTARE: perArea(KILOGRAM, HECTARE),
  TON_PER_HECTARE: perArea(TON, HECTARE),
  MILLILITER_PER_HECTARE: perArea(MILLILITER, HECTARE),
  LITER_PER_HECTARE: perArea(LITER, HECTARE),
  CUBIC_METER_PER_HECTARE: perArea(CUBIC_METER, HECTARE),
  PIECES_PER_HECTARE: perArea(PIECE, HECTARE),
  OUNCE_PER_ACRE: perArea(OUNCE, ACRE),
  POUND_PER_ACRE: perArea(POUND, ACRE),
  FLUID_OUNCE_PER_ACRE: perArea(FLUID_OUNCE, ACRE),
  GALLON_PER_ACRE: perArea(GALLON, ACRE),
  PIECES_PER_ACRE: perArea(PIECE, ACRE),

  GRAM_PER_LITER_WATER: perWater(GRAM, 1),
  GRAM_PER_100_LITER: perWater(GRAM, 100),
  KILOGRAM_PER_1000_LITER_WATER: perWater(KILOGRAM, 1000),
  LITER_PER_LITER_WATER: perWater(LITER, 1),
  MILLILITER_PER_100_LITER: perWater(MILLILITER, 100),
  LITER_PER_1000_LITER_WATER: perWater(LITER, 1000),

  GRAM_PER_PLANT: perPlant(GRAM),
  OUNCE_PER_PLANT: perPlant(OUNCE),
  MILLILITER_PER_PLANT: perPlant(MILLILITER),
  FLUID_OUNCE_PER_PLANT: perPlant(FLUID_OUNCE),

  KILOGRAM_PER_HECTARE_AND_METER_CROWN_HEIGHT: perCanopy(KILOGRAM),
  LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT: perCanopy(LITER),

  KILOGRAM_PER_10000_SQUARE_METER_LWA: perLeafWall(KILOGRAM),
  LITER_PER_10000_SQUARE_METER_LWA: perLeafWall(LITER),
};

/** Spreaders have a rate too, but carry no water. */
const WATER_RATES: Partial<Record<EquipmentRateUnitEnum, Rate>> = {
  LITER_PER_HECTARE: perArea(LITER, HECTARE),
  GALLON_PER_ACRE: perArea(GALLON, ACRE),
};

const TANK_UNITS: Record<EquipmentTankSizeUnitEnum, Amount> = { LITER, GALLON, KILOGRAM, POUND };

/** Litres in one of each, for what is measured by volume. */
const VOLUMES: Partial<Record<ConsumptionUnit, number>> = { LITER: 1, CUBIC_METER: 1000 };

/** A rate in another unit; null where the field's measures don't tell, and for a kilogram in litres. */
export function convertRate(rate: number, from: ProductUnitEnum, to: ProductUnitEnum, field: Measured): number | null {
  const [given, wanted] = [RATES[from], RATES[to]];
  const [[unit, size], [wantedUnit, wantedSize]] = [given.amount, wanted.amount];
  const volumes = (VOLUMES[unit] ?? 0) / (VOLUMES[wantedUnit] ?? 0);
  const isVolume = volumes > 0 && volumes < Infinity;
  if (unit !== wantedUnit && !isVolume) return null;
  const measure = ({ by }: Rate) => (given.by === wanted.by ? 1 : by === 'water' ? null : MEASURES[by](field));
  const [part, wantedPart] = [measure(given), measure(wanted)];
  if (part === null || !wantedPart) return null;
  const converted = (rate * size * part * wanted.per) / (given.per * wantedSize * wantedPart);
  return Number((isVolume ? converted * volumes : converted).toPrecision(12));
}

// ---------------------------------------------------------------- what a job uses up

/** Whatever can't be known, for want of a machine or of a field's measures, is null. */
interface Portions {
  /** For the whole job. */
  amount: number | null;
  /** In one full tank. */
  tank: number | null;
  /** In the last tank. */
  lastTank: number | null;
  unit: ConsumptionUnit | null;
}

export interface Consumption<Product> {
  products: (Portions & { product: Product })[];
  /** Null for a job without water, and while nobody knows how much it takes. */
  water: Portions | null;
}

export interface Mix<Product> {
  jobType: JobTypeEnum;
  treatments: {
    product: Product;
    amount: number;
    unit?: ProductUnitEnum | null;
    /** Where it goes, if not onto all of them */
    fields?: Measured[];
  }[];
  fields: Measured[];
  machine?: Pick<EquipmentInput, 'rate' | 'tankSize'> | null;
  /** 50: every second row is driven. */
  waterPercentage?: number | null;
  /** Litres, where no machine carries them; null where nobody knows. */
  water?: number | null;
}

export interface Measured extends Pick<
  FieldOfJob,
  'areaSize' | 'numberOfPlants' | 'plantHeight' | 'averageDistanceBetweenRows'
> {
  /** Where it is known without the rows. */
  leafWallArea?: number | null;
}

/** The tank mix. Rates come as they are to be used: whoever scales them for the size of the trees has done so. */
export function computeConsumption<Product>(mix: Mix<Product>): Consumption<Product> {
  const { jobType, treatments, fields, machine, waterPercentage } = mix;
  const carried = jobType === 'FERTILIZER' ? null : waterFor(fields, machine, waterPercentage ?? 100);
  const { water = carried } = mix;
  const products = treatments.map(({ product, amount, unit, fields: own = fields }) => {
    const rate = unit && RATES[unit];
    const area = own !== fields && areaOf(fields); // a zone may lie beside all fields, and has its water all the same
    const ownWater = water && area ? (water * areaOf(own)) / area : water;
    return {
      product,
      amount: rate ? amountFor(amount, rate, own, ownWater) : null,
      unit: rate ? rate.amount[0] : null,
    };
  });
  const tanks = countTanks(machine, water, products);
  const divide = (amount: number | null) => {
    const tank = tanks && amount !== null ? amount / tanks.number : null;
    return { amount, tank, lastTank: tanks && tank !== null ? tank * tanks.last : null };
  };
  return {
    products: products.map((total) => ({ ...total, ...divide(total.amount) })),
    water: water === null ? null : { ...divide(water), unit: 'LITER' },
  };
}

const areaOf = (fields: Measured[]) => fields.reduce((sum, { areaSize }) => sum + areaSize, 0);

/** Litres, or null. */
function waterFor(fields: Measured[], machine: Mix<unknown>['machine'], percentage: number): number | null {
  const { value: text, unit } = machine?.rate ?? {};
  const rate = unit && WATER_RATES[unit];
  const value = readNumber(text);
  return rate && value ? (amountFor(value, rate, fields, null)! * percentage) / 100 : null;
}

/** Each field counts by itself: a large one with small trees needs another dose than their mean. */
function amountFor(rate: number, { amount, by, per }: Rate, fields: Measured[], water: number | null): number | null {
  const measures = by === 'water' ? [water] : fields.map((field) => MEASURES[by](field));
  if (measures.includes(null)) return null;
  const measure = measures.reduce<number>((sum, one) => sum + one!, 0);
  return ((rate * measure) / per) * amount[1];
}

/** A field's measure is missing when it is 0, too. */
const MEASURES: Record<Exclude<Rate['by'], 'water'>, (field: Measured) => number | null> = {
  area: ({ areaSize }) => areaSize,
  plants: ({ numberOfPlants }) => numberOfPlants || null,
  canopy: ({ areaSize, plantHeight }) => (plantHeight ? areaSize * plantHeight : null),
  leafWall: (field) => (field.leafWallArea ?? leafWallAreaOf(field)) || null,
};

/** Less than this part of a tank is no tank: 150 gallons in tanks of 50 are three, whatever computers make of them. */
const NOISE = 1e-6;

type Total = Pick<Portions, 'amount' | 'unit'>;

/** How many tanks the job takes, and how full the last one is. */
function countTanks(machine: Mix<unknown>['machine'], water: number | null, products: Total[]) {
  const { value, unit } = machine?.tankSize ?? {};
  const size = readNumber(value);
  if (!size || !unit) return null;
  const [measure, factor] = TANK_UNITS[unit];
  // A sprayer is filled by its water, a spreader by what it spreads.
  const load = measure === 'LITER' ? water : weigh(products);
  if (!load) return null;
  const number = load / (size * factor);
  const rest = number % 1;
  const isFull = number >= 1 && (rest < NOISE || rest > 1 - NOISE);
  return { number, last: isFull ? 1 : rest };
}

/** Kilograms in one of each. A litre weighs about as much; what is counted fills no spreader. */
export const WEIGHTS: Record<ConsumptionUnit, number> = { KILOGRAM: 1, LITER: 1, CUBIC_METER: 1000, PIECES: 0 };

function weigh(products: Total[]): number | null {
  const weights = products.map(({ amount, unit }) => (unit && amount !== null ? amount * WEIGHTS[unit] : null));
  return weights.reduce((sum, weight) => (sum === null || weight === null ? null : sum + weight), 0);
}

/** Null for what is no number above 0, or an absurd one. */
function readNumber(text: string | null | undefined): number | null {
  const value = Number((text ?? '').replace(',', '.'));
  return value > 0 && value <= MOST ? value : null;
}
