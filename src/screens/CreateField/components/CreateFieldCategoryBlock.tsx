import { StyleSheet, View } from 'react-native';
import { FieldTypeEnum } from '@/core/schema/enums';
import { useFieldMetaStore } from '@/farm/fieldForm';
import { formatCategoryName, type FormVariety, type VarietyCategory } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { emptyArr } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { AddButton } from '@/ui/controls/buttons';
import { Divider } from '@/ui/layout';
import { FieldVarietyItem } from './FieldVarietyItem';

type CreateFieldCategoryBlockProps = {
  category: VarietyCategory;
  /** It is the field's only crop: its single variety fills the field. */
  percentageChangeDisabled: boolean;
  /** Square metres of the field */
  area: number;
};

/** The varieties of one crop on a new field */
export function CreateFieldCategoryBlock({ category, percentageChangeDisabled, area }: CreateFieldCategoryBlockProps) {
  const { t } = useIntl();
  const fieldType = useFieldMetaStore((form) => form.fieldType);
  const varieties = useFieldMetaStore((form) => form.varieties[category.id]) ?? (emptyArr as FormVariety[]);
  const addVariety = useFieldMetaStore((form) => form.addVariety);
  const isComplete = Boolean(category.localizedName?.trim()) && varieties.every(({ name }) => name.trim());
  return (
    <View style={styles.block}>
      <Divider />
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {fieldType === FieldTypeEnum.Rows ? formatCategoryName(category) : t('fields.meta.variety')}
      </AppText>
      {varieties.map((variety, index) => (
        <FieldVarietyItem
          key={index}
          variety={variety}
          category={category}
          index={index}
          canDeleteVariety={varieties.length > 1}
          percentageChangeDisabled={percentageChangeDisabled && varieties.length === 1}
          area={area}
        />
      ))}
      <AddButton disabled={!isComplete} onPress={() => addVariety(category)}>
        {t('fields.meta.addVariety')}
      </AddButton>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16, marginBottom: 24 },
  title: { fontSize: 16 },
});
