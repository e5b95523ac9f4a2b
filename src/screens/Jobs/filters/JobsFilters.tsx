import { ScrollView, StyleSheet } from 'react-native';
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
import { useAppNavigation } from '@/ui/navigation';
import { canFilterByCompletedDate } from './logic';
import { type SingleChoice, useJobFiltersOptions } from './useJobFiltersOptions';

type JobsFiltersProps = { filterValues: JobsFilterValues; onChange: (change: Partial<JobsFilterValues>) => void };

/** The chips that narrow down the list of jobs */
export function JobsFilters({ filterValues, onChange }: JobsFiltersProps) {
  const { t } = useIntl();
  const [jobTypes, ...others] = useJobFiltersOptions(filterValues);
  const renderChoice = ({ id, placeholder, all, options, hasNextPage, loadMore }: SingleChoice) => (
    <FilterPicker
      key={id}
      title={t(placeholder)}
      placeholder={t(placeholder)}
      data={[{ id: '', value: t(all) }, ...options]}
      value={filterValues[id]}
      onChange={(value) => onChange({ [id]: value })}
      hasNextPage={hasNextPage}
      loadMore={loadMore}
    />
  );
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.bar}
    >
      <StatusFilter filterValues={filterValues} onChange={onChange} />
      {renderChoice(jobTypes!)}
      <CompletedDateFilter filterValues={filterValues} onChange={onChange} />
      {others.map(renderChoice)}
    </ScrollView>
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
  const [minimumDate, maximumDate] = useExtremeJobDates();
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
      disabled={!canFilterByCompletedDate(filterValues)}
      onPress={pick}
    />
  );
}

const styles = StyleSheet.create({ bar: { gap: 6, paddingHorizontal: 16, paddingVertical: 8 } });
