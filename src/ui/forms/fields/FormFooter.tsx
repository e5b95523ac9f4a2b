import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_BORDER_LIGHT, COLOR_WHITE } from '../../theme';

/** The bar at the end of a form that holds its buttons. */
export const FormFooter = ({ style, ...rest }: ComponentProps<typeof View>) => (
  <View {...rest} style={[styles.bar, style]} />
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: COLOR_BORDER_LIGHT,
    backgroundColor: COLOR_WHITE,
  },
});
