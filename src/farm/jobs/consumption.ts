import { useLocation } from '@/core/currentFarm';
import type { ConsumptionUnit } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { UNIT_GRAMS, UNIT_MILLILITERS, UNIT_TONS } from '@/lib/units';
import { getPrintAmount, isNumber } from './amounts';

type Entry = {
  tank?: number | null;
  amount?: number | null;
  lastTank?: number | null;
  unit?: ConsumptionUnit | null;
};

/** Whoever wants whole numbers gets them of kilograms and litres: 1.4 t are not 1 t, nor 0.4 g none. */
const NEVER_ROUNDED = [UNIT_TONS, UNIT_GRAMS, UNIT_MILLILITERS];

/** Writes what a job uses up, in the farm's units. What the server could not compute is "n/a". */
export function useConsumptionValueFormatter() {
  const { t, toNumber } = useIntl();
  const { isImperialUnitSystem } = useLocation();

  const formatValue = (value?: number | null, unit?: ConsumptionUnit | null, precision?: number): string => {
    if (!isNumber(value) || !unit) return t('labels.notApplicable');
    const amount = getPrintAmount(value, unit, isImperialUnitSystem);
    const isRounded = precision !== undefined && !NEVER_ROUNDED.includes(amount.unit);
    const number = toNumber(
      amount.value,
      // 1.5 l of water are not 2 l.
      isRounded
        ? { precision: amount.value < 10 ? precision + 1 : precision, strip_insignificant_zeros: true }
        : amount,
    );
    return `${number} ${t(`units.${amount.unit}`, { defaultValue: amount.unit })}`;
  };

  /** A job that needs less than a tank has no more than that in it. */
  const formatConsumption = ({ tank, amount, lastTank, unit }: Entry = {}, precision?: number) => ({
    tank: formatValue(isNumber(tank) && isNumber(amount) ? Math.min(tank, amount) : null, unit, precision),
    total: formatValue(amount, unit, precision),
    lastTank: formatValue(lastTank, unit, precision),
  });
  return { formatValue, formatConsumption };
}
