import { MEMBERS } from '../../access';
import type { Context } from '../../context';
import { forbidden, notFound } from '../../errors';
import type { FieldInput, Resolvers } from '../../schema/types';
import { FARMS, newFarm } from '../farms';
import { categoryId } from '../fields/categories';
import { addField } from '../fields/changes';
import { callerOf } from '../people/accounts';
import { findImported } from './importedFarm';

/** Has not released his farm's data to anybody. */
const UNKNOWN_EMAIL = 'crew@tillora.example';

const REGISTERED_FARMS = [
  { swissLocationId: 'BEB104711', address: 'Dorfstrasse 12', city: '3550 Langnau' },
  { swissLocationId: 'BEB104712', address: 'Hinterberg 3', city: '3552 Bärau' },
];

/** Of the land of both farms */
export const CORNER = { x: 7.792, y: 46.938 };
/** Degrees that make some 200 metres east, and 130 north */
const [WIDTH, HEIGHT] = [0.0026, 0.0012];

/** Along the road, from west to east. The register has no name for what grows on the last one: the farmer tells. */
const LAND: [name: string, crop: string, variety: string][] = [
  ['Moosacker', 'wheat', 'Montalbano'],
  ['Hausmatte', 'grassland', 'Naturwiese'],
  ['Hostet', 'apple', 'Gala'],
  ['Rain', 'other', 'Übrige Kulturen'],
];

export const readSwissFields = (): FieldInput[] =>
  LAND.map(([name, crop, variety], index) => {
    const [west, south] = [CORNER.x + index * WIDTH * 1.04, CORNER.y];
    const ring = [
      { x: west, y: south },
      { x: west + WIDTH, y: south },
      { x: west + WIDTH, y: south + HEIGHT },
      { x: west, y: south + HEIGHT },
      { x: west, y: south },
    ];
    return {
      name,
      fieldType: crop === 'apple' ? 'ROWS' : 'FIELD',
      geometryInput: { polygon: [ring] },
      varieties: [{ name: variety, percentage: 100, categoryId: categoryId('SWISS', crop) }],
    };
  });

/** The farms that are registered under the caller's address: the same two for everybody who has released them. */
function registeredFarmsOf(context: Context) {
  if (callerOf(context).email === UNKNOWN_EMAIL) throw forbidden('The register has no release under this address');
  return REGISTERED_FARMS;
}

export const switzerland: Resolvers = {
  Query: {
    getSwissLocations: (_, _args, context) => registeredFarmsOf(context),
  },
  Mutation: {
    importSwissLocation(_, { swissLocationId, locationName }, context) {
      const { store, callerId } = context;
      const registered = registeredFarmsOf(context).find((farm) => farm.swissLocationId === swissLocationId);
      if (!registered) throw notFound('registered farm');
      const held = findImported(context, ({ swissSpec }) => swissSpec?.swissLocationId === swissLocationId);
      if (held) return held;
      const { address, city } = registered;
      const farm = store.add(FARMS, {
        ...newFarm({ name: locationName, country: 'CH', areaUnit: 'HECTARE', currency: 'CHF' }),
        type: 'SWISS',
        address,
        zip: city.slice(0, 4),
        city: city.slice(5),
        swissSpec: { swissLocationId },
      });
      store.add(MEMBERS, { farmId: farm.id, accountId: callerId, role: 'FARMER' });
      for (const field of readSwissFields()) addField(store, farm.id, field);
      return farm;
    },
  },
};
