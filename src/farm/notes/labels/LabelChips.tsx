import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12 } from '@/ui/theme';

/** The labels of a note, by their names */
export const LabelChips = ({ names }: { names: readonly string[] }) => (
  <View style={styles.row}>
    {names.map((name) => (
      <View key={name} style={styles.chip}>
        <AppText style={styles.name}>{name}</AppText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    maxWidth: '100%',
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: COLOR_BLACK_12,
  },
  name: { fontSize: 14 },
});
