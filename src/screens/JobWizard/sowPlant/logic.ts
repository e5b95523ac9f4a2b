import { FieldTypeEnum } from '@/core/schema/enums';
import { distanceToApiFormat } from '@/farm/fields/editing/units';
import type { TreatmentListItemType } from '@/farm/jobDraft/treatments';
import type { DraftField, DraftSowPlant } from '@/farm/jobDraft/types';
import {
  calculateEqualPercentages,
  calculateTotalPercentage,
  type DraftVariety,
  getActiveVarietiesByFieldType,
  rebalanceVarieties,
  sortVarietiesForDistribution,
  TOTAL_PERCENTAGE,
} from '@/farm/jobDraft/varietyShares';
import { inputToNumber } from '@/lib/numbers';

const getPresentVarieties = ({ varieties }: DraftField, now: Date): DraftVariety[] =>
  varieties.map(({ varietyCategory, sowDate, ...variety }) => ({
    ...variety,
    categoryId: varietyCategory.id,
    sowDate: sowDate ?? now.toISOString(),
    isNew: false,
  }));

/** What the step starts from. After another field was chosen, what was typed of the seed stays. */
export function startSowPlant(field: DraftField, held: DraftSowPlant | null, now: Date): DraftSowPlant {
  const isOfField = !held?.builtFor || held.builtFor.fieldId === field.id;
  if (held && isOfField) return held;
  return {
    seed: { amount: 0, name: '' },
    selectedCategoryId: null,
    newVarietyName: '',
    showSeedDetails: false,
    newVarietyIdentifier: '',
    ...held,
    newFieldType: field.fieldType ?? FieldTypeEnum.Rows,
    varieties: getPresentVarieties(field, now),
    builtFor: { fieldId: field.id },
  };
}

const normalize = (name: string) => name.trim().toLowerCase();

/** Whether the field grows this variety of this crop already. On open fields last year's is sown again. */
export function checkIsDuplicateVarietyName(field: DraftField, sowPlant: DraftSowPlant) {
  const { selectedCategoryId, newVarietyName, newFieldType } = sowPlant;
  const name = normalize(newVarietyName);
  return (
    name !== '' &&
    newFieldType !== FieldTypeEnum.Field &&
    field.varieties.some(
      (variety) => variety.varietyCategory.id === selectedCategoryId && normalize(variety.name ?? '') === name,
    )
  );
}

export function isSowPlantComplete(
  sowPlant: DraftSowPlant,
  field: DraftField,
  treatments: readonly Pick<TreatmentListItemType, 'amount'>[],
): boolean {
  const { seed, selectedCategoryId, newVarietyName, showSeedDetails } = sowPlant;
  return (
    Boolean(selectedCategoryId && newVarietyName.trim() && seed.unit) &&
    seed.amount > 0 &&
    !checkIsDuplicateVarietyName(field, sowPlant) &&
    treatments.every(({ amount }) => inputToNumber(amount) > 0) &&
    (!showSeedDetails || seed.name.trim() !== '')
  );
}

function makeNewVariety(sowPlant: DraftSowPlant, isImperial: boolean, now: Date): DraftVariety {
  const { selectedCategoryId, newVarietyName, newVarietyIdentifier, newVarietyWidth, newVarietyLength } = sowPlant;
  const toMetres = (size: number | undefined) => (size ? distanceToApiFormat(size, isImperial) : undefined);
  return {
    categoryId: selectedCategoryId!,
    name: newVarietyName.trim(),
    sowDate: now.toISOString(),
    identifier: newVarietyIdentifier || undefined,
    width: toMetres(newVarietyWidth),
    length: toMetres(newVarietyLength),
    isNew: true,
  };
}

/** Each variety by its place, also where two beds grow the same */
function spreadEvenly(varieties: readonly DraftVariety[]): DraftVariety[] {
  const { firstPercentage, equalPercentage } = calculateEqualPercentages(varieties.length);
  const [first] = sortVarietiesForDistribution(varieties);
  return varieties.map((variety) => ({
    ...variety,
    percentage: variety === first ? firstPercentage : equalPercentage,
  }));
}

/** The share that a variety had before the job, for those that have to go */
const getShareBefore = (field: DraftField) => (variety: DraftVariety) => {
  const isSame = ({ id, name, varietyCategory }: DraftField['varieties'][number]) =>
    variety.id ? id === variety.id : varietyCategory.id === variety.categoryId && name === variety.name;
  return field.varieties.find(isSame)?.percentage ?? variety.percentage ?? undefined;
};

/** Which varieties stay on a field of the chosen type, and which the job removes */
export function sortOutVarieties({ varieties, newFieldType }: DraftSowPlant, field: DraftField) {
  const added = varieties.find(({ isNew }) => isNew);
  return getActiveVarietiesByFieldType(varieties, newFieldType, added?.categoryId, getShareBefore(field));
}

/** Leaves nothing in the job but what the field grows afterwards: with the others its shares would be more than 100 %. */
export const dropRemovedVarieties = (sowPlant: DraftSowPlant, field: DraftField): DraftSowPlant => ({
  ...sowPlant,
  varieties: sortOutVarieties(sowPlant, field).activeVarieties,
});

/**
 * Puts the new variety among the others. With the same choice as before it takes its old place, and the typed shares
 * stay; for another field type or crop all starts again from what the field grows now. What stays makes 100 %.
 */
export function addNewVariety(
  sowPlant: DraftSowPlant,
  field: DraftField,
  { isImperial, now }: { isImperial: boolean; now: Date },
): DraftSowPlant {
  const added = makeNewVariety(sowPlant, isImperial, now);
  const choice = `${sowPlant.newFieldType} ${added.categoryId}`;
  const isSameChoice = sowPlant.builtFor?.choice === choice;
  const varieties = isSameChoice
    ? sowPlant.varieties.map((held) => (held.isNew ? { ...added, percentage: held.percentage } : held))
    : spreadEvenly([...getPresentVarieties(field, now), added]);
  const next = { ...sowPlant, varieties, builtFor: { fieldId: field.id, choice } };
  const { activeVarieties } = sortOutVarieties(next, field);
  const isBalanced = calculateTotalPercentage(activeVarieties) === TOTAL_PERCENTAGE;
  return isBalanced ? next : { ...next, varieties: rebalanceVarieties(varieties, activeVarieties) };
}
