import { compareNames } from '@/i18n';
import { FieldAreaSizes, FieldSubTitleZoomLevels, FieldTitleZoomLevels } from './sizeClasses';
import { formatSowDate } from './sowDates';
import type { Field, FieldVariety, VarietyCategory, WithVarieties } from './types';

/** Names under which the catalogues carry the crop of a field that nobody has described yet */
const OTHER_CATEGORY_IN_DIFFERENT_LANGUAGES = ['other', 'andre', 'sonstiges', 'overige', 'otro', 'autres', 'altro'];

export const sortFieldsByName = (fields: readonly Field[]): Field[] =>
  [...fields].sort((a, b) => compareNames(a.name, b.name));

const unique = <T>(values: readonly T[]): T[] => [...new Set(values)];
export const uniqueById = <T extends { id: string }>(records: readonly T[]): T[] => {
  const byId = new Map<string, T>();
  for (const record of records) if (!byId.has(record.id)) byId.set(record.id, record);
  return [...byId.values()];
};

// ---------------------------------------------------------------- crop categories

type CategoryName = Pick<VarietyCategory, 'localizedName' | 'eppoCode'>;

/** "Apple (MABSD)" */
export function formatCategoryName(category: CategoryName | null | undefined): string {
  if (!category) return '';
  const name = category.localizedName ?? '';
  return category.eppoCode ? `${name} (${category.eppoCode})` : name;
}

/** For pickers, by name */
export const makeSimpleCategoryList = (categories: readonly VarietyCategory[]) =>
  uniqueById(categories)
    .sort((a, b) => compareNames(a.localizedName, b.localizedName))
    .map((category) => ({ key: category.id, value: formatCategoryName(category) }));

export const getFieldCategories = ({ varieties }: WithVarieties): VarietyCategory[] =>
  uniqueById(varieties.map(({ varietyCategory }) => varietyCategory));
export const getFieldCategoriesIds = (field: WithVarieties): string[] => getFieldCategories(field).map(({ id }) => id);
export const getFieldCategoriesLocalizedNames = (field: WithVarieties): string[] =>
  unique(field.varieties.map(({ varietyCategory }) => formatCategoryName(varietyCategory)));
export const getUniqueLocationCategories = (fields: readonly WithVarieties[]): VarietyCategory[] =>
  uniqueById(fields.flatMap(getFieldCategories));

export const isFieldHasInvalidCategories = (categories: readonly Pick<VarietyCategory, 'localizedName'>[]): boolean =>
  categories.some(({ localizedName }) =>
    OTHER_CATEGORY_IN_DIFFERENT_LANGUAGES.includes((localizedName ?? '').toLowerCase()),
  );
/** Nobody has said yet what grows here. */
export const isFieldNotModified = (field: WithVarieties): boolean =>
  isFieldHasInvalidCategories(field.varieties.map(({ varietyCategory }) => varietyCategory));

// ---------------------------------------------------------------- varieties

type VarietyText = Pick<FieldVariety, 'name'> & Partial<Pick<FieldVariety, 'percentage' | 'sowDate'>>;

/** The largest share first; varieties without shares by name */
const sortVarieties = <T extends VarietyText>(varieties: readonly T[]): T[] =>
  [...varieties].sort((a, b) =>
    a.percentage && b.percentage ? b.percentage - a.percentage : compareNames(a.name, b.name),
  );

export const printFieldVarieties = (varieties: readonly VarietyText[]): string =>
  sortVarieties(varieties)
    .map(({ name }) => name)
    .join(', ');

/** A line for each variety */
export const printFieldVarietiesWithPlantDate = (varieties: readonly VarietyText[]): string =>
  sortVarieties(varieties)
    .map(({ name, sowDate }) => [name, formatSowDate(sowDate)].filter(Boolean).join(' - '))
    .join('\n');

/** "Apple MABSD - Gala, Elstar • Pear - Conference" */
export const formatFieldDescription = (field: WithVarieties): string =>
  getFieldCategories(field)
    .map(({ id, localizedName, name, eppoCode }) => {
      const varieties = field.varieties.filter(({ varietyCategory }) => varietyCategory.id === id);
      const title = [localizedName || name, eppoCode].filter(Boolean).join(' ');
      return `${title} - ${varieties.map((variety) => variety.name).join(', ')}`;
    })
    .join(' • ');

/** The names of the varieties under the shown name of their crop */
export function getVarietiesSeparatedByCategory({ varieties }: WithVarieties): Record<string, string[]> {
  const names: Record<string, string[]> = {};
  for (const { name, varietyCategory } of varieties) (names[formatCategoryName(varietyCategory)] ??= []).push(name);
  return names;
}

export const getFieldVarieties = ({ varieties }: WithVarieties, categoryId?: string | null): string[] =>
  unique(
    varieties.filter(({ varietyCategory }) => !categoryId || varietyCategory.id === categoryId).map(({ name }) => name),
  );

// ---------------------------------------------------------------- the label on the map

const sizeClasses = ['XS', 'S', 'M', 'L', 'XL', 'XXL'] as const;

/** What a field's label says: the larger the field, the sooner its name and its crops appear. */
export function getFieldMapTitles(
  { id, name, areaSize, varieties }: Pick<Field, 'id' | 'name' | 'areaSize' | 'varieties'>,
  zoom: number | null,
) {
  const size = sizeClasses.find((candidate) => areaSize < FieldAreaSizes[candidate]);
  const isShown = (levels: typeof FieldTitleZoomLevels | typeof FieldSubTitleZoomLevels) =>
    zoom !== null && (!size || zoom >= levels[size]);
  const title = isShown(FieldTitleZoomLevels) ? name : '';
  const subtitle = isShown(FieldSubTitleZoomLevels) ? printFieldVarieties(varieties) : undefined;
  return { key: `${id}-title:${title}-subtitle:${subtitle ?? 'none'}`, title, subtitle };
}
