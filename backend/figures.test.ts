import { expect, test } from 'vitest';
import { addDays, dayAt } from './days';
import { categoryId } from './features/fields/categories';
import { FIELDS } from './features/fields/fields';
import { addHarvest } from './features/harvests/changes';
import { HARVEST_BATCHES } from './features/harvests/records';
import { TIMESHEETS } from './features/hours/records';
import { ZONES } from './features/irrigation/records';
import { JOBS } from './features/jobs/records';
import { PRODUCTS, TREATMENTS } from './features/products/records';
import { composeReport } from './features/reports/compose';
import { CUSTOMERS, SALES } from './features/sales/records';
import { addSale } from './features/sales/sales';
import { STOCK_MOVEMENTS } from './features/stock/records';
import { enterMovement } from './features/stock/stock';
import type { BatchAllocationEnum, JobTypeEnum, ProductUnitEnum } from './schema/types';
import { openDemo } from './seed/demo';
import type { Kind } from './store/store';
import { openJobs } from './testing/openJobs';

// A figure depends only on what it is about. So a random year's work is done on the demo farm, and once more in another way
// that means the same: where a figure differs then, one of the two is wrong, and nobody had to know the right one. A failure
// tells the few steps that lead there: work out by hand what they should give.

type Change = (steps: Step[], random: Random) => Step[];

/** Other ways to do the same; and where not all figures stay, those that do */
const WAYS: Record<string, [Change, figures?: RegExp]> = {
  'bills and work may be entered in any order, and sales last': [
    (steps, { shuffle }) => {
      const start = steps.findLastIndex((step) => step.do === 'count') + 1; // it holds for all that was entered by then
      const [bills, sales] = ['buy', 'sell'].map((kind) => steps.slice(start).filter((step) => step.do === kind));
      const others = steps.slice(start).filter((step) => ![...bills, ...sales].includes(step));
      return [...steps.slice(0, start), ...shuffle(bills), ...shuffle(others), ...sales];
    },
  ],
  'what is corrected later counts as if it had been right at once': [
    (steps) => steps.map((step) => ({ ...step, typed: undefined })),
  ],
  'a job that is deleted has never been': [
    (steps) => steps.flatMap((step) => (step.uses ? [{ ...step, hoursOn: [], isDeleted: true }, step] : step)),
  ],
  'a field has what it would have if it were the only one': [
    (steps) => {
      const only = (names?: string[]) => names?.filter((name) => name === 'Eplehagen vest');
      const left = steps.map((step) => ({ ...step, fields: only(step.fields), hoursOn: only(step.hoursOn) }));
      return left.filter((step) => step.fields?.length !== 0 && step.do !== 'sell');
    },
    /^Eplehagen vest(?!.*sales)/,
  ],
  'what comes with the water counts like what is spread': [
    (steps) => steps.map((step) => (step.do === 'IRRIGATE_FERTIGATE' ? { ...step, do: 'FERTILIZER' } : step)),
  ],
  'a record of work stays as it is when trees are cut and zones drawn anew': [
    (steps) => [...steps, { do: 'cut trees', day: 364, amount: 0 }],
  ],
  'two halves are one whole': [
    (steps) => {
      const halve = (step: Step) => ({ ...step, amount: step.amount / 2 });
      return steps.flatMap((step) => (step.do === 'count' ? step : [halve(step), { ...halve(step), hoursOn: [] }]));
    },
    /^(?!.*(Count|area|sales))/, // twice the number and the land; and the second half may be sold from another field
  ],
};

// ---------------------------------------------------------------- a year's work

const HECTARES: Record<string, number> = { 'Eplehagen vest': 2, 'Eplehagen øst': 1, Jordbærbakken: 4 };
/** What part of these fields grows it on the demo farm */
const DISCOVERY: Record<string, number> = { 'Eplehagen vest': 0.4, 'Eplehagen øst': 0.15 };
const USES = ['Calcium nitrate for apple', 'Calcium nitrate for strawberry', 'Spray sulfur 80 for apple'];
const UNITS = ['KILOGRAM_PER_HECTARE', 'GRAM_PER_PLANT', 'KILOGRAM_PER_HECTARE_AND_METER_CROWN_HEIGHT'] as const;
const JOB_TYPES: JobTypeEnum[] = ['SPRAYING', 'FERTILIZER', 'IRRIGATE_FERTIGATE'];
const ALLOCATIONS: BatchAllocationEnum[] = ['LAST_IN_FIRST_OUT', 'FIRST_IN_FIRST_OUT'];
const MOVEMENTS = { buy: 'PURCHASE', lose: 'DISPOSE', count: 'RECOUNT' } as const;

