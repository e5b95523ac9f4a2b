import { useApolloClient, useQuery } from '@apollo/client/react';
import { addDays } from 'date-fns/addDays';
import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useProfile } from '@/core/profile';
import { SortDirectionEnum } from '@/core/schema/enums';
import { getNow } from '@/lib/farmCalendar';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { emptyArr } from '@/lib/values';
import { GET_CLOCK_INS } from './clockInDocuments';

/** Somebody's work as it is entered: without an end he is still at it. */
export type ClockIn = Api.ClockInFragment;

export const isOpenClockIn = ({ endTime }: Pick<ClockIn, 'endTime'>): boolean => !endTime;

/** Gives the variables that ask for all clock-ins from the start of one day to the end of another, oldest first. */
export function useClockInsVariables() {
  const locationId = useLocation().id;
  const { isManager } = useUserData();
  const { id: ownId } = useProfile();
  return (from: Date, to: Date, filter?: Api.TimesheetsFilterInput): Api.GetClockInsQueryVariables => ({
    locationId,
    pageInput: { offset: 0, limit: 0, sortBy: [{ field: 'startTime', direction: SortDirectionEnum.Asc }] },
    filterBy: {
      teamLeadId: isManager ? null : ownId,
      timeFrom: startOfDay(from).toISOString(),
      timeTo: endOfDay(to).toISOString(),
      ...filter,
    },
  });
}

type DayOptions = { skip?: boolean; includeDayBefore?: boolean };

export function useClockInsForDate(date: Date, { skip, includeDayBefore }: DayOptions = {}): readonly ClockIn[] {
  const getVariables = useClockInsVariables();
  const { data } = useQuery(GET_CLOCK_INS, {
    variables: getVariables(includeDayBefore ? addDays(date, -1) : date, date),
    fetchPolicy: 'cache-and-network',
    skip,
  });
  return data?.getTimesheets.timesheets ?? emptyArr;
}

/** With those of yesterday: some people work at night. */
export const useClockInsForToday = (skip?: boolean): readonly ClockIn[] =>
  useClockInsForDate(useCurrentDate(), { skip, includeDayBefore: true });

/** Reads today's clock-ins before anybody looks at them: the create menu offers to clock out as soon as it opens. */
export function useReadClockInsForToday() {
  const client = useApolloClient();
  const getVariables = useClockInsVariables();
  return async (): Promise<void> => {
    const today = getNow();
    const variables = getVariables(addDays(today, -1), today);
    await client.query({ query: GET_CLOCK_INS, variables, fetchPolicy: 'network-only' });
  };
}
