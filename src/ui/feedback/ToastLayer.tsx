import { AccessibilityInfo } from 'react-native';
import { create } from 'zustand';
import { lazyPiece } from '../lazyPiece';

/** What it moves with is large, and no first screen has anything to say. */
const PassingToast = lazyPiece(async () => (await import('./PassingToast')).PassingToast);

const useLatest = create(() => ({ text: '', count: 0 }));

/**
 * Says in passing that something worked, where nothing else on the screen tells so. It outlives the screen that says it,
 * and lets presses through. What went wrong, or wants an answer, is an alert.
 */
export function showToast(text: string): void {
  useLatest.setState(({ count }) => ({ text, count: count + 1 }));
  AccessibilityInfo.announceForAccessibility(text); // browsers read out what is new by themselves
}

/** Stands once, over all screens. */
export function ToastLayer() {
  const { text, count } = useLatest();
  return count > 0 && <PassingToast key={count} text={text} />;
}
