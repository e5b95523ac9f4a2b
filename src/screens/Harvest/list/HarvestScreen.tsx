import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation, useLocationPermissions, useSeasonLabelsInjector } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { HARVEST_RESTRICTION_TO_SHOW_RATING_MODAL, showRatingModal } from '@/core/prompts';
import { useAggregatedHarvest, useFirstHarvest, useHarvestPaginated } from '@/farm/harvests/data';
import { HarvestItem } from '@/farm/harvests/HarvestItem';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { useUnseenItems } from '@/notifications';
import { NoData } from '@/ui/feedback/NoData';
import { PagedList } from '@/ui/feedback/PagedList';
import { SeasonLabel } from '@/ui/feedback/SeasonLabel';
import { LocationHeader } from '@/ui/headers/LocationHeader';
import { SafeScreenContainer } from '@/ui/layout';
import type { TabScreenProps } from '@/ui/navigation';
import { type HarvestFilterValues, makeHarvestFilters } from './filters';
import { FirstHarvest } from './FirstHarvest';
import { HarvestFilters } from './HarvestFilters';
import { HarvestStatsCards } from './HarvestStatsCards';
import { useHarvestDays } from './useHarvestDays';

/** The harvest belongs to those who run the farm. Whoever else comes here is shown the fields. */
export function HarvestScreen(props: TabScreenProps<'Harvest'>) {
  const { canViewHarvest } = useLocationPermissions();
  const { navigation } = props;
  useEffect(() => {
    if (!canViewHarvest) navigation.navigate('Fields');
  }, [canViewHarvest, navigation]);
  return canViewHarvest && <HarvestList {...props} />;
}

/** What was picked this season, the latest first, under what it adds up to */
function HarvestList({ navigation, route }: TabScreenProps<'Harvest'>) {
  const { t } = useIntl();
  const unseenIds = useUnseenItems(useLocation().id)?.harvestIds;
  const { harvest: firstHarvest, refetch: refetchFirst } = useFirstHarvest();
  const given = route.params?.filters;
  const { days, chooseDays } = useHarvestDays(given, firstHarvest?.date);
  const [filterValues, setFilterValues] = useState<HarvestFilterValues>({});
  const { filterBy, totalsBy } = makeHarvestFilters(filterValues, days);

  const list = useHarvestPaginated(filterBy);
  const rows = useSeasonLabelsInjector(list.rows, ({ date }) => date);
  const totals = useAggregatedHarvest(totalsBy);
  const figures = totals.data ?? totals.previousData;
  const readFigures = () => Promise.all([totals.refetch(), refetchFirst()]).catch(noop);
  useKeepFresh(readFigures);

  const isInFront = useIsFocused(); // the tab is drawn before it is opened
  useEffect(() => {
    if (isInFront && list.totalElements >= HARVEST_RESTRICTION_TO_SHOW_RATING_MODAL) void showRatingModal();
  }, [isInFront, list.totalElements]);

  const isFiltered = given !== undefined || Object.values(filterValues).some(Boolean);
  const isFirstDue = firstHarvest === null && !isFiltered && list.rows.length === 0;
  return (
    <SafeScreenContainer top={false} bottom={false}>
      <LocationHeader />
      <PagedList
        list={{ ...list, rows, refresh: () => Promise.all([list.refresh(), readFigures()]) }}
        loadingText={t('harvest.loadingText')}
        ListHeaderComponent={
          isFirstDue ? null : (
            <View style={styles.head}>
              {figures ? (
                <HarvestStatsCards data={figures.getAggregatedHarvest} />
              ) : (
                totals.loading && <View style={styles.figuresToCome} />
              )}
              <HarvestFilters
                days={days}
                onDaysChange={chooseDays}
                firstDay={firstHarvest?.date}
                values={filterValues}
                onChange={(change) => setFilterValues({ ...filterValues, ...change })}
              />
            </View>
          )
        }
        empty={
          isFirstDue ? (
            <FirstHarvest />
          ) : (
            <NoData isFiltered title={t('harvest.emptyFilteredList.title')} style={styles.empty}>
              {t('harvest.emptyFilteredList.message')}
            </NoData>
          )
        }
        getItemType={(row) => ('label' in row ? 'season' : 'harvest')}
        extraData={unseenIds}
        renderRow={(row) =>
          'label' in row ? (
            <SeasonLabel>{row.label}</SeasonLabel>
          ) : (
            <HarvestItem
              harvest={row}
              highlighted={unseenIds?.includes(row.id)}
              onPress={() => navigation.navigate('HarvestSummary', { harvest: row })}
              style={styles.harvest}
            />
          )
        }
        contentContainerStyle={styles.content}
      />
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  head: { paddingBottom: 4 },
  figuresToCome: { height: 105 }, // a harvest stays where it is when they are there
  content: { paddingBottom: 48 }, // clear of the round button over the tab bar
  harvest: { marginHorizontal: 16, marginBottom: 8 },
  empty: { marginTop: 24 },
});
