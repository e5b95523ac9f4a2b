import type { Context } from '../../context';
import { dayAt, timeAt } from '../../days';
import type { FertilizerElementEnum, JobTypeEnum, SprayReportInput } from '../../schema/types';
import type { Store, Stored } from '../../store/store';
import { causesOf } from '../causes';
import type { FarmRecord } from '../farms';
import { categoryOf } from '../fields/categories';
import { cropName } from '../fields/crops';
import type { FieldRecord } from '../fields/fields';
import { growthStageOf } from '../fields/growthStages';
import { consumptionByZone, consumptionOf } from '../jobs/consumption';
import { fieldsOfJob, type FieldOfJob } from '../jobs/fields';
import { findJobs } from '../jobs/jobs';
import { JOBS, type JobRecord, type JobTreatmentRecord } from '../jobs/records';
import { isFor, isSeveral, partsFor, shareIn } from '../jobs/uses';
import { justificationsOf } from '../justifications';
import { findWorker } from '../people/accounts';
import { weighIngredient } from '../products/contents';
import type { Consumption } from '../tankMix';
import { tableOf, type Cell, type Column, type Table } from './table';
import { type Texts, unitNamesIn } from './texts';
import { type AreaScale, areaIn, measure, SCALES, symbolOfRate, totalIn } from './units';
import { writeUnit } from './write';

/** What a field, or an irrigation zone, got of a product in a job; without a product where the job has none */
interface Line {
  job: Stored<JobRecord>;
  place: string;
  /** What lies there, with the size that was treated */
  fields: FieldOfJob[];
  /** Of the whole tank, told once: with its first product */
  water?: Consumption<unknown>['water'];
  use?: JobTreatmentRecord;
  got?: Consumption<unknown>['products'][number];
}

const JOB_TYPES: Record<'SPRAYING' | 'FERTILIZER', JobTypeEnum[]> = {
  SPRAYING: ['SPRAYING'],
  FERTILIZER: ['IRRIGATE_FERTIGATE', 'FERTILIZER'],
};

/** The jobs that the app counts before it asks for the report, in the order in which the work was done */
function jobsFor(context: Context, farm: Stored<FarmRecord>, type: keyof typeof JOB_TYPES, input: SprayReportInput) {
  const { dateFrom, dateTo, fields, categoryIds } = input;
  const ids = findJobs(context, farm.id, {
    jobStatuses: ['COMPLETED', 'IN_PROGRESS', 'PAUSED'],
    jobTypes: JOB_TYPES[type],
    fieldIds: fields,
    fieldCategoryIds: categoryIds,
    workedFrom: dateFrom,
    workedTo: dateTo,
  });
  const startOf = ({ startDate, completedDate, dueDate }: JobRecord) => startDate ?? completedDate ?? dueDate ?? '';
  return ids.map((id) => context.store.get(JOBS, id)!).toSorted((a, b) => (startOf(a) < startOf(b) ? -1 : 1));
}

function linesOf(store: Store, job: Stored<JobRecord>, fieldIds: string[]): Line[] {
  const isAsked = ({ id }: FieldOfJob) => !fieldIds.length || fieldIds.includes(id);
  const land = fieldsOfJob(store, job);
  const places =
    job.jobType === 'IRRIGATE_FERTIGATE'
      ? consumptionByZone(store, job, fieldIds).map(({ state, fields, consumption }) => ({
          name: state.name,
          fields,
          consumption,
        }))
      : land.map((field) => ({
          name: field.name,
          fields: [field],
          consumption: consumptionOf(store, job, field.id),
        }));
  // Of two uses of one product each has its own land.
  const getLand = (use: JobTreatmentRecord, fields: FieldOfJob[]) =>
    isSeveral(use, job.treatments!) ? partsFor(fields, shareIn(job, use, land)) : fields;
  return places
    .filter(({ fields }) => !fieldIds.length || fields.some(isAsked))
    .flatMap(({ name, fields, consumption: { products, water } }): Line[] => {
      const place = { job, place: name, fields, water };
      const lines = (job.treatments ?? []).flatMap((use, index) => {
        const own = getLand(use, fields);
        return fields.length && !own.length ? [] : { ...place, fields: own, use, got: products[index] };
      });
      return lines.length ? lines.map((line, index) => (index ? { ...line, water: undefined } : line)) : [place];
    });
}

