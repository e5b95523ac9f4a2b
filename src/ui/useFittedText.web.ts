import { useEffect, useLayoutEffect, useRef } from 'react';
import type { Text } from 'react-native';

type Fit = { size: number; leastShare: number };

/** All texts of a drawing are measured at once: one by one, each would have the browser lay out the page anew. */
const waiting = new Map<HTMLElement, Fit>();

function fitAll(): void {
  const texts = [...waiting];
  waiting.clear();
  for (const [{ style }, { size }] of texts) {
    style.fontSize = `${size}px`;
    style.overflowWrap = 'normal'; // a word that has no room counts as a whole
  }
  const shares = texts.map(([text]) => text.clientWidth / text.scrollWidth);
  for (const [index, [{ style }, { size, leastShare }]] of texts.entries()) {
    const share = shares[index];
    // A little less than reckoned: small letters are wider than their size says, and parts of a pixel aren't told.
    if (share < 1) style.fontSize = `${Math.max(size * share - 0.75, size * leastShare)}px`;
    if (share < leastShare) style.overflowWrap = '';
  }
}

function fit(text: HTMLElement, how: Fit): void {
  if (waiting.size === 0) queueMicrotask(fitAll); // before anything of it is seen
  waiting.set(text, how);
}

/**
 * Browsers don't know `adjustsFontSizeToFit`: here a text gets smaller until its line, or its longest word, has room.
 * What is still too long is cut then. Without a size it stays as it is.
 */
export function useFittedText(size: number | undefined, leastShare = 0.6) {
  const text = useRef<Text>(null);
  useLayoutEffect(() => {
    if (size) fit(text.current as unknown as HTMLElement, { size, leastShare });
  });
  useEffect(() => {
    if (!size) return undefined;
    const element = text.current as unknown as HTMLElement;
    const room = new ResizeObserver(() => fit(element, { size, leastShare }));
    room.observe(element.parentElement!);
    return () => {
      room.disconnect();
      element.style.fontSize = '';
      element.style.overflowWrap = '';
    };
  }, [size, leastShare]);
  return text;
}
