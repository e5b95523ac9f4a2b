import { useSave } from '@/core/graphql/useSave';
import { useCreateProductHandler } from '@/farm/products/data';
import { createProductInputProps } from '@/farm/products/form/productValues';
import { useIntl } from '@/i18n';
import { useKeptSteps } from '@/ui/forms/keptForms';
import { closeSteps, type ScreenProps } from '@/ui/navigation';
import { changeTreatment, isProductEntered, useProductStore } from '../store';
import { TreatmentScreen } from './TreatmentScreen';
import { useNewTreatment } from './useNewTreatment';

/** The last step to a new product: it is made together with its first treatment. */
export function CreateTreatmentScreen({ navigation, route }: ScreenProps<'CreateTreatment'>) {
  const { t } = useIntl();
  const { onDone = () => closeSteps(navigation, ['CreateProduct', 'CreateIngredients', 'CreateTreatment']) } =
    route.params;
  const createProduct = useCreateProductHandler();
  const { save } = useSave();
  const { product, treatment, recordKey } = useKeptSteps(useProductStore, isProductEntered);
  const values = useNewTreatment(treatment);

  const submit = () =>
    void save(
      () => createProduct(createProductInputProps(product, values), recordKey),
      'errors.createTreatment.message',
      onDone,
    );
  return (
    <TreatmentScreen
      title={t('treatments.treatmentsPicker.newTreatments')}
      subtitle={t('treatments.newTreatments.addDetails')}
      form={{ values, change: changeTreatment }}
      onSave={submit}
    />
  );
}
