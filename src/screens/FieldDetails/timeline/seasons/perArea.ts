import { useLocation } from '@/core/currentFarm';
import { perAreaUnit } from '@/core/currentFarm/area';
import { DEFAULT_AREA_UNIT } from '@/core/currentFarm/defaultAreaUnit';
import { useIntl } from '@/i18n';
import { getDurationFromMinutes, MINUTES_IN_HOUR } from '@/lib/dates';
import { getMeaningfulPrecision } from '@/lib/numbers';
import { KILOGRAM_IN_TONS, POUND_IN_KILOGRAMS, TON_IN_KILOGRAMS } from '@/lib/units';

/** Writes what comes to one of the farm's areas; nothing for a field without an area. */
type WritePerArea = (amount: number, squareMeters: number) => string | null;

function useUnitAfterSlash() {
  const { t } = useIntl();
  const areaUnit = useLocation().areaUnit ?? DEFAULT_AREA_UNIT;
  return {
    areaUnit,
    write: (amount: string) => `${amount}/${t(`apiConstants.areaUnits.${areaUnit}`)}`,
  };
}

/** "1600.0 kg/ha"; tons from a ton on, however large the field */
export function useAmountPerAreaFormatter(): WritePerArea {
  const { t, toNumber } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const { areaUnit, write } = useUnitAfterSlash();
  return (kilograms, squareMeters) => {
    const [size, unit] = isImperialUnitSystem
      ? ([1 / POUND_IN_KILOGRAMS, 'lbs'] as const)
      : kilograms >= TON_IN_KILOGRAMS
        ? ([KILOGRAM_IN_TONS, 'tons'] as const)
        : ([1, 'kg'] as const);
    const amount = perAreaUnit(kilograms * size, squareMeters, areaUnit);
    if (amount === null) return null;
    // 130 kg to a decare are not 0.1 t, nor is 1 kg to a square metre nothing in tons.
    const options =
      amount > 0 && amount < 1
        ? { precision: getMeaningfulPrecision(amount), strip_insignificant_zeros: true }
        : { precision: 1 };
    return write(`${toNumber(amount, options)} ${t(`units.${unit}`)}`);
  };
}

/** "2h 30m/ha" */
export function useAmountHoursPerAreaFormatter(): WritePerArea {
  const { t } = useIntl();
  const { areaUnit, write } = useUnitAfterSlash();
  return (amount, squareMeters) => {
    const perArea = perAreaUnit(amount, squareMeters, areaUnit);
    if (perArea === null) return null;
    const { hours, minutes } = getDurationFromMinutes(Math.round(perArea * MINUTES_IN_HOUR));
    const text = t('labels.hours', { value: hours });
    return write(minutes > 0 ? `${text} ${t('labels.minutes', { value: minutes })}` : text);
  };
}
