import { JobTypeEnum, ProductUnitEnum as Unit } from '@/core/schema/enums';
import {
  ACRE_IN_SQUARE_METERS,
  FLUID_OUNCE_IN_LITERS,
  GALLON_IN_LITERS,
  GRAM_IN_KILOGRAMS,
  HECTARE_IN_SQUARE_METERS,
  MILLILITER_IN_LITERS,
  OUNCE_IN_KILOGRAMS,
  POUND_IN_KILOGRAMS,
  TON_IN_KILOGRAMS,
} from '@/lib/units';

interface RateUnit {
  per: 'area' | 'water' | 'crownHeight' | 'plant' | 'leafWallArea';
  /** What is measured out. Mass in water is weighed, and yet no solid: it is never offered for fertilizing. */
  amount: 'solid' | 'massInWater' | 'liquid' | 'volume' | 'count' | null;
  /**
   * Times this, a rate is in kilograms, litres, cubic metres or pieces per square metre, litre of water, plant or square
   * metre of leaf wall. Rates by crown height stay per hectare and metre.
   */
  toBase: number;
  imperial?: true;
}

/** Every unit of a rate, in the order in which pickers offer them */
const RATE_UNITS: Record<Unit, RateUnit> = {
  [Unit.GramPerSquareMeter]: { per: 'area', amount: 'solid', toBase: GRAM_IN_KILOGRAMS },
  [Unit.GramPerThousandSquareMeters]: { per: 'area', amount: 'solid', toBase: GRAM_IN_KILOGRAMS / 1000 },
  [Unit.MilliliterPerThousandSquareMeters]: { per: 'area', amount: 'liquid', toBase: MILLILITER_IN_LITERS / 1000 },
  [Unit.LiterPerSquareMeter]: { per: 'area', amount: 'liquid', toBase: 1 },
  [Unit.LiterPerThousandSquareMeters]: { per: 'area', amount: 'liquid', toBase: 1 / 1000 },
  [Unit.GramPerHectare]: { per: 'area', amount: 'solid', toBase: GRAM_IN_KILOGRAMS / HECTARE_IN_SQUARE_METERS },
  [Unit.KilogramPerHectare]: { per: 'area', amount: 'solid', toBase: 1 / HECTARE_IN_SQUARE_METERS },
  [Unit.TonPerHectare]: { per: 'area', amount: 'solid', toBase: TON_IN_KILOGRAMS / HECTARE_IN_SQUARE_METERS },
  [Unit.MilliliterPerHectare]: {
    per: 'area',
    amount: 'liquid',
    toBase: MILLILITER_IN_LITERS / HECTARE_IN_SQUARE_METERS,
  },
  [Unit.LiterPerHectare]: { per: 'area', amount: 'liquid', toBase: 1 / HECTARE_IN_SQUARE_METERS },
  [Unit.CubicMeterPerHectare]: { per: 'area', amount: 'volume', toBase: 1 / HECTARE_IN_SQUARE_METERS },
  [Unit.PiecesPerHectare]: { per: 'area', amount: 'count', toBase: 1 / HECTARE_IN_SQUARE_METERS },
  [Unit.FluidOuncePerAcre]: {
    per: 'area',
    amount: 'liquid',
    toBase: FLUID_OUNCE_IN_LITERS / ACRE_IN_SQUARE_METERS,
    imperial: true,
  },
  [Unit.GallonPerAcre]: {
    per: 'area',
    amount: 'liquid',
    toBase: GALLON_IN_LITERS / ACRE_IN_SQUARE_METERS,
    imperial: true,
  },
  [Unit.OuncePerAcre]: {
    per: 'area',
    amount: 'solid',
    toBase: OUNCE_IN_KILOGRAMS / ACRE_IN_SQUARE_METERS,
    imperial: true,
  },
  [Unit.PoundPerAcre]: {
    per: 'area',
    amount: 'solid',
    toBase: POUND_IN_KILOGRAMS / ACRE_IN_SQUARE_METERS,
    imperial: true,
  },
  [Unit.PiecesPerAcre]: { per: 'area', amount: 'count', toBase: 1 / ACRE_IN_SQUARE_METERS, imperial: true },

  [Unit.GramPerLiterWater]: { per: 'water', amount: 'massInWater', toBase: GRAM_IN_KILOGRAMS },
  [Unit.GramPerHundredLitersWater]: { per: 'water', amount: 'massInWater', toBase: GRAM_IN_KILOGRAMS / 100 },
  [Unit.KilogramPerThousandLiterWater]: { per: 'water', amount: null, toBase: 1 / 1000 },
  [Unit.MilliliterPerHundredLitersWater]: { per: 'water', amount: 'liquid', toBase: MILLILITER_IN_LITERS / 100 },
  [Unit.LiterPerLiterWater]: { per: 'water', amount: 'liquid', toBase: 1 },
  [Unit.LiterPerThousandLiterWater]: { per: 'water', amount: 'liquid', toBase: 1 / 1000 },

  [Unit.KilogramPerMeterCanopyHeight]: { per: 'crownHeight', amount: 'solid', toBase: 1 },
  [Unit.LiterPerMeterCanopyHeight]: { per: 'crownHeight', amount: 'liquid', toBase: 1 },

  [Unit.GramPerPlant]: { per: 'plant', amount: 'solid', toBase: GRAM_IN_KILOGRAMS },
  [Unit.MilliliterPerPlant]: { per: 'plant', amount: 'liquid', toBase: MILLILITER_IN_LITERS },
  [Unit.OuncePerPlant]: { per: 'plant', amount: 'solid', toBase: OUNCE_IN_KILOGRAMS, imperial: true },
  [Unit.FluidOuncePerPlant]: { per: 'plant', amount: 'liquid', toBase: FLUID_OUNCE_IN_LITERS, imperial: true },

  [Unit.KilogramPerTenThousandMeterLWA]: { per: 'leafWallArea', amount: 'solid', toBase: 1 / 10_000 },
  [Unit.LiterPerTenThousandMeterLWA]: { per: 'leafWallArea', amount: 'liquid', toBase: 1 / 10_000 },
};

