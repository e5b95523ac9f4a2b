import type { Outline } from '../../geometry';
import type { Store, Stored } from '../../store/store';
import type { FieldRecord } from '../fields/fields';
import { followZones } from '../jobs/zones';
import { ZONES, type Cover, type ZoneRecord } from './records';
import { makeShareOf } from './shares';

export function readCovers(areas: Outline[], fields: Stored<FieldRecord>[]): Cover[] {
  const shareOf = makeShareOf(areas);
  return fields.map((field) => ({ fieldId: field.id, share: shareOf(field) })).filter(({ share }) => share > 0);
}

/** A field is new, has another outline, or is gone: zones and the work that is planned there follow. */
export function coverAnew(store: Store, farmId: string, fieldId: string, field?: Outline): void {
  const spent = { effort: 0 };
  const changed = store.find(ZONES, { farmId }).filter((zone) => {
    const share = field ? makeShareOf(zone.geometries, spent)(field) : 0;
    const covers = putShare(zone, { fieldId, share });
    const isChanged = JSON.stringify(covers) !== JSON.stringify(zone.covers);
    if (isChanged) store.change(ZONES, zone.id, { covers });
    return isChanged;
  });
  if (changed.length)
    followZones(
      store,
      farmId,
      changed.map(({ id }) => id),
    );
}

/** A field keeps its place in the list. */
function putShare({ covers }: ZoneRecord, cover: Cover): Cover[] {
  const isKnown = covers.some(({ fieldId }) => fieldId === cover.fieldId);
  const all = isKnown ? covers.map((one) => (one.fieldId === cover.fieldId ? cover : one)) : [...covers, cover];
  return all.filter(({ share }) => share > 0);
}
