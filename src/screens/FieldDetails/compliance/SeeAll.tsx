import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/AppText';
import { COLOR_MAIN } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';

/** How many rows are there before somebody asks for all of them */
export const ROWS_AT_FIRST = 5;

export const SeeAll = ({ children, onPress }: { children: string; onPress: () => void }) => (
  <Touchable hitSlop={hitSlop(10, 4)} onPress={onPress} style={styles.link}>
    <AppText style={styles.text}>{children}</AppText>
  </Touchable>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', marginTop: 12 },
  text: { fontSize: 14, color: COLOR_MAIN },
});
