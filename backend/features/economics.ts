import type { Context } from '../context';
import { addDays, dayAt, readMoment, seasonOf, startOfDay } from '../days';
import type { AggregatedWorkLogsFilterInput, Resolvers, StockUnit } from '../schema/types';
import { all, has, hasOneOf, isAtLeast, isNot, isOneOf, type Condition } from '../store/search';
import type { Store, Stored } from '../store/store';
import { farmOf } from './farms';
import { areaOn, findAnyField } from './fields/fields';
import { HARVEST_BATCHES } from './harvests/records';
import { mayBeOnField, TIMESHEETS, type TimesheetRecord } from './hours/records';
import { labourPriceOf, lunchRuleOf } from './hours/settings';
import { consumptionOf } from './jobs/consumption';
import { fieldsOfJob } from './jobs/fields';
import { JOBS, type JobRecord } from './jobs/records';
import { stockedProductOf } from './jobs/stock';
import { reckon } from './stock/ledger';
import { stocksOf } from './stock/records';
import { convert, round } from './stock/units';

/** First and last day, both counted; a field, or the whole farm */
type Filter = AggregatedWorkLogsFilterInput;

/** For a list that holds the moments of `path` as the server writes them */
function isBetween(timeZone: string | null | undefined, path: string, { dateFrom, dateTo }: Filter): Condition {
  return all([
    ...(dateFrom ? [isAtLeast(path, startOfDay(timeZone, dateFrom))] : []),
    ...(dateTo ? [isNot(isAtLeast(path, startOfDay(timeZone, addDays(dateTo, 1))))] : []),
  ]);
}

/** The completed jobs of some days: on one field, or all of the farm */
export function findCompletedJobs(context: Context, farmId: string, filter: Filter): Stored<JobRecord>[] {
  const { store } = context;
  const isMeant = all([
    isOneOf('farmId', [farmId]),
    isOneOf('jobStatus', ['COMPLETED']),
    ...(filter.fieldId ? [hasOneOf('fieldIds', [filter.fieldId])] : []),
    isBetween(farmOf(context, farmId).timeZone, 'completedDate', filter),
  ]);
  return store.search(JOBS, isMeant, ["data ->> 'completedDate'", 'id']).map((id) => store.get(JOBS, id)!);
}

/** Something of a field, on the land that the field had by then */
interface OnLand {
  amount: number;
  /** Square metres; none for a whole farm */
  area?: number;
}

/** Tells what area a field had on a day. */
function makeAreaOn(store: Store, fieldId: string | null | undefined) {
  const field = fieldId ? findAnyField(store, fieldId) : undefined;
  return (day: string) => field && areaOn(field, day);
}

/**
 * Divided by this area, a sum gives what came to a square metre: 6 tons from two hectares and 1 from the one that was left
 * of them are 4 tons a hectare.
 */
function areaBehind(parts: OnLand[]): number | null {
  const sum = (getAmount: (part: OnLand) => number) => parts.reduce((total, part) => total + getAmount(part), 0);
  if (parts.some(({ area }) => area === undefined)) return null;
  const perSquareMeter = sum(({ amount, area }) => (area ? amount / area : 0));
  return perSquareMeter ? sum(({ amount }) => amount) / perSquareMeter : 0;
}

// ---------------------------------------------------------------- hours

interface WorkedHours {
  day: string;
  workType: string;
  hours: number;
}

/** What one field has of work on several: by area, so that the fields add up to the farm. */
function shareOf(fields: { id: string; areaSize: number }[], fieldId: string): number {
  const own = fields.find(({ id }) => id === fieldId);
  if (!own) return 0;
  const whole = fields.reduce((sum, { areaSize }) => sum + areaSize, 0);
  return whole ? own.areaSize / whole : 1 / fields.length;
}

/** Reads each record once: thousands of timesheets name the same. */
function readOnce<Value>(read: (id: string) => Value): (id: string) => Value {
  const known = new Map<string, Value>();
  return (id) => {
    if (!known.has(id)) known.set(id, read(id));
    return known.get(id)!;
  };
}

/** Work on a job counts where the job was, without fields that its timesheet leaves out. All other work counts where that says. */
function makePlacesOf(store: Store) {
  const fieldOf = readOnce((id) => findAnyField(store, id));
  const placesOfJob = readOnce((id) => {
    const job = store.get(JOBS, id);
    return job?.fieldIds.length ? fieldsOfJob(store, job) : undefined;
  });
  return ({ fieldIds, leftFieldIds }: TimesheetRecord, jobId: string | null | undefined, day: string) => {
    const placesOfWork = jobId && placesOfJob(jobId);
    if (placesOfWork) {
      const wasThere = (id: string) => (leftFieldIds ? !leftFieldIds.includes(id) : fieldIds?.includes(id));
      const others = placesOfWork.filter(({ id }) => wasThere(id));
      return others.length ? others : placesOfWork;
    }
    return (fieldIds ?? []).flatMap((id) => {
      const field = fieldOf(id);
      return field ? { id, areaSize: areaOn(field, day) } : [];
    });
  };
}

