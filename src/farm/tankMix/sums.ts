import type * as Api from '@/core/graphql/api';
import { ConsumptionUnit } from '@/core/schema/enums';

/** What the server computes for a job: water and products for all of it, for one full tank and for the last one */
export type JobConsumption = Api.ComputeJobConsumptionQuery['computeJobConsumption'];
type Mix = NonNullable<JobConsumption>['useFixedUnits'];
type Portion = 'amount' | 'tank' | 'lastTank';

/** A litre and a kilogram fill a tank alike, a cubic metre is a thousand of them. What is counted fills none. */
const FILLS: Record<ConsumptionUnit, number> = {
  [ConsumptionUnit.Kilogram]: 1,
  [ConsumptionUnit.Liter]: 1,
  [ConsumptionUnit.CubicMeter]: 1000,
  [ConsumptionUnit.Pieces]: 0,
};

const getEntries = (mix: Mix | undefined) => [...(mix?.water ? [mix.water] : []), ...(mix?.products ?? [])];

/** Litres with water, otherwise what the first product that fills a tank is measured in. Null: there is none. */
function getUnit(mix: Mix | undefined): ConsumptionUnit | null {
  const [first] = getEntries(mix).filter(({ unit }) => unit && FILLS[unit]);
  if (first) return first.unit === ConsumptionUnit.Kilogram ? first.unit : ConsumptionUnit.Liter;
  return getEntries(mix).length > 0 ? null : ConsumptionUnit.Liter;
}

/** Everything that goes into the tank, taken together. What is not known of any of it is not known of the whole. */
export function sumUp(consumption: JobConsumption | undefined) {
  const mix = consumption?.useFixedUnits;
  const entries = getEntries(mix);
  const sum = (portion: Portion) => {
    const isUnknown = entries.length > 0 && entries.every((entry) => entry[portion] === null);
    return isUnknown
      ? null
      : entries.reduce((total, { [portion]: value, unit }) => total + (value ?? 0) * (unit ? FILLS[unit] : 0), 0);
  };
  return { amount: sum('amount'), tank: sum('tank'), lastTank: sum('lastTank'), unit: getUnit(mix) };
}

/** Three tanks of 300.4 l hold 901.2 l, whatever computers make of the last digit. */
const NOISE = 1e-6;

/** Undefined as long as nobody knows what goes into a tank. */
export function countTanks({ amount, tank }: { amount: number | null; tank: number | null }): number | undefined {
  return amount && tank ? Math.max(1, Math.ceil(amount / tank - NOISE)) : undefined;
}
