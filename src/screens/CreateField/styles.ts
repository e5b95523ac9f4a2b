import { StyleSheet } from 'react-native';
import { COLOR_WHITE } from '@/ui/theme';

/** All steps look alike. */
export const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE },
  content: { padding: 16 },
});
