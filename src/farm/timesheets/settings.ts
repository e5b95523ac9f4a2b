import { useApolloClient, useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { type LunchRule, makeLunchRule } from '@/lib/lunch';
import { CREATE_TIMESHEET_SETTINGS, EDIT_TIMESHEET_SETTINGS, GET_TIMESHEET_SETTINGS } from './documents';

/** What an hour costs, and how long lunch is; null as long as the farm has saved nothing */
export const useTimesheetSettings = () =>
  useQuery(GET_TIMESHEET_SETTINGS, { variables: { locationId: useLocation().id }, fetchPolicy: 'cache-and-network' });

/** Gives the settings as the server has them now. */
export function useReadTimesheetSettings() {
  const client = useApolloClient();
  const locationId = useLocation().id;
  return async () => {
    const { data } = await client.query({ query: GET_TIMESHEET_SETTINGS, variables: { locationId }, ...AS_IT_IS_NOW });
    return data?.getTimesheetSettings;
  };
}

/** Until the farm's rule is known, all minutes count. */
export function useSubtractLunch(): LunchRule {
  const { data } = useQuery(GET_TIMESHEET_SETTINGS, { variables: { locationId: useLocation().id } }); // rows ask once
  return makeLunchRule(data?.getTimesheetSettings);
}

export const useCreateTimesheetSettings = change(CREATE_TIMESHEET_SETTINGS, 'timeSettings', 'hours', 'economics');
export const useEditTimesheetSettings = change(EDIT_TIMESHEET_SETTINGS, 'timeSettings', 'hours', 'economics');
