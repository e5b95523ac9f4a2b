import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_60 } from '@/ui/theme';

/** "or", between two ways to go on */
export function OrSeparator() {
  const { t } = useIntl();
  return (
    <View style={styles.row}>
      <Divider style={styles.rule} />
      <AppText style={styles.text}>{t('labels.or')}</AppText>
      <Divider style={styles.rule} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, marginVertical: 16 },
  rule: { flex: 1 },
  text: { fontSize: 14, color: COLOR_BLACK_60 },
});
