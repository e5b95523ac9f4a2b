import type { ReactNode } from 'react';

/** The browser's switch is 20 high, and a finger needs 44: what is pressed around it counts, and takes no room. */
export const FingerRoom = ({ children }: { children: ReactNode }) => (
  <label style={{ display: 'flex', padding: 12, margin: -12 }}>{children}</label>
);
