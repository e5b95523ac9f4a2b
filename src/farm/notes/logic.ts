import type * as Api from '@/core/graphql/api';
import { SortDirectionEnum } from '@/core/schema/enums';

const NOTES_PAGE_SIZE = 10;
/** The newest first */
const NOTES_DEFAULT_SORT = { field: 'created_at', direction: SortDirectionEnum.Desc };
/** Notes of a count or a trap, as against those that somebody wrote */
export const NOTES_MONITORING_CATEGORIES: Api.FieldNoteCategoryEnum[] = ['ESTIMATE', 'TRAPPING'];

/** Variables of a note list. With categories it is read whole, else page by page. */
export function makeNotesPaginatedQueryVariables(
  locationId: string,
  filter: Api.FieldNoteFilterInput,
): Api.FieldNotesPaginatedQueryVariables {
  const given = Object.entries(filter).filter(([, value]) => value?.length);
  return {
    locationId,
    page: { sortBy: [NOTES_DEFAULT_SORT], offset: 0, limit: filter.categories ? 0 : NOTES_PAGE_SIZE },
    filterBy: given.length > 0 ? Object.fromEntries(given) : null,
  };
}

export const isMonitoringNote = ({ category }: { category?: Api.FieldNoteCategoryEnum | null }): boolean =>
  category != null && NOTES_MONITORING_CATEGORIES.includes(category);
