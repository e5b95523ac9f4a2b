import { useState } from 'react';

/** Whether a screen shows one of its dialogs. */
export function useModalControls() {
  const [visible, setVisible] = useState(false);
  return { visible, open: () => setVisible(true), close: () => setVisible(false) };
}
