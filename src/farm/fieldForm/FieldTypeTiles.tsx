import { StyleSheet, View } from 'react-native';
import type { FieldTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_BLACK_40, COLOR_MAIN, COLOR_ORANGE_8 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { FIELDS_SCHEMA, FieldTypeMark } from './fieldTypes';

type FieldTypeTilesProps = {
  chosen: FieldTypeEnum;
  /** Without it the type can't be changed, and is all that shows. */
  onChoose?: (fieldType: FieldTypeEnum) => void;
  /** Shows what else there would be. */
  disabled?: boolean;
};

/** The type of a field, each type on a tile half as wide as the form */
export function FieldTypeTiles({ chosen, onChoose, disabled = false }: FieldTypeTilesProps) {
  const { t } = useIntl();
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel={t('fields.meta.fieldType')} style={styles.tiles}>
      {(onChoose ? FIELDS_SCHEMA : [chosen]).map((fieldType) => (
        <Touchable
          key={fieldType}
          accessibilityRole="radio"
          aria-checked={fieldType === chosen}
          disabled={disabled || !onChoose}
          onPress={() => onChoose?.(fieldType)}
          style={[styles.tile, fieldType === chosen && styles.selected]}
        >
          <AppText numberOfLines={2} style={[styles.title, disabled && fieldType !== chosen && styles.disabled]}>
            {t(`fields.meta.types.${fieldType}`)}
          </AppText>
          <FieldTypeMark fieldType={fieldType} disabled={disabled && fieldType !== chosen} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    width: '48%',
    minHeight: 52,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
  },
  selected: { borderColor: COLOR_MAIN, backgroundColor: COLOR_ORANGE_8 },
  title: { flex: 1, fontSize: 16 },
  disabled: { color: COLOR_BLACK_40 },
});