/** The hours of finished timesheets, with what the lists of hours take off for lunch */
function findHours(context: Context, farmId: string, filter: Filter): WorkedHours[] {
  const { store } = context;
  const { timeZone } = farmOf(context, farmId);
  const withoutLunch = lunchRuleOf(store, farmId);
  const placesOf = makePlacesOf(store);
  const isMeant = all([
    isOneOf('farmId', [farmId]),
    has('endTime'),
    isBetween(timeZone, 'startTime', filter),
    ...(filter.fieldId ? [mayBeOnField(store, farmId, filter.fieldId)] : []),
  ]);
  return store.search(TIMESHEETS, isMeant, ["data ->> 'startTime'", 'id']).flatMap((id) => {
    const timesheet = store.get(TIMESHEETS, id)!;
    const { startTime, endTime, workLogs } = timesheet;
    const minutes = withoutLunch(Math.floor((readMoment(endTime!) - readMoment(startTime)) / 60_000));
    const day = dayAt(timeZone, startTime);
    const logged = workLogs.reduce((sum, { duration }) => sum + duration, 0);
    const logs = logged ? workLogs : [{ workType: 'Other', duration: 1, jobId: null }];
    return logs.flatMap(({ workType, duration, jobId }) => {
      const share = filter.fieldId ? shareOf(placesOf(timesheet, jobId, day), filter.fieldId) : 1;
      const hours = (minutes * duration * share) / (logged || 1) / 60;
      return hours > 0 ? [{ day, workType, hours }] : [];
    });
  });
}

// ---------------------------------------------------------------- money

interface Cost extends OnLand {
  day: string;
  currency: string | null;
}

/** By the name of each; a farm of two hundred people has thousands of entries in a season. */
function groupBy<Entry>(entries: Entry[], getName: (entry: Entry) => string): [string, Entry[]][] {
  const groups = new Map<string, Entry[]>();
  for (const entry of entries) {
    const name = getName(entry);
    const group = groups.get(name);
    if (group) group.push(entry);
    else groups.set(name, [entry]);
  }
  return [...groups];
}

/** By month. The farm's own currency comes first: whoever shows only one takes that of the first entry. */
function sumByMonth(costs: Cost[], own: string | null | undefined) {
  return groupBy(costs, ({ currency, day }) => `${currency === own ? '' : currency} ${day.slice(0, 7)}`)
    .toSorted(([a], [b]) => (a < b ? -1 : 1))
    .map(([, parts]) => ({
      currency: parts[0].currency,
      month: `${parts[0].day.slice(0, 7)}-01`, // its first day
      totalCost: round(parts.reduce((total, { amount }) => total + amount, 0)),
      areaSize: areaBehind(parts),
    }));
}

function readLabourCost(context: Context, farmId: string, filter: Filter) {
  const { currency: own = null } = farmOf(context, farmId);
  const { pricePerHour, currency } = labourPriceOf(context.store, farmId);
  const worked = findHours(context, farmId, filter);
  if (!pricePerHour) return { missingPricePerHour: worked.length > 0, workLogsCosts: [] };
  const areaOnDay = makeAreaOn(context.store, filter.fieldId);
  const costs = worked.map(({ day, hours }) => {
    return { day, amount: hours * pricePerHour, area: areaOnDay(day), currency: currency || own };
  });
  return { missingPricePerHour: false, workLogsCosts: sumByMonth(costs, own) };
}

type Value = { value: number; currency: string };

/**
 * Tells what a job has used up of a product: what the stock lost by it. What was used before there was a stock counts at
 * the first price that the farm has paid: bills often come after the work.
 */
function makeValueOf(store: Store, farmId: string) {
  const values = new Map<string, Value>();
  const firstPrices = new Map<string, Value & { unit: StockUnit }>();
  for (const [productId, movements] of stocksOf(store, farmId))
    for (const { movement, costChange, weight, cost } of reckon(movements)) {
      const { currency, unit } = movement.stock;
      if (!firstPrices.has(productId) && weight > 0 && cost > 0)
        firstPrices.set(productId, { value: cost / weight, currency, unit });
      if (!movement.jobId) continue;
      const key = `${movement.jobId} ${productId}`;
      values.set(key, { value: (values.get(key)?.value ?? 0) - costChange, currency });
    }
  return (jobId: string, productId: string, { amount, unit }: Used): Value | undefined => {
    const price = firstPrices.get(productId);
    const bought = price && unit && convert(amount, unit, price.unit);
    return values.get(`${jobId} ${productId}`) ?? (bought ? { ...price, value: bought * price.value } : undefined);
  };
}

type Used = { amount: number; unit: StockUnit | null };

