import { addDays } from 'date-fns/addDays';
import { endOfDay } from 'date-fns/endOfDay';
import { startOfYear } from 'date-fns/startOfYear';
import type * as Api from '@/core/graphql/api';
import { JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { dayToApiFormat, endOfDayHelper, parseDateText, startOfDayHelper } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';

export const REPORT_TYPES = ['SPRAYING', 'FERTILIZER', 'YIELD', 'PRODUCT_INVENTORY'] as const;
export type ReportType = (typeof REPORT_TYPES)[number];

/** What was chosen for a report. An empty list means all, and so does one that is missing. */
export type ReportValues = {
  /** Days such as "2024-05-06", or moments */
  dateFrom: string;
  dateTo: string;
  fields?: { id: string; name: string }[];
  products?: string[];
  varieties?: string[];
  /** Ratings */
  quality?: number[];
};

/** Whoever ticks every field wants all work: also what was done on fields that the farm has no more. */
export function toReportFields(
  chosen: readonly { id: string; name: string }[],
  fieldIds: readonly string[],
): ReportValues['fields'] {
  const isAll = fieldIds.length > 0 && fieldIds.every((id) => chosen.some((field) => field.id === id));
  return isAll ? [] : chosen.map(({ id, name }) => ({ id, name }));
}

/** Work on the fields, which the app counts before it asks for the report */
export const isWorkReport = (type: ReportType): type is 'SPRAYING' | 'FERTILIZER' =>
  type === 'SPRAYING' || type === 'FERTILIZER';

/** Today and tomorrow */
export function getNewValues(): ReportValues {
  const today = getNow();
  return { dateFrom: startOfDayHelper(today)!, dateTo: endOfDayHelper(addDays(today, 1))! };
}

/** Ready to be sent: the year until today */
export const REPORT_TEMPLATES: ReportType[] = ['PRODUCT_INVENTORY', 'SPRAYING', 'FERTILIZER'];

export function getTemplateValues(): ReportValues {
  const today = getNow();
  return { dateFrom: dayToApiFormat(startOfYear(today)), dateTo: dayToApiFormat(today) };
}

// ---------------------------------------------------------------- what the server wants

const isDay = (text: string) => /^\d{4}-\d\d-\d\d$/.test(text);
const toInstant = (date: Date) => new Date(date.getTime()).toISOString();

/** Both days belong to the period, as long as they last on the farm. */
const getPeriod = ({ dateFrom, dateTo }: ReportValues) => {
  const end = parseDateText(dateTo);
  return { dateFrom: toInstant(parseDateText(dateFrom)), dateTo: toInstant(isDay(dateTo) ? endOfDay(end) : end) };
};

const getIds = (fields: ReportValues['fields'] = []) => fields.map(({ id }) => id);

export const makeWorkReportInput = (values: ReportValues) => ({
  ...getPeriod(values),
  fields: getIds(values.fields),
  breakdown: 'FIELD' as const,
});

export const makeInventoryReportInput = (values: ReportValues): Api.ProductInventoryReportInput => ({
  ...getPeriod(values),
  products: values.products ?? [],
});

export const makeHarvestReportInput = (values: ReportValues): Api.HarvestReportInput => ({
  ...getPeriod(values),
  quality: values.quality ?? [],
  fields: getIds(values.fields),
  varieties: values.varieties ?? [],
});

const JOB_TYPES = {
  SPRAYING: [JobTypeEnum.Spraying],
  FERTILIZER: [JobTypeEnum.IrrigateFertigate, JobTypeEnum.Fertilizer],
};

/** The jobs that a report covers */
export function makeJobFilterForReport(type: keyof typeof JOB_TYPES, values: ReportValues): Api.JobFilterInput {
  const { dateFrom, dateTo } = getPeriod(values);
  return {
    jobStatuses: [JobStatusEnum.Completed, JobStatusEnum.InProgress, JobStatusEnum.Paused],
    jobTypes: JOB_TYPES[type],
    fieldIds: getIds(values.fields),
    workedFrom: dateFrom,
    workedTo: dateTo,
  };
}

// ---------------------------------------------------------------- choices for a yield report

type HarvestedVariety = { variety: string | null; fields: readonly { id: string }[] | null };

/** The varieties harvested on these fields, by the newest harvest, each with the fields that it came from */
export function getHarvestedVarieties(
  harvests: readonly HarvestedVariety[],
  fieldIds: readonly string[],
): Map<string, Set<string>> {
  const varieties = new Map<string, Set<string>>();
  for (const { variety, fields } of harvests)
    for (const { id } of fields ?? [])
      if (variety && fieldIds.includes(id)) varieties.set(variety, (varieties.get(variety) ?? new Set()).add(id));
  return varieties;
}
