import type { Context } from '../context';
import { addDays, dayAt, seasonOf } from '../days';
import type { MaxVolumeAlertInput, ProductUnitEnum, Resolvers } from '../schema/types';
import { all, any, hasOneOf, isOneOf, member } from '../store/search';
import type { Stored } from '../store/store';
import { farmOf } from './farms';
import { fieldsOf, type FieldRecord } from './fields/fields';
import { consumptionOf } from './jobs/consumption';
import { fieldsOfJob, keepFieldsOf } from './jobs/fields';
import { findTreatment } from './jobs/input';
import { JOBS, type JobRecord, type JobTreatmentRecord, type LabelLimits } from './jobs/records';
import { landOf, usesOn } from './jobs/uses';
import type { TreatmentRecord } from './products/records';
import { convertRate, type Measured } from './tankMix';

type Treatment = Stored<TreatmentRecord>;

/** One completed job in which a field got the product. */
interface Application {
  day: string;
  job: JobRecord;
  /** Of the label's unit; null where the field's measures don't tell. */
  rateIn: (unit: ProductUnitEnum) => number | null;
}

/** A registered use, or another copy of it: farm and advisor may each have one. */
type Registered = Pick<Treatment, 'id' | 'takenFromId'>;

export const isUseOf =
  ({ id, takenFromId }: Registered) =>
  (one: JobTreatmentRecord) =>
    one.treatmentId === id || (takenFromId !== undefined && one.takenFromId === takenFromId);

/**
 * Tells what was done on each of these fields with a product, the first time first. Whoever wrote the job, it went onto the
 * same crop.
 */
function findApplications(context: Context, farmId: string, fields: Stored<FieldRecord>[], treatment: Treatment) {
  const { store } = context;
  const { timeZone } = farmOf(context, farmId);
  const isThis = all([
    isOneOf('farmId', [farmId]),
    isOneOf('jobStatus', ['COMPLETED']),
    any([
      hasOneOf('treatments', [treatment.id], 'treatmentId'),
      hasOneOf('treatments', treatment.takenFromId ? [treatment.takenFromId] : [], 'takenFromId'),
    ]),
    hasOneOf(
      'fieldIds',
      fields.map(({ id }) => id),
    ),
  ]);
  const jobs = store
    .search(JOBS, isThis, [member('completedDate'), 'id'])
    .map((id) => keepFieldsOf(store, store.get(JOBS, id)!));
  return (field: Stored<FieldRecord>): Application[] =>
    jobs
      .filter(({ fieldIds }) => fieldIds.includes(field.id))
      .filter((job) => usesOn(store, job, field.id).some(isUseOf(treatment))) // or it was for another crop of the job
      .map((job) => ({
        job,
        day: dayAt(timeZone, job.completedDate!),
        rateIn: (unit) => rateOn(context, job, field, treatment, unit),
      }));
}

/** What the field really got for its area, also from a rate by water; of a field with several crops, its own one. */
export function rateOn(
  { store }: Context,
  job: Stored<JobRecord>,
  { id }: Stored<FieldRecord>,
  treatment: Registered,
  unit: ProductUnitEnum,
): number | null {
  const field = fieldsOfJob(store, job).find((one) => one.id === id)!;
  const uses = job.treatments!.filter(isUseOf(treatment));
  const products = consumptionOf(store, job, id).products.filter(({ product }) =>
    uses.some((use) => use.id === product.copyId),
  );
  const rates = products.map(({ amount, unit: measure, product }) => {
    const use = uses.find((one) => one.id === product.copyId)!;
    const land = landOf(store, job, use).find((one) => one.id === id);
    if (!land) return 0;
    return amount === null || measure === null
      ? null
      : convertRate((amount / land.areaSize) * 10_000, `${measure}_PER_HECTARE`, unit, field);
  });
  return rates.includes(null) ? null : rates.reduce<number>((sum, rate) => sum + rate!, 0);
}

const isInSeason = (context: Context, farmId: string) => {
  const { timeZone, seasonCutoffDate } = farmOf(context, farmId);
  const [first] = seasonOf(dayAt(timeZone), seasonCutoffDate);
  return ({ day }: Application) => day >= first;
};

/**
 * Of the limits that the label sets, the one that leaves least. A cause counts as often as it was treated. Farms call what
 * an official label names by words of their own: a job that names none of its causes counts for each of them.
 */
