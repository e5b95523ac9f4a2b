import type * as Api from '@/core/graphql/api';
import type { TextKey, Translate } from '@/i18n';
import { formatHours } from '@/lib/dates';
import { inputToNumber, separateAmount } from '@/lib/numbers';
import { isTruthy } from '@/lib/values';

/** One thing that the record of the work will say: a product at its rate, the water, a field */
type Line = {
  id: string;
  name: string;
  amount?: number;
  unit?: TextKey;
  /** For how long a zone is watered */
  seconds?: number;
  /** He needs it where he has to write the record himself; nobody has to hear that it has changed. */
  isAside?: true;
};

/** What a driver works by. It goes with what he presses, and so tells later what his device had shown. */
export type Plan = readonly Line[];

type Planned = Pick<
  Api.JobFragment,
  'treatments' | 'equipment' | 'adjustedWaterPercentage' | 'sowPlant' | 'fields' | 'multiLocationJobType'
> &
  Partial<Api.JobIrrigationZonesFragment>;

function getMachine({ equipment, adjustedWaterPercentage }: Planned): Line | undefined {
  const { value, unit } = equipment?.rate ?? {};
  const amount = (inputToNumber(value) * (adjustedWaterPercentage ?? 100)) / 100;
  if (!equipment) return undefined;
  const machine = { id: 'machine', name: equipment.name ?? '' };
  return amount && unit ? { ...machine, amount, unit: `equipmentUnitsShort.${unit}` } : { ...machine, isAside: true };
}

/** What grows beside it stays as it was, and others may change it meanwhile: nobody has sown that. */
const getVarieties = ({ sowPlant }: Planned): Line[] =>
  (sowPlant?.varieties ?? []).map(({ id, name }) => ({
    id: `sown ${name}`,
    name,
    ...(!sowPlant!.newVarietyIds.includes(id) && { isAside: true }),
  }));

function getSeed({ sowPlant }: Planned): Line | undefined {
  const { name, amount, unit } = sowPlant?.seed ?? {};
  return amount && unit
    ? { id: 'seed', name: name ?? '', amount, unit: `jobs.sowPlant.units.${unit}`, isAside: true }
    : undefined;
}

/** Places that are marked on the way bring their fields along. */
export const getPlan = (job: Planned): Plan =>
  [
    ...(job.treatments ?? []).map(({ originalProduct, amount, unit }) => ({
      id: originalProduct?.id ?? '',
      name: originalProduct?.name ?? '',
      amount: amount ?? 0,
      ...(unit && { unit: `apiConstants.productUnits.${unit}` as const }),
    })),
    getMachine(job),
    ...(job.jobIrrigationZones ?? []).map(({ irrigationZone, duration }) => ({
      id: `watered ${irrigationZone?.name}`, // one that is deleted has another id
      name: irrigationZone?.name ?? '',
      seconds: duration ?? 0,
    })),
    ...getVarieties(job),
    getSeed(job),
    ...(job.fields ?? []).map(({ id, name }) => ({
      id,
      name: name ?? '',
      ...(job.multiLocationJobType && { isAside: true as const }),
    })),
  ].filter(isTruthy);

const isSame = (a: Line, b: Line) =>
  a.id === b.id && a.amount === b.amount && a.unit === b.unit && a.seconds === b.seconds;
const leaveOut = (plan: Plan, other: Plan) =>
  plan.filter((line) => !line.isAside && !other.some((one) => isSame(line, one)));

/** The plan of somebody who has changed the job himself since. What others have changed stays out of it: he may not know. */
export function followChange(plan: Plan, before: Planned, after: Planned): Plan {
  const [was, now] = [getPlan(before), getPlan(after)];
  const isIn = (plan: Plan, line: Line) => plan.some((one) => JSON.stringify(one) === JSON.stringify(line));
  const lines = [...was.filter((line) => !isIn(now, line)), ...now.filter((line) => !isIn(was, line))];
  const changed = lines.map(({ id }) => id); // also what is aside: he may have to write the record himself
  return [...plan.filter(({ id }) => !changed.includes(id)), ...now.filter(({ id }) => changed.includes(id))];
}

function writeAmount({ amount, unit, seconds }: Line, t: Translate): string {
  if (seconds !== undefined)
    return t('jobs.irrigationJobZonesDuration.durationInHours', { duration: formatHours(seconds) });
  return amount === undefined ? '' : [separateAmount(amount), unit && t(unit)].filter(isTruthy).join(' ');
}

/** Each thing for itself: "Sulfur 80 (4 kg/ha)", "Eplehagen" */
export const writePlan = (lines: Plan, t: Translate): string[] =>
  lines.map((line) => {
    const [name, amount] = [line.name, writeAmount(line, t)];
    return name && amount ? `${name} (${amount})` : name || amount;
  });

/**
 * What the record tells now in place of what was done, and what to do about it. Nothing where both are the same: names and
 * machines may change.
 */
export function writePlanChange(had: Plan, job: Planned, advice: TextKey, t: Translate): string | undefined {
  const now = getPlan(job);
  const [gone, come] = [leaveOut(had, now), leaveOut(now, had)];
  if (gone.length + come.length === 0) return undefined;
  const write = (lines: Plan) => writePlan(lines, t).join(', ') || '–';
  const message = t('jobs.planChange.message', { had: write(gone), now: write(come) });
  return `${message}\n\n${t(advice)}`;
}
