/*
 * Lays out the irrigation of a farm and then the watering of the days around today. `addZones`
 * stores the valves, draws each zone from one of three kinds of area and records what the outlines
 * cover, so the fields must be there before. `addIrrigation` hands a table of day offsets to the
 * planner it is given and then adjusts some of the jobs in the store. The tables refer to valves,
 * fields and people by name, so a name changed in one place has to change in the others.
 */
import { addDays, dayAt } from '../days';
import { FIELDS } from '../features/fields/fields';
import { readCovers } from '../features/irrigation/covers';
import { VALVES, ZONES } from '../features/irrigation/records';
import { JOBS } from '../features/jobs/records';
import { readOutline, type Outline } from '../geometry';
import type { IrrigationSystemEnum, JobStatusEnum } from '../schema/types';
import type { Store } from '../store/store';
import { places, toCoordinate, toRing, type Place } from './land';
import type { People } from './people';
import { finish, type Planner } from './season';

/** Where each stands, and what runs through it in an hour. */
const VALVE_PLACES: Record<string, [place: Place, litersPerHour: number]> = {
  'Berry valve': [[884, 470], 12_000],
  'Orchard valve': [[212, 480], 30_000],
  'Lake pump': [[370, 165], 60_000],
  'Stream pump': [[720, 280], 18_000],
  'Greenhouse tap': [[600, 455], 900],
};

/** Whole fields, a circle around a valve, or corners. */
type Area = { fields: string[] } | { radius: number } | { corners: string };

/**
 * The valve must be a key of `VALVE_PLACES`. A circle is drawn around its valve, so moving the
 * lake pump moves the pivot's zone with it. A row without a fifth entry, like the onions, has no
 * water source.
 */
const ZONES_OF_FARM: [name: string, type: IrrigationSystemEnum, valve: string, area: Area, waterSource?: string][] = [
  ['Strawberries', 'DRIP', 'Berry valve', { fields: ['Jordbærbakken'] }, 'Stream'],
  ['Raspberries', 'DRIP', 'Berry valve', { fields: ['Bringebærfeltet'] }, 'Stream'],
  ['Orchard', 'DRIP', 'Orchard valve', { fields: ['Eplehagen vest', 'Eplehagen øst', 'Plommehagen'] }, 'Stream'],
  ['Lake pivot', 'PIVOT', 'Lake pump', { radius: 130 }, 'Lake'],
  ['Potatoes', 'REEL', 'Stream pump', { corners: '560,30 740,30 740,230 560,230' }, 'Stream'],
  ['Onions', 'SPRINKLER', 'Stream pump', { corners: '1150,300 1260,300 1260,500 1150,500' }],
  ['Greenhouse', 'BOOM', 'Greenhouse tap', { corners: '600,453 662,440 667,463 605,476' }, 'Waterworks'],
];

/** The zones of the first demo farm. Two of them hang on one valve, twice. */
export function addZones(store: Store, farmId: string): void {
  const fields = store.find(FIELDS, { farmId });
  // Kept by name, so that each zone below can find the id of its stored valve.
  const valves = new Map(
    Object.entries(VALVE_PLACES).map(([name, [place, flowRate]]) => {
      const valve = { farmId, name, position: toCoordinate(place), flowRate, flowRateUnit: 'LITER_PER_HOUR' as const };
      return [name, store.add(VALVES, valve)];
    }),
  );
  // A circle or a set of corners gives one outline, a list of fields gives one for each, so the
  // orchard zone has three. Those of fields are taken over as stored, with their hint, and not
  // drawn anew.
  const draw = (area: Area, center: Place): Outline[] => {
    if ('radius' in area) return [readOutline({ circle: { center: toCoordinate(center), radius: area.radius } })];
    if ('corners' in area) return [readOutline({ polygon: [toRing(places(area.corners))] })];
    return area.fields.map((name) => {
      const { geometry, geometryHint } = fields.find((field) => field.name === name)!;
      return { geometry, geometryHint };
    });
  };
  for (const [name, type, valve, area, waterSource] of ZONES_OF_FARM) {
    const geometries = draw(area, VALVE_PLACES[valve][0]);
    // Compared with all fields of the farm, since a circle or corners name none.
    const covers = readCovers(geometries, fields);
    store.add(ZONES, { farmId, name, type, valveId: valves.get(valve)!.id, waterSource, geometries, covers });
  }
}

/** Days from today, who waters, the state, fields whose zones are watered, and what goes with the water. */
const THESE_DAYS: [days: number, who: keyof People, status: JobStatusEnum, fields: string, product?: string][] = [
  [-4, 'crew', 'COMPLETED', 'Eplehagen vest'],
  [-3, 'crew', 'CANCELED', 'Bekkeåkeren'],
  [-3, 'manager', 'PAUSED', 'Drivhuset'],
  [-1, 'manager', 'IN_PROGRESS', 'Løkka'],
  [1, 'crew', 'NOT_STARTED', 'Jordbærbakken, Bringebærfeltet', 'NPK 12-4-18 micro'],
  [3, 'advisor', 'DRAFT', 'Jordbærbakken', 'Calcium nitrate'],
];

/** What is watered these days. */
export function addIrrigation(store: Store, { advisor }: People, plan: Planner): void {
  for (const [days, who, status, fields, product = ''] of THESE_DAYS) {
    const isDone = status === 'COMPLETED';
    const day = addDays(dayAt('Europe/Oslo'), days);
    // A completed job is planned as not started, and `finish` takes it from there. The other
    // states go to the planner as they are.
    const job = plan([who, 'IRRIGATE_FERTIGATE', fields, product], day, isDone ? 'NOT_STARTED' : status);
    if (isDone) finish(store, job, 4);
    // Work under way needs a start: the job in progress, planned for yesterday, gets 05:00 of that
    // day.
    if (status === 'IN_PROGRESS' || status === 'PAUSED') store.change(JOBS, job.id, { startDate: `${day}T05:00:00` });
    // Of these rows only the draft is the advisor's.
    if (who === 'advisor') store.change(JOBS, job.id, { assignedAccountId: advisor });
  }
}
