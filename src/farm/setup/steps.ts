import { LocationTypeEnum } from '@/core/schema/enums';

/** Every step that the setup of a farm can have */
export const FarmSetupItemIdEnum = {
  Farm: 'FARM',
  Fields: 'FIELDS',
  Equipment: 'EQUIPMENT',
  SprayJob: 'SPRAY_JOB',
  Cuaderno: 'CUADERNO',
  Members: 'MEMBERS',
  ModifyFields: 'MODIFY_FIELDS',
  Report: 'REPORT',
} as const;
export type FarmSetupItemId = (typeof FarmSetupItemIdEnum)[keyof typeof FarmSetupItemIdEnum];

const { Farm, Fields, Equipment, SprayJob, Cuaderno, Members, ModifyFields, Report } = FarmSetupItemIdEnum;

// The steps in their order, each with the name of its text.
const farmSetupOrder = [
  [Farm, 'farmCreated'],
  [Fields, 'createFields'],
  [SprayJob, 'recordSprayJob'],
  [Members, 'inviteMembers'],
] as const;
const SIEXFarmSetupOrder = [
  [Fields, 'fieldsImported'],
  [Equipment, 'configureEquipment'],
  [SprayJob, 'recordSprayJob'],
  [Cuaderno, 'submitCuadernoDigital'],
  [Members, 'inviteMembers'],
] as const;
const SwissSetupOrder = [
  [Fields, 'fieldsImported'],
  [ModifyFields, 'fieldsModified'],
  [SprayJob, 'recordSprayJob'],
  [Members, 'inviteMembers'],
  [Report, 'reportDownloaded'],
] as const;

const ORDERS: Partial<Record<LocationTypeEnum, typeof SIEXFarmSetupOrder | typeof SwissSetupOrder>> = {
  [LocationTypeEnum.SIEX]: SIEXFarmSetupOrder,
  [LocationTypeEnum.SWISS]: SwissSetupOrder,
};

/** Undefined while it is not known yet */
export type FarmSetupValues = Record<FarmSetupItemId, boolean | undefined>;

/** What there is to do on a farm of this type, and what of it is done */
export const listSteps = (type: LocationTypeEnum | undefined, values: FarmSetupValues) =>
  ((type && ORDERS[type]) ?? farmSetupOrder).map(([id, text]) => ({ id, text, isDone: values[id] === true }));

export type FarmSetupStep = ReturnType<typeof listSteps>[number];

export const getProgressPercentage = (steps: readonly FarmSetupStep[]): number =>
  (100 * steps.filter(({ isDone }) => isDone).length) / steps.length;
