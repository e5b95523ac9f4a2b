import type { SeasonBoundaries } from '@/core/currentFarm/seasons';
import type * as Api from '@/core/graphql/api';
import { toDayKey } from '@/lib/dates';
import { withoutEmpty } from '@/lib/records';

/** What the list is narrowed down to. A member that is missing leaves all. */
export type HarvestFilterValues = {
  fieldCategory?: string;
  fieldVariety?: string;
  field?: string;
  quality?: string;
  team?: string;
};

/** Days or moments; none means that all days count. */
export type DayRange = Partial<SeasonBoundaries>;

const listed = (value: string | undefined) => (value ? [value] : undefined);
const toDay = (text: string | undefined) => (text ? toDayKey(text) : undefined);

/** The same choice for the list and for its totals: the server names two of the filters differently. */
export function makeHarvestFilters(
  { fieldCategory, fieldVariety, field, quality, team }: HarvestFilterValues,
  { dateFrom, dateTo }: DayRange,
) {
  const common = {
    dateFrom: toDay(dateFrom),
    dateTo: toDay(dateTo),
    fieldCategoryIds: listed(fieldCategory),
    fieldIds: listed(field),
    quality: quality ? Number(quality) : undefined,
  };
  const filterBy: Api.HarvestFilterInput = withoutEmpty({
    ...common,
    fieldVarieties: listed(fieldVariety),
    teamId: team,
  });
  const totalsBy: Api.AggregatedHarvestFilterInput = withoutEmpty({
    ...common,
    varieties: listed(fieldVariety),
    teamIds: listed(team),
  });
  return { filterBy: Object.keys(filterBy).length > 0 ? filterBy : undefined, totalsBy };
}
