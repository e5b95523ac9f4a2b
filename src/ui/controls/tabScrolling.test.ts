import { expect, test } from 'vitest';
import { getArrows, getOffsetToShowTab } from './tabScrolling';

const bar = (overflow: number, offset: number) => ({ barWidth: 360, contentWidth: 360 + overflow, offset });

test.each([
  [bar(0, 0), ''],
  [bar(16, 0), ''], // so little is no reason for an arrow
  [bar(17, 0), 'right'],
  [bar(500, 16), 'right'],
  [bar(500, 17), 'left right'],
  [bar(500, 484), 'left'],
  [bar(500, 500), 'left'],
])('arrows at %o: "%s"', (scrolling, expected) => {
  const arrows = getArrows(scrolling);
  expect([arrows.left && 'left', arrows.right && 'right'].filter(Boolean).join(' ')).toBe(expected);
});

test.each([
  ['half under the right arrow', { x: 300, width: 80 }, bar(500, 0), 60],
  ['clear of both arrows', { x: 150, width: 80 }, bar(500, 100), undefined],
  ['half under the left arrow', { x: 100, width: 80 }, bar(500, 100), 60],
  ['the last one, half out of sight', { x: 780, width: 80 }, bar(500, 490), 500],
  ['in a bar that fits', { x: 300, width: 80 }, bar(0, 0), undefined],
  ['not measured yet', undefined, bar(500, 0), undefined],
])('a pressed tab %s', (_, tab, scrolling, expected) => {
  expect(getOffsetToShowTab(tab, scrolling)).toBe(expected);
});
