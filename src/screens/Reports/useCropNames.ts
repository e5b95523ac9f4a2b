import { formatCategoryName, getUniqueLocationCategories, useFieldsData } from '@/farm/fields';
import type { ReportValues } from '@/farm/reports/logic';
import { compareNames } from '@/i18n';

/** What grows on the fields of a report; without any chosen, on all */
export function useCropNames(fields: ReportValues['fields'] = []): string[] {
  const { fields: all, fieldMap } = useFieldsData();
  const chosen = fields.flatMap(({ id }) => fieldMap[id] ?? []);
  return getUniqueLocationCategories(fields.length ? chosen : all)
    .map(formatCategoryName)
    .sort(compareNames);
}
