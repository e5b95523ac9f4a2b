import type * as Api from '@/core/graphql/api';
import { inputToNumber } from '@/lib/numbers';
import { convertRate } from '../products/units';

type JobTreatment = Omit<NonNullable<Api.JobFragment['treatments']>[number], 'isDeleted'>;

/** A product of the job that is being written, with the rate as it was typed */
export type TreatmentListItemType = {
  id: string;
  name: string;
  amount: string;
  /** Somebody has typed it in this unit. A rate of the library is converted to another one. */
  isTyped?: boolean;
  /** What was typed, as long as `amount` is what the tank mix has made of it for the size of the trees */
  adjusted?: { from: number; to: string };
  unit: Api.ProductUnitEnum | null;
  treatmentCauses?: readonly { id: string; name: string }[] | null;
  country?: string | null;
  libraryImage?: string | null;
  originalProduct: { id: string; name: string | null; takenFromId?: string | null };
  originalTreatment: {
    id: string;
    varietyCategory: Api.VarietyCategoryFragment | null;
  };
};

/** Members that only the answers of the product library carry */
type FromLibrary = {
  originalProduct?: {
    governmentProductSpec?: { country?: string | null } | null;
    library?: { company?: { image?: { path: string } | null } | null } | null;
  } | null;
  originalTreatment?: { treatmentCauses?: TreatmentListItemType['treatmentCauses'] } | null;
};

export function toTreatmentListItemTypeFromJobTreatmentApiType(
  treatment: JobTreatment & FromLibrary,
): TreatmentListItemType {
  const { id, amount, unit, originalProduct, originalTreatment } = treatment;
  return {
    id,
    name: originalProduct?.name ?? '',
    amount: String(amount ?? 0),
    unit,
    treatmentCauses: originalTreatment?.treatmentCauses,
    country: originalProduct?.governmentProductSpec?.country,
    libraryImage: originalProduct?.library?.company?.image?.path,
    originalProduct: originalProduct ?? { id: '', name: null },
    originalTreatment: originalTreatment ?? { id, varietyCategory: null },
  };
}

export const makeTreatmentInput = ({ amount, unit, originalTreatment }: TreatmentListItemType) => ({
  amount: inputToNumber(amount),
  unit,
  originalTreatmentId: originalTreatment.id,
});

/**
 * The treatment in another unit. A proposed rate is converted: 4 kg/ha are not 4 g. It is rounded down, or it could be
 * above the label's. A litre weighs about a kilogram. What a tree gets of a rate by area nobody can tell here: then the
 * rate is to be typed.
 */
export function changeUnit(
  { amount, unit: held, isTyped }: Pick<TreatmentListItemType, 'amount' | 'unit' | 'isTyped'>,
  unit: Api.ProductUnitEnum,
): Partial<TreatmentListItemType> {
  if (isTyped || !held) return { unit };
  const rate = convertRate(inputToNumber(amount), held, unit, true);
  return { unit, amount: rate ? rateToInput(rate, Math.floor) : '' };
}

/** The text of a computed rate, for its input. It has two decimals; less than 1 keeps three digits, or it would be another dose. */
export function rateToInput(rate: number, round = Math.round): string {
  const decimals = rate > 0 && rate < 1 ? 2 - Math.floor(Math.log10(rate)) : 2;
  const shifted = Number((rate * 10 ** decimals).toPrecision(12)); // 0.29 * 100 is a little less than 29
  return String(round(shifted) / 10 ** decimals);
}

const getFactor = (percentage: number) => 0.5 + percentage / 200;

/** 0 % halves the rate, 100 % keeps it, 200 % gives one and a half times. */
export const calculateTreatmentAmountWithAdjustedProductPercentage = (amount: number, percentage: number): string =>
  rateToInput(amount * getFactor(percentage));

/** The rate of a treatment after the percentage has changed. What was typed is the 100 %, in its own unit. */
export function adjustTreatment(
  treatment: TreatmentListItemType,
  percentage: number,
  heldPercentage: number,
): TreatmentListItemType {
  const { amount, adjusted } = treatment;
  const typed = adjusted?.to === amount ? adjusted.from : inputToNumber(amount) / getFactor(heldPercentage);
  if (!(typed > 0)) return treatment;
  const to = calculateTreatmentAmountWithAdjustedProductPercentage(typed, percentage);
  return { ...treatment, amount: to, adjusted: { from: typed, to } };
}
