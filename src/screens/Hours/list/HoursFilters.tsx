import { useUserData } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { AccountRoleEnum } from '@/core/schema/enums';
import { TYPENAME_ACCOUNT } from '@/core/schema/typenames';
import { uniqueById } from '@/farm/fields/crops';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields/data';
import { useCustomJobTypesQuery } from '@/farm/jobs/customTypes/data';
import { PREDEFINED_JOB_TYPES } from '@/farm/jobs/jobTypes';
import { useRegisteredMembers } from '@/farm/members/data';
import { useTeamsData } from '@/farm/teams/data';
import { getWorkerName } from '@/farm/teams/people';
import { type Timesheet, useFirstTimesheetDate } from '@/farm/timesheets/data';
import { getWorker } from '@/farm/timesheets/worker';
import {
  isOtherWork,
  jobTypeToWorkType,
  translatedToRealWorkType,
  useWorkTypeNameGetter,
  WorkTypeEnum,
} from '@/farm/timesheets/workTypes';
import { compareNames } from '@/i18n';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { ChoiceFilter } from '@/ui/forms/filters/ChoiceFilter';
import { DaysFilter } from '@/ui/forms/filters/DaysFilter';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import type { OptionEntry } from '@/ui/forms/options/options';
import { type HoursFilterValues, makeEmployeeId } from './filters';

type HoursFiltersProps = {
  values: HoursFilterValues;
  onChange: (change: Partial<HoursFilterValues>) => void;
  /** What the list shows. It may name people who have left, and kinds of work that the farm calls otherwise by now. */
  rows: readonly Timesheet[];
};

/** The chips that narrow down the list of hours */
export const HoursFilters = (props: HoursFiltersProps) => (
  <FilterBar>
    <DayFilter {...props} />
    <ChoiceFilter
      placeholder="filters.employee.placeholder"
      all="filters.employee.allEmployees"
      options={useEmployeeOptions(props.rows)}
      value={props.values.employee}
      onChange={(employee) => props.onChange({ employee })}
    />
    <ChoiceFilter
      placeholder="filters.field.placeholder"
      all="filters.field.allFields"
      options={useFieldOptions()}
      value={props.values.fieldId}
      onChange={(fieldId) => props.onChange({ fieldId })}
    />
    <ChoiceFilter
      placeholder="filters.jobType.placeholder"
      all="filters.jobType.allJobTypes"
      options={useWorkTypeOptions(props.rows)}
      value={props.values.workType}
      onChange={(workType) => props.onChange({ workType })}
    />
  </FilterBar>
);

const DayFilter = ({ values: { dateFrom, dateTo }, onChange }: HoursFiltersProps) => (
  <DaysFilter
    minimumDate={useFirstTimesheetDate() ?? undefined}
    maximumDate={useCurrentDate().toISOString()}
    dateFrom={dateFrom}
    dateTo={dateTo}
    onChange={(from, to) => onChange({ dateFrom: from, dateTo: to })}
  />
);

/** Crew finds itself and its teams, all others everybody who works on the farm. */
function useEmployeeOptions(rows: readonly Timesheet[]): OptionEntry[] {
  const { isDriver } = useUserData();
  const profile = useProfile();
  const { memberMap } = useTeamsData();
  const members = useRegisteredMembers().filter(({ roles }) => roles.some((role) => role !== AccountRoleEnum.Advisor));
  const accounts = isDriver ? [profile] : members.map(({ account }) => account);
  const people = [
    ...accounts.map((account) => ({ ...account, __typename: TYPENAME_ACCOUNT }) as const),
    ...memberMap.values(),
    ...rows.map(getWorker),
  ];
  return uniqueById(people.map((worker) => ({ id: makeEmployeeId(worker), value: getWorkerName(worker) })))
    .filter(({ value }) => value) // whoever was invited by his address alone and has deleted his account has no name left
    .sort((a, b) => compareNames(a.value, b.value));
}

function useFieldOptions(): OptionEntry[] {
  const { fields } = useFieldsBasedOnRoleQuery();
  return fields.map(({ id, name }) => ({ id, value: name })).sort((a, b) => compareNames(a.value, b.value));
}

function useWorkTypeOptions(rows: readonly Timesheet[]): OptionEntry[] {
  const { getWorkTypeName } = useWorkTypeNameGetter();
  const { customJobTypes = [] } = useCustomJobTypesQuery();
  const usual = [WorkTypeEnum.Other, ...PREDEFINED_JOB_TYPES.map((jobType) => jobTypeToWorkType({ jobType }))];
  const own = customJobTypes.map(({ name }) => name).filter((name) => !isOtherWork(name));
  const named = rows
    .flatMap(({ workLogs }) => workLogs ?? [])
    .map(({ workType }) => translatedToRealWorkType(workType));
  return [...new Set([...usual, ...own, ...named])].map((id) => ({ id, value: getWorkTypeName(id) }));
}
