import type { ComponentProps } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { SearchIcon } from '../../icons';
import { CenterView } from '../../layout';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_BLACK_87, COLOR_WHITE } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { plainInput } from '../plainInput';

/** Searches in a list of options, from under its title. The owner filters the options. */
export const OptionsSearchRow = ({ style, ...rest }: ComponentProps<typeof TextInput>) => (
  <View style={styles.row}>
    <CenterView style={styles.icon}>
      <SearchIcon color={COLOR_BLACK_87} />
    </CenterView>
    <TextInput
      accessibilityLabel={rest.placeholder}
      autoCorrect={false}
      hitSlop={hitSlop(0, 16, 0, 48)}
      placeholderTextColor={COLOR_BLACK_60}
      {...rest}
      style={[plainInput, styles.input, style]}
    />
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 40,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  icon: { width: 24, height: 24, marginRight: 8 },
  // Below 16 an iPhone's browser zooms in, and stays so.
  input: { flex: 1, minHeight: 40, fontSize: 16, color: COLOR_BLACK_87 },
});
