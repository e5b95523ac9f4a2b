import type { TreatmentFormValues } from '@/farm/products/form/treatmentValues';
import type { Form } from '@/ui/forms/record/form';
import { OptionalDetails } from '@/ui/forms/record/OptionalDetails';
import { Divider } from '@/ui/layout';
import { ApplicationRequirements } from './ApplicationRequirements';
import { CauseSection } from './CauseSection';
import { DevelopmentStages } from './DevelopmentStages';
import { TreatmentDetails } from './TreatmentDetails';
import { TreatmentRequirements } from './TreatmentRequirements';
import { WaterMixRate } from './WaterMixRate';

/** One use of a product: on which crop, at which rate, and what to mind */
export function TreatmentForm({ form }: { form: Form<TreatmentFormValues> }) {
  const section = { form, isOfficial: !!form.values.governmentTreatmentId };
  return (
    <>
      <TreatmentRequirements {...section} />
      <OptionalDetails>
        <CauseSection form={form} />
        <Divider />
        <DevelopmentStages form={form} />
        <Divider />
        <ApplicationRequirements {...section} />
        <Divider />
        <TreatmentDetails {...section} />
        <Divider />
        <WaterMixRate form={form} />
      </OptionalDetails>
    </>
  );
}
