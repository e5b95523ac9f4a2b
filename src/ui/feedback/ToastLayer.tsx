import { useEffect, useRef } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { create } from 'zustand';
import { Toast, type ToastHandle } from './Toast';

/** Footers, the tab bar and its round button end below it. */
const ROOM_FOR_BUTTONS = 96;
const SHOWN_MS = 4000;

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
  const toast = useRef<ToastHandle>(null);
  const { bottom } = useSafeAreaInsets();
  useEffect(() => {
    if (count) toast.current?.show();
  }, [count]);
  return (
    <View style={[styles.layer, { bottom: bottom + ROOM_FOR_BUTTONS }]}>
      <Toast key={count} ref={toast} hideDelay={SHOWN_MS}>
        {text}
      </Toast>
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', right: 0, left: 0, pointerEvents: 'none' } });