interface Step {
  do: keyof typeof MOVEMENTS | 'pick' | 'sell' | 'cut trees' | JobTypeEnum;
  day: number;
  /** Of a job in its unit, else kilograms; of a harvest by the hectare, so that no field takes from the others. */
  amount: number;
  /** What was entered at first, and is corrected after all other work */
  typed?: number;
  isDeleted?: boolean;
  fields?: string[];
  uses?: string[];
  unit?: ProductUnitEnum;
  /** Where somebody has worked on the job */
  hoursOn?: string[];
  from?: BatchAllocationEnum;
}

/** The same numbers for the same seed, on every machine */
function makeRandom(seed: number) {
  let state = seed * 69_621;
  const next = () => (state = (state * 48_271) % 2_147_483_647) / 2_147_483_647;
  const int = (from: number, to: number) => from + Math.floor(next() * (to - from + 1));
  const pick = <T>(list: readonly T[]) => list[int(0, list.length - 1)];
  const shuffle = <T>(list: readonly T[]): T[] => {
    const places = new Map(list.map((one) => [one, next()]));
    return list.toSorted((a, b) => places.get(a)! - places.get(b)!);
  };
  return { int, pick, shuffle, some: <T>(list: readonly T[]) => shuffle(list).slice(0, int(1, list.length)) };
}
type Random = ReturnType<typeof makeRandom>;

function makeYear({ int, pick, some }: Random): Step[] {
  const makers: (() => Omit<Step, 'day'>)[] = [
    () => ({ do: 'buy', amount: int(1, 100) }),
    () => ({ do: 'pick', fields: some(Object.keys(DISCOVERY)), amount: int(20, 50) * 100 }),
    () => ({ do: 'sell', amount: int(1, 30), from: pick(ALLOCATIONS) }),
    () => ({ do: pick(['lose', 'lose', 'count']), amount: int(1, 9) }),
    ...Array(2).fill(() => {
      const fields = some(Object.keys(HECTARES));
      const dose = { amount: int(1, 9), ...pick([{}, { typed: 10 }]), unit: pick(UNITS) };
      return { do: pick(JOB_TYPES), fields, uses: some(USES), ...dose, hoursOn: some(fields) };
    }),
  ];
  const others = Array.from({ length: 16 }, () => pick(makers));
  const all = [...makers.slice(0, 2), ...others]; // nobody sells before the harvest
  return all.map((make, index) => ({ day: 20 * index, ...make() }));
}

// ---------------------------------------------------------------- done on the demo farm

const YEAR = Number(dayAt('Europe/Oslo').slice(0, 4)) - 1;
const idle = openDemo();
for (const kind of [JOBS, TIMESHEETS, STOCK_MOVEMENTS, HARVEST_BATCHES, SALES] as Kind<object>[])
  for (const { id } of idle.find(kind)) idle.remove(kind, id);
for (const [name, hectares] of Object.entries(HECTARES))
  idle.change(FIELDS, idle.first(FIELDS, { name })!.id, { areaSize: hectares * 10_000 });
for (const { id } of idle.find(TREATMENTS))
  idle.change(TREATMENTS, id, { maxVolumePerSeason: 10, maxVolumePerSeasonUnit: UNITS[2] });

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

