import type { IngredientValues } from '@/farm/products/form/productValues';
import { isAdjuvantType, isFertilizerType } from '@/farm/products/productTypes';
import { useIntl } from '@/i18n';
import { useKeptSteps } from '@/ui/forms/keptForms';
import { FormScreen } from '@/ui/FormScreen';
import { Divider } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { changeProduct, isProductEntered, useProductStore } from '../store';
import { IngredientList } from './IngredientList';
import { makeIngredients } from './logic';

/** The ingredients of the product that is being written: the second step to a new one, or a visit from a stored one. */
export function IngredientsScreen({ navigation, route }: ScreenProps<'CreateIngredients'>) {
  const { t } = useIntl();
  const { editMode = false, onDone } = route.params;
  // Those of a stored product belong to its own form, which is gone when the app was closed.
  const draft = useKeptSteps(useProductStore, (held) => !editMode && isProductEntered(held));
  const { type, ingredients: rows } = draft.product;
  useFormGuard(editMode && rows);
  const ingredients = makeIngredients(rows, type);

  const submit = () => {
    changeProduct({ ingredients: ingredients! });
    if (editMode) onDone?.();
    else navigation.navigate('CreateTreatment', { onDone });
  };
  const setRows = (change: (held: readonly IngredientValues[]) => IngredientValues[]) =>
    changeProduct({ ingredients: change(useProductStore.getState().product.ingredients) });
  const list = { type, rows, setRows };
  return (
    <FormScreen
      title={t(editMode ? 'products.editIngredients' : 'treatments.newTreatmentsAndProducts.addProductButton')}
      action={{ label: t(editMode ? 'labels.save' : 'labels.next'), onPress: ingredients ? submit : undefined }}
      actionAtFoot
    >
      {isFertilizerType(type) ? (
        <IngredientList {...list} title="products.ingredients.title" subtitle="products.ingredients.subtitle" />
      ) : (
        <>
          {!isAdjuvantType(type) && (
            <>
              <IngredientList
                {...list}
                active
                title="products.activeIngredients.title"
                subtitle="products.activeIngredients.subtitle"
              />
              <Divider />
            </>
          )}
          <IngredientList {...list} active={false} title="products.otherIngredients.title" />
        </>
      )}
    </FormScreen>
  );
}
