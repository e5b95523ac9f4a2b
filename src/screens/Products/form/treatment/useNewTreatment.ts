import { useLocation } from '@/core/currentFarm';
import type { TreatmentFormValues } from '@/farm/products/form/treatmentValues';
import type { Form } from '@/ui/forms/record/form';
import { useValues } from '@/ui/forms/useValues';
import { getEmptyTreatmentFormValue } from './logic';

/** The form of a treatment that is being written for the first time */
export function useNewTreatment(given?: Partial<TreatmentFormValues>): Form<TreatmentFormValues> {
  const { isImperialUnitSystem } = useLocation();
  return useValues({ ...getEmptyTreatmentFormValue(isImperialUnitSystem), ...given });
}
