import { useLayoutEffect, useRef, useState } from 'react';

/** Longer than any window takes to slide in, on an old phone too: that one would begin anew for ever. */
const TRY_AGAIN_MS = 2000;

/**
 * While a window or sheet is on its way out, an iPhone shows no other one in its place, and says nothing: it would count as
 * open, and never be seen. So each goes at once, and one that has not been shown is made anew until it is.
 */
export function usePresentation(isOpen: boolean) {
  const [attempt, setAttempt] = useState(0);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  useLayoutEffect(() => {
    if (!isOpen) return;
    timer.current = setInterval(() => setAttempt((last) => last + 1), TRY_AGAIN_MS);
    return () => clearInterval(timer.current);
  }, [isOpen]);
  return { attempt, onShow: () => clearInterval(timer.current), ...(!isOpen && { animationType: 'none' as const }) };
}