async function work(steps: Step[]): Promise<Figures> {
  const jobs = openJobs('manager', idle.copy());
  const { context, store, farm, me } = jobs;
  const productId = store.first(PRODUCTS, { farmId: farm, name: 'Calcium nitrate' })!.id;
  const customerId = store.find(CUSTOMERS, { farmId: farm })[0].id;
  const irrigationZoneId = store.find(ZONES, { farmId: farm })[0].id;
  const corrections: (() => Promise<unknown>)[] = [];

  for (const { do: kind, amount, fields = [], uses = [], hoursOn = [], ...step } of steps) {
    const date = addDays(`${YEAR}-01-01`, step.day);
    const fieldIds = fields.map(jobs.field);
    const apples = { date, variety: 'Discovery', quality: 3, countingUnit: 'WEIGHT' as const };
    const weigh = (weight: number) => ({ ...apples, weightData: { weight, unit: 'KILOGRAM' as const } });
    if (kind === 'buy' || kind === 'lose' || kind === 'count') {
      const bill = kind === 'buy' && { packages: { number: 1, size: amount, price: 10 * amount }, currency: 'NOK' };
      const movement = { type: MOVEMENTS[kind], date: `${date}T08:00:00Z`, amount, unit: 'KILOGRAM' as const };
      enterMovement(context, farm, productId, { ...movement, ...bill });
    } else if (kind === 'pick') {
      const weight = sum(fields.map((name) => amount * HECTARES[name] * DISCOVERY[name]));
      addHarvest(context, farm, { ...weigh(weight), fieldIds, categoryId: categoryId('GLOBAL', 'apple') });
    } else if (kind === 'sell') {
      const terms = { customerId, estimatedPrice: 20, currency: 'NOK', harvestBatchDateFrom: `${YEAR}-01-01` };
      addSale(context, farm, { ...weigh(amount), ...terms, batchAllocation: step.from! });
    } else if (kind === 'cut trees') {
      for (const { id } of store.find(FIELDS)) store.change(FIELDS, id, { plantHeight: 1, numberOfPlants: 1 });
      store.change(ZONES, irrigationZoneId, { covers: [] });
    } else {
      const isWatered = kind === 'IRRIGATE_FERTIGATE';
      const covers = fieldIds.map((fieldId) => ({ fieldId, share: 1 }));
      if (isWatered) store.change(ZONES, irrigationZoneId, { covers });
      const dose = (typed: number) => ({
        treatments: uses.map((use) => {
          const [product, crop] = use.split(' for ');
          return { originalTreatmentId: jobs.treatment(product, crop), amount: typed, unit: step.unit };
        }),
        ...(isWatered && { jobIrrigationZones: [{ irrigationZoneId, duration: typed * 3600 }] }),
      });
      const place = isWatered ? {} : { fields: fieldIds };
      const { id: jobId } = await jobs.createJob({ jobType: kind, ...place, ...dose(step.typed ?? amount) });
      await jobs.finishJob(jobId);
      await jobs.editCompletedDate(jobId, `${date}T10:00:00`);
      if (step.isDeleted) await jobs.deleteJob(jobId);
      else if (step.typed) corrections.push(() => jobs.updateJob(jobId, dose(amount)));
      const startTime = `${date}T06:00:00Z`;
      const hours = sum(hoursOn.map((name) => HECTARES[name])) / 2;
      const endTime = new Date(Date.parse(startTime) + hours * 3_600_000).toISOString();
      const workLogs = [{ id: '', workType: 'Spray', duration: 60, jobId }];
      const leftFieldIds = fieldIds.filter((id) => !hoursOn.map(jobs.field).includes(id));
      const timesheet = { farmId: farm, teamLeadId: me, fieldIds: hoursOn.map(jobs.field), leftFieldIds, workLogs };
      if (hours) store.add(TIMESHEETS, { ...timesheet, startTime, endTime });
    }
  }
  for (const correct of corrections) await correct();
  return readFigures(jobs);
}

// ---------------------------------------------------------------- what follows from it

const FIGURES = `query ($farm: ID!, $field: ID!, $isField: Boolean!, $year: Int!, $hours: AggregatedWorkLogsFilterInput!,
  $used: AggregatedProductsCostFilterInput!, $sold: AggregatedSalesFilterInput!) {
  hours: getAggregatedWorkingHoursCost(locationId: $farm, filterBy: $hours) { workLogsCosts { month totalCost } }
  products: getAggregatedProductsCost(locationId: $farm, filterBy: $used) { productsCosts { month totalCost } }
  sales: getAggregatedSales(locationId: $farm, query: { filterBy: $sold, groupBy: MONTH }) { month totalRevenue }
  stock: getStockProductInventories(locationId: $farm, pageInput: {}) @skip(if: $isField) {
    content { productWeight productCost } }
  harvests: getFieldHarvestPerSeason(locationId: $farm, fieldId: $field) @include(if: $isField) { totalAmount }
  worked: getFieldWorkHoursPerSeason(locationId: $farm, fieldId: $field) @include(if: $isField) { totalAmount }
  label: getFieldCompliance(locationId: $farm, input: { fieldId: $field, seasonYear: $year }) @include(if: $isField) {
    productCompliance { productName appliedTreatmentsCount appliedVolume maxAllowedVolume } }
}`;

