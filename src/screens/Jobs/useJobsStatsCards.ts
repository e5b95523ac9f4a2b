import { useSeasonBoundaries } from '@/core/currentFarm';
import {
  getDefaultJobsFilterValues,
  getStatsFilterValues,
  isFilterValuesEqual,
  type JobsFilterValues,
} from '@/farm/jobs/filters';
import { useJobStats } from '@/farm/jobs/lists';
import { useIntl } from '@/i18n';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { useSliderAdapter } from '@/ui/charts/statsCards/useSliderAdapter';

/** The figures above the list. A pressed one shows the jobs that it counts, and pressed again those to be done. */
export function useJobsStatsCards(filterValues: JobsFilterValues, setFilters: (values: JobsFilterValues) => void) {
  const { t } = useIntl();
  const { data, loading, refetch } = useJobStats();
  const cards = useSliderAdapter(data ? [data.getJobStats] : [], {
    formatTitle: (name) => (name === 'Jobs' ? t('jobs.tabName') : name),
  });
  const today = useCurrentDate();
  const season = useSeasonBoundaries();
  const presets: Partial<Record<string, JobsFilterValues>> = getStatsFilterValues(today, season);
  const statsCards = cards.map((card) => ({
    ...card,
    stats: card.stats.map((stat) => {
      const preset = presets[stat.id ?? ''];
      const active = !!preset && isFilterValuesEqual(filterValues, preset);
      return { ...stat, active, onPress: () => setFilters(active || !preset ? getDefaultJobsFilterValues() : preset) };
    }),
  }));
  return { statsCards, loading, refetchStatsData: refetch };
}
