import { StyleSheet } from 'react-native';
import { COLOR_BLACK_12, COLOR_BLACK_38 } from '../theme';
import { useIsCramped } from '../windowSize';
import { AppButton, type ButtonProps, isGrey } from './buttons';

/** Leads on from a screen, at its foot: there a thumb reaches it, in each step of a wizard at the same place. */
export const FootButton = (props: ButtonProps) => {
  const isCramped = useIsCramped();
  return (
    <AppButton
      {...props}
      style={[styles.button, isCramped && styles.whole, isGrey(props) && styles.grey]}
      textStyle={isGrey(props) && styles.greyLabel}
    />
  );
};

const styles = StyleSheet.create({
  button: { alignSelf: 'center', minWidth: 200, marginVertical: 24 },
  whole: { alignSelf: 'stretch', minWidth: 0, marginHorizontal: 16 },
  grey: { opacity: 1, backgroundColor: COLOR_BLACK_12 },
  greyLabel: { color: COLOR_BLACK_38 },
});
