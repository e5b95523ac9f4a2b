import { expect, test } from 'vitest';
import { draw, inTurn, type Supply } from './allocation';

const [first, second, third]: Supply[] = [
  { batchId: 'first', date: '2026-09-03', left: 260 },
  { batchId: 'second', date: '2026-09-05', left: 180 },
  { batchId: 'third', date: '2026-09-05', left: 0.4 },
];
const all = [second, first, third];

test.each([
  ['earliest first', 'FIRST_IN_FIRST_OUT', 300, { first: 260, second: 40 }],
  [
    'latest first, those of one day in their order',
    'LAST_IN_FIRST_OUT',
    300,
    { second: 180, third: 0.4, first: 119.6 },
  ],
  ['what was picked after the sale last', 'LAST_IN_FIRST_OUT', 300, { first: 260, second: 40 }, '2026-09-04'],
  ['in the order chosen by hand', 'MANUAL', 200, { second: 180, first: 20 }],
  ['less than a gram goes along', 'FIRST_IN_FIRST_OUT', 259.9992, { first: 260 }],
  ['a gram more stays', 'FIRST_IN_FIRST_OUT', 259.998, { first: 259.998 }],
  ['half a gram too much is all there is', 'FIRST_IN_FIRST_OUT', 440.4004, { first: 260, second: 180, third: 0.4 }],
  ['more than there is', 'FIRST_IN_FIRST_OUT', 440.401, null],
] as const)('weight: %s', (_, allocation, amount, expected, day: string = '2026-09-06') => {
  const taken = draw(amount, inTurn(all, allocation, day), true);
  expect(taken && Object.fromEntries(taken.map((one) => [one.batchId, one.amount]))).toEqual(expected);
});

test('pieces are whole', () => {
  const pieces = [
    { ...first, left: 5 },
    { ...second, left: 2 },
  ];
  expect(draw(6, pieces, false)).toEqual([
    { batchId: 'first', amount: 5 },
    { batchId: 'second', amount: 1 },
  ]);
  expect(draw(8, pieces, false)).toBeNull();
});
