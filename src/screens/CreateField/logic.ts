import { formatCategoryName } from '@/farm/fields/crops';
import type { VarietyCategory } from '@/farm/fields/types';
import { compareNames } from '@/i18n';
import { matchesQuery } from '@/lib/matchesQuery';

/** By name. The search looks at the name alone. */
const makeItems = (categories: readonly VarietyCategory[], search: string) =>
  categories
    .filter(({ localizedName }) => matchesQuery(localizedName ?? '', search))
    .map((category) => ({ id: category.id, label: formatCategoryName(category) }))
    .sort((a, b) => compareNames(a.label, b.label));

/** The crops to choose from: those that grow on the farm come first, as far as its catalogue still has them. */
export function makeCategorySections(
  grown: readonly VarietyCategory[],
  all: readonly VarietyCategory[],
  search: string,
) {
  const grownIds = new Set(grown.map(({ id }) => id));
  const suggested = all.filter(({ id }) => grownIds.has(id));
  const others = all.filter(({ id }) => !grownIds.has(id));
  const sections = [
    { key: 'suggestedCategories', items: makeItems(suggested, search) },
    { key: 'allCategories', items: makeItems(others, search) },
  ] as const;
  return sections.filter(({ items }) => items.length > 0);
}
