import type { Context } from '../context';
import { addDays, dayAt, seasonOf } from '../days';
import type { ProductUnitEnum, Resolvers } from '../schema/types';
import type { Store, Stored } from '../store/store';
import { findCompletedJobs } from './economics';
import { farmOf } from './farms';
import { FIELDS, canSeeField, type FieldRecord } from './fields/fields';
import { consumptionOf } from './jobs/consumption';
import { fieldsOfJob, keepFieldsOf } from './jobs/fields';
import { copyTreatment } from './jobs/input';
import type { JobRecord, JobTreatmentRecord } from './jobs/records';
import { usesOn } from './jobs/uses';
import { countApplications, isUseOf, rateOn } from './labelAlerts';
import { weighIngredient } from './products/contents';
import { findAnyProduct, type IngredientRecord } from './products/records';
import { convertRate } from './tankMix';

type Job = Stored<JobRecord>;
type Field = Stored<FieldRecord>;

/** A product that a field got in one job */
type Use = JobTreatmentRecord & { job: Job };

/** Jobs that were completed before they kept what the label said have that of today. */
function findUses(context: Context, farmId: string, jobs: Job[], fieldId: string): Use[] {
  const { store } = context;
  return jobs.flatMap((job) =>
    usesOn(store, keepFieldsOf(store, job), fieldId).map((use) => ({
      ...(use.label ? use : { ...copyTreatment(context, farmId, use.treatmentId), ...use }),
      job,
    })),
  );
}

// ---------------------------------------------------------------- ingredients

/** What a hectare of the field got of a product in a job */
function amountPerHectare(store: Store, { job, id }: Use, fieldId: string) {
  const { areaSize } = fieldsOfJob(store, job).find((field) => field.id === fieldId)!;
  const { amount, unit } = consumptionOf(store, job, fieldId).products.find(({ product }) => product.copyId === id)!;
  return { amount: areaSize && amount ? (amount * 10_000) / areaSize : null, unit };
}

/** What the products held of some ingredients, the most first, in kilograms per hectare */
function sumIngredients(
  applied: { use: Use; got: ReturnType<typeof amountPerHectare> }[],
  getName: (ingredient: IngredientRecord) => string | null | undefined,
) {
  const sums = new Map<string, { ingredientName: string; usedAmount: number }>();
  for (const { use, got } of applied)
    for (const ingredient of use.ingredients ?? []) {
      const ingredientName = getName(ingredient)?.trim();
      const used = weighIngredient(ingredient, got);
      if (!ingredientName || !used) continue;
      const key = ingredientName.toLowerCase();
      const sum = sums.get(key) ?? { ingredientName, usedAmount: 0 };
      sums.set(key, { ...sum, usedAmount: sum.usedAmount + used });
    }
  return [...sums.values()]
    .map((sum) => ({ ...sum, usedAmount: toSum(sum.usedAmount), unit: 'KG_PER_HA' as const }))
    .toSorted((a, b) => b.usedAmount - a.usedAmount);
}

/** Three times 0.1 are no more than 0.3. */
const toSum = (value: number) => Number(value.toPrecision(12));

// ---------------------------------------------------------------- labels

/** At a limit is not beyond it, whatever a label in other units is off by once both are converted. */
const isBeyond = (used: number, most: number) => used > most * (1 + 1e-9);

/** Those that people know from labels; others stay where no field tells how to convert them. */
const SHOWN_UNITS: Record<'metric' | 'imperial', ProductUnitEnum[]> = {
  metric: ['LITER_PER_HECTARE', 'KILOGRAM_PER_HECTARE'],
  imperial: ['GALLON_PER_ACRE', 'POUND_PER_ACRE'],
};

