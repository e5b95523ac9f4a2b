import { useEffect } from 'react';
import { useSave } from '@/core/graphql/useSave';
import { useCreateProductHandler } from '@/farm/products/data';
import { createProductInputProps } from '@/farm/products/form/productValues';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { useProductStore } from '../store';
import { TreatmentScreen } from './TreatmentScreen';
import { useNewTreatment } from './useNewTreatment';

/** The last step to a new product: it is made together with its first treatment. */
export function CreateTreatmentScreen({ route }: ScreenProps<'CreateTreatment'>) {
  const { t } = useIntl();
  const createProduct = useCreateProductHandler();
  const { save } = useSave();
  const form = useNewTreatment(useProductStore.getState().treatment);
  useEffect(() => useProductStore.getState().setTreatment(form.values), [form.values]);

  const submit = () => {
    const { product, recordKey } = useProductStore.getState();
    const input = createProductInputProps(product, form.values);
    void save(() => createProduct(input, recordKey), 'errors.createTreatment.message', route.params.onDone);
  };
  return (
    <TreatmentScreen
      title={t('treatments.treatmentsPicker.newTreatments')}
      subtitle={t('treatments.newTreatments.addDetails')}
      form={form}
      onSave={submit}
    />
  );
}
