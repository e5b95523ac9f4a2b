import type * as Api from '@/core/graphql/api';
import { endOfDayHelper, startOfDayHelper } from '@/lib/dates';

/** Days such as "2024-03-05", of which both count */
export type StockFilter = { productName?: string; dateFrom?: string; dateTo?: string };

/** What the server filters by, for figures and lists alike */
export const filtersToProductInventoryApiFilters = ({
  productName,
  dateFrom,
  dateTo,
}: StockFilter): Api.ProductInventoryCostStatsFilterInput => ({
  productName,
  dateFrom: startOfDayHelper(dateFrom),
  dateTo: endOfDayHelper(dateTo),
});