/** How a field stands against one registered use of a product, as the label was at the last treatment */
function checkLabel(context: Context, field: Field, uses: Use[]) {
  const { label = {}, treatmentId, takenFromId, product } = uses.at(-1)!;
  const registered = { id: treatmentId, takenFromId };
  const jobs = [...new Set(uses.map(({ job }) => job))];
  const limit = countApplications(
    label,
    jobs.map((job) => ({ job })),
  );

  const isImperial = farmOf(context, field.farmId).areaUnit === 'ACRES';
  const labelUnit = label.maxVolumePerSeasonUnit ?? label.unit;
  const units = SHOWN_UNITS[isImperial ? 'imperial' : 'metric'];
  const rateIn = (unit: ProductUnitEnum) => {
    const rates = jobs.map((job) => rateOn(context, job, field, registered, unit));
    return rates.includes(null) ? null : toSum(rates.reduce<number>((sum, rate) => sum + rate!, 0));
  };
  const most = (labelUnit && label.maxVolumePerSeason) || null;
  /** The limit in a unit. One by the size of the trees goes by those that were sprayed, or today's where nobody knows. */
  const toUnit = (unit: ProductUnitEnum) => {
    if (!most) return null;
    const [used, byLabel] = [rateIn(unit), rateIn(labelUnit!)];
    return used && byLabel ? toSum((most * used) / byLabel) : convertRate(most, labelUnit!, unit, field);
  };
  const volumeUnit =
    units.find((unit) => rateIn(unit) !== null && (!most || toUnit(unit) !== null)) ?? labelUnit ?? null;
  const appliedVolume = volumeUnit && rateIn(volumeUnit);
  const maxAllowedVolume = volumeUnit && toUnit(volumeUnit);
  const appliedTreatmentsCount = limit?.actual ?? jobs.length;
  const maxAllowedTreatments = limit?.allowed ?? null;
  return {
    productId: product.id,
    productName: product.name,
    appliedTreatmentsCount,
    maxAllowedTreatments,
    appliedVolume,
    maxAllowedVolume,
    volumeUnit,
    hasViolation:
      (maxAllowedTreatments !== null && appliedTreatmentsCount > maxAllowedTreatments) ||
      (maxAllowedVolume !== null && isBeyond(appliedVolume ?? 0, maxAllowedVolume)),
  };
}

/** Of a product that was used for several crops, each within its limits: all of it, as no single limit holds for that */
function addUp(store: Store, field: Field, uses: Use[], standing: ReturnType<typeof checkLabel>) {
  const volumes = uses.map((use) => {
    const { amount, unit } = amountPerHectare(store, use, field.id);
    return amount && unit && standing.volumeUnit
      ? convertRate(amount, `${unit}_PER_HECTARE`, standing.volumeUnit, field)
      : null;
  });
  return {
    ...standing,
    appliedTreatmentsCount: new Set(uses.map(({ job }) => job.id)).size,
    maxAllowedTreatments: null,
    appliedVolume: volumes.includes(null) ? null : toSum(volumes.reduce<number>((sum, volume) => sum + volume!, 0)),
    maxAllowedVolume: null,
  };
}

/**
 * One line for each product, whoever's copy of it was used. Where several of its registered uses were for this field, the one
 * that is broken counts.
 */
function checkProducts(context: Context, field: Field, uses: Use[]) {
  const origins = uses.map(({ product: { id } }) => findAnyProduct(context.store, id)?.takenFromId ?? id);
  return [...new Set(origins)].map((origin) => {
    const ofProduct = uses.filter((_, index) => origins[index] === origin);
    const registered = ofProduct.filter(
      (use, index) => ofProduct.findIndex(isUseOf({ id: use.treatmentId, takenFromId: use.takenFromId })) === index,
    );
    const standings = registered.map(({ treatmentId, takenFromId }) =>
      checkLabel(context, field, ofProduct.filter(isUseOf({ id: treatmentId, takenFromId }))),
    );
    const broken = standings.find(({ hasViolation }) => hasViolation);
    return broken ?? (standings.length > 1 ? addUp(context.store, field, ofProduct, standings[0]) : standings[0]);
  });
}

/**
 * First and last day of the farm's season that begins in a year: a label counts how often a crop is treated, and southern
 * crops grow over New Year. The present year means the present season, also before the next one has begun.
 */
function findSeason(context: Context, farmId: string, year: number) {
  const { timeZone, seasonCutoffDate } = farmOf(context, farmId);
  const today = dayAt(timeZone);
  const [first, next] = seasonOf(today.startsWith(`${year}-`) ? today : `${year}-12-31`, seasonCutoffDate);
  return { dateFrom: first, dateTo: addDays(next, -1) };
}

const NOTHING = { fertilizerIngredients: [], sprayIngredients: [], productCompliance: [] };

export const compliance: Resolvers = {
  Query: {
    getFieldCompliance(_, { locationId, input: { fieldId, seasonYear } }, context) {
      const { store } = context;
      const field = store.get(FIELDS, fieldId);
      if (!field || !canSeeField(context, locationId)(field)) return NOTHING;
      const season = { fieldId, ...findSeason(context, locationId, seasonYear) };
      const uses = findUses(context, locationId, findCompletedJobs(context, locationId, season), fieldId);
      const applied = uses.map((use) => ({ use, got: amountPerHectare(store, use, fieldId) }));
      return {
        fertilizerIngredients: sumIngredients(applied, ({ fertilizerElement }) => fertilizerElement),
        sprayIngredients: sumIngredients(applied, ({ active, name }) => (active ? name : null)),
        productCompliance: checkProducts(context, field, uses),
      };
    },
  },
};
