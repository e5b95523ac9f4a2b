import { createContext, type ReactNode, use, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useHasLasted } from '@/lib/useHasLasted';
import { RESTING } from '../savingScreen';
import { ScreenLoader } from './ScreenLoader';

/** Counts what is still on its way; the function given back takes it off again. */
const ArrivalContext = createContext<(() => () => void) | null>(null);

/** Tells the page around that this part has yet to get its height. */
export function useArrival(isOnItsWay: boolean): void {
  const expect = use(ArrivalContext);
  useLayoutEffect(() => {
    if (isOnItsWay) return expect?.();
  }, [isOnItsWay, expect]);
}

/** On a line that is as slow as that, half a page is better than none. */
const PATIENCE_MS = 5000;

/**
 * Shows a page once all of it is there that `useArrival` tells of: what came later, such as a warning, would push the rest
 * down under a finger. Once shown it stays.
 */
export function ArriveTogether({ children }: { children: ReactNode }) {
  const onTheWay = useRef(0); // right also while the parts still report themselves
  const [changes, noteChange] = useState(0);
  const [expect] = useState(() => () => {
    const count = (change: number) => {
      onTheWay.current += change;
      noteChange((earlier) => earlier + 1);
    };
    count(1);
    return () => count(-1);
  });
  const [isShown, setShown] = useState(false);
  const isPatient = !useHasLasted(PATIENCE_MS);
  useLayoutEffect(() => {
    if (onTheWay.current === 0 || !isPatient) setShown(true);
  }, [changes, isPatient]);
  return (
    <ArrivalContext value={expect}>
      <View {...(!isShown && RESTING)} style={[styles.page, !isShown && styles.hidden]}>
        {children}
      </View>
      {!isShown && <ScreenLoader style={styles.loader} />}
    </ArrivalContext>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { opacity: 0 },
  loader: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
});
