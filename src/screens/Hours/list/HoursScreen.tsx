import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useTimesheetsPaginated } from '@/farm/timesheets/data';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { useUnseenItems } from '@/notifications';
import { StatsCards } from '@/ui/charts/statsCards/StatsCards';
import { NoData } from '@/ui/feedback/NoData';
import { PagedList } from '@/ui/feedback/PagedList';
import { LocationHeader } from '@/ui/headers/LocationHeader';
import { ScreenIntro } from '@/ui/intro/ScreenIntro';
import { getDefaultCircleScheme } from '@/ui/intro/schema';
import { SafeScreenContainer } from '@/ui/layout';
import type { TabScreenProps } from '@/ui/navigation';
import { getListFilter, type HoursFilterValues } from './filters';
import { HoursFilters } from './HoursFilters';
import { TimesheetItem } from './TimesheetItem';
import { useHoursCards } from './useHoursCards';

const ONBOARDING_SCHEMA = getDefaultCircleScheme({ active: ['fields', 'hours'], hide: ['sales'] });

/** Who has worked how long, the latest first */
export function HoursScreen({ navigation }: TabScreenProps<'Hours'>) {
  const { t } = useIntl();
  const unseenIds = useUnseenItems(useLocation().id)?.timesheetIds;
  const [filters, setFilters] = useState<HoursFilterValues>({});
  const isFiltered = Object.values(filters).some(Boolean);
  const list = useTimesheetsPaginated(getListFilter(filters));
  const { cards, loading: areFiguresToCome, refetch } = useHoursCards(filters);
  const readFigures = () => refetch().catch(noop);
  useKeepFresh(readFigures);

  const isEmpty = !isFiltered && list.rows.length === 0 && !list.loading && !list.error;
  return (
    <SafeScreenContainer top={false} bottom={false}>
      <LocationHeader />
      <PagedList
        list={{ ...list, refresh: () => Promise.all([list.refresh(), readFigures()]) }}
        loadingText={t('timesheets.loadingText')}
        ListHeaderComponent={
          isEmpty ? null : (
            <View style={styles.head}>
              {cards.length > 0 ? (
                <StatsCards cards={cards} />
              ) : (
                areFiguresToCome && <View style={styles.figuresToCome} />
              )}
              <HoursFilters values={filters} onChange={(change) => setFilters((held) => ({ ...held, ...change }))} />
            </View>
          )
        }
        empty={
          isEmpty ? (
            <ScreenIntro
              title={t('timesheets.intro.title')}
              description={t('timesheets.intro.description')}
              onboardingComponentSchema={ONBOARDING_SCHEMA}
            />
          ) : (
            <NoData isFiltered title={t('timesheets.emptyFilteredList.title')} style={styles.empty}>
              {t('timesheets.emptyFilteredList.message')}
            </NoData>
          )
        }
        renderRow={(timesheet) => (
          <TimesheetItem
            timesheet={timesheet}
            highlighted={unseenIds?.includes(timesheet.id)}
            onPress={() => navigation.navigate('TimesheetSummary', { timesheet })}
            style={styles.row}
          />
        )}
        extraData={unseenIds}
        contentContainerStyle={styles.content}
      />
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  head: { paddingBottom: 4 },
  figuresToCome: { height: 105 }, // a row stays where it is when they are there
  content: { paddingBottom: 48 }, // clear of the round button over the tab bar
  row: { marginHorizontal: 16, marginBottom: 8 },
  empty: { marginTop: 24 },
});
