import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { EditIcon } from '@/ui/icons';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { TouchableComponent } from '@/ui/touch/TouchableComponent';

type IrrigationRowProps = {
  title: string;
  details: readonly string[];
  /** Without it, the row can only be read. */
  onPress?: () => void;
};

/** A zone or a valve in a list of settings */
export function IrrigationRow({ title, details, onPress }: IrrigationRowProps) {
  const { hideDropdown } = useDropdownControls();
  const press = () => {
    hideDropdown();
    onPress?.();
  };
  return (
    <TouchableComponent disabled={!onPress} onPress={press} style={styles.row}>
      <View style={styles.texts}>
        <AppText weight="bold" style={styles.title}>
          {title}
        </AppText>
        {details.map((detail) => (
          <AppText key={detail} style={styles.detail}>
            {detail}
          </AppText>
        ))}
      </View>
      {onPress && <EditIcon color={COLOR_BLACK_60} />}
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    paddingVertical: 12,
    marginHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BLACK_12,
  },
  texts: { flex: 1, marginRight: 16 },
  title: { fontSize: 16, lineHeight: 24 },
  detail: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
