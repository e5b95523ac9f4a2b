import { expect, test } from 'vitest';
import { getFrameHeight, getLabelPlacement } from './labelPlacement';

test.each([
  ['resting', false, getFrameHeight(false, 1), { scale: 1, translateX: 13, translateY: 17 }],
  ['resting in a dense frame', false, getFrameHeight(true, 1), { scale: 1, translateX: 13, translateY: 11 }],
  ['resting among large texts', false, getFrameHeight(false, 2), { scale: 1, translateX: 13, translateY: 27 }],
  ['floating', true, getFrameHeight(false, 1), { scale: 0.75, translateX: 5, translateY: -13 }],
])('a %s label', (_, floating, frameHeight, expected) => {
  expect(getLabelPlacement({ width: 80, height: 19 }, floating, frameHeight)).toEqual(expected);
});
