import type { TreatmentFormValues } from '@/farm/products/form/treatmentValues';
import { useIntl } from '@/i18n';
import type { Form } from '@/ui/forms/record/form';
import { FormScreen } from '@/ui/FormScreen';
import { isTreatmentComplete } from './logic';
import { TreatmentForm } from './TreatmentForm';

type TreatmentScreenProps = { title: string; subtitle?: string; form: Form<TreatmentFormValues>; onSave: () => void };

/** What all screens with the form of a treatment look like */
export function TreatmentScreen({ form, onSave, ...header }: TreatmentScreenProps) {
  const { t } = useIntl();
  return (
    <FormScreen
      {...header}
      action={{ label: t('labels.save'), onPress: isTreatmentComplete(form.values) ? onSave : undefined }}
      actionAtFoot
    >
      <TreatmentForm form={form} />
    </FormScreen>
  );
}
