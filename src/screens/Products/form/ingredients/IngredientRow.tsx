import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { FertilizerElementEnum, type ProductTypeEnum } from '@/core/schema/enums';
import type { IngredientValues } from '@/farm/products/form/productValues';
import { isFertilizerType } from '@/farm/products/productTypes';
import { useIntl } from '@/i18n';
import { NewRemoveButton } from '@/ui/controls/buttons';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';
import { choiceField, textField, type Form } from '@/ui/forms/record/form';
import { NumberField } from '@/ui/forms/record/NumberField';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import { findMissing, getIngredientUnits } from './logic';

type IngredientRowProps = { form: Form<IngredientValues>; type: ProductTypeEnum; onRemove: () => void };

/** An element with its content, or a substance; an active one has its registration, too. */
export function IngredientRow({ form, type, onRemove }: IngredientRowProps) {
  const { t } = useIntl();
  const missing = findMissing(form.values, type);
  const isFertilizer = isFertilizerType(type);
  const isActive = !isFertilizer && !!form.values.active;
  const texts = isActive ? 'products.activeIngredients' : 'products.otherIngredients';
  const removeId = isActive ? 'removeActiveIngredientButton' : 'removeOtherIngredientButton';
  const units = getIngredientUnits(useLocation().isImperialUnitSystem, type);
  return (
    <View style={styles.row}>
      <View style={styles.title}>
        <View style={styles.name}>
          {isFertilizer ? (
            <AppPicker
              {...choiceField(form, 'fertilizerElement')}
              warning={missing.name}
              label={t('products.ingredients.substanceName')}
              header={<OptionsHeader title={t('products.fertilizerElements.title')} />}
              data={Object.values(FertilizerElementEnum).map((id) => ({
                id,
                value: t(`products.fertilizerElements.${id}`),
              }))}
            />
          ) : (
            <InputOutlined {...textField(form, 'name')} warning={missing.name} label={t(`${texts}.ingredientName`)} />
          )}
        </View>
        <NewRemoveButton
          testID={isFertilizer ? 'removeIngredientButton' : removeId}
          onPress={onRemove}
          style={styles.remove}
        />
      </View>
      <View style={sideBySide.row}>
        <NumberField
          {...textField(form, 'amount')}
          warning={missing.amount}
          label={t(isFertilizer ? 'treatments.productDetails.composition.volume' : `${texts}.ingredientAmount`)}
          containerStyle={styles.amount}
        />
        <AppPicker
          {...choiceField(form, 'unit')}
          warning={missing.unit}
          label={t('treatments.productDetails.composition.unit')}
          header={<OptionsHeader title={t('products.form.unit')} />}
          data={units.map((id) => ({ id, value: t(`units.${id}`) }))}
          containerStyle={styles.unit}
        />
      </View>
      {isActive && (
        <>
          <InputOutlined
            {...textField(form, 'registrationNumber')}
            label={t('products.activeIngredients.registrationNumber')}
          />
          <InputOutlined
            {...textField(form, 'groupName')}
            label={t('products.activeIngredients.chemicalGroup')}
            hint={t('products.activeIngredients.chemicalGroupHint')}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingTop: 24 },
  title: { flexDirection: 'row', gap: 8 },
  name: { flex: 1 },
  remove: { marginTop: 6 },
  amount: { flexGrow: 1, flexBasis: 174 }, // as long as its label
  unit: { flexGrow: 1, flexBasis: 124 },
});
