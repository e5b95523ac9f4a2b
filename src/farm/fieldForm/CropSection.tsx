import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { emptyArr } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { AddButton } from '@/ui/controls/buttons';
import { tellMissing } from '@/ui/forms/missing';
import { Divider } from '@/ui/layout';
import { formatCategoryName } from '../fields/crops';
import type { VarietyCategory } from '../fields/types';
import type { FormVariety } from '../fields/editing/varieties';
import { canAddVariety } from './shares';
import { useFieldMetaStore } from './store';

type CropSectionProps = {
  category: VarietyCategory;
  disabled?: boolean;
  onVarietyAdded?: () => void;
  children: (varieties: readonly FormVariety[]) => ReactNode;
};

/** The varieties of one crop of a new field under its name, and the way to another one */
export function CropSection({ category, disabled = false, onVarietyAdded, children }: CropSectionProps) {
  const { t } = useIntl();
  const fieldType = useFieldMetaStore((form) => form.fieldType);
  const varieties = useFieldMetaStore((form) => form.varieties[category.id]) ?? emptyArr;
  const add = () => {
    useFieldMetaStore.getState().addVariety(category);
    onVarietyAdded?.();
  };
  return (
    <View style={styles.section}>
      <Divider />
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {fieldType === FieldTypeEnum.Rows ? formatCategoryName(category) : t('fields.meta.variety')}
      </AppText>
      {children(varieties)}
      <AddButton
        disabled={disabled}
        greyBecause={tellMissing([!canAddVariety(category, varieties) && t('fields.meta.variety')])}
        onPress={add}
      >
        {t('fields.meta.addVariety')}
      </AddButton>
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: 16 }, title: { fontSize: 16 } });
