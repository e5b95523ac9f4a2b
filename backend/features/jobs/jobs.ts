import { requireRole } from '../../access';
import type { Context } from '../../context';
import { addDays, dayAt, mondayOf, readMoment, seasonOf, startOfDay, toMoment } from '../../days';
import type { JobFilterInput, Resolvers } from '../../schema/types';
import { one } from '../../store/references';
import {
  all,
  any,
  has,
  hasOneOf,
  isAtLeast,
  isAtMost,
  isNot,
  isOneOf,
  passes,
  searchPage,
  type Condition,
  type Filters,
  type LongList,
} from '../../store/search';
import type { Store } from '../../store/store';
import { findWorker, worker } from '../people/accounts';
import { categoryOf } from '../fields/categories';
import { CAUSES, causesOf } from '../causes';
import { farmOf } from '../farms';
import { canSeeField } from '../fields/fields';
import { FILES } from '../files';
import { HARVESTS, totalsOf } from '../harvests/records';
import { findJob, isManagedBy, OPEN, visibleJobs } from './access';
import { fieldsOfJob, isOnFields } from './fields';
import { OFFICIAL_CAUSES } from '../officialCauses';
import { TREATMENTS } from '../products/records';
import { CUSTOM_JOB_TYPES, JOB_POINTS, JOBS, type JobRecord, type JobSowPlantRecord } from './records';
import { copiesOf } from './stock';

/** The order counts: most lists ask for some states of one farm's jobs, the newest first. */
const JOB_LIST: LongList<JobRecord> = {
  kind: JOBS,
  indexed: ['farmId', 'jobStatus'],
  sortable: ['completedDate', 'dueDate', 'createdAt'],
};

const FILTERS: Filters<JobFilterInput, [context: Context, farmId: string]> = {
  jobTypes: (types) => isOneOf('jobType', types),
  customJobTypeIds: (ids) => isOneOf('customJobTypeId', ids),
  jobStatuses: (statuses) => isOneOf('jobStatus', statuses),
  assignedAccountIds: (ids) => isOneOf('assignedAccountId', ids),
  fieldIds: (ids) => hasOneOf('fieldIds', ids),
  productIds: (ids, { store }) =>
    hasOneOf(
      'treatments',
      ids.flatMap((id) => copiesOf(store, id)),
      'product.id',
    ),
  causes: (names, { store }) => hasOneOf('causeIds', causesNamed(store, names)),
  fieldCategoryIds: (ids, { store }, farmId) =>
    isOnFields(store, farmId, ({ varieties }) => varieties.some(({ categoryId }) => ids.includes(categoryId))),
  fieldVarieties: (names, { store }, farmId) =>
    isOnFields(store, farmId, ({ varieties }) => varieties.some(({ name }) => names.includes(name))),
  review: ({ reviewerId, statuses }) =>
    all([
      has('review.id'),
      ...(reviewerId ? [isOneOf('review.reviewerId', [reviewerId])] : []),
      ...(statuses?.length ? [isOneOf('review.status', statuses)] : []),
    ]),
  dueDateFrom: (day) => isAtLeast('dueDate', day),
  dueDateTo: (day) => isAtMost('dueDate', day),
  completedDateFrom: (moment) => isAtLeast('completedDate', toMoment(readMoment(moment))),
  completedDateTo: (moment) => isAtMost('completedDate', toMoment(readMoment(moment))),
  workedFrom: (moment) => hasWorked((member) => isAtLeast(member, toMoment(readMoment(moment)))),
  workedTo: (moment) => hasWorked((member) => isAtMost(member, toMoment(readMoment(moment)))),
};

const hasWorked = (compare: (member: string) => Condition): Condition =>
  any([compare('completedDate'), all([isNot(has('completedDate')), compare('startDate')])]);

const causesNamed = (store: Store, names: string[]) => [
  ...[...OFFICIAL_CAUSES.values()].filter(({ name }) => names.includes(name)).map(({ id }) => id),
  ...store.search(CAUSES, isOneOf('name', names)),
];

/** The jobs that a filter leaves */
const matching = (context: Context, farmId: string, filter: JobFilterInput = {}): Condition =>
  all([visibleJobs(context, farmId), passes(FILTERS, filter, context, farmId)]);

/** How many jobs were completed from the beginning of one of the farm's days to that of another. */
function countCompleted(context: Context, farmId: string, first: string, next: string): number {
  const { timeZone } = farmOf(context, farmId);
  return countJobs(context, farmId, {
    jobStatuses: ['COMPLETED'],
    completedDateFrom: startOfDay(timeZone, first),
    completedDateTo: toMoment(readMoment(startOfDay(timeZone, next)) - 1),
  });
}

/** The ids of the jobs that a filter leaves, as the list of jobs counts them */
export const findJobs = (context: Context, farmId: string, filter: JobFilterInput): string[] =>
  context.store.search(JOBS, matching(context, farmId, filter));

