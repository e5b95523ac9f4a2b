import { addDays, dayAt } from '../../days';
import { all, hasOneOf, isOneOf } from '../../store/search';
import type { Store } from '../../store/store';
import { FARMS } from '../farms';
import { FIELDS } from '../fields/fields';
import { findAnyProduct, findAnyTreatment } from '../products/records';
import { keepFieldsOf } from './fields';
import { JOBS, type JobTreatmentRecord } from './records';
import { usesOn } from './uses';

/**
 * A label that was typed wrong is corrected after the spraying, too. The record stays, and the stricter of both holds, also
 * once the product is deleted.
 */
function daysOf(store: Store, { treatmentId, product, reEntryInterval, withholdingPeriod }: JobTreatmentRecord) {
  const label = {
    reEntryInterval: findAnyProduct(store, product.id)?.productSpec?.reEntryInterval,
    withholdingPeriod: findAnyTreatment(store, treatmentId)?.withholdingPeriod,
  };
  return {
    untilEntry: Math.max(reEntryInterval ?? 0, label.reEntryInterval ?? 0),
    untilHarvest: Math.max(withholdingPeriod ?? 0, label.withholdingPeriod ?? 0),
  };
}

type Closed = { reentryAllowedDate: string; harvestAllowedDate: string };

function keepLater(closed: Closed, day: string, { untilEntry, untilHarvest }: ReturnType<typeof daysOf>): void {
  const entry = untilEntry ? addDays(day, untilEntry) : '';
  const harvest = untilHarvest ? addDays(day, untilHarvest) : '';
  if (entry > closed.reentryAllowedDate) closed.reentryAllowedDate = entry;
  if (harvest > closed.harvestAllowedDate) closed.harvestAllowedDate = harvest;
}

/** Fields are closed as long as the strictest of their products says. A mild one after a strong one must not open them. */
export function closeFields(store: Store, farmId: string, fieldIds: string[]): void {
  const { timeZone } = store.get(FARMS, farmId)!;
  const closed = new Map(
    fieldIds.map((id): [string, Closed] => [id, { reentryAllowedDate: '', harvestAllowedDate: '' }]),
  );
  const isDoneThere = all([
    isOneOf('farmId', [farmId]),
    isOneOf('jobStatus', ['COMPLETED']),
    hasOneOf('fieldIds', fieldIds),
  ]);
  for (const id of store.search(JOBS, isDoneThere)) {
    const job = keepFieldsOf(store, store.get(JOBS, id)!); // each use on each field asks for all of them
    const day = dayAt(timeZone, job.completedDate!);
    for (const fieldId of job.fieldIds.filter((one) => closed.has(one)))
      for (const use of usesOn(store, job, fieldId)) keepLater(closed.get(fieldId)!, day, daysOf(store, use));
  }
  for (const [id, { reentryAllowedDate, harvestAllowedDate }] of closed)
    if (store.get(FIELDS, id))
      store.change(FIELDS, id, {
        reentryAllowedDate: reentryAllowedDate || null,
        harvestAllowedDate: harvestAllowedDate || null,
      });
}

/** For a label that has changed: the fields that got the product are closed by it from now on. */
export function followLabel(store: Store, productId: string): void {
  const hasUsed = all([isOneOf('jobStatus', ['COMPLETED']), hasOneOf('treatments', [productId], 'product.id')]);
  const fieldsOfFarm = new Map<string, Set<string>>();
  for (const id of store.search(JOBS, hasUsed)) {
    const { farmId, fieldIds } = store.get(JOBS, id)!;
    fieldsOfFarm.set(farmId, new Set([...(fieldsOfFarm.get(farmId) ?? []), ...fieldIds]));
  }
  for (const [farmId, fieldIds] of fieldsOfFarm) closeFields(store, farmId, [...fieldIds]);
}
