import { useSave } from '@/core/graphql/useSave';
import { useCreateProductTreatment } from '@/farm/products/data';
import { treatmentsToApiValue } from '@/farm/products/form/treatmentValues';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { TreatmentScreen } from './TreatmentScreen';
import { useNewTreatment } from './useNewTreatment';

/** A further treatment of a stored product */
export function CreateProductTreatmentScreen({ route }: ScreenProps<'CreateProductTreatment'>) {
  const { t } = useIntl();
  const { productId, causes, unit, onDone } = route.params;
  const createTreatment = useCreateProductTreatment();
  const { save } = useSave();
  const form = useNewTreatment({ treatmentCauses: causes, ...(unit && { unit }) });
  useFormGuard({ ...form.values, categoryId: undefined }); // the first crop is chosen by itself

  const submit = () =>
    save(
      (key) => createTreatment(productId, treatmentsToApiValue(form.values), key),
      'errors.createTreatment.message',
      onDone,
    );
  return <TreatmentScreen title={t('treatments.treatmentsPicker.newTreatments')} form={form} onSave={submit} />;
}
