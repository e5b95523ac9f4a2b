import { recordOf, requireRole } from '../../access';
import { badInput, forbidden } from '../../errors';
import type { BoxInput, Resolvers } from '../../schema/types';
import { kind } from '../../store/store';
import { categoryOf } from '../fields/categories';

export interface BoxRecord extends BoxInput {
  farmId: string;
}

/** What a farm counts its harvest in */
export const BOXES = kind<BoxRecord>('box');

const UNITS = ['kg', 'lbs'];

function readBox(input: BoxInput): BoxInput {
  if (!input.name.trim()) throw badInput('A box needs a name');
  if (!(input.size > 0)) throw badInput('A box holds more than nothing');
  if (!UNITS.includes(input.unit)) throw badInput('A box is measured in kg or lbs');
  return { ...input, name: input.name.trim() };
}

export const boxes: Resolvers = {
  Query: {
    boxes: (_, { locationId }, { store }) => store.find(BOXES, { farmId: locationId }),
  },
  Mutation: {
    createBox(_, { locationId, boxInput }, context) {
      const { role } = requireRole(context, locationId);
      const isManager = role === 'FARMER' || role === 'MANAGER';
      // Whoever plans or picks can't count without one.
      if (!isManager && context.store.first(BOXES, { farmId: locationId }))
        throw forbidden('Your role on this farm does not allow this');
      return context.store.add(BOXES, { ...readBox(boxInput), farmId: locationId });
    },
    editBox: (_, { locationId, boxId, boxInput }, context) =>
      context.store.change(BOXES, recordOf(context, BOXES, locationId, boxId).id, readBox(boxInput)),
    deleteBox(_, { locationId, boxId }, context) {
      const box = recordOf(context, BOXES, locationId, boxId);
      context.store.remove(BOXES, box.id);
      return box;
    },
  },
  Box: {
    varietyCategory: ({ categoryId }) => (categoryId ? categoryOf(categoryId) : null),
  },
};
