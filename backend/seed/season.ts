import { addDays, dayAt, readMoment, toMoment } from '../days';
import { EQUIPMENT } from '../features/equipment';
import { FIELDS, type FieldRecord } from '../features/fields/fields';
import { addJob } from '../features/jobs/changes';
import { copyWorker } from '../features/jobs/completion';
import {
  CUSTOM_JOB_TYPES,
  JOB_COMMENTS,
  JOB_POINTS,
  JOB_RUNS,
  JOBS,
  type CustomJobTypeRecord,
  type JobRecord,
  type JobReviewRecord,
  type JobRunRecord,
} from '../features/jobs/records';
import { weatherAt } from '../features/jobs/weather';
import { keepZones } from '../features/jobs/zones';
import { ZONES } from '../features/irrigation/records';
import { PRODUCTS, TREATMENTS } from '../features/products/records';
import { addPoints } from '../features/jobs/tracks';
import type { Coordinate, JobInput, JobStatusEnum, JobTypeEnum } from '../schema/types';
import type { Kind, Store, Stored } from '../store/store';
import { addPicture } from './addPicture';
import { driveThrough } from './drive';
import { harvestIn } from './harvests';
import type { People } from './people';
import { readTable } from '../tables';
import { lastTwo } from './lastTwo';

/** Work that comes round each year: day, who does it, type, fields, what with, hours, and what he wrote about it. */
const CALENDAR = `
  01-19 | crew    | CUSTOM         | Eplehagen vest                             | Pruning                       | 7
  02-09 | crew    | CUSTOM         | Eplehagen øst                              | Pruning                       | 8 | Canker in the last two rows, cut back to sound wood.
  03-04 | manager | CUSTOM         | Plommehagen                                | Pruning                       | 6
  03-27 | crew    | MULTI_LOCATION | Eplehagen øst                              | DEAD_PLANTS                   | 3
  04-15 | manager | CUSTOM         | Drivhuset                                  | Planting out                  | 5
  04-18 | crew    | FERTILIZER     | Eplehagen vest, Eplehagen øst              | Calcium nitrate               | 2
  04-23 | crew    | SPRAYING       | Eplehagen vest, Eplehagen øst              | Spray sulfur 80               | 3
  04-27 | manager | FERTILIZER     | Strandjordet, Storåkeren                   | NPK 21-4-10                   | 3
  04-28 | manager | SOW_PLANT      | Strandjordet                               | 210                           | 3
  04-30 | manager | SOW_PLANT      | Bekkeåkeren                                | 180                           | 3
  05-02 | crew    | FERTILIZER     | Potetlandet                                | NPK 12-4-18 micro             | 2
  05-04 | crew    | SOW_PLANT      | Potetlandet                                | 2600                          | 6 | Ran out of Mandel for the last three rows.
  05-06 | crew    | SPRAYING       | Eplehagen vest, Eplehagen øst              | Scab stop 70 + Spray sulfur 80 | 3
  05-10 | crew    | FERTILIZER     | Bringebærfeltet                            | Calcium nitrate               | 1
  05-13 | crew    | SPRAYING       | Eplehagen vest, Eplehagen øst              | Scab stop 70                  | 3 | Wind at the lake, drove the western rows first.
  05-19 | crew    | SPRAYING       | Jordbærbakken                              | Weevil spray                  | 1
  05-22 | crew    | SPRAYING       | Eplehagen vest                             | Scab stop 70 + Leaf calcium   | 2
  05-27 | crew    | SPRAYING       | Jordbærbakken                              | Berry guard                   | 1
  05-30 | crew    | SPRAYING       | Bringebærfeltet                            | Berry guard                   | 1
  06-01 | manager | SPRAYING       | Strandjordet, Storåkeren                   | Thistle M                     | 2
  06-03 | crew    | SPRAYING       | Eplehagen vest, Eplehagen øst              | Moth virus                    | 3
  06-07 | manager | SPRAYING       | Bekkeåkeren, Kirkejordet                   | Barley clean                  | 2
  06-09 | crew    | SPRAYING       | Eplehagen øst                              | Thinner                       | 2 | Fruits of 10 mm, as the advisor wanted.
  06-12 | crew    | IRRIGATE_FERTIGATE | Jordbærbakken                          | Calcium nitrate               | 4
  06-16 | crew    | SPRAYING       | Eplehagen vest, Eplehagen øst              | Moth virus + Leaf calcium     | 3
  06-19 | manager | SPRAYING       | Kirkejordet                                | Straw shortener               | 1
  06-21 | crew    | SPRAYING       | Jordbærbakken                              | Spray sulfur 80               | 1
  06-24 | crew    | HARVEST        | Jordbærbakken                              | 640                           | 8
  06-28 | crew    | HARVEST        | Jordbærbakken                              | 870                           | 9
  07-01 | crew    | HARVEST        | Jordbærbakken                              | 910                           | 9 | Full crew, the second field tomorrow.
  07-04 | manager | SPRAYING       | Potetlandet                                | Blight cover                  | 2
  07-08 | crew    | HARVEST        | Bringebærfeltet                            | 380                           | 7
  07-12 | crew    | CUSTOM         | Eplehagen vest, Eplehagen øst, Plommehagen | Mowing between rows           | 4
  07-14 | manager | SPRAYING       | Potetlandet                                | Blight cover                  | 2
  07-16 | crew    | HARVEST        | Bringebærfeltet                            | 450                           | 8
  07-20 | crew    | FERTIGATE      | Drivhuset                                  |                               | 2
  07-24 | manager | SPRAYING       | Potetlandet                                | Blight cover                  | 2 | Rain an hour later, have to look again on Monday.
  08-02 | crew    | SPRAYING       | Eplehagen vest, Eplehagen øst              | Leaf calcium                  | 3
  08-05 | crew    | CUSTOM         | Skogkanten                                 | Mowing between rows           | 3
  08-11 | manager | SPRAYING       | Potetlandet                                | Blight cover                  | 2
  08-20 | farmer  | HARVEST        | Bekkeåkeren                                | 21400                         | 6
  08-27 | farmer  | HARVEST        | Strandjordet                               | 24800                         | 7
  09-03 | crew    | HARVEST        | Eplehagen øst                              | 5200                          | 8
  09-11 | crew    | HARVEST        | Eplehagen vest                             | 6100                          | 9
  09-18 | manager | HARVEST        | Potetlandet                                | 38000                         | 9
  09-28 | manager | CUSTOM         | Strandjordet                               | Ploughing                     | 7
  10-02 | crew    | MULTI_LOCATION | Plommehagen                                | MAINTENANCE_NEEDED            | 2
  10-08 | advisor | CUSTOM         | Eplehagen vest                             | Soil samples                  | 2
  10-15 | manager | CUSTOM         | Kirkejordet, Storåkeren                    | Ploughing                     | 8
  10-28 | farmer  | CUSTOM         | Skogkanten                                 | Fences                        | 4 | Two posts by the road are new.
`;