export const countJobs = (context: Context, farmId: string, filter: JobFilterInput, condition = all([])) =>
  context.store.search(JOBS, all([matching(context, farmId, filter), condition])).length;

/** What an advisor proposed and the farm accepted is no longer his to do: his list leaves it out. */
const isNoAcceptedProposal = ({ callerId }: Context) =>
  isNot(
    all([
      isOneOf('authorId', [callerId]),
      isOneOf('jobStatus', ['NOT_STARTED']),
      isNot(isOneOf('jobType', ['CUSTOM', 'MULTI_LOCATION'])),
    ]),
  );

/** The figures above the list. Each is the length of the list that a press on it shows. */
function readStats(context: Context, farmId: string) {
  const { timeZone, seasonCutoffDate } = farmOf(context, farmId);
  const { role } = requireRole(context, farmId);
  const today = dayAt(timeZone);
  const toDo: JobFilterInput = { jobStatuses: ['NOT_STARTED', 'IN_PROGRESS'], dueDateFrom: today, dueDateTo: today };
  // Only those who manage the farm know when its seasons start. For all others they are the calendar years.
  const [seasonStart, nextSeason] = seasonOf(today, isManagedBy(context, farmId) ? seasonCutoffDate : null);
  const isHisToDo = role === 'ADVISOR' ? isNoAcceptedProposal(context) : undefined;
  return [
    { period: 'TODAY', value: countJobs(context, farmId, toDo, isHisToDo) },
    { period: 'CURRENT_WEEK', value: countCompleted(context, farmId, mondayOf(today), addDays(today, 1)) },
    { period: 'CURRENT_SEASON', value: countCompleted(context, farmId, seasonStart, nextSeason) },
  ];
}

export const jobs: Resolvers = {
  Query: {
    getJobs: (_, { locationId, filterBy, pageInput }, context) =>
      searchPage(context.store, JOB_LIST, matching(context, locationId, filterBy ?? {}), pageInput),
    job: (_, { locationId, id }, context) => findJob(context, locationId, id) ?? null,
    getJobByUsersFieldCategories: (_, { locationId, id }, context) => findJob(context, locationId, id) ?? null,
    activeFieldJobs: (_, { locationId, fieldId }, context) =>
      searchPage(
        context.store,
        JOB_LIST,
        matching(context, locationId, { fieldIds: [fieldId], jobStatuses: OPEN }),
        null,
      ).content,
    getJobStats: (_, { locationId }, context) => ({
      name: 'Jobs',
      type: 'JOBS_COUNT',
      stats: readStats(context, locationId),
    }),
  },
  Job: {
    author: worker('authorId'),
    customJobType: one(CUSTOM_JOB_TYPES, 'customJobTypeId'),
    assignedAccount({ id, assignedAccountId }, _, { store }) {
      const account = findWorker(store, assignedAccountId);
      return account ? { ...account, id, assignedAccountId } : null;
    },
    fields(job, _, context) {
      if (job.jobType === 'IRRIGATE_FERTIGATE') return []; // it has zones instead
      return fieldsOfJob(context.store, job).filter(canSeeField(context, job.farmId));
    },
    jobCauses: ({ causeIds, causeNames }, _, { store }) =>
      causesOf(store, causeIds).map((cause) => ({ ...cause, name: causeNames?.[cause.id] ?? cause.name })),
    treatments: ({ treatments = [] }) =>
      treatments.map(({ id, amount, unit, product, treatmentId, categoryId }) => ({
        id,
        amount,
        unit,
        originalProduct: product,
        originalTreatment: { id: treatmentId, varietyCategory: categoryId ? categoryOf(categoryId) : null },
      })),
    harvestJobType({ id, jobType, harvestCountingUnit }, _, { store }) {
      if (jobType !== 'HARVEST') return null;
      const { count, totalBoxes, totalPieces, totalWeight } = totalsOf(store.find(HARVESTS, { jobId: id }));
      return {
        countingUnit: harvestCountingUnit,
        totalHarvestItems: count,
        totalBoxes: totalBoxes + totalPieces,
        totalWeight,
      };
    },
    multiLocationJobType: ({ id, multiLocationName }, _, { store }) =>
      multiLocationName ? { name: multiLocationName, jobPoints: store.find(JOB_POINTS, { jobId: id }) } : null,
  },
  JobProductTreatment: {
    isDeleted: ({ originalTreatment }, _, { store }) => !store.get(TREATMENTS, originalTreatment?.id),
  },
  JobSowPlant: {
    newVarietyIds: ({ addedIds, sownIds }: JobSowPlantRecord) => addedIds ?? sownIds ?? [],
  },
  JobAssignedAccount: {
    profileImage: one(FILES, 'profileImageId'),
  },
};
