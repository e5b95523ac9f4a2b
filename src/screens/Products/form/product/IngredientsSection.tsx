import { StyleSheet, View } from 'react-native';
import type { IngredientValues, ProductFormValues } from '@/farm/products/form/productValues';
import { isAdjuvantType, isFertilizerType } from '@/farm/products/productTypes';
import { useDecimalMark, useIntl, type TextKey } from '@/i18n';
import { writeInput } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { OutlinedButton } from '@/ui/controls/buttons';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_60 } from '@/ui/theme';

type IngredientsSectionProps = { values: ProductFormValues; onEditPress: () => void; disabled: boolean };

/** What the product consists of, and the way to change it */
export function IngredientsSection({ values, onEditPress, disabled }: IngredientsSectionProps) {
  const { t } = useIntl();
  return (
    <View style={styles.section}>
      <Divider />
      <SectionTitle
        title="products.ingredients.title"
        action={
          <OutlinedButton onPress={onEditPress} disabled={disabled}>
            {t('products.editIngredients')}
          </OutlinedButton>
        }
      />
      {values.ingredients.length === 0 && <AppText style={styles.empty}>{t('products.ingredients.empty')}</AppText>}
      {groupIngredients(values).map(({ title, ingredients }) => (
        <View key={title ?? ''}>
          {title && (
            <AppText weight="bold" accessibilityRole="header" style={styles.group}>
              {t(title)}
            </AppText>
          )}
          {ingredients.map((ingredient, index) => (
            <View key={index}>
              {index > 0 && <Divider />}
              <Ingredient {...ingredient} />
            </View>
          ))}
        </View>
      ))}
    </View>
  );
}

type Group = { title?: TextKey; ingredients: IngredientValues[] };

/** A fertilizer has one list. All others tell active substances from the rest; an adjuvant has none of them. */
function groupIngredients({ type, ingredients }: ProductFormValues): Group[] {
  if (isFertilizerType(type)) return [{ ingredients }];
  const active = isAdjuvantType(type) ? [] : ingredients.filter((ingredient) => ingredient.active);
  const others = ingredients.filter((ingredient) => !ingredient.active);
  const groups: Group[] = [
    { title: 'products.activeIngredients.title', ingredients: active },
    { title: 'products.otherIngredients.title', ingredients: others },
  ];
  return groups.filter((group) => group.ingredients.length > 0);
}

function Ingredient({ name, amount, unit, fertilizerElement, registrationNumber, groupName }: IngredientValues) {
  const { t } = useIntl();
  const mark = useDecimalMark();
  const unitName = unit && t(`units.${unit as 'g/Kg'}`, { defaultValue: unit });
  const details: [TextKey, string | null | undefined][] = [
    ['labels.amount', [amount ? writeInput(amount, mark) : '-', unitName].filter(Boolean).join(' ')],
    ['products.activeIngredients.registrationNumber', registrationNumber],
    ['products.activeIngredients.chemicalGroup', groupName],
  ];
  return (
    <View style={styles.ingredient}>
      <AppText style={styles.name}>
        {fertilizerElement ? t(`products.fertilizerElements.${fertilizerElement}`) : name || '-'}
      </AppText>
      {details.map(
        ([label, value]) =>
          !!value && (
            <View key={label} style={styles.detail}>
              <AppText style={styles.label}>{t(label)}</AppText>
              <AppText style={styles.value}>{value}</AppText>
            </View>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginBottom: 16 },
  empty: { fontSize: 14, fontStyle: 'italic', color: COLOR_BLACK_60 },
  group: { marginTop: 16, fontSize: 14 },
  ingredient: { gap: 4, paddingVertical: 12 },
  name: { fontSize: 16 },
  detail: { flexDirection: 'row', gap: 16 },
  label: { flex: 1, fontSize: 14, color: COLOR_BLACK_60 },
  value: { fontSize: 14 },
});
