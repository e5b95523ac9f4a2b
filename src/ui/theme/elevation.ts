import { Platform, type ViewStyle } from 'react-native';

/** Vertical offset, opacity and blur radius of the black shadow at each depth level. */
const SHADOWS: Record<number, [offset: number, opacity: number, radius: number]> = {
  1: [1, 0.18, 1],
  2: [1, 0.2, 1.41],
  3: [1, 0.22, 2.22],
  4: [2, 0.23, 2.62],
  5: [2, 0.25, 3.84],
  6: [3, 0.27, 4.65],
  7: [12, 0.58, 16],
};

/** The shadow of a depth level from 1 to 7, to merge into a view's style. */
export function elevation(level: number, os: string = Platform.OS): ViewStyle {
  if (os === 'android') return { elevation: level };
  const shadow = SHADOWS[level];
  if (!shadow) throw new Error(`Unknown elevation ${level} for ${os === 'ios' ? 'iOS' : os}`);
  const [offset, opacity, radius] = shadow;
  // A browser's blur is twice the radius that iOS means.
  if (os === 'web') return { boxShadow: `0 ${offset}px ${radius * 2}px rgba(0, 0, 0, ${opacity})` };
  return {
    shadowColor: '#000',
    shadowOffset: { width: 0, height: offset },
    shadowOpacity: opacity,
    shadowRadius: radius,
  };
}
