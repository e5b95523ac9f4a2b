import { StyleSheet, View } from 'react-native';
import { useAreaFormatter } from '@/core/currentFarm';
import { useFieldMetaStore, VarietyInputs } from '@/farm/fieldForm';
import type { FormVariety } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { DeleteButton } from '@/ui/controls/buttons';

type FieldVarietyItemProps = {
  variety: FormVariety;
  /** Its place within its crop */
  index: number;
  canDeleteVariety: boolean;
  /** Square metres of the field */
  area: number;
};

export function FieldVarietyItem({ variety, index, canDeleteVariety, area }: FieldVarietyItemProps) {
  const { t } = useIntl();
  const formatArea = useAreaFormatter();
  const { onVarietyRemove } = useFieldMetaStore.getState();
  return (
    <View style={styles.item}>
      <View style={styles.inputs}>
        <VarietyInputs
          variety={variety}
          index={index}
          area={`~ ${formatArea((area * (variety.percentage ?? 0)) / 100)}`}
        />
      </View>
      {canDeleteVariety && (
        <DeleteButton
          accessibilityLabel={t('labels.delete')}
          onPress={() => onVarietyRemove(index, variety.varietyCategory)}
          style={styles.delete}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', gap: 12, marginBottom: 12 },
  inputs: { flex: 1 },
  // Level with the name beside it
  delete: { marginTop: 13, marginRight: 0 },
});
