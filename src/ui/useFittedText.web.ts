import { useEffect, useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';

function fit(text: HTMLElement, size: number, leastShare: number): void {
  text.style.fontSize = `${size}px`;
  text.style.overflowWrap = 'normal'; // a word that has no room counts as a whole
  const share = text.clientWidth / text.scrollWidth;
  // A little less than reckoned: small letters are wider than their size says, and parts of a pixel aren't told.
  if (share < 1) text.style.fontSize = `${Math.max(size * share - 0.75, size * leastShare)}px`;
  if (share < leastShare) text.style.overflowWrap = '';
}

/**
 * Browsers don't know `adjustsFontSizeToFit`: here a text gets smaller until its line, or its longest word, has room.
 * What is still too long is cut then.
 */
export function useFittedText(size = 14, leastShare = 0.6) {
  const text = useRef<Text>(null);
  useLayoutEffect(() => fit(text.current as unknown as HTMLElement, size, leastShare));
  useEffect(() => {
    const element = text.current as unknown as HTMLElement;
    const room = new ResizeObserver(() => fit(element, size, leastShare));
    room.observe(element.parentElement!);
    return () => room.disconnect();
  }, [size, leastShare]);
  return text;
}
