import { StyleSheet, View } from 'react-native';
import type { ProductFormValues } from '@/farm/products/form/productValues';
import { PRODUCT_TYPE_OPTIONS } from '@/farm/products/productTypes';
import { useIntl } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { ChoiceChip } from '@/ui/forms/record/ChoiceChip';
import type { Form } from '@/ui/forms/record/form';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { losesIngredients } from './logic';

export function ProductTypeChips({ form: { values, change } }: { form: Form<ProductFormValues> }) {
  const { t } = useIntl();
  const choose = (type: ProductFormValues['type']) => {
    if (!losesIngredients(values, type)) return change({ type });
    return showAlert(t('products.changeTypeConfirm.title'), t('products.changeTypeConfirm.message'), [
      { text: t('labels.cancel'), style: 'cancel' },
      { text: t('labels.continue'), onPress: () => change({ type, ingredients: [] }) },
    ]);
  };
  return (
    <>
      <SectionTitle title="products.form.type" />
      <View style={styles.chips}>
        {PRODUCT_TYPE_OPTIONS.map((type) => (
          <ChoiceChip
            key={type}
            label={t(`products.types.${type}`)}
            isSelected={type === values.type}
            onPress={() => choose(type)}
            style={styles.chip}
          />
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 24 },
  chip: { flexGrow: 1, flexBasis: '45%', minWidth: 120 }, // two to a row, unless letters are large
});
