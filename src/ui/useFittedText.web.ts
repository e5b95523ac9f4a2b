import { useEffect, useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';

function fit(text: HTMLElement, size: number, leastShare: number): void {
  text.style.fontSize = `${size}px`;
  text.style.overflowWrap = 'normal'; // a word that has no room counts as a whole
  const share = text.clientWidth / text.scrollWidth;
  // Letters are drawn in whole pixels: small ones are wider than their size says.
  for (let fitted = size * share; text.scrollWidth > text.clientWidth && fitted > size * leastShare - 1; fitted -= 0.5)
    text.style.fontSize = `${Math.max(fitted, size * leastShare)}px`;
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
