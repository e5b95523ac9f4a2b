import type * as Api from '@/core/graphql/api';
import type { TextKey, Translate } from '@/i18n';
import { inputToNumber, separateAmount } from '@/lib/numbers';
import { isTruthy } from '@/lib/values';

/** One thing that the record of the work will say: a product at its rate, the water, a field */
type Line = { id: string; name: string; amount?: number; unit?: TextKey };

/** What a driver works by. It goes with what he presses, and so tells later what his device had shown. */
export type Plan = readonly Line[];

type Planned = Pick<
  Api.JobFragment,
  'treatments' | 'equipment' | 'adjustedWaterPercentage' | 'sowPlant' | 'fields' | 'multiLocationJobType'
>;

function getMachine({ equipment, adjustedWaterPercentage }: Planned): Line | undefined {
  const { value, unit } = equipment?.rate ?? {};
  const amount = (inputToNumber(value) * (adjustedWaterPercentage ?? 100)) / 100;
  return equipment && amount && unit
    ? { id: 'machine', name: equipment.name ?? '', amount, unit: `equipmentUnitsShort.${unit}` }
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
    ...(job.sowPlant?.varieties ?? []).map(({ name }) => ({ id: `sown ${name}`, name: name ?? '' })),
    ...((!job.multiLocationJobType && job.fields) || []).map(({ id, name }) => ({ id, name: name ?? '' })),
  ].filter(isTruthy);

const isSame = (a: Line, b: Line) => a.id === b.id && a.amount === b.amount && a.unit === b.unit;
const leaveOut = (plan: Plan, other: Plan) => plan.filter((line) => !other.some((one) => isSame(line, one)));

/** "Sulfur 80 (4 kg/ha), Eplehagen" */
const write = (lines: Plan, t: Translate): string =>
  lines
    .map(({ name, amount, unit }) =>
      amount === undefined ? name : `${name} (${[separateAmount(amount), unit && t(unit)].filter(isTruthy).join(' ')})`,
    )
    .join(', ') || '–';

/**
 * What the record tells now in place of what was done, and who can correct it. Nothing where both are the same: names and
 * machines may change.
 */
export function writePlanChange(had: Plan, job: Planned, canEditJob: boolean, t: Translate): string | undefined {
  const now = getPlan(job);
  const [gone, come] = [leaveOut(had, now), leaveOut(now, had)];
  if (gone.length + come.length === 0) return undefined;
  const message = t('jobs.planChange.message', { had: write(gone, t), now: write(come, t) });
  return `${message}\n\n${t(canEditJob ? 'jobs.planChange.correct' : 'jobs.planChange.tellOffice')}`;
}
