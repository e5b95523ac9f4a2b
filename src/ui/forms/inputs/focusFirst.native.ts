import { noop } from '@/lib/values';

/** Phones read the reason out, and scroll. */
export const focusFirst: (places: readonly unknown[]) => void = noop;
