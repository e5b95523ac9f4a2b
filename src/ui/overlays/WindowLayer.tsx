import { type ComponentProps, useEffect } from 'react';
import { Modal, StyleSheet } from 'react-native';
import { dismissKeyboard } from '../keyboard';
import { GestureRoot } from '../touch/GestureRoot';

type WindowLayerProps = ComponentProps<typeof Modal>;

/**
 * Draws over everything else, wherever it stands in the tree: what dialogs, sheets and the photo viewer open in.
 * The system's back action and the Escape key call `onRequestClose`.
 */
export function WindowLayer({ children, ...rest }: WindowLayerProps) {
  const { visible } = rest;
  useEffect(() => {
    if (visible) dismissKeyboard();
  }, [visible]);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={['portrait', 'landscape']}
      {...rest}
    >
      <GestureRoot style={styles.window}>{children}</GestureRoot>
    </Modal>
  );
}

const styles = StyleSheet.create({ window: { flex: 1 } });
