import type { Context } from '../../context';
import type { ConsumptionUnitsInput, JobInput, Resolvers } from '../../schema/types';
import type { Store, Stored } from '../../store/store';
import { litersOf } from '../irrigation/water';
import { computeConsumption, type Consumption } from '../tankMix';
import { EQUIPMENT } from '../equipment';
import { categoryOf } from '../fields/categories';
import { fieldsOf } from '../fields/fields';
import { fieldsOfJob, type FieldOfJob } from './fields';
import { readTreatment } from './input';
import type { JobRecord, JobTreatmentRecord } from './records';
import { isSeveral, partOf, partsFor, shareFor, shareIn } from './uses';
import { PRODUCTS, type ProductRecord } from '../products/records';
import { zonesOfJob } from './zones';

/** `copyId` names the copy that a saved job has of a product, `cropId` its crop where the job has it more than once. */
type UsedProduct = JobTreatmentRecord['product'] & { copyId?: string; cropId?: string | null };
type JobConsumption = Consumption<UsedProduct>;

/** Where products go together: the fields of a job, or what a zone covers of them, with the water that goes there. */
type Place = { fields: FieldOfJob[]; water?: number | null };

function consumptionAt(job: JobRecord, land: FieldOfJob[], place: Place): JobConsumption {
  const { treatments = [] } = job;
  const isFor = (use: JobTreatmentRecord) =>
    isSeveral(use, treatments) ? partsFor(place.fields, shareIn(job, use, land)) : undefined;
  return computeConsumption({
    jobType: job.jobType,
    treatments: treatments.map((use) => ({
      product: { ...use.product, copyId: use.id, cropId: isSeveral(use, treatments) ? use.categoryId : null },
      amount: use.amount,
      unit: use.unit,
      fields: isFor(use),
    })),
    machine: job.jobType === 'IRRIGATE_FERTIGATE' ? null : job.equipment,
    waterPercentage: job.adjustedWaterPercentage,
    ...place,
  });
}

/** What a job uses up, or of that only what one of its fields gets. */
export function consumptionOf(store: Store, job: JobRecord, fieldId?: string): JobConsumption {
  const fields = fieldsOfJob(store, job);
  if (job.jobType !== 'IRRIGATE_FERTIGATE')
    return consumptionAt(job, fields, { fields: fieldId ? fields.filter(({ id }) => id === fieldId) : fields });
  const nowhere: Place = { fields: [], water: 0 };
  const places = zonesOfJob(store, job).map((zone) => placeIn(zone, fields, fieldId ? [fieldId] : []));
  return [nowhere, ...places].map((place) => consumptionAt(job, fields, place)).reduce(add);
}

const addAmounts = <Total extends { amount: number | null }>(a: Total, b: Total): Total => ({
  ...a,
  amount: a.amount === null || b.amount === null ? null : a.amount + b.amount,
});

const add = (a: JobConsumption, b: JobConsumption): JobConsumption => ({
  products: a.products.map((total, index) => addAmounts(total, b.products[index])),
  water: a.water && b.water && addAmounts(a.water, b.water),
});

type ZoneOfJob = ReturnType<typeof zonesOfJob>[number];

/** What lies of these fields in a zone, or of all: each with its part of the land, the plants, the leaves and the water */
function placeIn({ state, duration }: ZoneOfJob, fields: FieldOfJob[], fieldIds: readonly string[] = []): Place {
  const covered = state.covers.flatMap(({ fieldId: id, share }) => {
    const field = fields.find((one) => one.id === id);
    return field ? partOf(field, share) : [];
  });
  const liters = litersOf(state.valve, duration);
  if (!fieldIds.length) return { fields: covered, water: liters };
  const own = covered.filter(({ id }) => fieldIds.includes(id));
  const part = own.length ? areaOf(own) / areaOf(covered) : 0;
  return { fields: own, water: liters && liters * part };
}

/** What each zone of an irrigation job gets, or some fields in it, and what lies of them there */
export function consumptionByZone(store: Store, job: JobRecord, fieldIds?: readonly string[]) {
  const fields = fieldsOfJob(store, job);
  return zonesOfJob(store, job).map((zone) => {
    const place = placeIn(zone, fields, fieldIds);
    return { ...zone, fields: place.fields, consumption: consumptionAt(job, fields, place) };
  });
}

const areaOf = (fields: FieldOfJob[]) => fields.reduce((sum, { areaSize }) => sum + areaSize, 0);

/** What a job that is being written would use up. Its machine may be half chosen, and its fields may be gone. */
function consumptionOfInput(context: Context, farmId: string, input: JobInput): JobConsumption {
  const { jobType, treatments, fields, equipment, adjustedWaterPercentage } = input;
  const machine = context.store.get(EQUIPMENT, equipment?.equipmentId);
  const ownMachine = machine?.farmId === farmId ? machine : undefined;
  const uses = (treatments ?? []).map((one) => readTreatment(context, farmId, one));
  const land = fieldsOf({ farmId, fieldIds: fields }, null, context);
  return computeConsumption({
    jobType,
    treatments: uses.map((use) => ({
      ...use,
      product: { ...use.product, cropId: isSeveral(use, uses) ? use.categoryId : null },
      fields: isSeveral(use, uses) ? partsFor(land, shareFor(use, uses)) : land,
    })),
    fields: land,
    machine: equipment && {
      rate: equipment.rate ?? ownMachine?.rate,
      tankSize: equipment.tankSize ?? ownMachine?.tankSize,
    },
    waterPercentage: adjustedWaterPercentage,
  });
}

/** Whoever asks for cubic metres gets litres in these. */
function convert({ products, water }: JobConsumption, { volume }: ConsumptionUnitsInput): JobConsumption {
  if (volume !== 'CUBIC_METER') return { products, water };
  const toCubicMeters = <Total extends NonNullable<JobConsumption['water']>>(total: Total): Total => {
    const divide = (liters: number | null) => liters && liters / 1000;
    if (total.unit !== 'LITER') return total;
    const { amount, tank, lastTank } = total;
    return { ...total, unit: volume, amount: divide(amount), tank: divide(tank), lastTank: divide(lastTank) };
  };
  return { products: products.map(toCubicMeters), water: water && toCubicMeters(water) };
}

export const jobConsumption: Resolvers = {
  Query: {
    computeJobConsumption: (_, { locationId, input }, context) => consumptionOfInput(context, locationId, input),
  },
  Job: {
    jobConsumption: (job, _, { store }) => consumptionOf(store, job),
    jobIrrigationZones: (job, _, { store }) =>
      job.irrigationZones
        ? consumptionByZone(store, job).map(({ shown, ...zone }) => ({ ...zone, irrigationZone: shown }))
        : null,
  },
  JobConsumption: {
    useFixedUnits: (consumption: JobConsumption, { units }) => convert(consumption, units),
  },
  JobConsumptionProduct: {
    // A job names what was used, whatever the farm's product is called by now. A copy with the id of the product would
    // rename that in the app.
    varietyCategory: ({ product: { cropId } }: JobConsumption['products'][number]) =>
      cropId ? categoryOf(cropId) : null,
    product({ product }: JobConsumption['products'][number], _, { store }) {
      const present = store.get(PRODUCTS, product.id);
      const copy = { ...product, id: product.copyId ?? product.id };
      return present?.name === product.name ? present : (copy as Stored<ProductRecord>);
    },
  },
};
