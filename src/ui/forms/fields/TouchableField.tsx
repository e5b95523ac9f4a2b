import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppText } from '../../AppText';
import { COLOR_BLACK_38, COLOR_TEXT_DARK } from '../../theme';
import { Touchable, type TouchableProps } from '../../touch/Touchable';

type TouchableFieldProps = Omit<TouchableProps, 'style' | 'children'> & {
  value?: string;
  style?: StyleProp<ViewStyle>;
};

/** Offered to forms: a text box that is one button, for a value that is chosen elsewhere. */
export const TouchableField = ({ value, style, ...rest }: TouchableFieldProps) => (
  <Touchable activeOpacity={0.8} {...rest} style={[styles.box, style]}>
    <AppText style={styles.value}>{value}</AppText>
  </Touchable>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    minHeight: 48,
    padding: 12,
    borderWidth: 1,
    borderColor: COLOR_BLACK_38,
    borderRadius: 4,
  },
  value: { flex: 1, minWidth: 80, fontSize: 16, color: COLOR_TEXT_DARK },
});