/** What the advisor said to sprayings of these days. */
const REVIEWS: Record<string, Pick<JobReviewRecord, 'status' | 'comment'>> = {
  '05-06': { status: 'APPROVED' },
  '06-09': { status: 'CHANGES_REQUESTED', comment: 'Two thirds of the rate are enough for trees of this age.' },
  '06-16': { status: 'PENDING' },
};

/** What is planned, proposed or just done: days from today, state, and the rest as above. */
const THESE_DAYS = `
  -9 | crew    | CANCELED    | SPRAYING       | Eplehagen vest                | Mite oil
  -6 | crew    | CANCELED    | FERTILIZER     | Jordbærbakken                 | Calcium nitrate
  -2 | crew    | NOT_STARTED | CUSTOM         | Skogkanten                    | Fences
  -1 | manager | PAUSED      | CUSTOM         | Storåkeren                    | Ploughing
  0  | crew    | NOT_STARTED | SPRAYING       | Eplehagen øst                 | Spray sulfur 80
  0  | farmer  | NOT_STARTED | CUSTOM         | Plommehagen                   | Pruning
  0  | manager | NOT_STARTED | FERTILIZER     | Låvejordet                    | NPK 21-4-10
  0  | crew    | NOT_STARTED | HARVEST        | Løkka                         | 0
  1  | crew    | NOT_STARTED | SPRAYING       | Jordbærbakken                 | Berry guard
  1  | crew    | DRAFT       | MULTI_LOCATION | Eplehagen øst                 | DEAD_PLANTS
  2  | advisor | DRAFT       | FERTILIZER     | Eplehagen vest, Eplehagen øst | Leaf calcium
  2  | advisor | NOT_STARTED | CUSTOM         | Jordbærbakken                 | Soil samples
  3  | manager | NOT_STARTED | MULTI_LOCATION | Plommehagen                   | MAINTENANCE_NEEDED
  4  | advisor | DRAFT       | SPRAYING       | Eplehagen vest                | Scab stop 70
  6  | manager | NOT_STARTED | SOW_PLANT      | Utsikten                      | 5
`;

