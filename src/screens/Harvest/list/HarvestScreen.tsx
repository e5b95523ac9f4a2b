import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useLocation, useLocationPermissions, useSeasonLabelsInjector } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { HARVEST_RESTRICTION_TO_SHOW_RATING_MODAL, showRatingModal } from '@/core/prompts';
import { type Harvest, useAggregatedHarvest, useFirstHarvest, useHarvestPaginated } from '@/farm/harvests/data';
import { HarvestItem } from '@/farm/harvests/HarvestItem';
import { useIntl } from '@/i18n';
import { useUnseenItems } from '@/notifications';
import { withSeasonLabels } from '@/ui/feedback/SeasonLabel';
import { useValues } from '@/ui/forms/useValues';
import { ListTab } from '@/ui/ListTab';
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
function HarvestList(props: TabScreenProps<'Harvest'>) {
  const { navigation } = props;
  const { t } = useIntl();
  const unseenIds = useUnseenItems(useLocation().id)?.harvestIds;
  const { harvest: firstHarvest, refetch: refetchFirst } = useFirstHarvest();
  const { openedWith, days, chooseDays } = useHarvestDays(props, firstHarvest?.date);
  const { values: filterValues, change } = useValues<HarvestFilterValues>({});
  const { filterBy, totalsBy } = makeHarvestFilters(filterValues, days);

  const list = useHarvestPaginated(filterBy);
  const rows = useSeasonLabelsInjector(list.rows, ({ date }) => date);
  const { totals, loading: areFiguresToCome, refetch: refetchTotals } = useAggregatedHarvest(totalsBy);
  const readFigures = () => Promise.all([refetchTotals(), refetchFirst()]);
  useKeepFresh(readFigures);

  const isInFront = useIsFocused(); // the tab is drawn before it is opened
  useEffect(() => {
    if (isInFront && list.totalElements >= HARVEST_RESTRICTION_TO_SHOW_RATING_MODAL) void showRatingModal();
  }, [isInFront, list.totalElements]);

  const isFiltered = openedWith !== undefined || Object.values(filterValues).some(Boolean);
  const isFirstDue = firstHarvest === null && !isFiltered && list.rows.length === 0;
  return (
    <ListTab
      list={{ ...list, rows }}
      loadingText={t('harvest.loadingText')}
      figures={totals && <HarvestStatsCards data={totals} />}
      areFiguresToCome={areFiguresToCome}
      readFigures={readFigures}
      filters={
        <HarvestFilters
          days={days}
          onDaysChange={chooseDays}
          firstDay={firstHarvest?.date}
          values={filterValues}
          onChange={change}
          rows={list.rows}
        />
      }
      intro={isFirstDue && <FirstHarvest />}
      emptyTexts="harvest.emptyFilteredList"
      extraData={unseenIds}
      {...withSeasonLabels((harvest: Harvest) => (
        <HarvestItem
          harvest={harvest}
          highlighted={unseenIds?.includes(harvest.id)}
          onPress={() => navigation.navigate('HarvestSummary', { harvest })}
        />
      ))}
    />
  );
}
