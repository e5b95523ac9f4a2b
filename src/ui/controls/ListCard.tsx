import { StyleSheet } from 'react-native';
import { COLOR_BLACK_12, COLOR_RED_6, COLOR_WHITE } from '../theme';
import { TouchableComponent, type TouchableComponentProps } from '../touch/TouchableComponent';

export type ListCardProps = TouchableComponentProps & {
  /** Something about the record is new to the user. */
  highlighted?: boolean;
};

/** The card of one record in a list */
export const ListCard = ({ highlighted = false, style, ...rest }: ListCardProps) => (
  <TouchableComponent {...rest} style={[styles.card, highlighted && styles.highlighted, style]} />
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexGrow: 1, // as high as those beside it
    gap: 12,
    minHeight: 68,
    padding: 12,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
  },
  highlighted: { backgroundColor: COLOR_RED_6 },
});
