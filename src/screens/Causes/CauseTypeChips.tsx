import { StyleSheet, View } from 'react-native';
import { CauseTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { TouchableChip } from '@/ui/controls/chips';

type CauseTypeChipsProps = { value: CauseTypeEnum | null; onChange: (type: CauseTypeEnum) => void };

export function CauseTypeChips({ value, onChange }: CauseTypeChipsProps) {
  const { t } = useIntl();
  return (
    <View style={styles.row}>
      {Object.values(CauseTypeEnum).map((type) => (
        <TouchableChip key={type} active={type === value} onPress={() => onChange(type)}>
          {t(`causes.type.${type}`)}
        </TouchableChip>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
