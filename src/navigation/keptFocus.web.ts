import { useLayoutEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Whoever closes a screen is back at what has opened it. Text inputs are left out: phones would show their keyboard. */
export function useKeptFocus(isInFront: boolean): React.Ref<View> {
  const frame = useRef<View & HTMLElement>(null);
  const opener = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const focused = document.activeElement as HTMLElement | null;
    if (!isInFront) opener.current = frame.current?.contains(focused) ? focused : null;
    else if (focused === document.body && !opener.current?.matches('input, textarea'))
      opener.current?.focus({ preventScroll: true });
  }, [isInFront]);
  return frame;
}
