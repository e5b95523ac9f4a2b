import { useLocation } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useTimesheetsPaginated } from '@/farm/timesheets/data';
import { useTimesheetSettings } from '@/farm/timesheets/settings';
import { useIntl } from '@/i18n';
import { useUnseenItems } from '@/notifications';
import { StatsCards } from '@/ui/charts/statsCards/StatsCards';
import { useValues } from '@/ui/forms/useValues';
import { ScreenIntro } from '@/ui/intro/ScreenIntro';
import { getDefaultCircleScheme } from '@/ui/intro/schema';
import { ListTab } from '@/ui/ListTab';
import type { TabScreenProps } from '@/ui/navigation';
import { getListFilter, type HoursFilterValues } from './filters';
import { HoursFilters } from './HoursFilters';
import { TimesheetItem } from './TimesheetItem';
import { useTimesheetStatsCards } from './useTimesheetStatsCards';

const ONBOARDING_SCHEMA = getDefaultCircleScheme({ active: ['fields', 'hours'], hide: ['sales'] });

/** Who has worked how long, the latest first */
export function HoursScreen({ navigation }: TabScreenProps<'Hours'>) {
  const { t } = useIntl();
  const unseenIds = useUnseenItems(useLocation().id)?.timesheetIds;
  const { values: filters, change } = useValues<HoursFilterValues>({});
  const isFiltered = Object.values(filters).some(Boolean);
  const list = useTimesheetsPaginated(getListFilter(filters));
  const { cards, loading: areFiguresToCome, refetch: readSums } = useTimesheetStatsCards(filters);
  const { refetch: readLunch } = useTimesheetSettings(); // the rows leave it out
  const readFigures = () => Promise.all([readSums(), readLunch()]);
  useKeepFresh(readFigures);

  const isEmpty = !isFiltered && list.rows.length === 0 && !list.loading && !list.error;
  return (
    <ListTab
      list={list}
      loadingText={t('timesheets.loadingText')}
      figures={cards.length > 0 && <StatsCards cards={cards} />}
      areFiguresToCome={areFiguresToCome}
      readFigures={readFigures}
      filters={<HoursFilters values={filters} onChange={change} rows={list.rows} />}
      intro={
        isEmpty && (
          <ScreenIntro
            title={t('timesheets.intro.title')}
            description={t('timesheets.intro.description')}
            onboardingComponentSchema={ONBOARDING_SCHEMA}
          />
        )
      }
      emptyTexts="timesheets.emptyFilteredList"
      renderRow={(timesheet) => (
        <TimesheetItem
          timesheet={timesheet}
          highlighted={unseenIds?.includes(timesheet.id)}
          onPress={() => navigation.navigate('TimesheetSummary', { timesheet })}
        />
      )}
      extraData={unseenIds}
    />
  );
}
