import { matchesQuery } from '@/lib/matchesQuery';
import { formatCategoryName, getFieldCategories } from '../fields/crops';
import type { Field, VarietyCategory } from '../fields/types';

type FieldFilterValue = {
  searchText: string;
  /** Crop categories by their ids: names change with the app's language. */
  categoryIds: readonly string[];
};

/**
 * The crops of the fields with the number of fields that grow them, in order of appearance. Those of one name are one, and
 * go by the id of the first.
 */
export function countCategories(fields: readonly Field[]): { id: string; name: string; count: number }[] {
  const crops = new Map<string, { id: string; name: string; count: number }>();
  for (const category of fields.flatMap(getFieldCategories)) {
    const name = formatCategoryName(category);
    const { id, count } = crops.get(name) ?? { id: category.id, count: 0 };
    crops.set(name, { id, name, count: count + 1 });
  }
  return [...crops.values()];
}

/** Fields that grow one of the categories and have the text in their name, a crop or a variety */
export function filterFields(fields: readonly Field[], { searchText, categoryIds }: FieldFilterValue): Field[] {
  const getNames = (categories: VarietyCategory[]) => categories.map((one) => formatCategoryName(one).toLowerCase());
  const wanted = new Set(getNames(fields.flatMap(getFieldCategories).filter(({ id }) => categoryIds.includes(id))));
  return fields.filter((field) => {
    const categories = getNames(getFieldCategories(field));
    const texts = [field.name, ...field.varieties.map(({ name }) => name), ...categories];
    return (
      (!searchText || matchesQuery(texts.join('\n'), searchText)) &&
      (categoryIds.length === 0 || categories.some((name) => wanted.has(name)))
    );
  });
}
