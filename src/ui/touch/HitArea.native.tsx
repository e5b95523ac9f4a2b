import type { HitAreaProps } from './HitArea.web';

/** Phones widen a touch area by themselves. */
export const HitArea = (_props: HitAreaProps) => null;
