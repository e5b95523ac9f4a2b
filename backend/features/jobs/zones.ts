import { badInput, notFound } from '../../errors';
import type { JobIrrigationZoneInput } from '../../schema/types';
import { all, hasOneOf, isNot, isOneOf } from '../../store/search';
import type { Store, Stored } from '../../store/store';
import {
  withValve,
  ZONE_COPIES,
  ZONES,
  type ZoneCopyRecord,
  type ZoneRecord,
  type ZoneState,
} from '../irrigation/records';
import { JOBS, type JobRecord, type JobZoneRecord } from './records';

// ---------------------------------------------------------------- copies

/** What people see of a zone. */
const lookOf = ({ name, type, waterSource, geometries, valve }: ZoneState): string =>
  JSON.stringify([
    [name, type, waterSource || null],
    geometries.map(({ geometry, geometryHint }) => [geometry, geometryHint]),
    valve && [valve.name, valve.position, valve.flowRate, valve.flowRateUnit],
  ]);

const isSame = (a: ZoneState, b: ZoneState) =>
  lookOf(a) === lookOf(b) && JSON.stringify(a.covers) === JSON.stringify(b.covers);

function copyZone(store: Store, zone: Stored<ZoneRecord>): Stored<ZoneCopyRecord> {
  const { id: zoneId, createdAt: _, valve, ...state } = withValve(store, zone);
  const last = store.find(ZONE_COPIES, { zoneId }).at(-1);
  if (last && isSame(last, { ...state, valve })) return last;
  // In the app's cache the valve of a copy would take the place of the present one.
  return store.add(ZONE_COPIES, { ...state, zoneId, valve: valve && { ...valve, id: store.newId() } });
}

/** From now on the job doesn't follow the farm's zones, or not this one: the work is done, or the zone goes. */
export const keepZones = (store: Store, { irrigationZones }: JobRecord, zoneId?: string): JobZoneRecord[] | undefined =>
  irrigationZones?.map((one) => {
    const zone = store.get(ZONES, one.zoneId);
    const follows = !one.copyId && zone && (!zoneId || zoneId === zone.id);
    return follows ? { ...one, copyId: copyZone(store, zone).id } : one;
  });

// ---------------------------------------------------------------- the zones of a job

/** As long as both look alike, a record shows its copy as the zone itself. Other land may lie there by now. */
function findShownAs(store: Store, id: string, { irrigationZones }: JobRecord): Stored<ZoneCopyRecord> | undefined {
  const zone = store.get(ZONES, id);
  const copy = store.get(ZONE_COPIES, irrigationZones?.find(({ zoneId }) => zoneId === id)?.copyId);
  return copy && (!zone || lookOf(copy) === lookOf(withValve(store, zone))) ? copy : undefined;
}

/** Seconds: a year. */
const LONGEST = 366 * 86_400;

/**
 * The zones of a job, as it stores them. A completed one has copies. A zone that was deleted will do: somebody was planning
 * with it, or plans last year's job again.
 */
export function readZones(
  store: Store,
  farmId: string,
  inputs: JobIrrigationZoneInput[],
  held?: JobRecord,
): JobZoneRecord[] {
  const isRecord = held?.jobStatus === 'COMPLETED';
  const zones = inputs.map(({ irrigationZoneId: id, duration }): JobZoneRecord => {
    if (!(duration >= 0 && duration <= LONGEST)) throw badInput(`Nobody waters for ${duration} seconds`);
    const shown = store.get(ZONE_COPIES, id) ?? (isRecord ? findShownAs(store, id, held) : undefined);
    const zone = store.get(ZONES, shown?.zoneId ?? id);
    const copy = shown ?? (zone ? undefined : store.find(ZONE_COPIES, { zoneId: id }).at(-1));
    if ((zone ?? copy)?.farmId !== farmId) throw notFound(ZONES.name);
    if (copy && (isRecord || !zone)) return { zoneId: copy.zoneId, copyId: copy.id, duration };
    return { zoneId: zone!.id, copyId: isRecord ? copyZone(store, zone!).id : undefined, duration };
  });
  // Deleted while somebody changed its duration, it comes by its own id and by that of its copy, but is watered once.
  return [...new Map(zones.map((zone) => [zone.zoneId, zone])).values()];
}

/** In watering order. */
export const zonesOfJob = (store: Store, { irrigationZones = [] }: Pick<JobRecord, 'irrigationZones'>) =>
  irrigationZones.flatMap(({ zoneId, copyId, duration }) => {
    const present = store.get(ZONES, zoneId);
    const zone = present && withValve(store, present);
    const state = store.get(ZONE_COPIES, copyId) ?? zone;
    if (!state) return [];
    // A copy with the id of the zone would change that in the app.
    return { zoneId: zone?.id, state, shown: zone && lookOf(zone) === lookOf(state) ? zone : state, duration };
  });

/** The fields of an irrigation job are those that its zones cover. */
export const coveredFieldIds = (store: Store, job: Pick<JobRecord, 'irrigationZones'>): string[] => [
  ...new Set(zonesOfJob(store, job).flatMap(({ state }) => state.covers.map(({ fieldId }) => fieldId))),
];

/** Jobs that are not done yet, on any of these zones. */
const openJobsOn = (store: Store, farmId: string, zoneIds: string[]): Stored<JobRecord>[] =>
  store
    .search(
      JOBS,
      all([
        isOneOf('farmId', [farmId]),
        isNot(isOneOf('jobStatus', ['COMPLETED'])),
        hasOneOf('irrigationZones', zoneIds, 'zoneId'),
      ]),
    )
    .map((id) => store.get(JOBS, id)!);

/** These zones cover other fields than before. */
export function followZones(store: Store, farmId: string, zoneIds: string[]): void {
  for (const job of openJobsOn(store, farmId, zoneIds))
    store.change(JOBS, job.id, { fieldIds: coveredFieldIds(store, job) });
}

/** Before a zone is deleted: what is planned there goes on with a copy. */
export function releaseZone(store: Store, { farmId, id }: Stored<ZoneRecord>): void {
  for (const job of openJobsOn(store, farmId, [id]))
    store.change(JOBS, job.id, { irrigationZones: keepZones(store, job, id) });
}
