import type { Field } from './types';

type Waiting = Partial<Pick<Field, 'reentryAllowedDate' | 'harvestAllowedDate'>>;

const isOver = (day: string | null | undefined, today: string): boolean => !day || day <= today;

/** After some treatments a field may not be entered or harvested before a certain day. */
export function getAllowedFieldActions({ reentryAllowedDate, harvestAllowedDate }: Waiting, today: string) {
  return { canEntry: isOver(reentryAllowedDate, today), canHarvest: isOver(harvestAllowedDate, today) };
}

export function isFieldHazardous(field: Waiting, today: string): boolean {
  const { canEntry, canHarvest } = getAllowedFieldActions(field, today);
  return !canEntry || !canHarvest;
}
