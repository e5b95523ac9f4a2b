import { useQuery } from '@apollo/client/react';
import { change } from '@/core/change';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { SortDirectionEnum } from '@/core/schema/enums';
import {
  DELETE_SAVED_REPORT,
  GET_HARVESTED_VARIETIES,
  GET_JOBS_TOTAL_COUNT,
  REQUEST_FERTILIZER_REPORT_EMAIL,
  REQUEST_HARVEST_REPORT_EMAIL,
  REQUEST_PRODUCT_INVENTORY_REPORT_EMAIL,
  REQUEST_SPRAY_REPORT_EMAIL,
  SAVE_FERTILIZER_REPORT_PARAMS,
  SAVE_HARVEST_REPORT_PARAMS,
  SAVE_PRODUCT_INVENTORY_REPORT_PARAMS,
  SAVE_SPRAY_REPORT_PARAMS,
} from './documents';
import {
  isWorkReport,
  makeHarvestReportInput,
  makeInventoryReportInput,
  makeJobFilterForReport,
  makeWorkReportInput,
  type ReportType,
  type ReportValues,
} from './logic';

const useRequestSprayReport = change(REQUEST_SPRAY_REPORT_EMAIL);
const useRequestFertilizerReport = change(REQUEST_FERTILIZER_REPORT_EMAIL);
const useRequestProductInventoryReport = change(REQUEST_PRODUCT_INVENTORY_REPORT_EMAIL);
const useRequestHarvestReport = change(REQUEST_HARVEST_REPORT_EMAIL);

type AskedReport = { type: ReportType; values: ReportValues; email: string; format: Api.ReportFormat };

/** Has a report written and mailed. The server answers as soon as it has noted the request. */
export function useRequestReportByType() {
  const requests = {
    SPRAYING: useRequestSprayReport(),
    FERTILIZER: useRequestFertilizerReport(),
    PRODUCT_INVENTORY: useRequestProductInventoryReport(),
    YIELD: useRequestHarvestReport(),
  };
  return ({ type, values, ...asked }: AskedReport, key: RecordKey): Promise<boolean> => {
    if (type === 'YIELD') return requests[type]({ ...asked, input: makeHarvestReportInput(values) }, key);
    if (type === 'PRODUCT_INVENTORY') return requests[type]({ ...asked, input: makeInventoryReportInput(values) }, key);
    return requests[type]({ ...asked, input: makeWorkReportInput(values) }, key);
  };
}

const useSaveSprayReport = change(SAVE_SPRAY_REPORT_PARAMS);
const useSaveFertilizerReport = change(SAVE_FERTILIZER_REPORT_PARAMS);
const useSaveProductInventoryReport = change(SAVE_PRODUCT_INVENTORY_REPORT_PARAMS);
const useSaveHarvestReport = change(SAVE_HARVEST_REPORT_PARAMS);

/** Keeps what was chosen for a report, and answers the id under which it is kept. */
export function useSaveReportByType() {
  const saves = {
    SPRAYING: useSaveSprayReport(),
    FERTILIZER: useSaveFertilizerReport(),
    PRODUCT_INVENTORY: useSaveProductInventoryReport(),
    YIELD: useSaveHarvestReport(),
  };
  return async (type: ReportType, values: ReportValues, key: RecordKey): Promise<string> => {
    if (type === 'YIELD') return (await saves[type]({ input: makeHarvestReportInput(values) }, key)).id;
    if (type === 'PRODUCT_INVENTORY') return (await saves[type]({ input: makeInventoryReportInput(values) }, key)).id;
    return (await saves[type]({ input: makeWorkReportInput(values) }, key)).id;
  };
}

export const useDeleteSavedReport = change(DELETE_SAVED_REPORT);

/** How many jobs a report covers; nothing for one that is not about jobs, or while nobody knows */
export function useGetFilteredTotalJobs(type: ReportType, values: ReportValues): number | undefined {
  const { data } = useQuery(GET_JOBS_TOTAL_COUNT, {
    variables: {
      locationId: useLocation().id,
      filterBy: isWorkReport(type) ? makeJobFilterForReport(type, values) : undefined,
    },
    fetchPolicy: 'cache-and-network',
    skip: !isWorkReport(type),
  });
  return data?.getJobs.totalElements;
}

/** Variety and fields of each of the farm's harvests, the newest first */
export function useHarvestedVarieties() {
  const pageInput = { limit: 0, offset: 0, sortBy: [{ field: 'date', direction: SortDirectionEnum.Desc }] };
  const { data, error, refetch } = useQuery(GET_HARVESTED_VARIETIES, {
    variables: { locationId: useLocation().id, pageInput },
    fetchPolicy: 'no-cache', // the harvests that lists hold say more
  });
  return { harvests: data?.getHarvest.content, error, refetch };
}
