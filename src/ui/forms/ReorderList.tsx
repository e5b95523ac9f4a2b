import { type KeyboardEvent, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { COLOR_MAIN_8, COLOR_WHITE, elevation } from '../theme';

/** The list with one of its entries at another place */
export function moveEntry<Entry>(entries: readonly Entry[], from: number, to: number): Entry[] {
  const moved = entries.filter((_, index) => index !== from);
  moved.splice(to, 0, entries[from]);
  return moved;
}

const KEYS: Record<string, number> = { ArrowUp: -1, ArrowDown: 1 };
const LONG_PRESS_MS = 250;

type ReorderListProps<Entry> = {
  entries: readonly Entry[];
  getKey: (entry: Entry) => string;
  /** Of each row */
  rowHeight: number;
  onReorder: (entries: Entry[]) => void;
  renderRow: (entry: Entry, index: number) => ReactNode;
};

/** Rows that are put in order: a long press takes one up, and the arrow keys with "Alt" move the one in focus. */
export function ReorderList<Entry>({ entries, getKey, rowHeight, onReorder, renderRow }: ReorderListProps<Entry>) {
  const [drag, setDrag] = useState<{ from: number; shift: number }>();
  const clamp = (index: number) => Math.min(Math.max(index, 0), entries.length - 1);
  const target = drag && clamp(drag.from + Math.round(drag.shift / rowHeight));

  const move = (from: number, to: number) => {
    if (clamp(to) !== from) onReorder(moveEntry(entries, from, clamp(to)));
  };
  /** Rows between the old and the new place make room. */
  const getShift = (index: number): number => {
    if (!drag || target === undefined) return 0;
    if (index === drag.from) return drag.shift;
    if (index > drag.from && index <= target) return -rowHeight;
    return index < drag.from && index >= target ? rowHeight : 0;
  };
  return (
    <View>
      {entries.map((entry, index) => {
        const isDragged = index === drag?.from;
        const gesture = Gesture.Pan()
          .runOnJS(true)
          .activateAfterLongPress(LONG_PRESS_MS)
          .onStart(() => setDrag({ from: index, shift: 0 }))
          .onUpdate(({ translationY }) => setDrag({ from: index, shift: translationY }))
          .onEnd(({ translationY }) => move(index, index + Math.round(translationY / rowHeight)))
          .onFinalize(() => setDrag(undefined));
        // React Native's types leave the keys out.
        const keys = {
          onKeyDown(event: KeyboardEvent) {
            if (!event.altKey || !KEYS[event.key]) return;
            event.preventDefault();
            move(index, index + KEYS[event.key]);
          },
        };
        return (
          <GestureDetector key={getKey(entry)} gesture={gesture} touchAction="pan-y">
            <View
              {...keys}
              accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
              onAccessibilityAction={({ nativeEvent }) =>
                move(index, index + (nativeEvent.actionName === 'increment' ? 1 : -1))
              }
              style={[{ height: rowHeight, transform: [{ translateY: getShift(index) }] }, isDragged && styles.dragged]}
            >
              {renderRow(entry, index)}
            </View>
          </GestureDetector>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  dragged: { zIndex: 1, backgroundColor: COLOR_WHITE, ...elevation(6), borderRadius: 8, outlineColor: COLOR_MAIN_8 },
});
