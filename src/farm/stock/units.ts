import { useLocation } from '@/core/currentFarm';
import { StockUnit } from '@/core/schema/enums';
import { useIntl, type TextKey, type Translate } from '@/i18n';
import { firstLetterToUpperCase } from '@/lib/text';
import type { PickerOption } from '@/ui/forms/screens/pickerOptions';

/** What amounts are entered in. The first one is offered where nothing else is known. */
const METRIC_UNITS: readonly StockUnit[] = [
  StockUnit.Kilogram,
  StockUnit.Liter,
  StockUnit.CubicMeter,
  StockUnit.Pieces,
];
const IMPERIAL_UNITS: readonly StockUnit[] = [StockUnit.Pound, StockUnit.ImperialGallon, StockUnit.USGallon];

export const SHORT_TRANSLATES: Record<StockUnit, TextKey> = {
  [StockUnit.Gram]: 'units.grams',
  [StockUnit.Kilogram]: 'units.KILOGRAM',
  [StockUnit.Pound]: 'units.lbs',
  [StockUnit.Milliliter]: 'units.milliliters',
  [StockUnit.Liter]: 'units.liters',
  [StockUnit.ImperialGallon]: 'units.imperialGallonShort',
  [StockUnit.USGallon]: 'units.usGallonShort',
  [StockUnit.Ounce]: 'units.oz',
  [StockUnit.ImperialFluidOunce]: 'units.imperialFlOzShort',
  [StockUnit.USFluidOunce]: 'units.usFlOz',
  [StockUnit.CubicMeter]: 'units.cubicMeter',
  [StockUnit.Pieces]: 'units.pieces',
};

const FULL_TRANSLATES: Record<StockUnit, TextKey> = {
  [StockUnit.Gram]: 'units.gramsFullSingular',
  [StockUnit.Kilogram]: 'units.kgFullSingular',
  [StockUnit.Pound]: 'units.lbsFullSingular',
  [StockUnit.Milliliter]: 'units.millilitersFullSingular',
  [StockUnit.Liter]: 'units.literFull',
  [StockUnit.ImperialGallon]: 'units.IMPERIAL_GALLON',
  [StockUnit.USGallon]: 'units.US_GALLON',
  [StockUnit.Ounce]: 'units.ozFull',
  [StockUnit.ImperialFluidOunce]: 'units.imperialFlOz',
  [StockUnit.USFluidOunce]: 'units.usFlOz',
  [StockUnit.CubicMeter]: 'units.cubicMeterFullSingular',
  [StockUnit.Pieces]: 'units.piecesFullSingular',
};

/** For movements, which have the room to be plainer about three of them */
export const stockUnitShortTranslates: Record<StockUnit, TextKey> = {
  ...SHORT_TRANSLATES,
  [StockUnit.USGallon]: 'units.GALLON',
  [StockUnit.Ounce]: 'units.ozFull',
  [StockUnit.ImperialFluidOunce]: 'units.imperialFlOz',
};

/** Beside the amounts that somebody chooses and enters by */
export const getStockUnitText = (t: Translate, unit: StockUnit): string =>
  t(`units.${unit}`, { defaultValue: t(SHORT_TRANSLATES[unit]) });

/** The farm's units to choose from, and with them the one that a stock is kept in, whatever the farm measures in now */
export function useGetUnitOptions(stockUnit?: StockUnit | null): PickerOption[] {
  const { t } = useIntl();
  const units = useLocation().isImperialUnitSystem ? IMPERIAL_UNITS : METRIC_UNITS;
  const isOther = stockUnit && !units.includes(stockUnit);
  return (isOther ? [...units, stockUnit] : units).map((id) => ({
    id,
    shortValue: t(SHORT_TRANSLATES[id]).toLocaleLowerCase(),
    value: firstLetterToUpperCase(t(FULL_TRANSLATES[id])),
  }));
}