type CustomType = Omit<CustomJobTypeRecord, 'farmId' | 'authorId'> & { by?: keyof People };

const CUSTOM_TYPES: CustomType[] = [
  { name: 'Pruning', description: 'Cuttings stay between the rows' },
  { name: 'Mowing between rows' },
  { name: 'Planting out', isTrackingEnabled: false },
  { name: 'Ploughing' },
  { name: 'Fences', isTrackingEnabled: false },
  { name: 'Soil samples', by: 'advisor' },
  { name: 'Bee hives', description: 'Two weeks before the blossom', companyCustomJobId: '1' },
];

/** Which machine goes through which crop. */
const SPRAYERS: Record<string, string> = {
  'global-apple': 'Mist blower, orchard',
  'global-strawberry': 'Mist blower, berries',
};

type Field = Stored<FieldRecord>;

/** Writes jobs of this farm down, as people would. */
function makePlanner(store: Store, farmId: string, people: People) {
  for (const type of CUSTOM_TYPES)
    store.add(CUSTOM_JOB_TYPES, { ...type, farmId, authorId: people[type.by ?? 'manager'] });
  const types = new Map(store.find(CUSTOM_JOB_TYPES, { farmId }).map(({ name, id }) => [name, id]));
  const fieldsByName = new Map(store.find(FIELDS, { farmId }).map((field) => [field.name, field]));
  const idOf = (kind: Kind<{ farmId?: string; name?: string | null }>, name: string) =>
    store.first(kind, { farmId, name })!.id;

  const details: Record<JobTypeEnum, (what: string, fields: Field[]) => Partial<JobInput>> = {
    SPRAYING: (what, [field]) => treat(what, field, SPRAYERS[field.varieties[0].categoryId] ?? 'Field sprayer'),
    FERTILIZER: (what, [field]) => ({ ...treat(what, field, 'Disc spreader'), causeIds: [] }),
    IRRIGATE_FERTIGATE: (what, fields) => ({ ...treat(what, fields[0]), causeIds: [], ...water(fields) }),
    FERTIGATE: (what, [field]) => treat(what, field),
    CUSTOM: (what) => ({ customJobTypeId: types.get(what) }),
    HARVEST: () => ({ harvestCountingUnit: 'WEIGHT' }),
    MULTI_LOCATION: (what, fields) => ({ multiLocationJobType: { name: what, jobPoints: fields.flatMap(placesIn) } }),
    SOW_PLANT: (what, [{ varieties, fieldType }]) => ({
      sowPlant: {
        newFieldType: fieldType,
        seed: { amount: Number(what), unit: 'KG_PER_HECTARE', name: varieties[0].name },
        varieties,
      },
    }),
  };

  function treat(what: string, { varieties: [{ categoryId }] }: Field, machine?: string): Partial<JobInput> {
    const uses = (what ? what.split(' + ') : []).map((name) =>
      store.first(TREATMENTS, { productId: idOf(PRODUCTS, name), categoryId })!,
    );
    return {
      treatments: uses.map(({ id, amount, unit }) => ({ originalTreatmentId: id, amount, unit })),
      causeIds: [...new Set(uses.flatMap(({ causeIds }) => causeIds ?? []))],
      equipment: machine ? { equipmentId: idOf(EQUIPMENT, machine) } : null,
    };
  }

  /** The zones that these fields lie in, forty minutes each. */
  function water(fields: Field[]): Partial<JobInput> {
    const zones = store
      .find(ZONES, { farmId })
      .filter(({ covers }) => covers.some(({ fieldId }) => fields.some(({ id }) => id === fieldId)));
    return { jobIrrigationZones: zones.map(({ id }) => ({ irrigationZoneId: id, duration: 2400 })) };
  }

  return ([who, type, names, what]: string[], dueDate: string, jobStatus: JobStatusEnum) => {
    const isProposal = who === 'advisor' && jobStatus !== 'NOT_STARTED';
    const context = { store, callerId: who === 'advisor' ? people.advisor : people.manager, origin: '' };
    const fields = names.split(', ').map((name) => fieldsByName.get(name)!);
    const input: JobInput = {
      jobType: type as JobTypeEnum,
      fields: fields.map(({ id }) => id),
      dueDate,
      assignedAccountId: isProposal ? null : people[who as keyof People],
      adjustedProductsPercentage: 100,
      adjustedWaterPercentage: 100,
      ...details[type as JobTypeEnum](what, fields),
    };
    return addJob(context, farmId, input, { jobStatus, createdAt: `${addDays(dueDate, -3)}T15:20:00` });
  };
}

