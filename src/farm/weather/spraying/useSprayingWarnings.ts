import { useLocation } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { useToNumberFormatter } from '../format';
import type { WeatherStation } from '../stations';
import { getDeltaTWarning, getWindWarning, type Warning } from './levels';

/** Whether a station's weather allows spraying, in words: by delta T, and by the wind that carries drops away. */
export function useSprayingWarnings(station: WeatherStation | undefined) {
  const { t } = useIntl();
  const toNumber = useToNumberFormatter();
  const { isImperialUnitSystem } = useLocation();
  const write = ({ value, message, color }: Warning) => ({
    value: value === null ? undefined : toNumber(value),
    message: t(message),
    color,
  });
  return {
    deltaT: write(getDeltaTWarning(station, isImperialUnitSystem)),
    windSpeed: write(getWindWarning(station, isImperialUnitSystem)),
  };
}
