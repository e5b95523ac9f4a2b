import { StyleSheet, View } from 'react-native';
import { type Equipment, normalizeEquipment } from '@/farm/equipment/logic';
import type { JobEquipment } from '@/farm/jobDraft/equipment';
import { useDecimalMark, useIntl } from '@/i18n';
import { writeInput } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { Radio } from '@/ui/controls/selection';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { TouchableComponent } from '@/ui/touch/TouchableComponent';

type EquipmentListItemProps = { equipment: Equipment; onHandlePress: (equipment: Equipment) => void };

/** A machine with what it holds, a sprayer also with how much it gives */
export function EquipmentListItem({ equipment, onHandlePress }: EquipmentListItemProps) {
  const { t } = useIntl();
  const mark = useDecimalMark();
  const { name, size, sizeUnits, rate, rateUnits } = normalizeEquipment(equipment);
  const isSprayer = equipment.equipmentType === 'SPRAY_TANK';
  return (
    <TouchableComponent
      accessibilityRole="radio"
      aria-checked={false}
      onPress={() => onHandlePress(equipment)}
      style={styles.row}
    >
      <View style={styles.texts}>
        <AppText style={styles.name}>
          {name}
          {size && sizeUnits && ` (${writeInput(size, mark)} ${t(`equipmentUnitsFullName.${sizeUnits}`)})`}
        </AppText>
        {isSprayer && rate && rateUnits && (
          <AppText style={styles.rate}>
            {writeInput(rate, mark)} {t(`equipmentUnitsFullName.${rateUnits}`)}
          </AppText>
        )}
      </View>
      <Radio />
    </TouchableComponent>
  );
}

type NoEquipmentItemProps = { equipment: JobEquipment | null | undefined; unsetEquipment: () => void };

/** Stands for doing the job without a machine. */
export function NoEquipmentItem({ equipment, unsetEquipment }: NoEquipmentItemProps) {
  const { t } = useIntl();
  return (
    <TouchableComponent accessibilityRole="radio" aria-checked={!equipment} onPress={unsetEquipment} style={styles.row}>
      <AppText style={[styles.name, styles.texts]}>{t('profile.equipment.noEquipment')}</AppText>
      <Radio checked={!equipment} />
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56, paddingVertical: 12 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 16 },
  rate: { fontSize: 14, color: COLOR_BLACK_60 },
});
