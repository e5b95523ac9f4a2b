import { StyleSheet, View } from 'react-native';
import type { FieldTypeEnum } from '@/core/schema/enums';
import { FIELDS_SCHEMA, FieldTypeMark } from '@/farm/fieldForm/fieldTypes';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_MAIN, COLOR_ORANGE_8 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { StepSection } from '../StepSection';

type FieldTypeSelectorProps = { value: FieldTypeEnum; onChange: (fieldType: FieldTypeEnum) => void };

/** What kind of field it will be */
export function FieldTypeSelector({ value, onChange }: FieldTypeSelectorProps) {
  const { t } = useIntl();
  const title = t('fields.meta.fieldType');
  return (
    <StepSection title={title}>
      <View accessibilityRole="radiogroup" accessibilityLabel={title} style={styles.tiles}>
        {FIELDS_SCHEMA.map((fieldType) => (
          <Touchable
            key={fieldType}
            accessibilityRole="radio"
            aria-checked={fieldType === value}
            onPress={() => onChange(fieldType)}
            style={[styles.tile, fieldType === value && styles.selected]}
          >
            <FieldTypeMark fieldType={fieldType} />
            <AppText style={styles.name}>{t(`fields.meta.types.${fieldType}`)}</AppText>
          </Touchable>
        ))}
      </View>
    </StepSection>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 8 },
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
  },
  selected: { borderColor: COLOR_MAIN, backgroundColor: COLOR_ORANGE_8 },
  name: { flexShrink: 1, fontSize: 16 },
});
