import { addDays, dayAt } from '../../days';
import { all, hasOneOf, isOneOf } from '../../store/search';
import type { Store } from '../../store/store';
import { FARMS } from '../farms';
import { FIELDS } from '../fields/fields';
import { PRODUCTS, TREATMENTS } from '../products/records';
import { JOBS, type JobTreatmentRecord } from './records';
import { usesOn } from './uses';

/** A label that was typed wrong is corrected after the spraying, too. The record stays, and the stricter of both holds. */
function daysOf(store: Store, { treatmentId, product, reEntryInterval, withholdingPeriod }: JobTreatmentRecord) {
  const label = {
    reEntryInterval: store.get(PRODUCTS, product.id)?.productSpec?.reEntryInterval,
    withholdingPeriod: store.get(TREATMENTS, treatmentId)?.withholdingPeriod,
  };
  return {
    untilEntry: Math.max(reEntryInterval ?? 0, label.reEntryInterval ?? 0),
    untilHarvest: Math.max(withholdingPeriod ?? 0, label.withholdingPeriod ?? 0),
  };
}

/** A field is closed as long as the strictest of its products says. A mild one after a strong one must not open it. */
export function closeField(store: Store, farmId: string, fieldId: string): void {
  if (!store.get(FIELDS, fieldId)) return;
  const { timeZone } = store.get(FARMS, farmId)!;
  const isDoneThere = all([
    isOneOf('farmId', [farmId]),
    isOneOf('jobStatus', ['COMPLETED']),
    hasOneOf('fieldIds', [fieldId]),
  ]);
  const days = { reentryAllowedDate: '', harvestAllowedDate: '' };
  for (const id of store.search(JOBS, isDoneThere)) {
    const job = store.get(JOBS, id)!;
    const day = dayAt(timeZone, job.completedDate!);
    for (const use of usesOn(store, job, fieldId)) {
      const { untilEntry, untilHarvest } = daysOf(store, use);
      const entry = untilEntry ? addDays(day, untilEntry) : '';
      const harvest = untilHarvest ? addDays(day, untilHarvest) : '';
      if (entry > days.reentryAllowedDate) days.reentryAllowedDate = entry;
      if (harvest > days.harvestAllowedDate) days.harvestAllowedDate = harvest;
    }
  }
  store.change(FIELDS, fieldId, {
    reentryAllowedDate: days.reentryAllowedDate || null,
    harvestAllowedDate: days.harvestAllowedDate || null,
  });
}

/** For a label that has changed: the fields that got the product are closed by it from now on. */
export function followLabel(store: Store, productId: string): void {
  const hasUsed = all([isOneOf('jobStatus', ['COMPLETED']), hasOneOf('treatments', [productId], 'product.id')]);
  const farms = new Map<string, string>();
  for (const id of store.search(JOBS, hasUsed)) {
    const { farmId, fieldIds } = store.get(JOBS, id)!;
    for (const fieldId of fieldIds) farms.set(fieldId, farmId);
  }
  for (const [fieldId, farmId] of farms) closeField(store, farmId, fieldId);
}
