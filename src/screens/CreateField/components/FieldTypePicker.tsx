import { StyleSheet, View } from 'react-native';
import { FIELDS_SCHEMA, FieldTypeMark, useFieldMetaStore } from '@/farm/fieldForm';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Radio } from '@/ui/controls/selection';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_MAIN, COLOR_ORANGE_8 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

/** What kind of field it is, each kind on a row of its own */
export function FieldTypePicker() {
  const { t } = useIntl();
  const chosen = useFieldMetaStore((form) => form.fieldType);
  const choose = useFieldMetaStore((form) => form.setFieldType);
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={t('fields.meta.fieldType')} style={styles.list}>
      <SectionTitle title="fields.meta.fieldType" style={styles.title} />
      {FIELDS_SCHEMA.map((fieldType) => (
        <Touchable
          key={fieldType}
          accessibilityRole="radio"
          aria-checked={fieldType === chosen}
          onPress={() => choose(fieldType)}
          style={[styles.row, fieldType === chosen && styles.selected]}
        >
          <FieldTypeMark fieldType={fieldType} />
          <View style={styles.texts}>
            <AppText style={styles.name}>{t(`fields.meta.types.${fieldType}`)}</AppText>
            <AppText style={styles.description}>{t(`fields.meta.types.${fieldType}_DESCRIPTION`)}</AppText>
          </View>
          <Radio checked={fieldType === chosen} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  title: { marginBottom: 4 }, // and the gap of the list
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
  name: { fontSize: 16 },
  description: { fontSize: 14, color: COLOR_BLACK_60 },
});
