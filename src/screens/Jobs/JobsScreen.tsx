import { useIsFocused } from '@react-navigation/native';
import { useDeferredValue, useEffect } from 'react';
import { useLocation, useLocationPermissions } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { JOBS_RESTRICTION_TO_SHOW_RATING_MODAL, showRatingModal, usePrePromptControls } from '@/core/prompts';
import { getDefaultJobsFilterValues, isFilterValuesEqual } from '@/farm/jobs/filters';
import { JobItem } from '@/farm/jobs/JobItem';
import { useFilterJobsBy, useIsJobExist, useJobsList } from '@/farm/jobs/lists';
import { useReadAhead } from '@/farm/jobs/readAhead';
import { useJobNavigator } from '@/farm/jobs/useJobNavigator';
import { useIntl } from '@/i18n';
import { useUnseenItems } from '@/notifications';
import { StatsCards } from '@/ui/charts/statsCards/StatsCards';
import { useWasOpened } from '@/ui/lazyPiece';
import { ListTab } from '@/ui/ListTab';
import type { TabScreenProps } from '@/ui/navigation';
import { COLOR_MAIN } from '@/ui/theme';
import { JobsFilters } from './filters/JobsFilters';
import { useJobsFilterValues } from './filters/useJobsFilterValues';
import { JobEmptyState } from './JobEmptyState';
import { NoJobsLeft } from './NoJobsLeft';
import { useJobsStatsCards } from './useJobsStatsCards';

/** May the app tell him when something happens to a job? */
function useAskForMessages(isInFront: boolean) {
  const { showPrePromptWhenAdvisorOpensJobsOrFieldDetails, showPrePromptWhenCrewOrManagerOpensJobsOrFieldDetails } =
    usePrePromptControls();
  useEffect(() => {
    if (!isInFront) return;
    showPrePromptWhenAdvisorOpensJobsOrFieldDetails();
    showPrePromptWhenCrewOrManagerOpensJobsOrFieldDetails();
  }, [
    isInFront,
    showPrePromptWhenAdvisorOpensJobsOrFieldDetails,
    showPrePromptWhenCrewOrManagerOpensJobsOrFieldDetails,
  ]);
}

/** What is to be done, who does it, what is late */
export function JobsScreen(props: TabScreenProps<'Jobs'>) {
  const { navigation } = props;
  const { t } = useIntl();
  const { canCreateJob, canRecommendJob } = useLocationPermissions();
  const unseenIds = useUnseenItems(useLocation().id)?.jobIds;
  const openJob = useJobNavigator(navigation);
  const isInFront = useIsFocused(); // the tab is drawn before it is opened
  useAskForMessages(isInFront);

  const { filterValues, openedWith, setFilters, change } = useJobsFilterValues(props);
  const { filterBy, renderFilterFunction } = useFilterJobsBy(filterValues);
  const list = useJobsList(filterBy);
  useReadAhead(list.rows, isInFront);
  // Chips that were there stay while an empty list is read again: they know what was picked.
  const wereJobsDrawn = useWasOpened(useDeferredValue(list.rows.length > 0 || !list.loading, false));
  const { statsCards, loading: areFiguresToCome, refetchStatsData } = useJobsStatsCards(filterValues, setFilters);
  const { isJobExist, refetch: refetchIsJobExist } = useIsJobExist();
  const readFigures = () => Promise.all([refetchStatsData(), refetchIsJobExist()]);
  useKeepFresh(readFigures);

  useEffect(() => {
    if (isInFront && list.totalElements >= JOBS_RESTRICTION_TO_SHOW_RATING_MODAL) void showRatingModal();
  }, [isInFront, list.totalElements]);

  const isFirstJobDue = isJobExist === false && list.rows.length === 0 && (canCreateJob || canRecommendJob);
  return (
    <ListTab
      list={{ ...list, rows: list.rows.filter(renderFilterFunction) }}
      loadingText={t('jobs.loadingText')}
      figures={
        statsCards.length > 0 && (
          <StatsCards cards={statsCards} cellStyle={{ position: 0, style: { color: COLOR_MAIN } }} />
        )
      }
      areFiguresToCome={areFiguresToCome}
      readFigures={readFigures}
      filters={<JobsFilters filterValues={filterValues} given={openedWith} onChange={change} isReady={wereJobsDrawn} />}
      intro={isFirstJobDue && <JobEmptyState />}
      emptyTexts="jobs.emptyFilteredList"
      empty={
        isFilterValuesEqual(filterValues, getDefaultJobsFilterValues()) && (
          <NoJobsLeft hasJobs={isJobExist !== false} onChange={change} />
        )
      }
      renderRow={(job) => <JobItem job={job} onSelect={openJob} highlighted={unseenIds?.includes(job.id)} />}
    />
  );
}
