import type { SeasonBoundaries } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';

/** What the list is narrowed down to. A member that is missing leaves all. */
export type SalesFilterValues = { variety?: string; customerId?: string };

/** The same choice for the list and for its totals: the server names one customer differently. */
export function makeSalesFilters(
  { variety, customerId }: SalesFilterValues,
  season: SeasonBoundaries | undefined,
): { filterBy?: Api.SaleFilterInput; totalsBy: Api.AggregatedSalesFilterInput } {
  const filterBy = { ...(customerId && { customerId }), ...(variety && { varieties: [variety] }), ...season };
  return {
    filterBy: Object.keys(filterBy).length ? filterBy : undefined,
    totalsBy: {
      customerIds: customerId ? [customerId] : null,
      varieties: variety ? [variety] : null,
      ...season,
    },
  };
}