type Figures = Record<string, number>;

/** Adds up the numbers of an answer, by what leads to them. */
function collect(figures: Figures, path: string, value: unknown): void {
  if (typeof value === 'number') figures[path] = (figures[path] ?? 0) + value;
  if (Array.isArray(value))
    for (const part of value) collect(figures, [path, part.month ?? part.productName ?? []].flat().join(' '), part);
  else if (value && typeof value === 'object')
    for (const [key, part] of Object.entries(value)) collect(figures, `${path} ${key}`, part);
}

async function readFigures({ ask, farm, field, me, store }: ReturnType<typeof openJobs>): Promise<Figures> {
  const figures: Figures = {};
  for (const name of ['farm', ...Object.keys(HECTARES)]) {
    const fieldId = name === 'farm' ? undefined : field(name);
    const days = { fieldId, dateFrom: `${YEAR}-01-01`, dateTo: `${YEAR}-12-31` };
    const place = { farm, field: fieldId ?? '', isField: !!fieldId, year: YEAR };
    collect(figures, name, await ask(FIGURES, { ...place, hours: days, used: days, sold: days }));
    if (!fieldId) continue;
    for (const type of ['SPRAYING', 'FERTILIZER'] as const) {
      const input = { dateFrom: `${YEAR}-01-01T00:00:00Z`, dateTo: `${YEAR}-12-31T00:00:00Z`, fields: [fieldId] };
      const asked = { farmId: farm, accountId: me, format: 'XLSX' as const, email: '', asked: '' };
      const [{ columns, rows }] = composeReport(store, { ...asked, report: { type, input } }).tables;
      const titles = columns.flatMap((column) => column.titles);
      for (const row of rows)
        for (const [index, cell] of row.flat().entries())
          if (/area|amount/.test(titles[index])) collect(figures, `${name} report ${titles[index]}`, cell);
    }
  }
  return figures;
}

function compare(figures: Figures, others: Figures, isMeant = /./): string[] {
  const names = Object.keys({ ...figures, ...others }).filter((name) => isMeant.test(name));
  const pairs = names.map((name) => [name, figures[name] ?? 0, others[name] ?? 0] as const);
  return pairs.flatMap(([name, one, other]) =>
    Math.abs(one - other) > 0.02 ? `${name}: ${one}, and ${other} in the other way` : [],
  );
}

// For others: SEED=1000 npx vitest run backend/figures.test.ts
// To look into a failure, let `year` be the steps that it tells.
const SEEDS = Array.from({ length: 12 }, (_, index) => index + Number(process.env.SEED ?? 1));
const known: Record<number, Promise<Figures>> = {};

test.each(Object.entries(WAYS))('%s', async (_, [change, isMeant]) => {
  for (const seed of SEEDS) {
    const year = makeYear(makeRandom(seed));
    const find = async (some: Step[], figures = work(some)) =>
      compare(await figures, await work(change(some, makeRandom(seed))), isMeant);
    let steps = year;
    let found = await find(steps, (known[seed] ??= work(steps)));
    for (const step of found.length ? year.toReversed() : []) {
      const fewer = steps.filter((one) => one !== step);
      const left = await find(fewer).catch(() => []); // a sale needs its harvest
      if (left.length) [steps, found] = [fewer, left];
    }
    const ways = [steps, change(steps, makeRandom(seed))];
    const [one, other] = ways.map((way) => way.map((step) => JSON.stringify(step)).join(',\n'));
    expect(found, `SEED=${seed} shows it. These steps are enough:\n${one}\nIn the other way:\n${other}\n`).toEqual([]);
  }
});
