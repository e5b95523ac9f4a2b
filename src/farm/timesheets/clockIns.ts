import { useApolloClient, useQuery } from '@apollo/client/react';
import { addDays } from 'date-fns/addDays';
import { endOfDay } from 'date-fns/endOfDay';
import { startOfDay } from 'date-fns/startOfDay';
import { useLocation, useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useProfile } from '@/core/profile';
import { SortDirectionEnum } from '@/core/schema/enums';
import { emptyArr } from '@/lib/values';
import { GET_CLOCK_INS } from './clockInDocuments';
import { getNow } from '@/lib/farmCalendar';
import { useCurrentDate } from '@/lib/useCurrentDate';

/** Somebody's work as it is entered: without an end he is still at it. */
export type ClockIn = Api.ClockInFragment;

export const isOpenClockIn = ({ endTime }: Pick<ClockIn, 'endTime'>): boolean => !endTime;

/** Gives the variables that ask for all timesheets from the start of one day to the end of another, oldest first. */
export function useTimesVariables() {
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

/** Whoever has forgotten it on Friday is clocked out on Monday. What is older is corrected in the list of hours. */
const DAYS_TO_CLOCK_OUT = 30;

function useOpenVariables() {
  const getVariables = useTimesVariables();
  return (today: Date) => getVariables(addDays(today, -DAYS_TO_CLOCK_OUT), today, { isOpen: true });
}

/** Those who are clocked in, the earliest first */
export function useOpenClockIns(skip?: boolean): readonly ClockIn[] {
  const getVariables = useOpenVariables();
  const { data } = useQuery(GET_CLOCK_INS, {
    variables: getVariables(useCurrentDate()),
    fetchPolicy: 'cache-and-network',
    skip,
  });
  return data?.getTimesheets.timesheets ?? emptyArr;
}

/** Reads them before anybody looks at them: the create menu offers to clock out as soon as it opens. */
export function useReadOpenClockIns() {
  const client = useApolloClient();
  const getVariables = useOpenVariables();
  return async (): Promise<void> => {
    const variables = getVariables(getNow());
    await client.query({ query: GET_CLOCK_INS, variables, fetchPolicy: 'network-only' });
  };
}
