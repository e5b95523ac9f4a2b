import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, BAR_TEXT, type AppTextProps } from '../AppText';
import { COLOR_WHITE } from '../theme';
import { SCREEN_HEADER_HEIGHT } from './constants';

/** Offered to screens that put their header together themselves: a plain row */
export const ScreenHeader = ({ style, ...rest }: ComponentProps<typeof View>) => (
  <View {...rest} style={[styles.row, style]} />
);

/** Offered to modals that do the same. */
export const ModalTitle = ({ style, ...rest }: AppTextProps) => (
  <AppText weight="bold" accessibilityRole="header" {...BAR_TEXT} {...rest} style={[styles.title, style]} />
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: SCREEN_HEADER_HEIGHT, backgroundColor: COLOR_WHITE },
  title: { fontSize: 18, textAlign: 'center' },
});