export type Planner = ReturnType<typeof makePlanner>;

/** Some places in a field, half-way between its middle and its edge. */
function placesIn({ id, geometry: [outline] }: Field) {
  const corners = outline.slice(1);
  const middle = (axis: 'x' | 'y') => corners.reduce((sum, corner) => sum + corner[axis], 0) / corners.length;
  const [x, y] = [middle('x'), middle('y')];
  return [0, 1, 2, 3].map((quarter) => {
    const corner = corners[Math.floor((quarter * corners.length) / 4)];
    return { point: { x: (x + corner.x) / 2, y: (y + corner.y) / 2 }, completed: quarter < 3, fieldId: id };
  });
}

/** Two seasons of work on the farm, and what is to be done these days. The same on every day, counted from today. */
export function addSeasons(store: Store, farmId: string, people: People): Planner {
  const today = dayAt('Europe/Oslo');
  const plan = makePlanner(store, farmId, people);
  for (const [day, who, type, names, what, hours, remark] of readTable(CALENDAR))
    for (const date of lastTwo(day, today)) {
      const job = plan([who, type, names, what], date, 'NOT_STARTED');
      finish(store, job, Number(hours));
      if (type === 'HARVEST') harvestIn(store, job, Number(what));
      if (type === 'MULTI_LOCATION') photographPoint(store, job, what === 'DEAD_PLANTS' ? 'deadTree' : 'fence');
      if (what.startsWith('Spray sulfur')) photographProduct(store, job);
      if (remark)
        store.add(JOB_COMMENTS, { jobId: job.id, ...byWorker(job), note: remark, createdAt: `${date}T16:00:00` });
      if (REVIEWS[day]) review(store, job, people, REVIEWS[day]);
    }
  for (const [days, who, status, ...work] of readTable(THESE_DAYS))
    plan([who, ...work], addDays(today, Number(days)), status as JobStatusEnum);
  return plan;
}

/** Work with a break in the middle. It began at seven, unless something else is said. */
export function finish(store: Store, job: Stored<JobRecord>, hours: number, start = `${job.dueDate}T05:00:00`): void {
  const at = (hour: number) => toMoment(readMoment(start) + hour * 3_600_000);
  const completedDate = at(hours + 0.5);
  const driverId = job.assignedAccountId!;
  store.change(JOBS, job.id, {
    jobStatus: 'COMPLETED',
    startDate: start,
    completedDate,
    completionId: store.newId(),
    completedById: driverId,
    worker: copyWorker(store, driverId),
    weather: weatherAt(store, job, start),
    irrigationZones: keepZones(store, job),
  });
  const run = addRun(store, job, [
    { timestamp: start, status: 'RUNNING' },
    { timestamp: at(hours / 2), status: 'PAUSED' },
    { timestamp: at(hours / 2 + 0.5), status: 'RUNNING' },
    { timestamp: completedDate, status: 'COMPLETED' },
  ]);
  if (job.jobType === 'SPRAYING') {
    const way = getWay(store, job);
    drive(store, run, way.slice(0, way.length / 2), start, hours / 2);
    drive(store, run, way.slice(way.length / 2), at(hours / 2 + 0.5), hours / 2);
  }
}

