import { type ComponentProps, useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { openLayer } from '@/lib/openLayers';
import { dismissKeyboard } from '../keyboard';
import { GestureRoot } from '../touch/GestureRoot';
import { dialogContent } from './dialogContent';
import { usePresentation } from './presentation';

type WindowLayerProps = ComponentProps<typeof Modal> & {
  /** For screen readers, where no heading in it says what it is */
  'aria-label'?: string;
  /** On its way out, and still to be seen: the next step back is no longer for it. */
  isLeaving?: boolean;
};

/**
 * Draws over everything else, wherever it stands in the tree: what dialogs, sheets and the photo viewer open in.
 * The system's back action and the Escape key call `onRequestClose`.
 */
export function WindowLayer({ children, isLeaving = false, ...rest }: WindowLayerProps) {
  const { visible = true, onRequestClose } = rest;
  const close = useEffectEvent(() => onRequestClose?.(undefined as never));
  useLayoutEffect(() => {
    if (visible && !isLeaving) return openLayer(() => close());
  }, [visible, isLeaving]);
  useEffect(() => {
    if (visible) dismissKeyboard();
  }, [visible]);
  const { attempt, ...presentation } = usePresentation(visible);
  return (
    <Modal
      key={attempt}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      {...rest}
      {...presentation}
    >
      <GestureRoot {...dialogContent} style={styles.window}>
        {children}
      </GestureRoot>
    </Modal>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
