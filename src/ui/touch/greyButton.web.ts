import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/**
 * For a button that looks and reads as if it were disabled, and yet takes a press to say why. React Native's own
 * `aria-disabled` would make the browser's button deaf.
 */
export function useGreyButton(isGrey: boolean, ref: Ref<View> | undefined) {
  const button = useRef<View>(null);
  useImperativeHandle(ref, () => button.current!, []);
  useLayoutEffect(() => {
    const element = button.current as unknown as HTMLElement | null;
    if (!isGrey || !element) return;
    element.setAttribute('aria-disabled', 'true');
    return () => element.removeAttribute('aria-disabled');
  }, [isGrey]);
  return button;
}
