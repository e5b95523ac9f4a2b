import type { Context } from '../../context';
import type { ConsumptionUnitsInput, JobInput, Resolvers } from '../../schema/types';
import type { Store, Stored } from '../../store/store';
import { computeConsumption, type Consumption } from '../tankMix';
import { EQUIPMENT } from '../equipment';
import { fieldsOf } from '../fields/fields';
import { fieldsOfJob } from './fields';
import { readTreatment } from './input';
import type { JobRecord, JobTreatmentRecord } from './records';
import { PRODUCTS, type ProductRecord } from '../products/records';

/** `copyId` names the copy that a saved job has of a product. */
type UsedProduct = JobTreatmentRecord['product'] & { copyId?: string };
type JobConsumption = Consumption<UsedProduct>;

export const consumptionOf = (store: Store, job: JobRecord): JobConsumption =>
  computeConsumption({
    jobType: job.jobType,
    treatments: (job.treatments ?? []).map(({ id, product, amount, unit }) => ({
      product: { ...product, copyId: id },
      amount,
      unit,
    })),
    fields: fieldsOfJob(store, job),
    machine: job.equipment,
    waterPercentage: job.adjustedWaterPercentage,
  });

/** What a job that is being written would use up. Its machine may be half chosen, and its fields may be gone. */
function consumptionOfInput(context: Context, farmId: string, input: JobInput): JobConsumption {
  const { jobType, treatments, fields, equipment, adjustedWaterPercentage } = input;
  const machine = context.store.get(EQUIPMENT, equipment?.equipmentId);
  const ownMachine = machine?.farmId === farmId ? machine : undefined;
  return computeConsumption({
    jobType,
    treatments: (treatments ?? []).map((one) => readTreatment(context, farmId, one)),
    fields: fieldsOf({ farmId, fieldIds: fields }, null, context),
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
  },
  JobConsumption: {
    useFixedUnits: (consumption: JobConsumption, { units }) => convert(consumption, units),
  },
  JobConsumptionProduct: {
    // A job names what was used, whatever the farm's product is called by now. A copy with the id of the product would
    // rename that in the app.
    product({ product }: JobConsumption['products'][number], _, { store }) {
      const present = store.get(PRODUCTS, product.id);
      const copy = { ...product, id: product.copyId ?? product.id };
      return present?.name === product.name ? present : (copy as Stored<ProductRecord>);
    },
  },
};
