import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/AppText';
import { COLOR_WHITE } from '@/ui/theme';
import { useHint } from '../useNextStep';

export function NextStep() {
  const hint = useHint();
  return hint && <AppText style={styles.text}>{hint}</AppText>;
}

const styles = StyleSheet.create({ text: { marginTop: 4, fontSize: 14, color: COLOR_WHITE } });
