import { recordOf } from '../../access';
import type { Context } from '../../context';
import { badInput, notFound } from '../../errors';
import type { OrderWeatherStationInput, Resolvers, WeatherStationTypeEnum } from '../../schema/types';
import { kind, type Stored } from '../../store/store';
import { FIELDS } from '../fields/fields';
import { ALL_READINGS, readStation, WEATHER_STATIONS } from './weatherStations';

/** Opens the farm's account at one of the providers. */
export interface WeatherAccessRecord {
  farmId: string;
  provider: WeatherStationTypeEnum;
  /** What names the account: an API key, an e-mail address or a public key. */
  account: string;
  secret?: string;
}

export const WEATHER_ACCESS = kind<WeatherAccessRecord>('weatherAccess');
export const STATION_ORDERS = kind<OrderWeatherStationInput & { farmId: string }>('stationOrder');

const accessTo = (provider: WeatherStationTypeEnum, { store }: Context, farmId: string) =>
  store.find(WEATHER_ACCESS, { farmId, provider });

/** A provider knows its accounts. Here all are good but those that say that they are wrong. */
function addAccess(context: Context, access: WeatherAccessRecord): Stored<WeatherAccessRecord> {
  const { store } = context;
  const { farmId, provider, account, secret = '' } = access;
  if (/wrong/i.test(account + secret)) throw badInput('The provider refuses this access');
  if (!store.first(WEATHER_STATIONS, { farmId, type: provider, account })) addStation(context, access);
  const held = store.first(WEATHER_ACCESS, { farmId, provider, account });
  return held ? store.change(WEATHER_ACCESS, held.id, access) : store.add(WEATHER_ACCESS, access);
}

/** The station of a new account stands at a corner of one of the fields. */
function addStation({ store }: Context, { farmId, provider, account }: WeatherAccessRecord): void {
  const fields = store.find(FIELDS, { farmId });
  const field = fields[store.find(WEATHER_STATIONS, { farmId }).length % fields.length];
  const corner = field?.geometry[0][0];
  store.add(WEATHER_STATIONS, {
    farmId,
    account,
    type: provider,
    stationName: field?.name ?? 'Station',
    latitude: corner?.y,
    longitude: corner?.x,
    sensorData: ALL_READINGS,
  });
}

function removeAccess(context: Context, farmId: string, id: string): Stored<WeatherAccessRecord> {
  const access = recordOf(context, WEATHER_ACCESS, farmId, id);
  context.store.remove(WEATHER_ACCESS, id);
  return access;
}

export const weather: Resolvers = {
  Query: {
    listWeatherStations(_, { locationId: farmId }, { store }) {
      const accesses = store.find(WEATHER_ACCESS, { farmId });
      const isOpen = (type: string, of: string) =>
        accesses.some(({ provider, account }) => provider === type && account === of);
      return store
        .find(WEATHER_STATIONS, { farmId })
        .filter(({ type, account }) => isOpen(type, account))
        .map(readStation);
    },

    listWeatherLinkCredentials: (_, { locationId }, context) => accessTo('WEATHER_LINK', context, locationId),
    listSencropEmails: (_, { locationId }, context) =>
      accessTo('SENCROP', context, locationId).map(({ account }) => account),
    listMetosCredentials: (_, { locationId }, context) => accessTo('METOS', context, locationId),
  },
  Mutation: {
    addWeatherLinkCredentials: (_, { locationId: farmId, input: { apiKey, apiSecret } }, context) =>
      addAccess(context, { farmId, provider: 'WEATHER_LINK', account: apiKey, secret: apiSecret }),
    removeWeatherLinkCredentials: (_, { locationId, id }, context) => removeAccess(context, locationId, id),

    addSencropEmail: (_, { locationId: farmId, email }, context) =>
      addAccess(context, { farmId, provider: 'SENCROP', account: email }).account,
    removeSencropEmail(_, { locationId, email }, context) {
      const access = accessTo('SENCROP', context, locationId).find(({ account }) => account === email);
      if (!access) throw notFound('Sencrop account of this farm');
      return removeAccess(context, locationId, access.id).account;
    },

    addMetosCredentials: (_, { locationId: farmId, input: { publicKey, privateKey } }, context) =>
      addAccess(context, { farmId, provider: 'METOS', account: publicKey, secret: privateKey }),
    removeMetosCredentials: (_, { locationId, id }, context) => removeAccess(context, locationId, id),

    createOrderWeatherStation: (_, { locationId, input }, { store }) =>
      store.add(STATION_ORDERS, { ...input, farmId: locationId }),
  },
  WeatherLinkCredentials: { apiKey: ({ account }) => account, apiSecret: ({ secret }) => secret ?? null },
  MetosCredentials: { publicKey: ({ account }) => account, privateKey: ({ secret }) => secret ?? null },
};
