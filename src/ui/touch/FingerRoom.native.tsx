import type { ReactNode } from 'react';

/** Phones have switches that a finger hits. */
export const FingerRoom = ({ children }: { children: ReactNode }) => children;
