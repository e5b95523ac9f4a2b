import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../AppText';
import { COLOR_BLACK_12, COLOR_WHITE } from '../../theme';

type OptionsHeaderProps = ComponentProps<typeof View> & { title: string };

/** The title row of a list of options, with room for a button at its end. */
export const OptionsHeader = ({ title, children, style, ...rest }: OptionsHeaderProps) => (
  <View {...rest} style={[styles.row, style]}>
    <AppText weight="bold" accessibilityRole="header" style={styles.title}>
      {title}
    </AppText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    rowGap: 4,
    minHeight: 48,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  title: { flexGrow: 1, flexBasis: 64, fontSize: 16 },
});