// ---------------------------------------------------------------- what is said of them

const listed = (texts: (string | null | undefined)[]) => [...new Set(texts.filter(Boolean))].join(', ');

const cropsOf = ({ fields, use }: Line) => {
  const growing = fields.flatMap(({ varieties }) => varieties.map(({ categoryId }) => categoryId));
  const own = growing.filter((id) => use && isFor(use, id));
  return [...new Set(own.length ? own : growing)].map(categoryOf);
};

const stageOf = (line: Line) =>
  listed(
    cropsOf(line).map(({ id }) => {
      const stage = line.job.bbchStages?.find(({ categoryId }) => categoryId === id);
      return stage && String(growthStageOf(stage.bbchStageId)?.bbchCode ?? '');
    }),
  );

const nameOf = (person: { firstName?: string | null; lastName?: string | null } | null | undefined) =>
  [person?.firstName, person?.lastName].filter(Boolean).join(' ');

/** Whoever was called somehow when the work was done is called so here. */
const workerOf = (store: Store, { worker, assignedAccountId }: JobRecord) =>
  nameOf(worker) || nameOf(findWorker(store, assignedAccountId)) || findWorker(store, assignedAccountId)?.email;

const areaOf = ({ fields }: Line) => fields.reduce((sum, { areaSize }) => sum + areaSize, 0);

const SYMBOLS: Record<FertilizerElementEnum, string> = {
  NITROGEN: 'N',
  PHOSPHATE: 'P',
  POTASSIUM: 'K',
  BORO: 'B',
  CALCIUM: 'Ca',
  COBALT: 'Co',
  COPPER: 'Cu',
  IRON: 'Fe',
  MAGNESIUM: 'Mg',
  MANGANESE: 'Mn',
  MOLYBDENUM: 'Mo',
  SULFUR: 'S',
  ZINC: 'Zn',
  CADMIUM: 'Cd',
  LEAD: 'Pb',
  MERCURY: 'Hg',
  NICKEL: 'Ni',
  TOTAL_CHROMIUM: 'Cr',
};

/** What each hectare or acre got; nothing where the label or the amount doesn't tell */
function nutrientOf(element: FertilizerElementEnum, line: Line, { unit, kilograms, squareMeters }: AreaScale): Cell {
  const found = line.use?.ingredients?.filter(({ fertilizerElement }) => fertilizerElement === element) ?? [];
  const weights = found.map((ingredient) => line.got && weighIngredient(ingredient, line.got));
  const area = areaOf(line) / squareMeters;
  if (!weights.length || !area || weights.some((weight) => weight == null)) return null;
  const weight = weights.reduce<number>((sum, one) => sum + one!, 0);
  return { amount: weight / kilograms / area, unit, label: SYMBOLS[element] };
}

type Part = Column<Line>['parts'][number];

