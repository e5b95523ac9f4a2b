import { FieldTypeEnum } from '@/core/schema/enums';
import { dayToApiFormat } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import type { FieldVariety, VarietyCategory, WithVarieties } from '../types';
import { distanceFromApiFormat } from './units';

/** The shares of a field add up to this. */
export const TOTAL_PERCENTAGE_SUM = 100;

/** A variety in a form: one that is not stored yet has no id. Sizes are in the farm's own unit. */
export type FormVariety = Pick<FieldVariety, 'name' | 'varietyCategory'> &
  Partial<Omit<FieldVariety, 'name' | 'varietyCategory'>> & { __typename?: 'FieldVariety' };
/** By the id of their crop category */
export type VarietiesByCategory = Record<string, FormVariety[]>;

const groupByCategory = (varieties: readonly FormVariety[]): VarietiesByCategory => {
  const groups: VarietiesByCategory = {};
  for (const variety of varieties) (groups[variety.varietyCategory.id] ??= []).push(variety);
  return groups;
};

/** One flat list, category after category */
export const makeVarietiesInput = (varieties: VarietiesByCategory): FormVariety[] => Object.values(varieties).flat();

export const getEmptyVariety = (
  fieldType: FieldTypeEnum,
  varietyCategory: VarietyCategory,
  today = getNow(),
): FormVariety => ({
  __typename: 'FieldVariety',
  name: '',
  varietyCategory,
  percentage: fieldType === FieldTypeEnum.GreenHouse ? undefined : TOTAL_PERCENTAGE_SUM,
  identifier: undefined,
  width: undefined,
  length: undefined,
  sowDate: dayToApiFormat(today),
});

/** Equal whole shares; the first variety also takes what can't be divided. */
export function balanceVarietiesPercentage<T extends Pick<FormVariety, 'percentage'>>(
  varieties: readonly T[],
  total = TOTAL_PERCENTAGE_SUM,
): T[] {
  const share = Math.floor(total / varieties.length);
  const remainder = total - share * varieties.length;
  return varieties.map((variety, index) => ({ ...variety, percentage: index === 0 ? share + remainder : share }));
}

export const balanceSelectedVarietiesPercentage = (varieties: VarietiesByCategory): VarietiesByCategory =>
  groupByCategory(balanceVarietiesPercentage(makeVarietiesInput(varieties)));

export const getVarietiesTotalPercentage = (varieties: readonly Pick<FormVariety, 'percentage'>[]): number =>
  varieties.reduce((sum, { percentage }) => sum + (percentage ?? 0), 0);

export function isVarietiesBalanced(varieties: VarietiesByCategory, fieldType: FieldTypeEnum): boolean {
  if (fieldType === FieldTypeEnum.GreenHouse) return true;
  const list = makeVarietiesInput(varieties);
  if (list.some(({ percentage }) => !percentage)) return false;
  return list.length === 0 || getVarietiesTotalPercentage(list) === TOTAL_PERCENTAGE_SUM;
}

export const getVarietiesCount = (varieties: VarietiesByCategory): number => makeVarietiesInput(varieties).length;

/** The last variety of the last category has to stay. */
export function canVarietyBeRemoved(varieties: VarietiesByCategory): boolean {
  const groups = Object.values(varieties);
  return !(groups.length === 1 && groups[0].length <= 1);
}

export const isVarietyValid = ({ name, varietyCategory, sowDate }: Partial<FormVariety>): boolean =>
  Boolean(name?.trim() && varietyCategory && sowDate);

type FieldToSave = { name: string; fieldType: FieldTypeEnum; varieties: VarietiesByCategory };

/** A field has a name and at least one crop, whose varieties are named, planted on some day, and fill the field. */
export function isFieldComplete({ name, fieldType, varieties }: FieldToSave): boolean {
  const list = makeVarietiesInput(varieties);
  return (
    name.trim() !== '' && list.length > 0 && list.every(isVarietyValid) && isVarietiesBalanced(varieties, fieldType)
  );
}

/** A stored field's varieties for a form: beds in the farm's own unit */
export function getSelectedVarietiesFromField({ varieties }: WithVarieties, isImperial: boolean): VarietiesByCategory {
  const toForm = (size: number | null) => (typeof size === 'number' ? distanceFromApiFormat(size, isImperial) : size);
  return groupByCategory(
    varieties.map((variety) => ({ ...variety, length: toForm(variety.length), width: toForm(variety.width) })),
  );
}
