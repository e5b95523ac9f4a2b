import type { ProductUnitEnum } from '@/core/schema/enums';
import { findGrown, isSameCrop } from '@/lib/crops';
import { inputToNumber } from '@/lib/numbers';
import { isSameProduct } from '@/lib/products';
import { getFieldCategories } from '../fields/crops';
import { convertRate } from '../products/units';
import { getIncompleteFields } from './doseBasis';
import { getRateByArea } from './labelAlerts';
import type { TreatmentListItemType } from './treatments';
import type { DraftField } from './types';
import type { PlannedTreatment } from './useLabelAlerts';

type Uses = readonly TreatmentListItemType[];

const getProduct = ({ originalProduct, originalTreatment }: TreatmentListItemType) =>
  originalProduct.id ? originalProduct : originalTreatment;

const isOfSameProduct = (use: TreatmentListItemType) => (one: TreatmentListItemType) =>
  isSameProduct(getProduct(one), getProduct(use));

const findCrop = ({ originalTreatment }: TreatmentListItemType, { varieties }: DraftField) =>
  getFieldCategories({ varieties: findGrown(varieties) }).find((one) =>
    isSameCrop(one, originalTreatment.varietyCategory),
  )?.id;

const getCropId = ({ originalTreatment }: TreatmentListItemType) => originalTreatment.varietyCategory?.id;

/**
 * The fields that a use of a product goes onto, as the server reckons it: of several uses of one product a field gets those
 * for what grows there; where none is for that, those for the crop of the first.
 */
export function getFieldsFor(use: TreatmentListItemType, uses: Uses, fields: readonly DraftField[]) {
  const same = uses.filter(isOfSameProduct(use));
  return fields.filter((field) =>
    same.some((one) => findCrop(one, field)) ? findCrop(use, field) : getCropId(use) === getCropId(same[0]),
  );
}

/** The first use that nobody can measure out, for want of a measure of its fields */
export const findUnmeasured = (uses: Uses, fields: readonly DraftField[]) =>
  uses
    .map((use) => ({ ...use, fields: getFieldsFor(use, uses, fields) }))
    .find((use) => getIncompleteFields(use.fields, use.unit).length > 0);

type Rate = { applicationRate: number; applicationRateUnit: ProductUnitEnum | null };

const toRate = ({ amount, unit }: TreatmentListItemType): Rate => ({
  applicationRate: inputToNumber(amount),
  applicationRateUnit: unit,
});

function convert({ applicationRate, applicationRateUnit }: Rate, unit: ProductUnitEnum | null): number | undefined {
  if (applicationRateUnit === unit) return applicationRate;
  return unit && applicationRateUnit ? convertRate(applicationRate, applicationRateUnit, unit) : undefined;
}

/** All in the unit of the first; where that can't be, by area */
function addUp(uses: Uses, fields: readonly DraftField[], litersPerHectare: number | undefined): Rate {
  const asTyped = uses.map(toRate);
  const byArea = asTyped.map((rate) => getRateByArea(rate, fields, litersPerHectare) ?? rate);
  for (const rates of [asTyped, byArea]) {
    const [{ applicationRateUnit }] = rates;
    const converted = rates.map((rate) => convert(rate, applicationRateUnit));
    if (!converted.includes(undefined))
      return { applicationRate: converted.reduce<number>((sum, rate) => sum + rate!, 0), applicationRateUnit };
  }
  return asTyped[0];
}

/**
 * What a label is asked about: the most that a field gets of the product, with all uses that go onto it, and the fields
 * that this one goes onto.
 */
export function toPlanned(
  treatment: TreatmentListItemType,
  treatments: Uses,
  fields: readonly DraftField[],
  litersPerHectare?: number,
): { planned: PlannedTreatment; fields: readonly DraftField[] } {
  const own = getFieldsFor(treatment, treatments, fields);
  const others = treatments.filter(isOfSameProduct(treatment)).filter((one) => one !== treatment);
  const sums = own.map((field) => {
    const there = others.filter((one) => getFieldsFor(one, treatments, [field]).length > 0);
    const crop = findCrop(treatment, field); // of a field with several, each use has its own part
    return addUp([treatment, ...there.filter((one) => findCrop(one, field) === crop)], [field], litersPerHectare);
  });
  const most = sums.sort((a, b) => b.applicationRate - a.applicationRate)[0] ?? toRate(treatment);
  return { planned: { treatmentId: treatment.originalTreatment.id, ...most, litersPerHectare }, fields: own };
}
