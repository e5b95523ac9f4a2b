import { Easing } from 'react-native-reanimated';

export const linear = Easing.linear;
/** For what enters the screen. */
export const decelerationCurve = Easing.bezier(0, 0, 0.2, 1);
/** For what leaves it. */
export const accelerationCurve = Easing.bezier(0.4, 0, 1, 1);
