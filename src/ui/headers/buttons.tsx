import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { AppButton, type ButtonProps } from '../controls/buttons';
import { ArrowLeft, CloseIcon } from '../icons';
import { useIsBackWaiting } from '../savingScreen';
import { COLOR_BLACK_87 } from '../theme';
import { hitSlop } from '../touch/hitSlop';
import { Touchable, type TouchableProps } from '../touch/Touchable';
import { ACTION_BUTTON_HORIZONTAL_PADDING, SCREEN_HEADER_HEIGHT } from './constants';

/** Touches beside the arrow, where a short title leaves room, still mean the arrow. */
const BACK_BUTTON_HIT_SLOP = hitSlop(0, 112, 0, 0);

/**
 * A press counts as long as its screen is in front: the second of two quick ones reaches a screen that slides away, and
 * would close the one behind it, too.
 */
function useInFront() {
  const navigation = use(NavigationContext);
  return <Event,>(press: ((event: Event) => void) | undefined) =>
    press && ((event: Event) => (navigation?.isFocused() ?? true) && press(event));
}

/** Leaves the screen that asks. */
export function useBackHandler(): () => void {
  const navigation = use(NavigationContext);
  return () => navigation?.isFocused() && navigation.goBack();
}

type LeftButtonProps = Omit<TouchableProps, 'style'> & { style?: StyleProp<ViewStyle> };

/** Goes back, unless the caller gives it something else to do. While the screen saves, it waits. */
export function LeftButton({ onPress, style, disabled: isDisabled = false, ...rest }: LeftButtonProps) {
  const goBack = useBackHandler();
  const inFront = useInFront();
  const disabled = useIsBackWaiting() || isDisabled;
  return (
    <Touchable
      {...rest}
      disabled={disabled}
      onPress={inFront(onPress) ?? goBack}
      style={[styles.left, disabled && styles.disabled, style]}
    />
  );
}

export function BackButton(props: LeftButtonProps) {
  const { t } = useIntl();
  return (
    <LeftButton hitSlop={BACK_BUTTON_HIT_SLOP} accessibilityLabel={t('labels.back')} {...props}>
      <ArrowLeft color={COLOR_BLACK_87} />
    </LeftButton>
  );
}

export function CloseButton({ color = COLOR_BLACK_87, ...rest }: LeftButtonProps & { color?: string }) {
  const { t } = useIntl();
  return (
    <LeftButton accessibilityLabel={t('labels.close')} {...rest}>
      <CloseIcon color={color} />
    </LeftButton>
  );
}

/** The text button at the right of a header. `AppHeader` makes room for its text. */
export const ActionButton = ({ style, textStyle, onPress, ...rest }: ButtonProps) => (
  <AppButton
    hitSlop={hitSlop(13, 12)} // to the edge of the window, and no further
    {...rest}
    onPress={useInFront()(onPress)}
    style={[styles.action, style]}
    textStyle={[styles.actionText, textStyle]}
  />
);

const styles = StyleSheet.create({
  left: { width: 48, height: SCREEN_HEADER_HEIGHT, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  action: { marginRight: 4, paddingVertical: 6, paddingHorizontal: ACTION_BUTTON_HORIZONTAL_PADDING },
  actionText: { fontSize: 14 },
});
