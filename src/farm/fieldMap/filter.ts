import { formatCategoryName, getFieldCategories } from '../fields/crops';
import type { Field } from '../fields/types';

type FieldFilterValue = {
  /** Trimmed and in lower case */
  searchText: string;
  /** Crop categories by the name that is shown */
  categoryNames: readonly string[];
};

const getCategoryNames = (field: Field) => getFieldCategories(field).map(formatCategoryName);

/** The crops of the fields with the number of fields that grow them, in order of appearance */
export function countCategories(fields: readonly Field[]): { name: string; count: number }[] {
  const counts = new Map<string, number>();
  for (const name of fields.flatMap(getCategoryNames)) counts.set(name, (counts.get(name) ?? 0) + 1);
  return [...counts].map(([name, count]) => ({ name, count }));
}

/** Fields that grow one of the categories and have the text in their name, a crop or a variety */
export function filterFields(fields: readonly Field[], { searchText, categoryNames }: FieldFilterValue): Field[] {
  const wanted = new Set(categoryNames.map((name) => name.toLowerCase()));
  return fields.filter((field) => {
    const categories = getCategoryNames(field).map((name) => name.toLowerCase());
    const texts = [field.name, ...field.varieties.map(({ name }) => name)].map((text) => text.toLowerCase());
    return (
      (!searchText || [...texts, ...categories].some((text) => text.includes(searchText))) &&
      (wanted.size === 0 || categories.some((name) => wanted.has(name)))
    );
  });
}