export function countApplications(label: LabelLimits, applications: Pick<Application, 'job'>[]) {
  const { maxApplicationsVegetation, maxApplicationsCategory, maxApplicationsCause } = label;
  const causeIds = label.causeIds ?? [];
  const treatedCauses = applications.flatMap(({ job }) => {
    const named = causeIds.filter((id) => job.causeIds?.includes(id));
    return named.length || !job.causeIds?.length ? named : causeIds;
  });
  const perCause = causeIds.map((id) => treatedCauses.filter((treated) => treated === id).length);
  const limits = [
    { allowed: maxApplicationsVegetation, actual: applications.length },
    { allowed: maxApplicationsCategory, actual: applications.length },
    { allowed: maxApplicationsCause, actual: Math.max(0, ...perCause) },
  ].flatMap(({ allowed, actual }) => (allowed ? { allowed, actual } : []));
  return limits.toSorted((a, b) => a.allowed - a.actual - (b.allowed - b.actual))[0];
}

/** How each field stands against the label: how often it was treated, and from when on it may be again. */
function readFieldAlerts(context: Context, farmId: string, treatmentId: string, fieldIds: string[]) {
  const treatment = findTreatment(context, farmId, treatmentId)?.treatment;
  if (!treatment) return { maxApplicationsAlerts: [], applicationIntervalAlerts: [] };
  const isThisSeason = isInSeason(context, farmId);
  const fields = fieldsOf({ farmId, fieldIds }, null, context);
  const applicationsOn = findApplications(context, farmId, fields, treatment);
  const standings = fields.map((one) => {
    const applications = applicationsOn(one);
    const interval = treatment.applicationInterval;
    const last = applications.at(-1);
    return {
      field: { fieldId: one.id, fieldName: one.name },
      limit: countApplications(treatment, applications.filter(isThisSeason)),
      nextDay: last && interval ? addDays(last.day, interval) : undefined,
    };
  });
  return {
    maxApplicationsAlerts: standings.flatMap(({ field, limit }) =>
      limit ? { ...field, allowedMaxApplications: limit.allowed, actualApplications: limit.actual } : [],
    ),
    applicationIntervalAlerts: standings.flatMap(({ field, nextDay }) =>
      nextDay ? { ...field, allowedApplicationDate: nextDay } : [],
    ),
  };
}

/** Both numbers are in the label's unit: else 2000 ml/ha would be more than 2 l/ha. */
function readApplicationAlert(context: Context, farmId: string, input: MaxVolumeAlertInput) {
  const { applicationRate, applicationRateUnit, fieldArea, leafWallArea, plantHeight } = input;
  const treatment = findTreatment(context, farmId, input.treatmentId)?.treatment;
  const unit = treatment?.maxVolumeUnit ?? treatment?.unit;
  if (!treatment?.maxVolume || !unit || !applicationRate || !applicationRateUnit) return null;
  const field: Measured = { areaSize: fieldArea ?? 10_000, leafWallArea, plantHeight };
  const rate = convertRate(applicationRate, applicationRateUnit, unit, field);
  if (rate === null || rate <= treatment.maxVolume) return null;
  return {
    allowedMaxVolume: treatment.maxVolume,
    allowedMaxVolumeUnit: unit,
    applicationRate: rate,
    applicationRateUnit: unit,
  };
}

/** The fields that would get more in this season than the label allows. */
function readSeasonAlerts(context: Context, farmId: string, fieldIds: string[], input: MaxVolumeAlertInput) {
  const treatment = findTreatment(context, farmId, input.treatmentId)?.treatment;
  const unit = treatment?.maxVolumePerSeasonUnit ?? treatment?.unit;
  const allowed = treatment?.maxVolumePerSeason;
  if (!allowed || !unit) return [];
  const isThisSeason = isInSeason(context, farmId);
  const fields = fieldsOf({ farmId, fieldIds }, null, context);
  const applicationsOn = findApplications(context, farmId, fields, treatment);
  return fields.flatMap((field) => {
    const { applicationRate, applicationRateUnit } = input;
    const applications = applicationsOn(field).filter(isThisSeason);
    const used = applications.reduce((sum, { rateIn }) => sum + (rateIn(unit) ?? 0), 0);
    const planned = applicationRateUnit ? convertRate(applicationRate ?? 0, applicationRateUnit, unit, field) : 0;
    const accumulatedVolume = Number(used.toPrecision(12));
    if (Number((used + (planned ?? 0)).toPrecision(12)) <= allowed) return [];
    return {
      fieldId: field.id,
      fieldName: field.name,
      allowedMaxVolume: allowed,
      allowedMaxVolumeUnit: unit,
      accumulatedVolume,
      accumulatedVolumeUnit: unit,
    };
  });
}

export const labelAlerts: Resolvers = {
  Query: {
    getProductFieldAlerts: (_, { locationId, treatmentId, fieldIds }, context) =>
      readFieldAlerts(context, locationId, treatmentId, fieldIds),
    getMaxVolumePerApplicationAlert: (_, { locationId, input }, context) =>
      readApplicationAlert(context, locationId, input),
    getMaxVolumePerSeasonAlert: (_, { locationId, fieldIds, input }, context) =>
      readSeasonAlerts(context, locationId, fieldIds, input),
  },
};
