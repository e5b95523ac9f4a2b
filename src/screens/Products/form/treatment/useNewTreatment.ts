import { useState } from 'react';
import { useLocation } from '@/core/currentFarm';
import type { TreatmentFormValues } from '@/farm/products/form/treatmentValues';
import type { Form } from '@/ui/forms/record/form';
import { getEmptyTreatmentFormValue } from './logic';

/** The form of a treatment that is being written for the first time */
export function useNewTreatment(given?: Partial<TreatmentFormValues>): Form<TreatmentFormValues> {
  const { isImperialUnitSystem } = useLocation();
  const [values, setValues] = useState({ ...getEmptyTreatmentFormValue(isImperialUnitSystem), ...given });
  return { values, change: (changes) => setValues((held) => ({ ...held, ...changes })) };
}
