import { useIntl } from '@/i18n';
import type { StatsCardContent } from './StatsCards';

/** A record of statistics as the server keeps them for jobs, notes and hours. */
export type StatsRecord = { name: string; type: string; stats: { period: string; value: number }[] };

type ValueFormatter = (value: number, precision?: number) => string;

export function useDefaultValueFormatter(): ValueFormatter {
  const { toNumber } = useIntl();
  return (value, precision = 0) => toNumber(value, { precision });
}

type AdapterOptions = { formatValue?: ValueFormatter; formatTitle?: (name: string) => string };

/** One card for each record, one cell for each of its periods. Callers add presses and the active cell. */
export function useSliderAdapter(
  records: readonly StatsRecord[],
  { formatValue, formatTitle }: AdapterOptions = {},
): StatsCardContent[] {
  const { t } = useIntl();
  const formatNumber = useDefaultValueFormatter();
  const toText = formatValue ?? formatNumber;
  return records.map(({ name, type, stats }) => ({
    title: formatTitle?.(name) ?? name,
    stats: stats.map(({ period, value }) => ({
      id: period,
      label: t(`statsCard.${type}.${period}`, { defaultValue: '' }),
      labelValue: toText(value, 0),
    })),
  }));
}
