import type * as Api from '@/core/graphql/api';
import { JobTypeEnum } from '@/core/schema/enums';
import type { Translate } from '@/i18n';
import { isTruthy } from '@/lib/values';
import type { useConsumptionValueFormatter } from './consumption';

type ListedJob = Api.JobListFragment;
type Consumption = NonNullable<ListedJob['jobConsumption']>;
type Product = NonNullable<Consumption['useFixedUnits']>['products'][number];

type Writer = {
  t: Translate;
  formatValue: ReturnType<typeof useConsumptionValueFormatter>['formatValue'];
  /** For the list of one field, which says whose jobs these are */
  skipFields?: boolean;
};
type Line = (job: ListedJob, writer: Writer) => string | null | undefined;

const causes: Line = ({ jobCauses }, { t }) => jobCauses?.map(({ name }) => name).join(' / ') || t('jobs.list.noCause');

const writeProducts = (products: readonly Product[] | undefined, { t, formatValue }: Writer) =>
  products?.map(({ product, amount, unit }) => `${product.name} (${formatValue(amount, unit)})`).join(' / ') ||
  t('jobs.list.noProducts');

const products: Line = ({ jobConsumption }, writer) => writeProducts(jobConsumption?.useFixedUnits?.products, writer);

/** Each product once, with what all zones take of it */
function sumProducts(entries: readonly Product[]): Product[] {
  const sums = new Map<string, Product>();
  for (const entry of entries) {
    const sum = sums.get(entry.product.id);
    sums.set(entry.product.id, sum ? { ...sum, amount: (sum.amount ?? 0) + (entry.amount ?? 0) } : entry);
  }
  return [...sums.values()];
}

const productsOfZones: Line = ({ jobIrrigationZones }, writer) => {
  const zones = jobIrrigationZones ?? [];
  return writeProducts(sumProducts(zones.flatMap((zone) => zone.consumption?.useFixedUnits?.products ?? [])), writer);
};

const fields: Line = (job, { skipFields }) => {
  if (skipFields) return null;
  const names = job.fields?.map(({ name, varieties }) => {
    const grown = varieties?.map((variety) => variety.name?.trim()).join(', ');
    return `${name?.trim() ?? ''}${grown ? ` (${grown})` : ''}`;
  });
  return names?.join(', ');
};

const points: Line = ({ multiLocationJobType }, { t }) =>
  multiLocationJobType && `${t('jobs.jobSummary.locations')}: ${multiLocationJobType.jobPoints?.length ?? 0}`;

const LINES: Record<JobTypeEnum, Line[]> = {
  [JobTypeEnum.Spraying]: [causes, products],
  [JobTypeEnum.Fertilizer]: [products],
  [JobTypeEnum.Fertigate]: [products],
  [JobTypeEnum.IrrigateFertigate]: [productsOfZones],
  [JobTypeEnum.Harvest]: [fields],
  [JobTypeEnum.SowPlant]: [fields],
  [JobTypeEnum.MultiLocation]: [points],
  [JobTypeEnum.Custom]: [({ customJobType }) => customJobType?.name, ({ equipment }) => equipment?.name],
};

/** What a job's card says below its day */
export const getCardLines = (job: ListedJob, writer: Writer): string[] =>
  LINES[job.jobType].map((write) => write(job, writer)).filter(isTruthy);
