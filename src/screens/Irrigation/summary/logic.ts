import { format } from 'date-fns/format';
import type { Job } from '@/farm/jobs/data';
import {
  dateFromApiFormat,
  dateToApiFormat,
  dayFromApiFormat,
  dayToApiFormat,
  DISPLAY_DATE_FORMAT,
  getNoon,
} from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';

type Zone = NonNullable<Job['jobIrrigationZones']>[number];
type Used = NonNullable<NonNullable<Zone['consumption']>['useFixedUnits']>['products'][number];
type Treatment = NonNullable<Job['treatments']>[number];

/** Litres in all zones */
export const sumWater = (zones: readonly Pick<Zone, 'consumption'>[]): number =>
  zones.reduce((sum, { consumption }) => sum + (consumption?.useFixedUnits?.water?.amount ?? 0), 0);

/**
 * What all zones take of a product; nothing where that can't be known. A product that is called otherwise by now goes by
 * the name that the job has for it, and by the id of the job's own copy.
 */
export function sumProduct({ id, originalProduct }: Treatment, zones: readonly Pick<Zone, 'consumption'>[]) {
  const isIt = ({ product }: Used) => product.id === originalProduct?.id || product.id === id;
  const used = zones.flatMap(({ consumption }) => consumption?.useFixedUnits?.products.filter(isIt) ?? []);
  const isKnown = used.every(({ amount }) => amount !== null);
  return {
    amount: isKnown ? used.reduce((sum, { amount }) => sum + amount!, 0) : null,
    unit: used.find(({ unit }) => unit)?.unit,
  };
}

/** The day on which it was done, or for which it is planned */
export const getJobDay = ({ completedDate, dueDate }: Pick<Job, 'completedDate' | 'dueDate'>): Date | undefined =>
  completedDate ? dateFromApiFormat(completedDate) : dueDate ? dayFromApiFormat(dueDate) : undefined;

export const formatJobDay = (job: Pick<Job, 'completedDate' | 'dueDate'>): string => {
  const day = getJobDay(job);
  return day ? format(day, getDayFormat(DISPLAY_DATE_FORMAT)) : '';
};

/** Work that is ticked off was done on the day that was planned; ahead of it, today. */
export function getCompletedDate(dueDate: string | null | undefined, now: Date): string {
  const today = dayToApiFormat(now);
  return dateToApiFormat(getNoon(dueDate && dueDate < today ? dueDate : today));
}
