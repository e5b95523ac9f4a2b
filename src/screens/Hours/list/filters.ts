import type * as Api from '@/core/graphql/api';
import { TYPENAME_ACCOUNT, TYPENAME_TEAM_MEMBER } from '@/core/schema/typenames';
import { WORK_TYPE_TRANSFORM_SET, type WorkTypeEnum } from '@/farm/timesheets/workTypes';
import type { WorkerRef } from '@/farm/teams/people';
import { endOfDayHelper, startOfDayHelper, toDayKey } from '@/lib/dates';
import { withoutEmpty } from '@/lib/records';

export type HoursFilterValues = {
  /** Days, or moments */
  dateFrom?: string;
  dateTo?: string;
  /** See `makeEmployeeId` */
  employee?: string;
  fieldId?: string;
  workType?: string;
};

/** People with and without an account, in one list of options */
export const makeEmployeeId = ({ __typename, id }: WorkerRef): string => `${__typename}-${id}`;

/** Hours are stored under the name that their type had in somebody's language. */
const getWorkTypeApiFilters = (workType: string): string[] => [
  ...(WORK_TYPE_TRANSFORM_SET[workType as WorkTypeEnum] ?? [workType]),
];

function getCommonFilter({ employee = '', fieldId, workType }: HoursFilterValues) {
  const [kind, id] = employee.split('-');
  return {
    ...(kind === TYPENAME_ACCOUNT && { teamLeadId: id, withoutMembers: true }),
    ...(kind === TYPENAME_TEAM_MEMBER && { teamMemberId: id }),
    ...(fieldId && { fieldIds: [fieldId] }),
    ...(workType && { workTypes: getWorkTypeApiFilters(workType) }),
  };
}

/** Both days count. */
export const getListFilter = (values: HoursFilterValues): Api.TimesheetsFilterInput =>
  withoutEmpty({
    ...getCommonFilter(values),
    timeFrom: startOfDayHelper(values.dateFrom),
    timeTo: endOfDayHelper(values.dateTo),
  });

export function getStatsFilter(values: HoursFilterValues): Api.TimesheetStatsFilterInput {
  const { dateFrom, dateTo } = values;
  const range = withoutEmpty({ dateFrom: dateFrom && toDayKey(dateFrom), dateTo: dateTo && toDayKey(dateTo) });
  return { ...getCommonFilter(values), ...((dateFrom || dateTo) && { range }) };
}
