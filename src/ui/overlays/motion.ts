import { cubicBezier, Easing } from 'react-native-reanimated';

// For what enters the screen, and for what leaves it.
const DECELERATION = [0, 0, 0.2, 1] as const;
const ACCELERATION = [0.4, 0, 1, 1] as const;

/** For timed animations. */
export const decelerationCurve = Easing.bezier(...DECELERATION);

/** The same curves, for animations and transitions in styles. */
export const enterTiming = cubicBezier(...DECELERATION);
export const exitTiming = cubicBezier(...ACCELERATION);
