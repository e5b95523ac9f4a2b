import { FieldTypeEnum } from '@/core/schema/enums';
import { compareNames } from '@/i18n';
import type { VarietyCategory } from '../fields/types';
import {
  balanceSelectedVarietiesPercentage,
  balanceVarietiesPercentage,
  getEmptyVariety,
  getVarietiesCount,
  getVarietiesTotalPercentage,
  TOTAL_PERCENTAGE_SUM,
  type FormVariety,
  type VarietiesByCategory,
} from '../fields/editing/varieties';

/** What grows on the field of a form: each category has at least one variety, in the order of the categories. */
export type Crops = {
  fieldType: FieldTypeEnum;
  categories: readonly VarietyCategory[];
  varieties: VarietiesByCategory;
};
type NewCrops = Omit<Crops, 'fieldType'>;

const isGreenHouse = ({ fieldType }: Pick<Crops, 'fieldType'>) => fieldType === FieldTypeEnum.GreenHouse;
const withoutShare = (variety: FormVariety): FormVariety => ({ ...variety, percentage: undefined });

/** Beds in a greenhouse have no shares. Elsewhere all varieties of the field share it equally again. */
const share = (crops: Pick<Crops, 'fieldType'>, varieties: VarietiesByCategory) =>
  isGreenHouse(crops) ? varieties : balanceSelectedVarietiesPercentage(varieties);

/** The categories stay in the order of their names, and those chosen before keep their varieties. */
export function chooseCategories(crops: Crops, chosen: readonly VarietyCategory[]): NewCrops {
  const { fieldType, varieties: held } = crops;
  const categories = [...chosen].sort((a, b) => compareNames(a.localizedName, b.localizedName));
  const lists = categories.map((category): [string, FormVariety[]] => {
    const list = held[category.id] ?? [getEmptyVariety(fieldType, category)];
    return [category.id, isGreenHouse(crops) ? list.map(withoutShare) : list];
  });
  const isSameSet = categories.length === Object.keys(held).length && categories.every(({ id }) => held[id]);
  // Beds that the user has made a field of, by another type, have no shares to keep.
  const hasShares = lists.some(([, list]) => list.some(({ percentage }) => percentage));
  const varieties = Object.fromEntries(lists);
  return { categories, varieties: isSameSet && hasShares ? varieties : share(crops, varieties) };
}

/** First, those that are there get their names. */
export const canAddVariety = ({ localizedName }: VarietyCategory, varieties: readonly FormVariety[]): boolean =>
  Boolean(localizedName?.trim()) && varieties.every(({ name }) => name.trim());

/** Another variety takes its share from those of its own category. */
export function addVariety(crops: Crops, category: VarietyCategory): VarietiesByCategory {
  const { fieldType, varieties } = crops;
  if (getVarietiesCount(varieties) >= TOTAL_PERCENTAGE_SUM) return varieties;
  const list = varieties[category.id] ?? [];
  const added = getEmptyVariety(fieldType, category);
  const total = getVarietiesTotalPercentage(list);
  const extend = () => {
    if (isGreenHouse(crops)) return [...list, added];
    // Nothing is left to divide: the user has to make room elsewhere.
    if (list.length === total) return [...list, { ...added, percentage: 1 }];
    return balanceVarietiesPercentage([...list, added], total);
  };
  return { ...varieties, [category.id]: extend() };
}

/** Of exactly two varieties, the other one gets the rest of the field. */
export function changeVariety(
  { fieldType, varieties }: Crops,
  index: number,
  category: VarietyCategory,
  change: Partial<FormVariety>,
): VarietiesByCategory {
  const isCoupled = Boolean(change.percentage) && getVarietiesCount(varieties) === 2 && !isGreenHouse({ fieldType });
  const rest = TOTAL_PERCENTAGE_SUM - (change.percentage ?? 0);
  if (isCoupled && (rest <= 0 || rest >= TOTAL_PERCENTAGE_SUM)) return varieties;
  const apply = (id: string, list: readonly FormVariety[]) =>
    list.map((variety, place) => {
      if (id === category.id && place === index) return { ...variety, ...change };
      return isCoupled ? { ...variety, percentage: rest } : variety;
    });
  return Object.fromEntries(Object.entries(varieties).map(([id, list]) => [id, apply(id, list)]));
}

/** With its last variety, a category goes too. */
export function removeVariety(crops: Crops, index: number, category: VarietyCategory): NewCrops {
  const { categories, varieties } = crops;
  const list = varieties[category.id] ?? [];
  if (list.length === 1 && index === 0)
    return chooseCategories(
      crops,
      categories.filter(({ id }) => id !== category.id),
    );
  return { categories, varieties: share(crops, { ...varieties, [category.id]: list.toSpliced(index, 1) }) };
}
