import { expect, test } from 'vitest';
import { getLabelPlacement } from './labelPlacement';

test.each([
  ['resting', false, false, { scale: 1, translateX: 13, translateY: 17 }],
  ['resting in a dense frame', false, true, { scale: 1, translateX: 13, translateY: 11 }],
  ['floating', true, false, { scale: 0.75, translateX: 5, translateY: -13 }],
])('a %s label', (_, floating, dense, expected) => {
  expect(getLabelPlacement({ width: 80, height: 19 }, floating, dense)).toEqual(expected);
});
