import { recordOf } from '../../access';
import type { Context } from '../../context';
import { badInput } from '../../errors';
import { readOutline, readPoint } from '../../geometry';
import { checkAmount } from '../../limits';
import type { IrrigationZoneInput, Resolvers, ValveInput } from '../../schema/types';
import { canSeeField, FIELDS, visibleFields } from '../fields/fields';
import { followZones, releaseZone } from '../jobs/zones';
import { readCovers } from './covers';
import { VALVES, withValve, ZONES, type Cover, type ZoneRecord } from './records';

/** More areas than any zone has. */
const MOST_AREAS = 500;

function readZone(context: Context, farmId: string, input: IrrigationZoneInput): ZoneRecord {
  const { geometryInputs, name, type, valveId, waterSource } = input;
  if (!name.trim()) throw badInput('A zone needs a name');
  if (geometryInputs.length === 0) throw badInput('A zone needs a boundary');
  if (geometryInputs.length > MOST_AREAS) throw badInput('These are too many areas');
  if (valveId) recordOf(context, VALVES, farmId, valveId);
  const geometries = geometryInputs.map((area) => readOutline(area, true)); // whole parcels among them
  const covers = readCovers(geometries, context.store.find(FIELDS, { farmId }));
  return { farmId, name, type, valveId, waterSource, geometries, covers };
}

function readValve({ name, position, flowRate, flowRateUnit }: ValveInput): ValveInput {
  if (!name.trim()) throw badInput('A valve needs a name');
  checkAmount(flowRate);
  return { name, position: readPoint(position), flowRate, flowRateUnit };
}

/** As far as the caller may see the fields. One that is gone must not take the whole list along. */
const showCovers = (context: Context, farmId: string, covers: Cover[]) =>
  covers.flatMap(({ fieldId, share }) => {
    const field = context.store.get(FIELDS, fieldId);
    return field && canSeeField(context, farmId)(field) ? { field, coverage: share } : [];
  });

export const irrigation: Resolvers = {
  Query: {
    getIrrigationZones: (_, { locationId }, { store }) =>
      store.find(ZONES, { farmId: locationId }).map((zone) => withValve(store, zone)),
    getFieldCoverage: (_, { locationId, input }, context) =>
      showCovers(context, locationId, readCovers([readOutline(input)], visibleFields(context, locationId))),
    getValves: (_, { locationId }, { store }) => store.find(VALVES, { farmId: locationId }),
  },
  Mutation: {
    createIrrigationZone: (_, { locationId, input }, context) =>
      withValve(context.store, context.store.add(ZONES, readZone(context, locationId, input))),

    updateIrrigationZone(_, { locationId, id, input }, context) {
      const { store } = context;
      recordOf(context, ZONES, locationId, id);
      const zone = store.change(ZONES, id, readZone(context, locationId, input));
      followZones(store, locationId, [id]);
      return withValve(store, zone);
    },

    deleteIrrigationZone(_, { locationId, id }, context) {
      const zone = context.store.get(ZONES, id);
      if (zone?.farmId !== locationId) return true; // somebody else was faster, or the answer got lost
      releaseZone(context.store, zone);
      context.store.remove(ZONES, id);
      return true;
    },

    createValve: (_, { locationId, input }, { store }) =>
      store.add(VALVES, { farmId: locationId, ...readValve(input) }),

    updateValve(_, { locationId, id, input }, context) {
      recordOf(context, VALVES, locationId, id);
      return context.store.change(VALVES, id, readValve(input));
    },
  },
  IrrigationZone: {
    fieldCoverage: ({ farmId, covers }, _, context) => showCovers(context, farmId, covers),
  },
};
