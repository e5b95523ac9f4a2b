import { formatCategoryName } from '@/farm/fields/crops';
import type { FieldVariety } from '@/farm/fields/types';
import { calendarDayFromApi, dayToApiFormat } from '@/lib/dates';

/** All that was sown or planted on one day */
export type CropRow = {
  /** The day */
  id: string;
  categories: string;
  varieties: string;
  /** On the first row of each season */
  season: string | null;
};

const join = (names: readonly string[], separator: string) => [...new Set(names)].join(separator);

/** The latest day first. What has no day is in no row. */
export function getCropRows(varieties: readonly FieldVariety[], getSeason: (day: string) => string): CropRow[] {
  const days = new Map<string, FieldVariety[]>();
  for (const variety of varieties) {
    const date = calendarDayFromApi(variety.sowDate);
    if (!date) continue;
    const day = dayToApiFormat(date);
    days.set(day, [...(days.get(day) ?? []), variety]);
  }
  const sorted = [...days].sort(([a], [b]) => b.localeCompare(a));
  return sorted.map(([day, sown], index) => {
    const season = getSeason(day);
    const isFirst = index === 0 || getSeason(sorted[index - 1][0]) !== season;
    return {
      id: day,
      categories: join(
        sown.map(({ varietyCategory }) => formatCategoryName(varietyCategory)),
        ' , ',
      ),
      varieties: join(
        sown.map(({ name }) => name),
        ' + ',
      ),
      season: isFirst ? season : null,
    };
  });
}
