import { afterEach, expect, test } from 'vitest';
import { getDailySums, sortNewestFirst } from './logic';

const { TZ } = process.env;
afterEach(() => void (process.env.TZ = TZ ?? ''));

const count = (createdAt: string, amount: number | null, name = 'Codling moth') => ({
  createdAt,
  amount,
  fieldNoteCauses: [{ name }],
});

test.each([
  ['nothing', 'UTC', [], []],
  ['one', 'UTC', [count('2026-05-04T10:00:00', 0)], [['2026-05-04', 0]]],
  ['a note without a count', 'UTC', [count('2026-05-04T10:00:00', null)], []],
  [
    'two on a day, the later one first',
    'UTC',
    [count('2026-05-04T12:00:00', 1.1), count('2026-05-04T10:00:00', 2.2), count('2026-05-01T10:00:00', 1)],
    [
      ['2026-05-01', 1],
      ['2026-05-04', 3.3],
    ],
  ],
  [
    'moths, at a place where aphids were counted before',
    'UTC',
    [count('2026-05-04T12:00:00', 7), count('2026-05-04T10:00:00', 40, 'Aphids'), count('2026-05-01T10:00:00', 2)],
    [
      ['2026-05-01', 2],
      ['2026-05-04', 7],
    ],
  ],
  // Half past midnight in Spain
  ['one right after midnight', 'Europe/Madrid', [count('2026-05-03T22:30:00', 6)], [['2026-05-04', 6]]],
  ['the same, with its zone', 'Europe/Madrid', [count('2026-05-03T22:30:00Z', 6)], [['2026-05-04', 6]]],
])('the graph of %s in %s', (_, zone, notes, sums) => {
  process.env.TZ = zone;
  expect(getDailySums(notes).map(({ x, y }) => [x, y])).toEqual(sums);
});

test('the list has the newest first', () => {
  const notes = ['2026-05-03T22:30:00', '2026-05-04T00:00:00', '2026-05-03T23:00:00Z'].map((at) => count(at, 1));
  expect(sortNewestFirst(notes)).toEqual([notes[1], notes[2], notes[0]]);
});