/** Half of the work is done, and the driver has stopped. */
export function begin(store: Store, job: Stored<JobRecord>, hours: number, start: string): void {
  const end = toMoment(readMoment(start) + hours * 3_600_000);
  const run = addRun(store, job, [
    { timestamp: start, status: 'RUNNING' },
    { timestamp: end, status: 'PAUSED' },
  ]);
  store.change(JOBS, job.id, { startDate: start });
  const way = getWay(store, job);
  drive(store, run, way.slice(0, way.length / 2), start, hours);
}

const addRun = (store: Store, job: Stored<JobRecord>, history: JobRunRecord['history']): Stored<JobRunRecord> =>
  store.add(JOB_RUNS, {
    farmId: job.farmId,
    jobId: job.id,
    driverId: job.assignedAccountId!,
    startDate: history[0].timestamp,
    status: history.at(-1)!.status,
    history,
  });

const getWay = (store: Store, { fieldIds }: JobRecord) =>
  fieldIds.flatMap((id) => driveThrough(store.get(FIELDS, id)!));

function drive(store: Store, run: Stored<JobRunRecord>, way: Coordinate[], start: string, hours: number): void {
  const step = (hours * 3_600_000) / way.length;
  const points = way.map((position, index) => ({
    logDate: readMoment(start) + Math.round(index * step),
    position,
    speed: null,
    heading: null,
  }));
  addPoints(store, run.id, points);
}

const byWorker = ({ assignedAccountId }: JobRecord) => ({ accountId: assignedAccountId! });

const photographProduct = (store: Store, job: Stored<JobRecord>) =>
  store.change(JOBS, job.id, {
    productImages: [{ fileId: addPicture(store, 'canister.jpg'), ...byWorker(job) }],
  });

function photographPoint(store: Store, job: Stored<JobRecord>, what: string): void {
  const point = store.first(JOB_POINTS, { jobId: job.id })!;
  store.change(JOB_POINTS, point.id, { images: [{ fileId: addPicture(store, `${what}.jpg`), ...byWorker(job) }] });
}

const review = (
  store: Store,
  { id }: Stored<JobRecord>,
  { advisor, manager }: People,
  verdict: (typeof REVIEWS)[string],
) =>
  store.change(JOBS, id, {
    review: { id: store.newId(), reviewerId: advisor, requestedById: manager, ...verdict },
  });

/** For benchmarks: what was done in the last year, again and again in the years before, until there are so many jobs. */
export function addEarlierSeasons(store: Store, farmId: string, jobCount: number): void {
  const jobs = store.find(JOBS, { farmId });
  const done = jobs.filter(({ jobStatus, jobType }) => jobStatus === 'COMPLETED' && jobType !== 'MULTI_LOCATION');
  for (let index = 0; index < jobCount - jobs.length; index++) {
    const { id: _, ...job } = done[index % done.length];
    const years = 1 + Math.floor(index / done.length);
    const earlier = (moment: string) =>
      toMoment(readMoment(moment) - years * 365 * 86_400_000 - (index % 7) * 3_600_000);
    store.add(JOBS, {
      ...job,
      createdAt: earlier(job.createdAt),
      dueDate: earlier(`${job.dueDate}T12:00:00`).slice(0, 10),
      startDate: job.startDate && earlier(job.startDate),
      completedDate: earlier(job.completedDate!),
      treatments: job.treatments?.map((treatment) => ({ ...treatment, id: store.newId() })),
      equipment: job.equipment && { ...job.equipment, id: store.newId() },
    });
  }
}
