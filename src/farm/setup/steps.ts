import { LocationTypeEnum } from '@/core/schema/enums';

/** Every step that the setup of a farm can have; undefined while nobody knows whether it is done */
export type FarmSetupValues = Record<
  'FARM' | 'FIELDS' | 'EQUIPMENT' | 'SPRAY_JOB' | 'CUADERNO' | 'MEMBERS' | 'MODIFY_FIELDS' | 'REPORT',
  boolean | undefined
>;

// The steps in their order, each with the name of its text.
const farmSetupOrder = [
  ['FARM', 'farmCreated'],
  ['FIELDS', 'createFields'],
  ['SPRAY_JOB', 'recordSprayJob'],
  ['MEMBERS', 'inviteMembers'],
] as const;
const SIEXFarmSetupOrder = [
  ['FIELDS', 'fieldsImported'],
  ['EQUIPMENT', 'configureEquipment'],
  ['SPRAY_JOB', 'recordSprayJob'],
  ['CUADERNO', 'submitCuadernoDigital'],
  ['MEMBERS', 'inviteMembers'],
] as const;
const SwissSetupOrder = [
  ['FIELDS', 'fieldsImported'],
  ['MODIFY_FIELDS', 'fieldsModified'],
  ['SPRAY_JOB', 'recordSprayJob'],
  ['MEMBERS', 'inviteMembers'],
  ['REPORT', 'reportDownloaded'],
] as const;

const ORDERS: Partial<Record<LocationTypeEnum, typeof SIEXFarmSetupOrder | typeof SwissSetupOrder>> = {
  [LocationTypeEnum.SIEX]: SIEXFarmSetupOrder,
  [LocationTypeEnum.SWISS]: SwissSetupOrder,
};

/** What there is to do on a farm of this type, and what of it is done */
export const listSteps = (type: LocationTypeEnum | undefined, values: FarmSetupValues) =>
  ((type && ORDERS[type]) ?? farmSetupOrder).map(([id, text]) => ({ id, text, isDone: values[id] === true }));

export type FarmSetupStep = ReturnType<typeof listSteps>[number];

export const getProgressPercentage = (steps: readonly FarmSetupStep[]): number =>
  (100 * steps.filter(({ isDone }) => isDone).length) / steps.length;
