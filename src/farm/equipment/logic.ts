import type * as Api from '@/core/graphql/api';
import { EquipmentTypeEnum } from '@/core/schema/enums';
import { inputToNumber } from '@/lib/numbers';

export type Equipment = Api.EquipmentFragment;

// ---------------------------------------------------------------- units

/** Sprayers carry liquids, all others weights. */
const LIQUID = {
  metric: { size: 'LITER', rate: 'LITER_PER_HECTARE' },
  imperial: { size: 'GALLON', rate: 'GALLON_PER_ACRE' },
} as const;
const WEIGHT = {
  metric: { size: 'KILOGRAM', rate: 'KILOGRAM_PER_HECTARE' },
  imperial: { size: 'POUND', rate: 'POUND_PER_ACRE' },
} as const;

const getUnits = (type: EquipmentTypeEnum, isImperial: boolean) =>
  (type === EquipmentTypeEnum.SprayTank ? LIQUID : WEIGHT)[isImperial ? 'imperial' : 'metric'];

export const getSizeUnits = (type: EquipmentTypeEnum, isImperial: boolean) => getUnits(type, isImperial).size;
export const getRateUnits = (type: EquipmentTypeEnum, isImperial: boolean) => getUnits(type, isImperial).rate;

// ---------------------------------------------------------------- a machine as screens show it

/** A machine of the farm or the copy that a job keeps of one, which tells less */
type AnyMachine = Pick<Equipment, 'id'> &
  Partial<Omit<Equipment, 'name' | 'rate' | 'tankSize'>> & {
    name?: string | null;
    rate?: Measure<Api.EquipmentRateUnitEnum> | null;
    tankSize?: Measure<Api.EquipmentTankSizeUnitEnum> | null;
  };
type Measure<Unit> = { value?: string | null; unit?: Unit | null };

export function normalizeEquipment(machine: AnyMachine) {
  const { id, name, equipmentType, registrationNumber, isOwnEquipment, inspectionDate, externalSource } = machine;
  const { tankSize, rate } = equipmentType === EquipmentTypeEnum.Other ? {} : machine;
  return {
    id,
    name: name ?? '',
    equipmentType: equipmentType ?? EquipmentTypeEnum.Other,
    registrationNumber: registrationNumber ?? '',
    inspectionDate: inspectionDate ?? undefined,
    isOwnEquipment: Boolean(isOwnEquipment),
    externalSource: externalSource ?? undefined,
    size: tankSize?.value ?? undefined,
    sizeUnits: tankSize?.unit ?? undefined,
    rate: rate?.value ?? undefined,
    rateUnits: rate?.unit ?? undefined,
  };
}

export type NormalizedEquipment = ReturnType<typeof normalizeEquipment>;

// ---------------------------------------------------------------- the form of a machine

/** Numbers stay as they were typed. */
export type EquipmentFormValues = {
  type: EquipmentTypeEnum;
  name: string;
  registrationNumber: string;
  /** "yyyy-MM-dd" */
  inspectionDate: string | undefined;
  isOwnEquipment: boolean;
  size: string;
  rate: string;
};

type EquipmentInputId = 'name' | 'registrationNumber' | 'inspectionDate' | 'size' | 'rate';

const MEASURES: Record<EquipmentTypeEnum, EquipmentInputId[]> = {
  SPRAY_TANK: ['size', 'rate'],
  FERTILIZER_SPREADER: ['size'],
  OTHER: [],
};

/** The text inputs in their order. A lite form asks only for what a job needs. */
export const getInputsForHelper = (type: EquipmentTypeEnum, isLiteEquipment: boolean): EquipmentInputId[] => [
  'name',
  ...(isLiteEquipment ? [] : (['registrationNumber'] as const)),
  ...MEASURES[type],
];

/** The Spanish registry wants to know which sprayer it was, and when it was inspected. */
export const getIsInputRequired = (id: EquipmentInputId, type: EquipmentTypeEnum, isSIEXLocation: boolean): boolean =>
  id === 'name' || MEASURES[type].includes(id) || (isSIEXLocation && type === EquipmentTypeEnum.SprayTank);

const INPUTS: EquipmentInputId[] = ['name', 'registrationNumber', 'inspectionDate', 'size', 'rate'];

export const isEquipmentValid = (values: EquipmentFormValues, isSIEXLocation: boolean): boolean =>
  INPUTS.every((id) => !getIsInputRequired(id, values.type, isSIEXLocation) || Boolean(values[id]?.trim()));

/** The server takes a decimal number with a point. */
const makeMeasure = <Unit>(typed: string, unit: Unit) => ({ value: String(inputToNumber(typed)), unit });

const makeDetails = ({ name, type, registrationNumber, inspectionDate, isOwnEquipment }: EquipmentFormValues) => ({
  name: name.trim(),
  equipmentType: type,
  registrationNumber,
  inspectionDate,
  isOwnEquipment,
});

export function makeNewEquipmentInput(values: EquipmentFormValues, isImperial: boolean): Api.EquipmentInput {
  const { type, size, rate } = values;
  const units = getUnits(type, isImperial);
  return {
    ...makeDetails(values),
    registrationNumber: values.registrationNumber || undefined,
    ...(size && { tankSize: makeMeasure(size, units.size) }),
    ...(rate && { rate: makeMeasure(rate, units.rate) }),
  };
}

/** A machine keeps its units, whatever the farm measures in by now: 2000 litres must not become 2000 gallons. */
export function makeEquipmentInput(
  values: EquipmentFormValues,
  { sizeUnits, rateUnits }: Pick<NormalizedEquipment, 'sizeUnits' | 'rateUnits'>,
  isImperial: boolean,
): Api.EquipmentInput {
  const { type, size, rate } = values;
  if (type === EquipmentTypeEnum.Other) return makeDetails(values);
  const units = getUnits(type, isImperial);
  return {
    ...makeDetails(values),
    tankSize: makeMeasure(size, sizeUnits ?? units.size),
    rate: makeMeasure(rate, rateUnits ?? units.rate),
  };
}
