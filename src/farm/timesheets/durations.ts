import { type Translate, useIntl } from '@/i18n';
import { getDurationFromMinutes } from '@/lib/dates';

/** "8h 30m", or "8h" where a part is nothing. `showZeros` keeps both parts. */
export function formatDuration(t: Translate, duration: number, showZeros = false): string {
  const { hours, minutes } = getDurationFromMinutes(duration);
  return [
    (hours !== 0 || showZeros) && t('timesheets.submitTimesheet.workDuration.hours', { hours }),
    (minutes !== 0 || showZeros) && t('timesheets.submitTimesheet.workDuration.minutes', { minutes }),
  ]
    .filter(Boolean)
    .join(' ');
}

export function useDurationFormatter() {
  const { t } = useIntl();
  return (duration: number, showZeros?: boolean) => formatDuration(t, duration, showZeros);
}
