import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { getDefaultRange, isWholeSpan } from './dateRange';
import { findQuickRange, getQuickRanges } from './quickRanges';

beforeEach(() => vi.stubEnv('TZ', 'Europe/Berlin'));
afterEach(() => vi.unstubAllEnvs());

const seasons = [
  { dateFrom: '2022-08-01', dateTo: '2023-07-31' },
  { dateFrom: '2023-08-01', dateTo: '2024-07-31' },
  { dateFrom: '2024-08-01', dateTo: '2025-07-31' },
];

test('quick ranges offer two seasons at most, and the whole last month', () => {
  const march = new Date(2025, 2, 15);
  const lastMonth = { id: 'LAST_MONTH', dateFrom: '2025-01-31T23:00:00.000Z', dateTo: '2025-02-28T22:59:59.999Z' };
  expect(getQuickRanges(seasons, march)).toEqual([
    { id: 'CURRENT_SEASON', ...seasons[2] },
    { id: 'LAST_SEASON', ...seasons[1] },
    lastMonth,
  ]);
  expect(getQuickRanges([], march)).toEqual([lastMonth]);
});

test.each([
  ['2024-08-01', '2025-07-31', 'CURRENT_SEASON'],
  ['2023-08-01', '2024-07-31', 'LAST_SEASON'],
  ['2025-01-31T23:00:00.000Z', '2025-02-28T22:59:59.999Z', 'LAST_MONTH'],
  ['2025-02-01', '2025-02-28', 'LAST_MONTH'], // picked by hand
  ['2025-02-01', '2025-02-27', undefined],
  ['2025-02-01', undefined, undefined],
])('%s to %s is the quick range %s', (dateFrom, dateTo, id) => {
  expect(findQuickRange(getQuickRanges(seasons, new Date(2025, 2, 15)), dateFrom, dateTo)).toBe(id);
});

test('a filter without dates covers its whole span, and saving that filters nothing', () => {
  const now = '2025-03-15T09:00:00.000Z';
  const createdAt = '2023-03-01T12:00:00Z';
  const filter = { minimumDate: null, maximumDate: now };
  const range = getDefaultRange(filter, createdAt, now);
  expect(range).toEqual({ dateFrom: createdAt, dateTo: now });
  expect(isWholeSpan(range, filter, createdAt, now)).toBe(true);
  expect(isWholeSpan({ ...range, dateFrom: '2023-03-01', dateTo: '2025-03-15' }, filter, createdAt, now)).toBe(true);
  expect(isWholeSpan({ ...range, dateTo: '2025-03-14' }, filter, createdAt, now)).toBe(false);
  // Without a latest date nobody knows the span.
  expect(isWholeSpan(range, { maximumDate: null }, createdAt, now)).toBe(false);
});
