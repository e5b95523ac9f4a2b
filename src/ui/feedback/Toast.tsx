import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { AppText } from '../AppText';
import { enterTiming, exitTiming } from '../overlays/motion';
import { COLOR_WHITE, elevation } from '../theme';
import { hitSlop } from '../touch/hitSlop';
import { Touchable } from '../touch/Touchable';

const TOAST_ENTER_ANIMATION_DURATION = 150;
const TOAST_EXIT_ANIMATION_DURATION = 75;

export type ToastHandle = { show: () => void; hide: () => void };

type ToastProps = {
  ref?: Ref<ToastHandle>;
  children?: ReactNode;
  buttonText?: string;
  /** Leaves the toast where it is: `hide` it if it has done its work. */
  onButtonPressed?: () => void;
  /** Milliseconds until it hides by itself. */
  hideDelay?: number;
  /** Disables the button. */
  disabled?: boolean;
};

/** A message that rises at the bottom of its parent and leaves by itself. Its owner shows it through a ref. */
export function Toast({ ref, children, buttonText, onButtonPressed, hideDelay = 6000, disabled = false }: ToastProps) {
  const [visible, setVisible] = useState(false);
  useImperativeHandle(ref, () => ({ show: () => setVisible(true), hide: () => setVisible(false) }), []);
  useEffect(() => {
    if (!visible) return;
    const timer = setTimeout(() => setVisible(false), hideDelay);
    return () => clearTimeout(timer);
  }, [visible, hideDelay]);
  return (
    <View style={styles.container}>
      <Animated.View
        style={[styles.box, moves, visible ? shown : hidden]}
        aria-hidden={!visible}
        pointerEvents={visible && buttonText ? 'auto' : 'none'}
      >
        <AppText accessibilityRole={visible ? 'alert' : undefined} style={styles.message}>
          {children}
        </AppText>
        {!!buttonText && (
          <Touchable
            onPress={onButtonPressed}
            disabled={disabled}
            focusable={visible}
            activeOpacity={0.8}
            hitSlop={hitSlop(16)}
            style={[styles.button, disabled && styles.disabled]}
          >
            <AppText weight="bold" style={styles.buttonLabel}>
              {buttonText}
            </AppText>
          </Touchable>
        )}
      </Animated.View>
    </View>
  );
}

const moves = { transitionProperty: ['opacity', 'transform'] as ('opacity' | 'transform')[] };
const shown = {
  opacity: 1,
  transform: [{ translateY: 0 }],
  transitionDuration: TOAST_ENTER_ANIMATION_DURATION,
  transitionTimingFunction: enterTiming,
};
const hidden = {
  opacity: 0,
  transform: [{ translateY: 64 }],
  transitionDuration: TOAST_EXIT_ANIMATION_DURATION,
  transitionTimingFunction: exitTiming,
};

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    paddingHorizontal: 8,
    paddingBottom: 16,
    pointerEvents: 'box-none',
  },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    maxWidth: 480,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 4,
    backgroundColor: '#292c3f',
    ...elevation(6),
  },
  message: { flex: 1, fontSize: 14, color: COLOR_WHITE },
  button: { paddingVertical: 5, paddingHorizontal: 8 },
  disabled: { opacity: 0.4 },
  buttonLabel: { fontSize: 16, color: '#26d5ac' },
});
