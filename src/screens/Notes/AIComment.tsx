import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { AIBlackIcon } from '@/ui/icons';
import { COLOR_LIGHT_GRAY } from '@/ui/theme';

/** What was found on the photos: it hangs under them. */
export const AIComment = ({ children }: { children: string }) => (
  <View style={styles.box}>
    <AIBlackIcon />
    <AppText style={styles.text}>{children}</AppText>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    backgroundColor: COLOR_LIGHT_GRAY,
  },
  text: { flex: 1, fontSize: 14, lineHeight: 20 },
});