// ---------------------------------------------------------------- groups

const unitsWhere = (belongs: (unit: RateUnit) => boolean): readonly Unit[] =>
  (Object.keys(RATE_UNITS) as Unit[]).filter((unit) => belongs(RATE_UNITS[unit]));

const AREA_BASED_UNITS = unitsWhere(({ per }) => per === 'area');
const WATER_BASED_UNITS = unitsWhere(({ per }) => per === 'water');
const CANOPY_HEIGHT_BASED_UNITS = unitsWhere(({ per }) => per === 'crownHeight');
const PLANT_BASED_UNITS = unitsWhere(({ per }) => per === 'plant');
const LWA_BASED_UNITS = unitsWhere(({ per }) => per === 'leafWallArea');

const SOLID_UNITS = unitsWhere(({ amount }) => amount === 'solid');
const WEIGHT_UNITS = unitsWhere(({ amount }) => amount === 'solid' || amount === 'massInWater');
const LIQUID_UNITS = unitsWhere(({ amount }) => amount === 'liquid');
const VOLUME_UNITS = unitsWhere(({ amount }) => amount === 'volume');
const COUNT_UNITS = unitsWhere(({ amount }) => amount === 'count');

const isAmong =
  (units: readonly string[]) =>
  (unit: string | null | undefined): boolean =>
    units.includes(unit ?? '');

export const isAreaBasedUnit = isAmong(AREA_BASED_UNITS);
export const isWaterBasedUnit = isAmong(WATER_BASED_UNITS);
export const isCanopyBasedUnit = isAmong(CANOPY_HEIGHT_BASED_UNITS);
export const isPlantBasedUnit = isAmong(PLANT_BASED_UNITS);
export const isLeafWallAreaBaseUnit = isAmong(LWA_BASED_UNITS);
/** Offered beside the others: what is spread dry */
export const isSolidUnit = isAmong(SOLID_UNITS);
export const isWeightUnit = isAmong(WEIGHT_UNITS);
export const isLiquidUnit = isAmong(LIQUID_UNITS);
export const isVolumeUnit = isAmong(VOLUME_UNITS);
export const isCountUnit = isAmong(COUNT_UNITS);

/** The factor that turns a rate into the base of its unit: 1 l/ha and 100 ml/1000 m² both give 0.0001 l/m² */
export function getProductUnitNormalizer(unit: Unit): number {
  const rateUnit = RATE_UNITS[unit];
  if (!rateUnit) throw new Error('Unknown product unit');
  return rateUnit.toBase;
}

/** Kilograms, litres or pieces in one of the base that a unit's amount is in */
const MATTERS = {
  solid: ['weight', 1],
  massInWater: ['weight', 1],
  liquid: ['liquid', 1],
  volume: ['liquid', 1000],
  count: ['count', 1],
} as const;
const getMatter = (unit: Unit) => MATTERS[RATE_UNITS[unit].amount ?? 'massInWater'];

/** A rate in another unit. Undefined where the two measure different things: no litre is a kilogram, no tree a hectare. */
export function convertRate(rate: number, from: Unit, to: Unit, isLiterAKilogram = false): number | undefined {
  const [[matter, size], [wantedMatter, wantedSize]] = [getMatter(from), getMatter(to)];
  const isAlike = isLiterAKilogram && ![matter, wantedMatter].includes('count');
  if ((matter !== wantedMatter && !isAlike) || RATE_UNITS[from].per !== RATE_UNITS[to].per) return undefined;
  const converted = (rate * getProductUnitNormalizer(from) * size) / (getProductUnitNormalizer(to) * wantedSize);
  return Number(converted.toPrecision(12));
}

/** Whether a limit of a label says anything about such a rate. What is in the water says nothing of an area. */
export const isLimitFor = (limit: Unit, rate: Unit): boolean =>
  getMatter(limit)[0] === getMatter(rate)[0] && (!isWaterBasedUnit(limit) || isWaterBasedUnit(rate));

// ---------------------------------------------------------------- units on offer

const SPRAYING_PRODUCT_UNITS = unitsWhere(() => true);
const FERTILIZING_PRODUCT_UNITS = unitsWhere(({ amount }) => amount === 'solid' || amount === 'count');
const FERTIGATE_PRODUCT_UNITS = unitsWhere(({ per }) => per === 'area' || per === 'plant');
export const ALL_PRODUCT_UNITS = SPRAYING_PRODUCT_UNITS;

const UNITS_OF_JOB_TYPE: Partial<Record<JobTypeEnum, readonly Unit[]>> = {
  [JobTypeEnum.Spraying]: SPRAYING_PRODUCT_UNITS,
  [JobTypeEnum.Fertilizer]: FERTILIZING_PRODUCT_UNITS,
  [JobTypeEnum.Fertigate]: FERTIGATE_PRODUCT_UNITS,
};

/** The rate units to choose from, in their order: either imperial or metric ones, never both */
export function getProductUnitList(isImperialUnitSystem: boolean, jobType?: JobTypeEnum | null): Unit[] {
  const units = (jobType && UNITS_OF_JOB_TYPE[jobType]) || ALL_PRODUCT_UNITS;
  return units.filter((unit) => !!RATE_UNITS[unit].imperial === isImperialUnitSystem);
}
