import type { View } from 'react-native';
import { isTruthy } from '@/lib/values';

/** Takes whoever pressed a key to the first of these places. A finger or a mouse goes there by itself. */
export function focusFirst(places: readonly (View | null)[]): void {
  if (!document.activeElement?.matches(':focus-visible')) return;
  const [first] = (places as readonly unknown[] as (HTMLElement | null)[])
    .filter(isTruthy)
    .sort((a, b) => (a.compareDocumentPosition(b) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1));
  const input = first?.querySelector<HTMLElement>('input, textarea, button, [tabindex="0"]');
  (input ?? first?.closest('button'))?.focus(); // some places lie on a button
}
