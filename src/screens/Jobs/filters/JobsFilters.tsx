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
import { ChoiceFilter } from '@/ui/forms/filters/ChoiceFilter';
import { DaysFilter } from '@/ui/forms/filters/DaysFilter';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { canFilterByCompletedDate } from './logic';
import { useJobFiltersOptions, useJobTypeOptions } from './useJobFiltersOptions';

type JobsFiltersProps = { filterValues: JobsFilterValues; onChange: (change: Partial<JobsFilterValues>) => void };

type JobsFilterBarProps = JobsFiltersProps & {
  /** The jobs are on screen: now there is time to ask what else they can be narrowed down to. */
  isReady: boolean;
  /** What the list was opened with: these chips come first, where they are seen. */
  given?: Partial<JobsFilterValues>;
};

/** The chips that narrow down the list of jobs */
export const JobsFilters = ({ isReady, given = {}, ...filter }: JobsFilterBarProps) => (
  <FilterBar rows={1.6}>
    {OTHERS.some((name) => given[name]) && <OtherFilters {...filter} isShown={(name) => Boolean(given[name])} />}
    <StatusFilter {...filter} />
    <JobTypeFilter {...filter} />
    <CompletedDateFilter {...filter} />
    {isReady && <OtherFilters {...filter} isShown={(name) => !given[name]} />}
  </FilterBar>
);

const JobTypeFilter = ({ filterValues: { jobType }, onChange }: JobsFiltersProps) => (
  <ChoiceFilter
    placeholder="filters.jobType.placeholder"
    all="filters.jobType.allJobTypes"
    options={useJobTypeOptions(jobType)}
    value={jobType}
    onChange={(id) => onChange({ jobType: id as typeof jobType })}
  />
);

const OTHERS = ['product', 'categoryIds', 'variety', 'cause', 'assignedAccount', 'field', 'review'] as const;

type OtherFiltersProps = JobsFiltersProps & { isShown: (name: keyof JobsFilterValues) => boolean };

const OtherFilters = ({ filterValues, onChange, isShown }: OtherFiltersProps) =>
  useJobFiltersOptions(filterValues)
    .filter(({ name }) => isShown(name))
    .map(({ name, ...choice }) => (
      <ChoiceFilter key={name} {...choice} value={filterValues[name]} onChange={(id) => onChange({ [name]: id })} />
    ));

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
  const disabled = !canFilterByCompletedDate(filterValues);
  const [minimumDate, maximumDate] = useExtremeJobDates({ skip: disabled });
  return (
    <DaysFilter
      placeholder={t('filters.completedDate.placeholder')}
      hint={t('filters.completedDate.hint')}
      minimumDate={minimumDate}
      maximumDate={maximumDate}
      dateFrom={filterValues.completedDateFrom}
      dateTo={filterValues.completedDateTo}
      disabled={disabled}
      onChange={(from, to) =>
        onChange({ completedDateFrom: startOfDayHelper(from), completedDateTo: endOfDayHelper(to) })
      }
    />
  );
}
