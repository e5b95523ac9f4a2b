import { ProductUnitEnum } from '@/core/schema/enums';
import { makeSimpleCategoryList } from '@/farm/fields/crops';
import type { VarietyCategory } from '@/farm/fields/types';
import { isDecimalText, isWholeText } from '@/farm/products/form/texts';
import { DECIMAL_NUMBERS, WHOLE_NUMBERS, type TreatmentFormValues } from '@/farm/products/form/treatmentValues';
import { isFilled } from '@/ui/forms/record/form';

export const getEmptyTreatmentFormValue = (isImperialUnitSystem: boolean): TreatmentFormValues => ({
  categoryId: '',
  amount: '',
  unit: isImperialUnitSystem ? ProductUnitEnum.GallonPerAcre : ProductUnitEnum.KilogramPerHectare,
  treatmentCauses: [],
});

/** A volume says nothing without its unit, and a unit nothing without its volume. */
const isVolumeWithUnitValid = (volume: string | undefined, unit: TreatmentFormValues['unit']): boolean =>
  isFilled(volume) === isFilled(unit);

export const isTreatmentComplete = (values: TreatmentFormValues): boolean =>
  isDecimalText(values.amount) &&
  isFilled(values.unit) &&
  isFilled(values.categoryId) &&
  isVolumeWithUnitValid(values.maxVolume, values.maxVolumeUnit) &&
  isVolumeWithUnitValid(values.maxVolumePerSeason, values.maxVolumePerSeasonUnit) &&
  WHOLE_NUMBERS.every((name) => !values[name] || isWholeText(values[name])) &&
  DECIMAL_NUMBERS.every((name) => !values[name] || isDecimalText(values[name]));

/** What the farm grows, and what the treatment is for already. An official treatment is for one crop only. */
export function getCropOptions(
  grown: readonly VarietyCategory[],
  { treatmentCategory, governmentTreatmentId }: TreatmentFormValues,
) {
  const own = treatmentCategory ? [treatmentCategory] : [];
  return makeSimpleCategoryList(governmentTreatmentId ? own : [...grown, ...own]);
}
