import { ProductUnitEnum, StockUnit } from '../schema/enums';

export const STOCK_VOLUME_UNITS: StockUnit[] = [StockUnit.CubicMeter];
export const STOCK_COUNT_UNITS: StockUnit[] = [StockUnit.Pieces];
export const STOCK_LIQUID_UNITS: StockUnit[] = [
  StockUnit.Liter,
  StockUnit.Milliliter,
  StockUnit.ImperialGallon,
  StockUnit.USGallon,
  StockUnit.ImperialFluidOunce,
  StockUnit.USFluidOunce,
];
export const STOCK_SOLID_UNITS: StockUnit[] = [StockUnit.Gram, StockUnit.Kilogram, StockUnit.Pound, StockUnit.Ounce];

const CATEGORIES = {
  VOLUME: STOCK_VOLUME_UNITS,
  COUNT: STOCK_COUNT_UNITS,
  LIQUID: STOCK_LIQUID_UNITS,
  SOLID: STOCK_SOLID_UNITS,
};
type StockUnitCategory = keyof typeof CATEGORIES;

export function getStockUnitCategory(unit: StockUnit): StockUnitCategory {
  for (const [category, units] of Object.entries(CATEGORIES))
    if (units.includes(unit)) return category as StockUnitCategory;
  throw new Error(`Unknown stock unit category for ${unit}`);
}

/** Offered to pickers of a stock's unit. Cubic metres and litres are not compatible: each is a category of its own. */
export const areStockUnitsCompatible = (a: StockUnit, b: StockUnit): boolean =>
  getStockUnitCategory(a) === getStockUnitCategory(b);

/** A product's rate unit, the unit in which its stock is counted, and the base unit of that kind. */
const STOCK_UNITS: Record<ProductUnitEnum, [stock: StockUnit, base: StockUnit]> = {
  [ProductUnitEnum.GramPerSquareMeter]: [StockUnit.Gram, StockUnit.Kilogram],
  [ProductUnitEnum.GramPerThousandSquareMeters]: [StockUnit.Gram, StockUnit.Kilogram],
  [ProductUnitEnum.LiterPerSquareMeter]: [StockUnit.Liter, StockUnit.Liter],
  [ProductUnitEnum.LiterPerThousandSquareMeters]: [StockUnit.Liter, StockUnit.Liter],
  [ProductUnitEnum.MilliliterPerThousandSquareMeters]: [StockUnit.Milliliter, StockUnit.Liter],
  [ProductUnitEnum.GramPerHectare]: [StockUnit.Gram, StockUnit.Kilogram],
  [ProductUnitEnum.MilliliterPerHectare]: [StockUnit.Milliliter, StockUnit.Liter],
  [ProductUnitEnum.GramPerLiterWater]: [StockUnit.Gram, StockUnit.Kilogram],
  [ProductUnitEnum.LiterPerLiterWater]: [StockUnit.Liter, StockUnit.Liter],
  [ProductUnitEnum.GramPerHundredLitersWater]: [StockUnit.Gram, StockUnit.Kilogram],
  [ProductUnitEnum.MilliliterPerHundredLitersWater]: [StockUnit.Milliliter, StockUnit.Liter],
  [ProductUnitEnum.KilogramPerThousandLiterWater]: [StockUnit.Kilogram, StockUnit.Kilogram],
  [ProductUnitEnum.LiterPerThousandLiterWater]: [StockUnit.Liter, StockUnit.Liter],
  [ProductUnitEnum.KilogramPerHectare]: [StockUnit.Kilogram, StockUnit.Kilogram],
  [ProductUnitEnum.LiterPerHectare]: [StockUnit.Liter, StockUnit.Liter],
  [ProductUnitEnum.CubicMeterPerHectare]: [StockUnit.CubicMeter, StockUnit.CubicMeter],
  [ProductUnitEnum.PiecesPerHectare]: [StockUnit.Pieces, StockUnit.Pieces],
  [ProductUnitEnum.TonPerHectare]: [StockUnit.Kilogram, StockUnit.Kilogram],
  [ProductUnitEnum.PoundPerAcre]: [StockUnit.Pound, StockUnit.Pound],
  [ProductUnitEnum.OuncePerAcre]: [StockUnit.Ounce, StockUnit.Pound],
  [ProductUnitEnum.GallonPerAcre]: [StockUnit.USGallon, StockUnit.USGallon],
  [ProductUnitEnum.PiecesPerAcre]: [StockUnit.Pieces, StockUnit.Pieces],
  [ProductUnitEnum.GramPerPlant]: [StockUnit.Gram, StockUnit.Kilogram],
  [ProductUnitEnum.MilliliterPerPlant]: [StockUnit.Milliliter, StockUnit.Liter],
  [ProductUnitEnum.OuncePerPlant]: [StockUnit.Ounce, StockUnit.Pound],
  [ProductUnitEnum.FluidOuncePerPlant]: [StockUnit.USFluidOunce, StockUnit.USGallon],
  [ProductUnitEnum.FluidOuncePerAcre]: [StockUnit.USFluidOunce, StockUnit.USGallon],
  [ProductUnitEnum.KilogramPerMeterCanopyHeight]: [StockUnit.Kilogram, StockUnit.Kilogram],
  [ProductUnitEnum.LiterPerMeterCanopyHeight]: [StockUnit.Liter, StockUnit.Liter],
  [ProductUnitEnum.KilogramPerTenThousandMeterLWA]: [StockUnit.Kilogram, StockUnit.Kilogram],
  [ProductUnitEnum.LiterPerTenThousandMeterLWA]: [StockUnit.Liter, StockUnit.Liter],
};

/** Offered to forms that open a stock of a product: in what its rate is measured. */
export const productUnitToStockUnit = (unit: ProductUnitEnum | null | undefined): StockUnit | undefined =>
  STOCK_UNITS[unit!]?.[0];

export const productUnitToStockUnitOnlyBaseUnits = (unit: ProductUnitEnum | null | undefined): StockUnit | undefined =>
  STOCK_UNITS[unit!]?.[1];
