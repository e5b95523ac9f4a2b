import { ProductUnitEnum, StockUnit } from '../schema/enums';

/** What the stock of a product is counted in at first, by the unit of its rate. */
const STOCK_UNITS: Record<ProductUnitEnum, StockUnit> = {
  [ProductUnitEnum.GramPerSquareMeter]: StockUnit.Kilogram,
  [ProductUnitEnum.GramPerThousandSquareMeters]: StockUnit.Kilogram,
  [ProductUnitEnum.LiterPerSquareMeter]: StockUnit.Liter,
  [ProductUnitEnum.LiterPerThousandSquareMeters]: StockUnit.Liter,
  [ProductUnitEnum.MilliliterPerThousandSquareMeters]: StockUnit.Liter,
  [ProductUnitEnum.GramPerHectare]: StockUnit.Kilogram,
  [ProductUnitEnum.MilliliterPerHectare]: StockUnit.Liter,
  [ProductUnitEnum.GramPerLiterWater]: StockUnit.Kilogram,
  [ProductUnitEnum.LiterPerLiterWater]: StockUnit.Liter,
  [ProductUnitEnum.GramPerHundredLitersWater]: StockUnit.Kilogram,
  [ProductUnitEnum.MilliliterPerHundredLitersWater]: StockUnit.Liter,
  [ProductUnitEnum.KilogramPerThousandLiterWater]: StockUnit.Kilogram,
  [ProductUnitEnum.LiterPerThousandLiterWater]: StockUnit.Liter,
  [ProductUnitEnum.KilogramPerHectare]: StockUnit.Kilogram,
  [ProductUnitEnum.LiterPerHectare]: StockUnit.Liter,
  [ProductUnitEnum.CubicMeterPerHectare]: StockUnit.CubicMeter,
  [ProductUnitEnum.PiecesPerHectare]: StockUnit.Pieces,
  [ProductUnitEnum.TonPerHectare]: StockUnit.Kilogram,
  [ProductUnitEnum.PoundPerAcre]: StockUnit.Pound,
  [ProductUnitEnum.OuncePerAcre]: StockUnit.Pound,
  [ProductUnitEnum.GallonPerAcre]: StockUnit.USGallon,
  [ProductUnitEnum.PiecesPerAcre]: StockUnit.Pieces,
  [ProductUnitEnum.GramPerPlant]: StockUnit.Kilogram,
  [ProductUnitEnum.MilliliterPerPlant]: StockUnit.Liter,
  [ProductUnitEnum.OuncePerPlant]: StockUnit.Pound,
  [ProductUnitEnum.FluidOuncePerPlant]: StockUnit.USGallon,
  [ProductUnitEnum.FluidOuncePerAcre]: StockUnit.USGallon,
  [ProductUnitEnum.KilogramPerMeterCanopyHeight]: StockUnit.Kilogram,
  [ProductUnitEnum.LiterPerMeterCanopyHeight]: StockUnit.Liter,
  [ProductUnitEnum.KilogramPerTenThousandMeterLWA]: StockUnit.Kilogram,
  [ProductUnitEnum.LiterPerTenThousandMeterLWA]: StockUnit.Liter,
};

export const productUnitToStockUnitOnlyBaseUnits = (unit: ProductUnitEnum | null | undefined): StockUnit | undefined =>
  STOCK_UNITS[unit!];
