import type { TreatmentFormValues } from '@/farm/products/form/treatmentValues';
import type { Form } from '@/ui/forms/record/form';

/** What each part of the treatment's form is given */
export type TreatmentSectionProps = {
  form: Form<TreatmentFormValues>;
  /** Its label comes from the official catalogue: the crop and what the register says of it stay as they are. */
  isOfficial: boolean;
};
