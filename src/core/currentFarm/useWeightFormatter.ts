import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { kilogramsToPounds, kilogramsToTons } from '@/lib/units';
import { useLocationsContext } from './LocationProvider';

type WeightFormat = {
  /** Weights from here on are written in tons; without it, none are. */
  limitKg?: number;
  /** "tons" in place of "t" */
  tonsFull?: boolean;
};

/** Writes kilograms as they are weighed on the farm: "950 kg", "1.5 t", or "2 204.6 lbs". */
export function useWeightFormatter({ limitKg = Infinity, tonsFull = false }: WeightFormat = {}) {
  const { t } = useIntl();
  const isImperial = useLocationsContext()?.userLocation?.isImperialUnitSystem;
  return (kilograms: number, precision = 1): string => {
    const write = (amount: number, decimals: number) => separateNumber(amount, decimals);
    if (isImperial) return `${write(kilogramsToPounds(kilograms), precision)} ${t('units.lbs')}`;
    if (kilograms < limitKg) return `${write(kilograms, precision)} ${t('units.kg')}`;
    return `${write(kilogramsToTons(kilograms), Math.max(precision, 1))} ${t(tonsFull ? 'units.tonsFull' : 'units.tons')}`;
  };
}
