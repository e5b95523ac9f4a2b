import { requireRole } from '../../access';
import type { Context } from '../../context';
import { notFound } from '../../errors';
import type { AggregatedHarvestFilterInput, HarvestFilterInput, Resolvers } from '../../schema/types';
import { many } from '../../store/references';
import {
  all,
  any,
  has,
  hasOneOf,
  isAtLeast,
  isAtMost,
  isOneOf,
  isRecord,
  passes,
  searchPage,
  type Condition,
  type Filters,
  type LongList,
} from '../../store/search';
import type { Stored } from '../../store/store';
import { categoryOf } from '../fields/categories';
import { findAnyField } from '../fields/fields';
import { FILES } from '../files';
import { TEAM_MEMBERS, TEAMS } from '../hours/records';
import { findWorker, worker } from '../people/accounts';
import { HARVESTS, totalsOf, type HarvestRecord } from './records';

const HARVEST_LIST: LongList<HarvestRecord> = {
  kind: HARVESTS,
  indexed: ['farmId'],
  sortable: ['date', 'createdAt'],
};

/** The crew sees what was picked in jobs, advisors see nothing. */
export function visibleHarvests(context: Context, farmId: string): Condition {
  const { role } = requireRole(context, farmId);
  const isOfFarm = isOneOf('farmId', [farmId]);
  if (role === 'ADVISOR') return any([]);
  return role === 'DRIVER' ? all([isOfFarm, has('jobId')]) : isOfFarm;
}

function findHarvest(context: Context, farmId: string, id: string): Stored<HarvestRecord> | undefined {
  const isIt = all([isRecord(id), visibleHarvests(context, farmId)]);
  return context.store.search(HARVESTS, isIt).length ? context.store.get(HARVESTS, id) : undefined;
}

export function harvestOf(context: Context, farmId: string, id: string): Stored<HarvestRecord> {
  const harvest = findHarvest(context, farmId, id);
  if (!harvest) throw notFound(HARVESTS.name);
  return harvest;
}

type Filter = HarvestFilterInput & AggregatedHarvestFilterInput;

/** List and totals name some of their filters differently. Crop and variety are the harvest's own, whatever its fields grow by now. */
const FILTERS: Filters<Filter> = {
  jobId: (id) => isOneOf('jobId', [id]),
  teamId: (id) => hasOneOf('teamIds', [id]),
  teamIds: (ids) => hasOneOf('teamIds', ids),
  fieldIds: (ids) => hasOneOf('fieldIds', ids),
  fieldCategoryIds: (ids) => isOneOf('categoryId', ids),
  fieldVarieties: (names) => isOneOf('variety', names),
  varieties: (names) => isOneOf('variety', names),
  quality: (quality) => isOneOf('quality', [quality]),
  dateFrom: (day) => isAtLeast('date', day),
  dateTo: (day) => isAtMost('date', day),
};

const matching = (context: Context, farmId: string, filter: Filter | null | undefined): Condition =>
  all([visibleHarvests(context, farmId), passes(FILTERS, filter)]);

/** What was picked in all of the harvests that a filter leaves */
export function sumHarvests(context: Context, farmId: string, filter: Filter | null | undefined) {
  const amounts = context.store.pluck(
    HARVESTS,
    ['boxData', 'pieceData', 'weightData'],
    matching(context, farmId, filter),
  );
  const read = (part: unknown) => JSON.parse((part as string | null) ?? 'null'); // the store gives parts as they are written
  return totalsOf(
    amounts.map(({ boxData, pieceData, weightData }) => ({
      boxData: read(boxData),
      pieceData: read(pieceData),
      weightData: read(weightData),
    })),
  );
}

export const harvests: Resolvers = {
  Query: {
    getHarvest: (_, { locationId, pageInput, filterBy }, context) =>
      searchPage(context.store, HARVEST_LIST, matching(context, locationId, filterBy), pageInput),
    harvestById: (_, { locationId, id }, context) => findHarvest(context, locationId, id) ?? null,
    getAggregatedHarvest: (_, { locationId, filterBy }, context) => sumHarvests(context, locationId, filterBy),
  },
  Harvest: {
    author: worker('authorId'),
    fields: ({ fieldIds }, _, { store }) => fieldIds.flatMap((id) => findAnyField(store, id) ?? []),
    images: many(FILES, 'imageIds'),
    teams: many(TEAMS, 'teamIds'),
    teamMembers: many(TEAM_MEMBERS, 'teamMemberIds'),
    point: ({ pointInput }) => pointInput ?? null,
    teamLeads: ({ teamLeadIds }, _, { store }) => (teamLeadIds ?? []).flatMap((id) => findWorker(store, id) ?? []),
    varietyCategory: ({ categoryId }) => categoryOf(categoryId),
  },
};
