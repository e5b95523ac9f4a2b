import { StyleSheet, View } from 'react-native';
import type { FieldTypeEnum } from '@/core/schema/enums';
import { FIELDS_SCHEMA, FieldTypeMark, useFieldMetaStore } from '@/farm/fieldForm';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Radio } from '@/ui/controls/selection';
import { COLOR_BLACK_12, COLOR_BLACK_40, COLOR_BLACK_60, COLOR_MAIN, COLOR_ORANGE_8 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

/** What kind of field it is, each kind on a row of its own */
export function FieldTypePicker({ disabled = false }: { disabled?: boolean }) {
  const { t } = useIntl();
  const chosen = useFieldMetaStore((form) => form.fieldType);
  const choose = useFieldMetaStore((form) => form.setFieldType);
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={t('fields.meta.fieldType')} style={styles.list}>
      <AppText weight="bold" style={styles.label}>
        {t('fields.meta.fieldType')}
      </AppText>
      {FIELDS_SCHEMA.map((fieldType) => (
        <FieldTypePickerItem
          key={fieldType}
          fieldType={fieldType}
          selected={fieldType === chosen}
          disabled={disabled && fieldType !== chosen}
          onPress={choose}
        />
      ))}
    </View>
  );
}

type FieldTypePickerItemProps = {
  fieldType: FieldTypeEnum;
  selected: boolean;
  disabled: boolean;
  onPress: (fieldType: FieldTypeEnum) => void;
};

function FieldTypePickerItem({ fieldType, selected, disabled, onPress }: FieldTypePickerItemProps) {
  const { t } = useIntl();
  return (
    <Touchable
      accessibilityRole="radio"
      aria-checked={selected}
      disabled={disabled}
      onPress={() => onPress(fieldType)}
      style={[styles.row, selected && styles.selected]}
    >
      <FieldTypeMark fieldType={fieldType} disabled={disabled} />
      <View style={styles.texts}>
        <AppText style={[styles.title, disabled && styles.disabled]}>{t(`fields.meta.types.${fieldType}`)}</AppText>
        <AppText style={[styles.description, disabled && styles.disabled]}>
          {t(`fields.meta.types.${fieldType}_DESCRIPTION`)}
        </AppText>
      </View>
      <Radio checked={selected} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  label: { fontSize: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
  },
  selected: { borderColor: COLOR_MAIN, backgroundColor: COLOR_ORANGE_8 },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: 16 },
  description: { fontSize: 14, color: COLOR_BLACK_60 },
  disabled: { color: COLOR_BLACK_40 },
});
