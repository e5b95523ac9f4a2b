import { useLocation } from '@/core/currentFarm';
import { useUniqueFieldCategories } from '@/farm/fields/data';
import type { TreatmentFormValues } from '@/farm/products/form/treatmentValues';
import { getCropOptions, getEmptyTreatmentFormValue } from './logic';

/** A treatment that is being written for the first time. As long as nobody says otherwise, it is for the farm's first crop. */
export function useNewTreatment(entered: Partial<TreatmentFormValues>): TreatmentFormValues {
  const values = { ...getEmptyTreatmentFormValue(useLocation().isImperialUnitSystem), ...entered };
  const { categories } = useUniqueFieldCategories();
  return { ...values, categoryId: values.categoryId || (getCropOptions(categories, values)[0]?.key ?? '') };
}
