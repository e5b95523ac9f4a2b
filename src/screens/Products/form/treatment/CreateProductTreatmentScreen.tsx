import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useCreateProductTreatment } from '@/farm/products/data';
import { treatmentsToApiValue, type TreatmentFormValues } from '@/farm/products/form/treatmentValues';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { TreatmentScreen } from './TreatmentScreen';
import { useNewTreatment } from './useNewTreatment';

/** A further treatment of a stored product */
export function CreateProductTreatmentScreen({ navigation, route }: ScreenProps<'CreateProductTreatment'>) {
  const { t } = useIntl();
  const { productId, causes, unit, onDone = () => navigation.goBack() } = route.params;
  const createTreatment = useCreateProductTreatment();
  const {
    values: entered,
    change,
    save,
  } = useNewRecord<Partial<TreatmentFormValues>>({ treatmentCauses: causes, ...(unit && { unit }) });
  const values = useNewTreatment(entered);

  const submit = () =>
    save(
      (key) => createTreatment(productId, treatmentsToApiValue(values), key),
      'errors.createTreatment.message',
      onDone,
    );
  return (
    <TreatmentScreen title={t('treatments.treatmentsPicker.newTreatments')} form={{ values, change }} onSave={submit} />
  );
}
