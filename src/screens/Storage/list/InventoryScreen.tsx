import { useFilterBySeason, useSeasonLabelsInjector } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import {
  type HarvestBatch,
  useAggregatedHarvestBatchesQuery,
  useFirstHarvestBatch,
  useHarvestBatchesPaginated,
  useLatestHarvestBatch,
} from '@/farm/storage/data';
import { useIntl } from '@/i18n';
import { withSeasonLabels } from '@/ui/feedback/SeasonLabel';
import { useValues } from '@/ui/forms/useValues';
import type { OnboardingComponentSchema } from '@/ui/intro/schema';
import { ScreenIntro } from '@/ui/intro/ScreenIntro';
import { ListTab } from '@/ui/ListTab';
import type { TabScreenProps } from '@/ui/navigation';
import { makeStorageFilters, type StorageFilterValues } from './filters';
import { InventoryItem } from './InventoryItem';
import { InventoryStatsCards } from './InventoryStatsCards';
import { StorageFilters } from './StorageFilters';

const ONBOARDING_SCHEMA: OnboardingComponentSchema = {
  type: 'line',
  elements: [{ type: 'harvest' }, { type: 'storage', active: true }, { type: 'sales' }],
};

/** What of the harvest is still on the farm, the latest first */
export function InventoryScreen({ navigation }: TabScreenProps<'Storage'>) {
  const { t } = useIntl();
  const { batch: firstBatch, error: firstError, refetch: refetchFirst } = useFirstHarvestBatch();
  // In January nothing is harvested yet, and the store is full.
  const { batch: latestBatch, refetch: refetchLatest } = useLatestHarvestBatch();
  const season = useFilterBySeason(firstBatch?.date, latestBatch?.date);
  const { values, change } = useValues<StorageFilterValues>({});
  const { filterBy, totalsBy } = makeStorageFilters(values, season.days);

  const list = useHarvestBatchesPaginated({ filterBy });
  const rows = useSeasonLabelsInjector(list.rows, ({ date }) => date);
  const { totals, loading: areFiguresToCome, refetch: refetchTotals } = useAggregatedHarvestBatchesQuery(totalsBy);
  const readFigures = () => Promise.all([refetchTotals(), refetchFirst(), refetchLatest()]);
  useKeepFresh(readFigures);

  const isFirstDue = firstBatch === null && list.rows.length === 0;
  const isUnknown = firstBatch === undefined && !firstError; // it may be the intro that is due
  return (
    <ListTab
      list={{ ...list, rows, loading: list.loading || isUnknown }}
      loadingText={t('inventory.loadingText')}
      figures={totals && <InventoryStatsCards data={totals} />}
      areFiguresToCome={areFiguresToCome}
      readFigures={readFigures}
      filters={<StorageFilters season={season.filter} values={values} onChange={change} rows={list.rows} />}
      intro={
        isFirstDue && (
          <ScreenIntro
            title={t('inventory.intro.title')}
            description={t('inventory.intro.description')}
            onboardingComponentSchema={ONBOARDING_SCHEMA}
          />
        )
      }
      emptyTexts="inventory.emptyFilteredList"
      {...withSeasonLabels((batch: HarvestBatch) => (
        <InventoryItem batch={batch} onPress={() => navigation.navigate('InventorySummary', { batch })} />
      ))}
    />
  );
}
