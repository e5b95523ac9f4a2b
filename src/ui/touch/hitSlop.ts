import type { Insets } from 'react-native';

/** Touch insets from one to four numbers, read like the edges of a box: top, right, bottom, left. */
export const hitSlop = (top: number, right = top, bottom = top, left = right): Required<Insets> => ({
  top,
  right,
  bottom,
  left,
});
