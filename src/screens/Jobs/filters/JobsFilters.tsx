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
import { FilterChip } from '@/ui/controls/chips';
import { ChoiceFilter } from '@/ui/forms/filters/ChoiceFilter';
import { DaysFilter } from '@/ui/forms/filters/DaysFilter';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { ArrowDropDownIcon } from '@/ui/icons';
import { canFilterByCompletedDate } from './logic';
import { CHIP_NAMES, useJobFiltersOptions, useJobTypeOptions } from './useJobFiltersOptions';

type JobsFiltersProps = { filterValues: JobsFilterValues; onChange: (change: Partial<JobsFilterValues>) => void };

type JobsFilterBarProps = JobsFiltersProps & {
  /** The jobs are on screen: now there is time to ask what else they can be narrowed down to. */
  isReady: boolean;
  /** What the list was opened with: these chips come first, where they are seen. */
  given?: Partial<JobsFilterValues>;
};

/** The chips that narrow down the list of jobs */
export const JobsFilters = ({ isReady, given = {}, ...filter }: JobsFilterBarProps) => (
  <FilterBar>
    {OTHERS.some((name) => given[name]) && <OtherFilters {...filter} isShown={(name) => Boolean(given[name])} />}
    <StatusFilter {...filter} />
    <JobTypeFilter {...filter} />
    <CompletedDateFilter {...filter} />
    {isReady ? (
      <OtherFilters {...filter} isShown={(name) => !given[name]} />
    ) : (
      <FiltersToCome names={OTHERS.filter((name) => !given[name])} />
    )}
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

const OTHERS = Object.keys(CHIP_NAMES) as (keyof typeof CHIP_NAMES)[];

/** They hold the places of the chips that follow: in some languages these fill another row, and the jobs would move down. */
function FiltersToCome({ names }: { names: typeof OTHERS }) {
  const { t } = useIntl();
  return names.map((name) => (
    <FilterChip key={name} disabled Arrow={ArrowDropDownIcon}>
      {t(CHIP_NAMES[name])}
    </FilterChip>
  ));
}

type OtherFiltersProps = JobsFiltersProps & { isShown: (name: keyof JobsFilterValues) => boolean };

const OtherFilters = ({ filterValues, onChange, isShown }: OtherFiltersProps) =>
  useJobFiltersOptions(filterValues)
    .filter(({ name }) => isShown(name))
    .map(({ name, isToCome, ...choice }) => (
      <ChoiceFilter
        key={name}
        {...choice}
        disabled={isToCome && choice.options.length === 0}
        value={filterValues[name]}
        onChange={(id) => onChange({ [name]: id })}
      />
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
