import { useLocationTypeCheck } from '@/core/currentFarm';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useSave } from '@/core/graphql/useSave';
import { useReadProduct, useUpdateProduct } from '@/farm/products/data';
import {
  createUpdateProductInputProps,
  createUpdateProductInputToStoreValues,
} from '@/farm/products/form/productValues';
import { useIntl } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import { beginProduct, useProductStore } from '../store';
import { isProductComplete } from './logic';
import { ProductForm } from './ProductForm';

/** A stored product with its ingredients. One of the official catalogue can only be looked at. */
export function EditProductScreen({ navigation, route }: ScreenProps<'EditProduct'>) {
  const { t } = useIntl();
  const { isSIEXLocation } = useLocationTypeCheck();
  const { id, governmentProductSpec: official } = route.params.product;
  const readProduct = useReadProduct();
  const updateProduct = useUpdateProduct();
  const { save } = useSave();
  const { values, change, saveLatest } = useEditedRecord(
    route.params.product,
    () => readProduct(id),
    createUpdateProductInputToStoreValues,
  );

  const editIngredients = () => {
    beginProduct(values);
    const onDone = () => {
      change({ ingredients: useProductStore.getState().product.ingredients });
      navigation.popTo('EditProduct', route.params);
    };
    navigation.navigate('CreateIngredients', { editMode: true, onDone });
  };
  const submit = () =>
    save(
      () => saveLatest((latest) => updateProduct(id, createUpdateProductInputProps(latest))),
      'products.updateError',
      () => navigation.navigate('NewProductSettings'),
    );
  return (
    <FormScreen
      title={t('treatments.editProductDetails')}
      action={
        official
          ? undefined
          : { label: t('labels.save'), onPress: isProductComplete(values, isSIEXLocation) ? submit : undefined }
      }
      actionAtFoot
    >
      <ProductForm form={{ values, change }} official={official} onEditIngredients={editIngredients} />
    </FormScreen>
  );
}