/** Sprayings or fertilizings: a line for each job, field and product */
export function tableOfWork(
  context: Context,
  farm: Stored<FarmRecord>,
  type: keyof typeof JOB_TYPES,
  input: SprayReportInput,
  texts: Texts,
  locale: string | null | undefined,
): Table {
  const { store } = context;
  const isSpraying = type === 'SPRAYING';
  const isSpanish = farm.type === 'SIEX';
  const scales = SCALES[farm.areaUnit === 'ACRES' ? 'imperial' : 'metric'];
  const { temperature, wind, rain, nutrients: perArea } = scales;
  const numberOf = ({ registrationNumber, spanishSpec }: Pick<FieldRecord, 'registrationNumber' | 'spanishSpec'>) =>
    isSpanish ? spanishSpec?.reaDgcId : registrationNumber;
  const timeOf = (moment: string | null | undefined): Cell => moment && { at: timeAt(farm.timeZone, moment) };
  /** Work that was noted afterwards, by its day alone, has midnight in its record: nobody has told that hour. */
  const beginOf = ({ startDate, completedDate }: JobRecord): Cell => {
    const [day, hour] = startDate ? timeAt(farm.timeZone, startDate).split(' ') : [];
    return hour === '00:00' && completedDate === startDate ? { at: day } : timeOf(startDate);
  };
  const endOf = ({ jobType, jobStatus, startDate, completedDate }: JobRecord): Cell => {
    if (jobStatus !== 'COMPLETED') return texts('unfinished');
    // Water is noted by its day alone: the hour in its record is nobody's.
    if (jobType === 'IRRIGATE_FERTIGATE' && !startDate) return { at: dayAt(farm.timeZone, completedDate!) };
    return completedDate === startDate ? null : timeOf(completedDate); // ticked off by hand: nobody has said when it ended
  };
  const lines = jobsFor(context, farm, type, input).flatMap((job) => linesOf(store, job, input.fields ?? []));

  const elements = (Object.keys(SYMBOLS) as FertilizerElementEnum[]).filter((element) =>
    lines.some(({ use }) => use?.ingredients?.some(({ fertilizerElement }) => fertilizerElement === element)),
  );
  const nutrients: Column<Line> = {
    width: 9,
    parts: elements.map((element) => [
      `${SYMBOLS[element]} (${writeUnit(perArea.unit, unitNamesIn(locale))})`,
      (line) => nutrientOf(element, line, perArea),
    ]),
  };
  const causes: Part = [
    texts('causes'),
    ({ job }) => listed(causesOf(store, job.causeIds).map(({ id, name }) => job.causeNames?.[id] ?? name)),
  ];
  const justification: Part = [
    texts('justification'),
    ({ job }) => listed(justificationsOf(job, locale).map(({ name }) => name)),
  ];
  const reasons: Column<Line> = { width: 10, parts: isSpanish ? [causes, justification] : [causes] };
  const waiting: Column<Line> = {
    width: 6,
    parts: [
      [texts('waitingDays'), ({ use }) => (use?.withholdingPeriod == null ? null : { amount: use.withholdingPeriod })],
    ],
  };

  const columns: Column<Line>[] = [
    {
      width: 9,
      parts: [
        [texts('begin'), ({ job }) => beginOf(job)],
        [texts('end'), ({ job }) => endOf(job)],
      ],
    },
    {
      width: 12,
      parts: [
        [texts(isSpraying ? 'field' : 'place'), ({ place }) => place],
        [texts('fieldNumber'), ({ fields }) => listed(fields.map(numberOf))],
        [texts('area'), (line) => areaIn(areaOf(line), farm.areaUnit)],
      ],
    },
    {
      width: 9,
      parts: [
        [texts('crop'), (line) => listed(cropsOf(line).map(({ names }) => cropName(names, locale)))],
        [texts('eppo'), (line) => listed(cropsOf(line).map(({ eppoCode }) => eppoCode))],
        [texts('stage'), stageOf],
      ],
    },
    {
      width: 11,
      parts: [
        [texts('product'), ({ use }) => use?.product.name],
        [texts('productNumber'), ({ use }) => use?.registrationNumber],
      ],
    },
    {
      width: 9,
      parts: [
        [
          texts('rate'),
          ({ use }) => use && { amount: use.amount, unit: use.unit ? symbolOfRate(use.unit, texts) : undefined },
        ],
        [texts('amount'), ({ use, got }) => got && totalIn(use?.unit, got.amount, got.unit)],
        [
          texts('water'),
          ({ job, water }) => water && totalIn(job.equipment?.rate?.unit ?? scales.water, water.amount, 'LITER'),
        ],
      ],
    },
    ...(isSpraying ? [reasons] : elements.length ? [nutrients] : []),
    {
      width: 10,
      parts: [
        [texts('worker'), ({ job }) => workerOf(store, job)],
        [texts('certificate'), ({ job }) => job.worker?.certificateNumber],
      ],
    },
    {
      width: 10,
      parts: [
        [texts('machine'), ({ job }) => job.equipment?.name],
        [texts('machineNumber'), ({ job }) => job.equipment?.registrationNumber],
      ],
    },
    ...(isSpraying ? [waiting] : []),
    {
      width: 7,
      parts: [
        [texts('temperature'), ({ job: { weather } }) => measure(weather?.temp, temperature)],
        [texts('wind'), ({ job: { weather } }) => measure(weather?.windSpeed, wind)],
        [texts('rain'), ({ job: { weather } }) => measure(weather?.rain, rain)],
      ],
    },
  ];
  return tableOf(lines, columns);
}
