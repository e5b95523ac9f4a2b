import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useUserData } from '@/core/currentFarm';
import {
  getJobStatusOptions,
  type JobsFilterValues,
  jobStatusesOptionsToState,
  jobStatusesStateToOptions,
} from '@/farm/jobs/filters';
import { useExtremeJobDates } from '@/farm/jobs/lists';
import { jobStatusTranslates } from '@/farm/jobs/status';
import { useIntl } from '@/i18n';
import { endOfDayHelper, startOfDayHelper } from '@/lib/dates';
import { FilterDateRange } from '@/ui/forms/dateRange/FilterDateRange';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { COLUMN_WIDTH } from '@/ui/layout';
import { useAppNavigation } from '@/ui/navigation';
import { canFilterByCompletedDate } from './logic';
import { type SingleChoice, useJobFiltersOptions, useJobTypeOptions } from './useJobFiltersOptions';

type JobsFiltersProps = { filterValues: JobsFilterValues; onChange: (change: Partial<JobsFilterValues>) => void };

type JobsFilterBarProps = JobsFiltersProps & {
  /** The jobs are on screen: now there is time to ask what else they can be narrowed down to. */
  isReady: boolean;
};

/** The chips that narrow down the list of jobs. Only phones have them in one row: a mouse can't pull it. */
export function JobsFilters({ isReady, ...filter }: JobsFilterBarProps) {
  const isPhone = useWindowDimensions().width < COLUMN_WIDTH;
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.bar, !isPhone && styles.rows]}
    >
      <StatusFilter {...filter} />
      <JobTypeFilter {...filter} />
      <CompletedDateFilter {...filter} />
      {isReady && <OtherFilters {...filter} />}
    </ScrollView>
  );
}

const JobTypeFilter = (filter: JobsFiltersProps) => (
  <ChoiceFilter
    {...filter}
    id="jobType"
    placeholder="filters.jobType.placeholder"
    all="filters.jobType.allJobTypes"
    options={useJobTypeOptions(filter.filterValues.jobType)}
  />
);

const OtherFilters = (filter: JobsFiltersProps) =>
  useJobFiltersOptions(filter.filterValues).map((choice) => <ChoiceFilter key={choice.id} {...filter} {...choice} />);

function ChoiceFilter({
  filterValues,
  onChange,
  id,
  placeholder,
  all,
  options,
  hasNextPage,
  loadMore,
}: JobsFiltersProps & SingleChoice) {
  const { t } = useIntl();
  return (
    <FilterPicker
      title={t(placeholder)}
      placeholder={t(placeholder)}
      data={[{ id: '', value: t(all) }, ...options]}
      value={filterValues[id]}
      onChange={(value) => onChange({ [id]: value })}
      hasNextPage={hasNextPage}
      loadMore={loadMore}
    />
  );
}

function StatusFilter({ filterValues, onChange }: JobsFiltersProps) {
  const { t } = useIntl();
  const { isAdvisor } = useUserData();
  return (
    <FilterPicker
      title={t('filters.jobStatuses.placeholder')}
      placeholder={t('filters.jobStatuses.placeholder')}
      data={getJobStatusOptions(isAdvisor).map((id) => ({ id, value: t(jobStatusTranslates[id]) }))}
      multiple
      multipleValue={jobStatusesStateToOptions(filterValues.jobStatuses)}
      onMultipleChange={(ids) => onChange({ jobStatuses: jobStatusesOptionsToState(ids) })}
    />
  );
}

function CompletedDateFilter({ filterValues, onChange }: JobsFiltersProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const disabled = !canFilterByCompletedDate(filterValues);
  const [minimumDate, maximumDate] = useExtremeJobDates({ skip: disabled });
  const { completedDateFrom: dateFrom, completedDateTo: dateTo } = filterValues;
  const pick = () =>
    navigation.navigate('PickDateRange', {
      minimumDate,
      maximumDate,
      dateFrom,
      dateTo,
      hint: t('filters.completedDate.hint'),
      onSave: (from, to) =>
        onChange({ completedDateFrom: startOfDayHelper(from), completedDateTo: endOfDayHelper(to) }),
    });
  return (
    <FilterDateRange
      placeholder={t('filters.completedDate.placeholder')}
      dateFrom={dateFrom}
      dateTo={dateTo}
      disabled={disabled}
      onPress={pick}
    />
  );
}

const styles = StyleSheet.create({
  bar: { gap: 6, paddingHorizontal: 16, paddingVertical: 8 },
  rows: { flexWrap: 'wrap', width: '100%', minHeight: 90 }, // two rows: a job stays where it is when the last chips come
});
