import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Toast, type ToastHandle } from './Toast';

/** Footers, the tab bar and its round button end below it. */
const ROOM_FOR_BUTTONS = 96;
const SHOWN_MS = 4000;

/** Rises once, above what can be pressed, and leaves by itself. */
export function PassingToast({ text }: { text: string }) {
  const toast = useRef<ToastHandle>(null);
  const { bottom } = useSafeAreaInsets();
  useEffect(() => toast.current?.show(), []);
  return (
    <View style={[styles.layer, { bottom: bottom + ROOM_FOR_BUTTONS }]}>
      <Toast ref={toast} hideDelay={SHOWN_MS}>
        {text}
      </Toast>
    </View>
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute', right: 0, left: 0, pointerEvents: 'none' } });
