import { useQuery } from '@apollo/client/react';
import { subDays } from 'date-fns/subDays';
import { subYears } from 'date-fns/subYears';
import { useCurrentSeasonStartDate, useLocation, useLocationCurrency, useSeasonMonths } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { dayToApiFormat } from '@/lib/dates';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import {
  GET_AGGREGATED_FIELD_COST,
  GET_FIELD_COMPLIANCE,
  GET_FIELD_HARVEST_PER_SEASON,
  GET_FIELD_PROFITABILITY,
  GET_FIELD_WORK_LOG_HOURS_PER_SEASON,
} from './documents';
import { getMonths, getProfitDays } from './profit';
import { getHoursSeasons, getYieldSeasons } from './seasons';

/** What is held shows at once, and is read again when a screen opens with it or comes back to the front. */
const HELD_FIRST = { fetchPolicy: 'cache-and-network' } as const;

/** What was harvested on a field in each season; no seasons until the answer is there */
export function useFieldYields(fieldId: string) {
  const variables = { fieldId, locationId: useLocation().id };
  const { data, ...query } = useQuery(GET_FIELD_HARVEST_PER_SEASON, { variables, ...HELD_FIRST });
  useKeepFresh(query.refetch);
  return { ...query, seasons: data && getYieldSeasons(data.getFieldHarvestPerSeason) };
}

/** The same for hours of work */
export function useFieldWorkLogHours(fieldId: string) {
  const variables = { fieldId, locationId: useLocation().id };
  const { data, ...query } = useQuery(GET_FIELD_WORK_LOG_HOURS_PER_SEASON, { variables, ...HELD_FIRST });
  useKeepFresh(query.refetch);
  return { ...query, seasons: data && getHoursSeasons(data.getFieldWorkHoursPerSeason) };
}

/** What a field has cost in this season until today, and in the whole one before */
export function useFieldCost(fieldId: string) {
  const start = useCurrentSeasonStartDate();
  const today = useCurrentDay();
  const current = { fieldId, dateFrom: dayToApiFormat(start), dateTo: today };
  const previous = {
    fieldId,
    dateFrom: dayToApiFormat(subYears(start, 1)),
    dateTo: dayToApiFormat(subDays(start, 1)), // both days count
  };
  const query = useQuery(GET_AGGREGATED_FIELD_COST, {
    variables: {
      locationId: useLocation().id,
      currentSeasonHourFilter: current,
      currentSeasonProductsFilter: current,
      previousSeasonHourFilter: previous,
      previousSeasonProductsFilter: previous,
    },
    ...HELD_FIRST,
  });
  useKeepFresh(query.refetch);
  return query;
}

/** What a field has earned, month by month of a season such as "2024" or "2023/2024"; no months until the answer is there */
export function useFieldProfit(fieldId: string, season: string | undefined) {
  const locationId = useLocation().id;
  const ownCurrency = useLocationCurrency();
  const months = useSeasonMonths(season);
  const filter = { fieldId, ...getProfitDays(months) };
  const { data, ...query } = useQuery(GET_FIELD_PROFITABILITY, {
    variables: {
      locationId,
      aggregatedWorkLogsFilter: filter,
      aggregatedProductsCostFilter: filter,
      aggregatedSalesFilterInput: filter,
    },
    ...HELD_FIRST,
    skip: !season,
  });
  useKeepFresh(async () => season && query.refetch());
  return {
    ...query,
    isMissingHourPrice: data?.workLogs.missingPricePerHour ?? false,
    isMissingProductPrice: data?.products.missingProductPrice ?? false,
    ...(data && getMonths(data, months, ownCurrency)),
  };
}

/** What the jobs of a calendar year put on a field, and how that stands against the labels */
export function useFieldCompliance(fieldId: string, seasonYear: number) {
  const { data, ...query } = useQuery(GET_FIELD_COMPLIANCE, {
    variables: { locationId: useLocation().id, input: { fieldId, seasonYear } },
    ...HELD_FIRST,
  });
  useKeepFresh(query.refetch);
  return { ...query, compliance: data?.getFieldCompliance };
}
