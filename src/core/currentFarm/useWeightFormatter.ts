import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { kilogramsToPounds, kilogramsToTons } from '@/lib/units';
import { useLocationsContext } from './LocationProvider';

type WeightFormat = {
  /** Weights from here on are written in tons; without it, none are. */
  limitKg?: number;
};

/** Kilograms as they are weighed on the farm: the number, and its unit. */
export function useWeightParts({ limitKg = Infinity }: WeightFormat = {}) {
  const { t } = useIntl();
  const isImperial = useLocationsContext()?.userLocation?.isImperialUnitSystem;
  return (kilograms: number, precision = 1): [amount: string, unit: string] => {
    if (isImperial) return [separateNumber(kilogramsToPounds(kilograms), precision), t('units.lbs')];
    if (kilograms < limitKg) return [separateNumber(kilograms, precision), t('units.kg')];
    const tons = separateNumber(kilogramsToTons(kilograms), Math.max(precision, 1));
    return [tons, t('units.tons')];
  };
}

/** Writes both: "950 kg", "1.5 t", or "2 204.6 lbs". */
export function useWeightFormatter(weightFormat?: WeightFormat) {
  const getParts = useWeightParts(weightFormat);
  return (kilograms: number, precision?: number): string => getParts(kilograms, precision).join(' ');
}
