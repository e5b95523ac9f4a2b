import { dayToApiFormat } from '@/lib/dates';
import type { Field } from './types';

type Waiting = Partial<Pick<Field, 'reentryAllowedDate' | 'harvestAllowedDate'>>;

/** After some treatments a field may not be entered or harvested before a certain day. */
export function getAllowedFieldActions({ reentryAllowedDate, harvestAllowedDate }: Waiting, today = new Date()) {
  const day = dayToApiFormat(today);
  return {
    canEntry: !reentryAllowedDate || reentryAllowedDate <= day,
    canHarvest: !harvestAllowedDate || harvestAllowedDate <= day,
  };
}

export function isFieldHazardous(field: Waiting, today?: Date): boolean {
  const { canEntry, canHarvest } = getAllowedFieldActions(field, today);
  return !canEntry || !canHarvest;
}
