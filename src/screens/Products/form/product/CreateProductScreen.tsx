import { useLocationTypeCheck } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { useKeptSteps } from '@/ui/forms/keptForms';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import { useTouchedGuard } from '@/ui/useLeaveGuard';
import { beginProduct, changeProduct, isProductEntered, useProductStore } from '../store';
import { isProductComplete } from './logic';
import { ProductForm } from './ProductForm';

/** The first of three steps to a product of one's own: its ingredients and its first treatment follow. */
export function CreateProductScreen({ navigation, route }: ScreenProps<'CreateProduct'>) {
  const { t } = useIntl();
  const { isSIEXLocation } = useLocationTypeCheck();
  const { type, onDone } = route.params;
  const draft = useKeptSteps(useProductStore, isProductEntered, () => beginProduct(type && { type }));
  const { product } = draft;
  useTouchedGuard(isProductEntered(draft));

  const goOn = () => navigation.navigate('CreateIngredients', { onDone });
  return (
    <FormScreen
      title={t('treatments.newTreatmentsAndProducts.addProductButton')}
      action={{ label: t('labels.next'), onPress: isProductComplete(product, isSIEXLocation) ? goOn : undefined }}
      actionAtFoot
    >
      <ProductForm form={{ values: product, change: changeProduct }} />
    </FormScreen>
  );
}
