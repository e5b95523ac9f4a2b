import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFilterBySeason, useLocationSeasons, useSeasonLabelsInjector } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useAggregatedSalesQuery, useFirstSale, useSalesPaginated } from '@/farm/sales/data';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { NoData } from '@/ui/feedback/NoData';
import { PagedList } from '@/ui/feedback/PagedList';
import { SeasonLabel } from '@/ui/feedback/SeasonLabel';
import { LocationHeader } from '@/ui/headers/LocationHeader';
import { getDefaultCircleScheme, ScreenIntro } from '@/ui/intro';
import { SafeScreenContainer } from '@/ui/layout';
import type { TabScreenProps } from '@/ui/navigation';
import { makeSalesFilters, type SalesFilterValues } from './filters';
import { SaleItem } from './SaleItem';
import { SalesFilters } from './SalesFilters';
import { SalesStatsCards } from './SalesStatsCards';

const ONBOARDING_SCHEMA = getDefaultCircleScheme({ active: ['fields', 'sales'], hide: ['hours'] });

/** What the farm has sold, the latest first, under what it adds up to */
export function SalesScreen({ navigation }: TabScreenProps<'Sales'>) {
  const { t } = useIntl();
  const { sale: firstSale, error: firstError, refetch: refetchFirst } = useFirstSale();
  const seasons = useLocationSeasons(firstSale?.date);
  const season = useFilterBySeason(seasons, true);
  const [values, setValues] = useState<SalesFilterValues>({});
  const { filterBy, totalsBy } = makeSalesFilters(values, seasons[season.filterBySeason ?? '']);

  const list = useSalesPaginated(filterBy);
  const rows = useSeasonLabelsInjector(list.rows, ({ date }) => date);
  const { totals, refetch: refetchTotals } = useAggregatedSalesQuery(totalsBy);
  const readFigures = () => Promise.all([refetchTotals(), refetchFirst()]).catch(noop);
  useKeepFresh(readFigures);

  const isFirstDue = firstSale === null && list.rows.length === 0;
  const isUnknown = firstSale === undefined && !firstError; // it may be the intro that is due
  return (
    <SafeScreenContainer top={false} bottom={false}>
      <LocationHeader />
      {isFirstDue ? (
        <ScreenIntro
          title={t('sales.intro.title')}
          description={t('sales.intro.description')}
          onboardingComponentSchema={ONBOARDING_SCHEMA}
        />
      ) : (
        <PagedList
          list={{
            ...list,
            rows,
            loading: list.loading || isUnknown,
            refresh: () => Promise.all([list.refresh(), readFigures()]),
          }}
          loadingText={t('sales.loadingText')}
          ListHeaderComponent={
            <View style={styles.head}>
              {totals ? <SalesStatsCards data={totals} /> : <View style={styles.figuresToCome} />}
              <SalesFilters
                season={season}
                values={values}
                onChange={(change) => setValues((held) => ({ ...held, ...change }))}
              />
            </View>
          }
          empty={
            <NoData isFiltered title={t('sales.emptyFilteredList.title')} style={styles.empty}>
              {t('sales.emptyFilteredList.message')}
            </NoData>
          }
          getItemType={(row) => ('label' in row ? 'season' : 'sale')}
          renderRow={(row) =>
            'label' in row ? (
              <SeasonLabel>{row.label}</SeasonLabel>
            ) : (
              <SaleItem
                sale={row}
                onPress={() => navigation.navigate('SaleSummary', { sale: row })}
                style={styles.sale}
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
  figuresToCome: { height: 105 }, // a sale stays where it is when they are there
  content: { paddingBottom: 48 }, // clear of the round button over the tab bar
  sale: { marginHorizontal: 16, marginBottom: 8 },
  empty: { marginTop: 24 },
});
