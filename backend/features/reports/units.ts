import { AREA_UNITS, POUND_IN_KILOGRAMS } from '../../../src/lib/units';
import type { AreaUnitEnum, ConsumptionUnit, ProductUnitEnum, StockUnit } from '../../schema/types';
import { convert } from '../stock/units';
import type { Cell } from './table';
import type { Texts } from './texts';

/** Of what is counted, the number says it all. */
const SYMBOLS: Record<string, string> = {
  GRAM: 'g',
  KILOGRAM: 'kg',
  TON: 't',
  POUND: 'lb',
  OUNCE: 'oz',
  MILLILITER: 'ml',
  LITER: 'l',
  CUBIC_METER: 'm³',
  GALLON: 'gal',
  US_GALLON: 'gal',
  IMPERIAL_GALLON: 'imp gal',
  FLUID_OUNCE: 'fl oz',
  US_FLUID_OUNCE: 'fl oz',
  IMPERIAL_FLUID_OUNCE: 'imp fl oz',
  PIECES: '',
};

const MEASURED_BY: Record<string, string> = {
  HECTARE: 'ha',
  ACRE: 'ac',
  SQUARE_METER: 'm²',
  '1000_SQUARE_METER': '1000 m²',
  LITER_WATER: 'l',
  '100_LITER': '100 l',
  '1000_LITER_WATER': '1000 l',
  HECTARE_AND_METER_CROWN_HEIGHT: 'ha·m',
  '10000_SQUARE_METER_LWA': '10000 m² LWA',
};

/** "l/ha" */
export function symbolOfRate(unit: ProductUnitEnum, texts: Texts): string {
  const [amount, measure] = unit.split('_PER_');
  return `${SYMBOLS[amount]}/${MEASURED_BY[measure] ?? texts('plant')}`;
}

export const amountIn = (amount: number | null | undefined, unit: StockUnit): Cell =>
  amount == null ? null : { amount, unit: SYMBOLS[unit] };

/** Whoever doses in pounds and gallons wants to read totals in them. */
const IMPERIAL: Record<string, StockUnit> = {
  POUND: 'POUND',
  OUNCE: 'OUNCE',
  GALLON: 'US_GALLON',
  FLUID_OUNCE: 'US_FLUID_OUNCE',
};

/** A total in the unit that the rate was given in; grams and millilitres count as kilograms and litres. */
export function totalIn(
  rateUnit: string | null | undefined,
  amount: number | null,
  unit: ConsumptionUnit | null,
): Cell {
  if (amount === null || !unit) return null;
  const wanted = IMPERIAL[rateUnit?.split('_PER_')[0] ?? ''] ?? unit;
  return amountIn(convert(amount, unit, wanted), wanted);
}

const AREA_SYMBOLS: Record<AreaUnitEnum, string> = { HECTARE: 'ha', ACRES: 'ac', DECARE: 'daa', SQUARE_METERS: 'm²' };

export function areaIn(squareMeters: number, areaUnit: AreaUnitEnum | null | undefined): Cell {
  const unit = areaUnit ?? 'HECTARE';
  return { amount: squareMeters / AREA_UNITS[unit], unit: AREA_SYMBOLS[unit] };
}

interface Scale {
  unit: string;
  /** From what is stored: kelvin, metres per second, millimetres */
  convert: (value: number) => number;
  /** That a gauge tells */
  decimals: number;
}

/** Kilograms and square metres in one of each */
export interface AreaScale {
  unit: string;
  kilograms: number;
  squareMeters: number;
}

/** Weather, nutrients and the water that no machine carries, by what the people of a farm measure in */
export const SCALES = {
  metric: {
    temperature: { unit: '°C', convert: (kelvin) => kelvin - 273.15, decimals: 1 },
    wind: { unit: 'm/s', convert: (speed) => speed, decimals: 1 },
    rain: { unit: 'mm', convert: (depth) => depth, decimals: 1 },
    nutrients: { unit: 'kg/ha', kilograms: 1, squareMeters: AREA_UNITS.HECTARE },
    water: 'LITER',
  },
  imperial: {
    temperature: { unit: '°F', convert: (kelvin) => (kelvin * 9) / 5 - 459.67, decimals: 0 },
    wind: { unit: 'mph', convert: (speed) => speed / 0.44704, decimals: 1 },
    rain: { unit: 'in', convert: (depth) => depth / 25.4, decimals: 2 },
    nutrients: { unit: 'lb/ac', kilograms: POUND_IN_KILOGRAMS, squareMeters: AREA_UNITS.ACRES },
    water: 'GALLON',
  },
} satisfies Record<string, Record<'temperature' | 'wind' | 'rain', Scale> & { nutrients: AreaScale; water: string }>;

export const measure = (value: number | null | undefined, { unit, convert, decimals }: Scale): Cell =>
  value == null ? null : { amount: Number(convert(value).toFixed(decimals)) + 0, unit }; // no -0
