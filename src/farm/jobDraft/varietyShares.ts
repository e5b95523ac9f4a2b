import { FieldTypeEnum } from '@/core/schema/enums';
import { compareNames } from '@/i18n';

export const TOTAL_PERCENTAGE = 100;

/** What grows on the field once the job is done */
export type DraftVariety = {
  /** Only of varieties that the field has already */
  id?: string;
  name: string;
  categoryId: string;
  sowDate: string;
  /** Of the field's area */
  percentage?: number | null;
  identifier?: string | null;
  rows?: number | null;
  /** Metres */
  length?: number | null;
  /** Metres */
  width?: number | null;
  /** The one variety that the job adds */
  isNew?: boolean;
};

/** `originalPercentage` is its share before the job; what the job adds has none. */
export type VarietyToDelete = DraftVariety & { originalPercentage?: number };

type Varieties = readonly DraftVariety[];

/** Two beds may grow the same: then their ids tell them apart. */
const isSame = (a: DraftVariety, b: DraftVariety) =>
  a.categoryId === b.categoryId && a.name === b.name && a.isNew === b.isNew && a.id === b.id;

const findVarietyIndex = (varieties: Varieties, variety: DraftVariety): number =>
  varieties.findIndex((other) => isSame(other, variety));

/** Offered to pickers that tick what is chosen. */
export const isVarietyActive = (variety: DraftVariety, active: Varieties): boolean =>
  findVarietyIndex(active, variety) !== -1;

/** Whole numbers that make 100: the first one takes what is left over. */
export function calculateEqualPercentages(count: number) {
  const equalPercentage = Math.floor(TOTAL_PERCENTAGE / count);
  return { firstPercentage: TOTAL_PERCENTAGE - equalPercentage * (count - 1), equalPercentage };
}

/** Decides who takes the remainder: what stands on the field comes before what the job adds. */
export const sortVarietiesForDistribution = (varieties: Varieties): DraftVariety[] =>
  [...varieties].sort(
    (a, b) =>
      Number(a.isNew === true) - Number(b.isNew === true) ||
      (a.categoryId ?? '').localeCompare(b.categoryId ?? '') || // ids are no names: "10" comes before "9"
      compareNames(a.name, b.name),
  );

/** Spreads the field evenly over the active varieties. The others keep their shares. */
export function rebalanceVarieties(all: Varieties, active: Varieties): Varieties {
  if (active.length === 0) return all;
  const { firstPercentage, equalPercentage } = calculateEqualPercentages(active.length);
  const ordered = sortVarietiesForDistribution(active);
  return all.map((variety) => {
    const place = findVarietyIndex(ordered, variety);
    if (place === -1) return variety;
    return { ...variety, percentage: place === 0 ? firstPercentage : equalPercentage };
  });
}

/** Both lists come without the one that was removed. */
export const rebalanceAfterRemove = rebalanceVarieties;

/** Of exactly two active varieties, the other one gets the rest of the field. */
export function autoBalanceTwoVarieties(
  all: Varieties,
  active: Varieties,
  changedIndex: number,
  percentage: number,
): Varieties {
  if (active.length !== 2) return all;
  const place = findVarietyIndex(all, active[changedIndex === 0 ? 1 : 0]);
  const rest = TOTAL_PERCENTAGE - percentage;
  if (place === -1 || rest < 0 || rest > TOTAL_PERCENTAGE) return all;
  return all.map((variety, index) => (index === place ? { ...variety, percentage: rest } : variety));
}

const isSameName = (a: DraftVariety, b: DraftVariety) => a.name.trim().toLowerCase() === b.name.trim().toLowerCase();

/**
 * A greenhouse bed has one variety, and a field or eco zone one crop; rows may have anything. What is sown again on a
 * field takes its own place.
 */
function stays(
  varieties: Varieties,
  fieldType: FieldTypeEnum | null | undefined,
  newCategoryId: string | null | undefined,
): (variety: DraftVariety) => boolean {
  if (fieldType === FieldTypeEnum.GreenHouse) {
    const only = varieties.find(({ isNew }) => isNew === true) ?? varieties[0];
    return (variety) => variety === only;
  }
  const hasOneCrop = fieldType === FieldTypeEnum.Field || fieldType === FieldTypeEnum.EcoZone;
  const added = fieldType === FieldTypeEnum.Field ? varieties.find(({ isNew }) => isNew === true) : undefined;
  const isSownAgain = (variety: DraftVariety) =>
    !!added && !variety.isNew && variety.categoryId === added.categoryId && isSameName(variety, added);
  return (variety) => !hasOneCrop || !newCategoryId || (variety.categoryId === newCategoryId && !isSownAgain(variety));
}

/** What may stay on a field of this type once the new variety is there, and what has to go. */
export function getActiveVarietiesByFieldType(
  varieties: Varieties,
  fieldType: FieldTypeEnum | null | undefined,
  newCategoryId: string | null | undefined,
  getShareBefore: (variety: DraftVariety) => number | undefined,
): { activeVarieties: DraftVariety[]; varietiesToDelete: VarietyToDelete[] } {
  const isActive = stays(varieties, fieldType, newCategoryId);
  return {
    activeVarieties: varieties.filter(isActive),
    varietiesToDelete: varieties
      .filter((variety) => !isActive(variety))
      .map((variety) => (variety.isNew ? variety : { ...variety, originalPercentage: getShareBefore(variety) })),
  };
}

/** Offered to lists as their key: changes exactly when other varieties are in it; shares and order don't matter. */
export const createActiveVarietiesKey = (varieties: Varieties): string =>
  varieties
    .map(({ categoryId, name, isNew }) => `${categoryId}-${name}-${isNew}`)
    .sort()
    .join('|');

export const calculateTotalPercentage = (varieties: Varieties): number =>
  varieties.reduce((sum, { percentage }) => sum + (percentage ?? 0), 0);
