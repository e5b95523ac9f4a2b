import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useSave } from '@/core/graphql/useSave';
import { useReadProduct, useUpdateProductTreatment } from '@/farm/products/data';
import { completeMeasures, treatmentsToApiValue, treatmentsToStoreValue } from '@/farm/products/form/treatmentValues';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { TreatmentScreen } from './TreatmentScreen';

export function EditTreatmentScreen({ navigation, route }: ScreenProps<'EditTreatment'>) {
  const { t } = useIntl();
  const { editTreatment, productId, treatmentId } = route.params;
  const readProduct = useReadProduct();
  const updateTreatment = useUpdateProductTreatment();
  const { save } = useSave();
  const readTreatment = async () => (await readProduct(productId))?.treatments?.find(({ id }) => id === treatmentId);
  const { values, change, saveLatest } = useEditedRecord(editTreatment, readTreatment, treatmentsToStoreValue);
  const form = {
    values,
    change: (changes: Partial<typeof values>) => change(completeMeasures(values, changes)),
  };

  const submit = () =>
    save(
      () => saveLatest((latest) => updateTreatment(productId, treatmentId, treatmentsToApiValue(latest))),
      'errors.editTreatment.message',
      () => navigation.navigate('NewProductSettings'),
    );
  return <TreatmentScreen title={t('treatments.editTreatment.title')} form={form} onSave={submit} />;
}
