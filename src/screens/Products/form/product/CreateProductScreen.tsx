import { useEffect } from 'react';
import { useLocationTypeCheck } from '@/core/currentFarm';
import type { ProductFormValues } from '@/farm/products/form/productValues';
import { useIntl } from '@/i18n';
import { useValues } from '@/ui/forms/useValues';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { EMPTY_PRODUCT, useProductStore } from '../store';
import { isProductComplete } from './logic';
import { ProductForm } from './ProductForm';

/** The first of three steps to a product of one's own: its ingredients and its first treatment follow. */
export function CreateProductScreen({ navigation, route }: ScreenProps<'CreateProduct'>) {
  const { t } = useIntl();
  const { isSIEXLocation } = useLocationTypeCheck();
  const { type = EMPTY_PRODUCT.type, onDone } = route.params;
  const form = useValues<ProductFormValues>({ ...EMPTY_PRODUCT, type });
  const { values } = form;
  useFormGuard(values);
  const { setNewProduct, resetProductStore } = useProductStore.getState();
  useEffect(() => {
    resetProductStore();
    return resetProductStore;
  }, [resetProductStore]);

  const goOn = () => {
    setNewProduct(values);
    navigation.navigate('CreateIngredients', { onDone });
  };
  return (
    <FormScreen
      title={t('treatments.newTreatmentsAndProducts.addProductButton')}
      action={{ label: t('labels.next'), onPress: isProductComplete(values, isSIEXLocation) ? goOn : undefined }}
      actionAtFoot
    >
      <ProductForm form={form} />
    </FormScreen>
  );
}
