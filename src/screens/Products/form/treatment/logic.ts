import { ProductUnitEnum } from '@/core/schema/enums';
import { makeSimpleCategoryList } from '@/farm/fields/crops';
import type { VarietyCategory } from '@/farm/fields/types';
import { isDecimalText, isWholeText } from '@/farm/products/form/texts';
import { DECIMAL_NUMBERS, WHOLE_NUMBERS, type TreatmentFormValues } from '@/farm/products/form/treatmentValues';
import { isSameCrop } from '@/lib/crops';
import { isComplete, isFilled } from '@/ui/forms/record/form';

export const getEmptyTreatmentFormValue = (isImperialUnitSystem: boolean): TreatmentFormValues => ({
  categoryId: '',
  amount: '',
  unit: isImperialUnitSystem ? ProductUnitEnum.GallonPerAcre : ProductUnitEnum.KilogramPerHectare,
  treatmentCauses: [],
});

/** A volume says nothing without its unit, and a unit nothing without its volume. */
export const findMissing = (values: TreatmentFormValues) => ({
  categoryId: !values.categoryId,
  amount: !isDecimalText(values.amount),
  unit: !values.unit,
  maxVolume: isFilled(values.maxVolumeUnit) && !isFilled(values.maxVolume),
  maxVolumeUnit: isFilled(values.maxVolume) && !isFilled(values.maxVolumeUnit),
  maxVolumePerSeason: isFilled(values.maxVolumePerSeasonUnit) && !isFilled(values.maxVolumePerSeason),
  maxVolumePerSeasonUnit: isFilled(values.maxVolumePerSeason) && !isFilled(values.maxVolumePerSeasonUnit),
});

export const isTreatmentComplete = (values: TreatmentFormValues): boolean =>
  isComplete(findMissing(values)) &&
  WHOLE_NUMBERS.every((name) => !values[name] || isWholeText(values[name])) &&
  DECIMAL_NUMBERS.every((name) => !values[name] || isDecimalText(values[name]));

/** What the farm grows, and what the treatment is for already. An official treatment is for one crop only. */
export function getCropOptions(
  grown: readonly VarietyCategory[],
  { treatmentCategory, governmentTreatmentId }: TreatmentFormValues,
) {
  const own = treatmentCategory ? [treatmentCategory] : [];
  const others = grown.filter((crop) => !isSameCrop(crop, treatmentCategory));
  return makeSimpleCategoryList(governmentTreatmentId ? own : [...others, ...own]);
}