/** How much of each product of the stock a job has used, or one of its fields has got */
function sumProducts(store: Store, job: JobRecord, fieldId?: string): Map<string, Used> {
  const sums = new Map<string, Used>();
  for (const { product, amount, unit } of consumptionOf(store, job, fieldId).products) {
    const id = stockedProductOf(store, job.farmId, product);
    sums.set(id, { amount: (sums.get(id)?.amount ?? 0) + (amount ?? 0), unit });
  }
  return sums;
}

function readProductCost(context: Context, farmId: string, filter: Filter) {
  const { store } = context;
  const { timeZone, currency: own } = farmOf(context, farmId);
  const valueOf = makeValueOf(store, farmId);
  const areaOnDay = makeAreaOn(store, filter.fieldId);
  let missingProductPrice = false;
  const costs = findCompletedJobs(context, farmId, filter).flatMap((job) => {
    if (!job.treatments?.length) return [];
    const day = dayAt(timeZone, job.completedDate!);
    const whole = sumProducts(store, job);
    const parts = filter.fieldId ? sumProducts(store, job, filter.fieldId) : whole;
    return [...parts].flatMap(([productId, part]) => {
      if (!part.amount) return [];
      const sum = whole.get(productId)!;
      const all = sum.amount ? sum : part; // nobody knows the sum where the trees of another field are not counted
      const { value, currency } = valueOf(job.id, productId, all) ?? { value: 0, currency: null };
      if (!value) missingProductPrice = true;
      return value ? { day, amount: (value * part.amount) / all.amount, area: areaOnDay(day), currency } : [];
    });
  });
  return { missingProductPrice, productsCosts: sumByMonth(costs, own) };
}

// ---------------------------------------------------------------- seasons

interface Named extends OnLand {
  day: string;
  name: string;
}

/** Adds up what a field had of something, season by season, the latest first. */
function sumBySeason(entries: Named[], cutOff: string | null | undefined) {
  return groupBy(entries, ({ day }) => seasonOf(day, cutOff)[0])
    .toSorted(([a], [b]) => (a < b ? 1 : -1))
    .map(([, parts]) => {
      const amounts = new Map<string, number>();
      for (const { name, amount } of parts) amounts.set(name, (amounts.get(name) ?? 0) + amount);
      return {
        firstDay: parts.map(({ day }) => day).toSorted()[0],
        totalAmount: round(parts.reduce((total, { amount }) => total + amount, 0)),
        areaSize: areaBehind(parts) ?? 0,
        amounts: [...amounts]
          .map(([name, amount]) => ({ name, amount: round(amount) }))
          .toSorted((a, b) => b.amount - a.amount),
      };
    });
}

export const economics: Resolvers = {
  Query: {
    hasFieldHistory(_, { locationId, fieldId }, context) {
      const yesterday = addDays(dayAt(farmOf(context, locationId).timeZone), -1);
      const filter = { fieldId, dateTo: yesterday };
      const batches = context.store.find(HARVEST_BATCHES, { farmId: locationId, fieldId });
      return (
        batches.some(({ date }) => date <= yesterday) ||
        findCompletedJobs(context, locationId, filter).length > 0 ||
        findHours(context, locationId, filter).length > 0
      );
    },
    getFieldHarvestPerSeason(_, { locationId, fieldId }, context) {
      const areaOnDay = makeAreaOn(context.store, fieldId);
      const batches = context.store.find(HARVEST_BATCHES, { farmId: locationId, fieldId });
      // What was counted in pieces has no weight. Beside the others it would read as a yield of 0 kg.
      const picked = batches.flatMap(({ date, variety, totalVolume }) =>
        totalVolume ? { day: date, name: variety, amount: totalVolume, area: areaOnDay(date) } : [],
      );
      return sumBySeason(picked, farmOf(context, locationId).seasonCutoffDate).map(
        ({ firstDay, amounts, ...season }) => ({ ...season, firstHarvestDate: firstDay, varieties: amounts }),
      );
    },
    getFieldWorkHoursPerSeason(_, { locationId, fieldId }, context) {
      const areaOnDay = makeAreaOn(context.store, fieldId);
      const worked = findHours(context, locationId, { fieldId }).map(({ day, workType, hours }) => {
        return { day, name: workType, amount: hours, area: areaOnDay(day) };
      });
      return sumBySeason(worked, farmOf(context, locationId).seasonCutoffDate).map(
        ({ firstDay, amounts, ...season }) => ({
          ...season,
          firstWorkLogDate: firstDay,
          hoursPerWorkType: amounts.map(({ name, amount }) => ({ workType: name, amount })),
        }),
      );
    },
    getAggregatedWorkingHoursCost: (_, { locationId, filterBy }, context) =>
      readLabourCost(context, locationId, filterBy),
    getAggregatedProductsCost: (_, { locationId, filterBy }, context) => readProductCost(context, locationId, filterBy),
  },
};
