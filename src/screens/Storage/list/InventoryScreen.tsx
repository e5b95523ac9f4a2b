import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFilterBySeason, useLocationSeasons, useSeasonLabelsInjector } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import {
  useAggregatedHarvestBatchesQuery,
  useFirstHarvestBatch,
  useHarvestBatchesPaginated,
} from '@/farm/storage/data';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { NoData } from '@/ui/feedback/NoData';
import { PagedList } from '@/ui/feedback/PagedList';
import { SeasonLabel } from '@/ui/feedback/SeasonLabel';
import { LocationHeader } from '@/ui/headers/LocationHeader';
import { ScreenIntro } from '@/ui/intro/ScreenIntro';
import { SafeScreenContainer } from '@/ui/layout';
import type { TabScreenProps } from '@/ui/navigation';
import { makeStorageFilters, type StorageFilterValues } from './filters';
import { InventoryItem } from './InventoryItem';
import { InventoryStatsCards } from './InventoryStatsCards';
import { StorageFilters } from './StorageFilters';

/** What of the harvest is still on the farm, the latest first */
export function InventoryScreen({ navigation }: TabScreenProps<'Storage'>) {
  const { t } = useIntl();
  const { batch: firstBatch, error: firstError, refetch: refetchFirst } = useFirstHarvestBatch();
  const seasons = useLocationSeasons(firstBatch?.date);
  const season = useFilterBySeason(seasons, true);
  const [values, setValues] = useState<StorageFilterValues>({});
  const { filterBy, totalsBy } = makeStorageFilters(values, seasons[season.filterBySeason ?? '']);

  const list = useHarvestBatchesPaginated({ filterBy });
  const rows = useSeasonLabelsInjector(list.rows, ({ date }) => date);
  const { totals, refetch: refetchTotals } = useAggregatedHarvestBatchesQuery(totalsBy);
  const readFigures = () => Promise.all([refetchTotals(), refetchFirst()]).catch(noop);
  useKeepFresh(readFigures);

  const isFirstDue = firstBatch === null && list.rows.length === 0;
  const isUnknown = firstBatch === undefined && !firstError; // it may be the intro that is due
  return (
    <SafeScreenContainer top={false} bottom={false}>
      <LocationHeader />
      {isFirstDue ? (
        <ScreenIntro
          title={t('inventory.intro.title')}
          description={t('inventory.intro.description')}
          onboardingComponentSchema={{
            type: 'line',
            elements: [{ type: 'harvest' }, { type: 'storage', active: true }, { type: 'sales' }],
          }}
        />
      ) : (
        <PagedList
          list={{
            ...list,
            rows,
            loading: list.loading || isUnknown,
            refresh: () => Promise.all([list.refresh(), readFigures()]),
          }}
          loadingText={t('inventory.loadingText')}
          ListHeaderComponent={
            <View style={styles.head}>
              {totals ? <InventoryStatsCards data={totals} /> : <View style={styles.figuresToCome} />}
              <StorageFilters
                season={season}
                values={values}
                onChange={(change) => setValues((held) => ({ ...held, ...change }))}
              />
            </View>
          }
          empty={
            <NoData isFiltered title={t('inventory.emptyFilteredList.title')} style={styles.empty}>
              {t('inventory.emptyFilteredList.message')}
            </NoData>
          }
          getItemType={(row) => ('label' in row ? 'season' : 'batch')}
          renderRow={(row) =>
            'label' in row ? (
              <SeasonLabel>{row.label}</SeasonLabel>
            ) : (
              <InventoryItem
                batch={row}
                onPress={() => navigation.navigate('InventorySummary', { batch: row })}
                style={styles.batch}
              />
            )
          }
          contentContainerStyle={styles.content}
        />
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  head: { paddingBottom: 4 },
  figuresToCome: { height: 105 }, // a batch stays where it is when they are there
  content: { paddingBottom: 48 }, // clear of the round button over the tab bar
  batch: { marginHorizontal: 16, marginBottom: 8 },
  empty: { marginTop: 24 },
});
