import { recordOf, requireRole } from '../access';
import type { Context } from '../context';
import { badInput, forbidden, notFound, refusal } from '../errors';
import { refuseAbsurdInput } from '../limits';
import type { EquipmentInput, Resolvers } from '../schema/types';
import { kind, type Store, type Stored } from '../store/store';
import { farmOf } from './farms';
import { hasUnfinishedJob } from './jobs/records';

/** A machine of the farm. */
export interface EquipmentRecord extends EquipmentInput {
  farmId: string;
  /** Taken over from the Spanish machinery register. */
  externalSource?: 'REA';
}

/** What the schema calls Equipment: a machine of the farm, or the copy that a job keeps of one. */
export type Machine = Omit<EquipmentRecord, 'farmId'> & { id: string; equipmentId?: string | null };

export const EQUIPMENT = kind<EquipmentRecord>('equipment');

/** What the Spanish machinery register knows of a farm. */
export const REGISTERED_MACHINES = kind<{ farmId: string; registrationNumber: string }>('registeredMachine');

/** The dose of a planned job was worked out for the machine as it is. */
function refuseDuringJob(store: Store, machine: Stored<EquipmentRecord>): void {
  if (hasUnfinishedJob(store, machine))
    throw refusal('EQUIPMENT_USED_IN_ACTIVE_JOB', 'An unfinished job uses this machine');
}

/** Tank mixes are computed from these texts. */
export function checkMeasures({ rate, tankSize }: Pick<EquipmentInput, 'rate' | 'tankSize'>): void {
  for (const measure of [rate, tankSize]) {
    if (measure?.value && !/^\d+(\.\d+)?$/.test(measure.value))
      throw badInput(`"${measure.value}" is not a decimal number with a point`);
    refuseAbsurdInput(Number(measure?.value ?? 0));
  }
}

function addMachine(store: Store, machine: EquipmentRecord): Stored<EquipmentRecord> {
  if (!machine.name?.trim()) throw badInput('A machine needs a name');
  checkMeasures(machine);
  return store.add(EQUIPMENT, machine);
}

const importedMachine = ({ store }: Context, farmId: string, registrationNumber: string) =>
  store.first(EQUIPMENT, { farmId, registrationNumber, externalSource: 'REA' });

export const equipment: Resolvers = {
  Query: {
    getEquipmentList: (_, { locationId }, { store }) => store.find(EQUIPMENT, { farmId: locationId }),

    getSiexEquipments(_, { locationId }, context) {
      const registered = context.store.find(REGISTERED_MACHINES, { farmId: locationId });
      return registered.map(({ registrationNumber }) => ({
        registrationNumber,
        isImported: Boolean(importedMachine(context, locationId, registrationNumber)),
      }));
    },
  },
  Mutation: {
    createEquipment(_, { locationId, input }, context) {
      const { role } = requireRole(context, locationId);
      if (role === 'ADVISOR' && input.equipmentType !== 'OTHER')
        throw forbidden('Advisors add no sprayers and spreaders');
      return addMachine(context.store, { ...input, farmId: locationId });
    },

    createSiexEquipment(_, { locationId, input }, context) {
      const { registrationNumber } = input;
      const machine = { farmId: locationId, registrationNumber };
      if (farmOf(context, locationId).type !== 'SIEX') throw badInput('This farm is not from the Spanish registry');
      if (!registrationNumber || !context.store.first(REGISTERED_MACHINES, machine))
        throw notFound('registered machine');
      if (importedMachine(context, locationId, registrationNumber)) throw badInput('The farm has this machine already');
      return addMachine(context.store, { ...input, farmId: locationId, externalSource: 'REA' });
    },

    updateEquipment(_, { locationId, id, input }, context) {
      const machine = recordOf(context, EQUIPMENT, locationId, id);
      refuseDuringJob(context.store, machine);
      if (input.name === null || input.name?.trim() === '') throw badInput('A machine needs a name');
      checkMeasures(input);
      return context.store.change(EQUIPMENT, id, input);
    },

    deleteEquipment(_, { locationId, id }, context) {
      const machine = recordOf(context, EQUIPMENT, locationId, id);
      refuseDuringJob(context.store, machine);
      context.store.remove(EQUIPMENT, id);
      return machine;
    },
  },
};
