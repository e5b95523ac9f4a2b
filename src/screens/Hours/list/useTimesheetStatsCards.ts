import { hoursToMinutes, useTimesheetStats } from '@/farm/timesheets/data';
import { useIntl } from '@/i18n';
import { getDurationFromMinutes } from '@/lib/dates';
import { useDefaultValueFormatter, useSliderAdapter } from '@/ui/charts/statsCards/useSliderAdapter';
import { getStatsFilter, type HoursFilterValues } from './filters';

/** From here on nobody counts minutes. */
const HOURS_LIMIT_TO_SHOW_MINUTES = 100;

/** The sums of the hours in the list, for the week, the month and the season, or for the days that are picked */
export function useTimesheetStatsCards(values: HoursFilterValues) {
  const { t } = useIntl();
  const formatNumber = useDefaultValueFormatter();
  const { stats = [], loading, refetch } = useTimesheetStats(getStatsFilter(values));
  const formatHours = (value: number) => {
    const { hours, minutes } = getDurationFromMinutes(hoursToMinutes(value));
    const whole = t('timesheets.submitTimesheet.workDuration.hours', { hours: formatNumber(hours) });
    if (hours >= HOURS_LIMIT_TO_SHOW_MINUTES) return whole;
    return `${whole} ${t('timesheets.submitTimesheet.workDuration.minutes', { minutes })}`;
  };
  const cards = useSliderAdapter(stats.slice(0, 1), {
    formatValue: formatHours,
    formatTitle: (name) => (name === 'Hours' ? t('timesheets.tabName') : name),
  });
  return { cards, loading, refetch };
}
