import { isSame, type VarietyRecord } from '../fields/fields';
import type { JobSowPlantRecord } from './records';

/** Beds of a greenhouse may grow the same. */
export const isSameVariety = (
  a: Pick<VarietyRecord, 'categoryId' | 'name' | 'identifier'>,
  b: Pick<VarietyRecord, 'categoryId' | 'name' | 'identifier'>,
): boolean => a.categoryId === b.categoryId && a.name === b.name && (a.identifier ?? '') === (b.identifier ?? '');

/** What is left of a list once each of the others has taken one like it out */
function without(varieties: VarietyRecord[], others: VarietyRecord[]): VarietyRecord[] {
  const left = [...varieties];
  for (const other of others) {
    const index = left.findIndex((one) => one.id === other.id || isSameVariety(one, other)); // renamed or not
    if (index >= 0) left.splice(index, 1);
  }
  return left;
}

const sumUp = (varieties: VarietyRecord[]) => varieties.reduce((sum, { percentage }) => sum + (percentage ?? 0), 0);

/** Whole shares that make `total` together, as they stand to one another now. */
function scale(varieties: VarietyRecord[], total: number): VarietyRecord[] {
  const sum = sumUp(varieties);
  if (!sum) return varieties;
  const shares = varieties.map(({ percentage }) => Math.floor(((percentage ?? 0) * total) / sum));
  const rest = total - shares.reduce((all, share) => all + share, 0);
  return varieties.map((variety, index) => ({ ...variety, percentage: shares[index] + (index === 0 ? rest : 0) }));
}

/**
 * What grows on a field after a sowing that was planned earlier. The job adds and removes what it was planned to; what
 * people have entered since stays, and makes room for what is new.
 */
export function growAfter(present: VarietyRecord[], sowPlant: JobSowPlantRecord): VarietyRecord[] {
  const { varieties, addedIds = [], plannedOn, newFieldType } = sowPlant;
  if (!plannedOn || isSame(plannedOn, present) || newFieldType === 'GREEN_HOUSE') return varieties;
  const isAdded = ({ id }: VarietyRecord) => addedIds.includes(id);
  const added = varieties.filter(isAdded);
  const removed = without(
    plannedOn,
    varieties.filter((variety) => !isAdded(variety)),
  );
  const left = without(without(present, removed), added);
  const grown = scale(left, 100 - sumUp(added)).filter(({ percentage }) => percentage !== 0);
  return [...grown, ...added];
}
