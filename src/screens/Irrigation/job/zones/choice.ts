import { getOutlineKey } from '@/farm/fields/geometry';
import type { Field } from '@/farm/fields/types';
import type { IrrigationZone } from '@/farm/irrigation/data';
import { matchesQuery } from '@/lib/matchesQuery';
import type { PlannedZone } from '../plan';

export type ZoneFilter = { query: string; types: readonly string[] };

/** By system, and by a part of the name or of what the reader calls the system */
export const filterZones = (
  zones: readonly IrrigationZone[],
  { query, types }: ZoneFilter,
  writeType: (type: IrrigationZone['type']) => string,
): readonly IrrigationZone[] =>
  zones.filter(({ name, type }) => {
    const words = [name, writeType(type)];
    return words.some((word) => matchesQuery(word, query)) && (types.length === 0 || types.includes(type));
  });

/** How many zones each system waters, in the order in which the systems come */
export function countSystems(zones: readonly IrrigationZone[]): [type: IrrigationZone['type'], count: number][] {
  const counts = new Map<IrrigationZone['type'], number>();
  for (const { type } of zones) counts.set(type, (counts.get(type) ?? 0) + 1);
  return [...counts];
}

/** The latest pick is the first to be watered. */
export function toggleZone(chosen: readonly PlannedZone[], irrigationZone: IrrigationZone): PlannedZone[] {
  const others = chosen.filter((zone) => zone.irrigationZone.id !== irrigationZone.id);
  return others.length < chosen.length ? others : [{ irrigationZone, duration: 0 }, ...chosen];
}

/** The farm's zones, and those of a job that were deleted: they can still be taken out of it. */
export const withGone = (zones: readonly IrrigationZone[], planned: readonly PlannedZone[]): IrrigationZone[] => [
  ...zones,
  ...planned.flatMap(({ irrigationZone }) => (zones.some(({ id }) => id === irrigationZone.id) ? [] : irrigationZone)),
];

/** What is to be seen below the zones. A field that a zone was made of has the zone's outline, and is not drawn twice. */
export function findFieldsBelow(fields: readonly Field[], zones: readonly IrrigationZone[]): Field[] {
  const outlines = new Set(
    zones.flatMap(({ geometries }) => geometries.map(({ geometry }) => getOutlineKey(geometry))),
  );
  return fields.filter(({ geometry }) => !outlines.has(getOutlineKey(geometry)));
}
