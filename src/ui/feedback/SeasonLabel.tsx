import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../AppText';

/** The heading of a season among the rows of a list */
export const SeasonLabel = ({ style, ...rest }: ComponentProps<typeof AppText>) => (
  <AppText weight="bold" accessibilityRole="header" {...rest} style={[styles.label, style]} />
);

const styles = StyleSheet.create({ label: { marginHorizontal: 16, marginVertical: 8, fontSize: 14 } });
