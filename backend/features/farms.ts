import { MEMBERS, membershipsOf, requireRole } from '../access';
import type { Context } from '../context';
import { badInput, notFound } from '../errors';
import { checkCurrency } from '../limits';
import type {
  LocationFeatureFlag,
  LocationInput,
  LocationSpanishSpec,
  LocationSwissSpec,
  LocationTypeEnum,
  Resolvers,
} from '../schema/types';
import { isDay } from '../scalars';
import { kind, type Stored } from '../store/store';
import { ACCOUNTS } from './people/accounts';

/** In the schema a farm is called a location. */
export interface FarmRecord extends LocationInput {
  name: string;
  type: LocationTypeEnum;
  featureFlags: LocationFeatureFlag[];
  spanishSpec?: LocationSpanishSpec;
  swissSpec?: LocationSwissSpec;
}

export const FARMS = kind<FarmRecord>('farm');

/** What an account wants to see on a farm's map. */
export const MAP_SETTINGS = kind<{ accountId: string; farmId: string; monitoringNotes: boolean; hazardNotes: boolean }>(
  'mapSetting',
);

const ownMapSetting = ({ store, callerId }: Context, farmId: string) =>
  store.first(MAP_SETTINGS, { farmId, accountId: callerId });

export function farmOf({ store }: Context, id: string): Stored<FarmRecord> {
  const farm = store.get(FARMS, id);
  if (!farm) throw notFound('farm');
  return farm;
}

/** 29 February counts as the 28th: most years have no such day for a season to start on. */
function readCutOff(day: string | null | undefined): string | null | undefined {
  if (!day) return day;
  if (!isDay(`2024-${day}`)) throw badInput(`A season starts on a day such as "07-01", not on "${day}"`);
  return day === '02-29' ? '02-28' : day;
}

/** The farm's days are told by this clock, in every list of jobs. */
function checkTimeZone(timeZone: string | null | undefined): void {
  try {
    new Intl.DateTimeFormat('en', { timeZone: timeZone ?? undefined });
  } catch {
    throw badInput(`There is no time zone "${timeZone}"`);
  }
}

/**
 * A farm as somebody starts it. Where features cost money in production, here they are on, and always were: what lay in its
 * store by then is sold, too.
 */
export function newFarm({ name, ...input }: LocationInput, activationDate = '2000-01-01T00:00:00Z'): FarmRecord {
  if (!name?.trim()) throw badInput('A farm needs a name');
  checkTimeZone(input.timeZone);
  checkCurrency(input.currency);
  return {
    ...input,
    name,
    seasonCutoffDate: readCutOff(input.seasonCutoffDate),
    areaUnit: input.areaUnit ?? (input.country === 'US' ? 'ACRES' : 'HECTARE'),
    type: 'GLOBAL',
    featureFlags: ['TIMESHEET', 'SALE'].map((flag) => ({ name: flag, active: true, activationDate })),
  };
}

export const farms: Resolvers = {
  Query: {
    locations(_, _args, context) {
      return membershipsOf(context).map(({ farmId, role }) => ({ ...farmOf(context, farmId), relation: role }));
    },
    location(_, { id }, context) {
      requireRole(context, id);
      return farmOf(context, id);
    },
    getAccountLocationSetting: (_, { locationId }, context) => ownMapSetting(context, locationId) ?? null,
  },
  Mutation: {
    createLocation(_, { input }, { store, callerId }) {
      const farm = store.add(FARMS, newFarm(input));
      store.add(MEMBERS, { farmId: farm.id, accountId: callerId, role: 'FARMER' });
      return farm;
    },
    updateLocation(_, { id, input }, context) {
      requireRole(context, id, ['FARMER', 'MANAGER']);
      if (input.name !== undefined && !input.name?.trim()) throw badInput('A farm needs a name');
      checkTimeZone(input.timeZone);
      checkCurrency(input.currency);
      const seasonCutoffDate = readCutOff(input.seasonCutoffDate);
      return context.store.change(FARMS, id, { ...input, seasonCutoffDate } as Partial<FarmRecord>);
    },
    updateAccountLocationSetting(_, { locationId, input }, context) {
      const { store, callerId } = context;
      const held = ownMapSetting(context, locationId);
      const setting = {
        monitoringNotes: input.monitoringNotes ?? held?.monitoringNotes ?? true,
        hazardNotes: input.hazardNotes ?? held?.hazardNotes ?? true,
      };
      return held
        ? store.change(MAP_SETTINGS, held.id, setting)
        : store.add(MAP_SETTINGS, { ...setting, farmId: locationId, accountId: callerId });
    },
  },
  UserLocation: {
    owner({ id }, _, { store }) {
      const owner = store.first(MEMBERS, { farmId: id, role: 'FARMER' });
      return store.get(ACCOUNTS, owner?.accountId) ?? null;
    },
  },
};
