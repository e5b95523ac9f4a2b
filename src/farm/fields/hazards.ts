import { dayToApiFormat } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import type { Field } from './types';

type Waiting = Partial<Pick<Field, 'reentryAllowedDate' | 'harvestAllowedDate'>>;

/** Maps ask it of thousands of fields, and most have no such day: for them nobody reckons which day the farm has now. */
const isOver = (day: string | null | undefined, today?: Date): boolean =>
  !day || day <= dayToApiFormat(today ?? getNow());

/** After some treatments a field may not be entered or harvested before a certain day. */
export function getAllowedFieldActions({ reentryAllowedDate, harvestAllowedDate }: Waiting, today?: Date) {
  return { canEntry: isOver(reentryAllowedDate, today), canHarvest: isOver(harvestAllowedDate, today) };
}

export function isFieldHazardous(field: Waiting, today?: Date): boolean {
  const { canEntry, canHarvest } = getAllowedFieldActions(field, today);
  return !canEntry || !canHarvest;
}
