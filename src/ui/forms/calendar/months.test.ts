import { afterEach, describe, expect, test, vi } from 'vitest';
import { isRangeInOrder, isSameDay, toDayKey } from '@/lib/dates';
import {
  findMonthOfDay,
  getInitialMonths,
  getMonthWeeks,
  growMonths,
  growMonthsToDay,
  selectDay,
  type CalendarLimits,
  type DateSelection,
  type MonthEntry,
} from './months';

const december = new Date(2024, 11, 10);
const ids = (months: MonthEntry[] | null) => months?.map(({ id }) => id);

afterEach(() => vi.unstubAllEnvs());

test('the list begins with the current month, or around it', () => {
  expect(getInitialMonths(december, 0)).toEqual([{ id: '2024-11', year: 2024, month: 11, rendered: true }]);
  const months = getInitialMonths(december, 11);
  expect(ids(months)).toHaveLength(13);
  expect([months[0].id, months[11].id, months[12].id]).toEqual(['2024-0', '2024-11', '2025-0']);
  expect(months.map(({ rendered }) => rendered)).toEqual([...Array(11).fill(false), true, true]);
});

test.each<[string, boolean, CalendarLimits, string[]]>([
  ['forward without a limit', false, {}, ['2024-11', '2025-0', '2025-1']],
  ['backward without a limit', true, { disabledFrom: '2024-12-10' }, ['2024-11', '2024-10', '2024-9']],
  ['forward to the month of the last day', false, { disabledFrom: '2025-01-01' }, ['2024-11', '2025-0']],
  ['backward to the month of the first day', true, { disabledTo: '2024-11-30' }, ['2024-11', '2024-10']],
])('the list grows %s', (_, inverted, limits, grown) => {
  const months = getInitialMonths(december, 0);
  expect(ids(growMonths(growMonths(months, inverted, limits), inverted, limits))).toEqual(grown);
});

test('a day beyond the list brings the months up to its own, within the limits', () => {
  const months = getInitialMonths(december, 0);
  expect(ids(growMonthsToDay(months, '2025-03-31', false, {}))).toEqual(['2024-11', '2025-0', '2025-1', '2025-2']);
  expect(ids(growMonthsToDay(months, '2024-10-01', true, {}))).toEqual(['2024-11', '2024-10', '2024-9']);
  expect(growMonthsToDay(months, '2025-03-31', false, { disabledFrom: '2025-03-30' })).toBeNull();
  expect(growMonthsToDay(months, '2024-10-01', false, {})).toBeNull();
  expect(findMonthOfDay(getInitialMonths(december, 2), '2024-11-30')).toBe(1);
});

test('weeks run from Monday to Sunday', () => {
  const blank = [null, null, null, null, null, null];
  expect(getMonthWeeks(2021, 1)).toHaveLength(4); // 28 days from a Monday on
  const december2024 = getMonthWeeks(2024, 11); // 31 days from a Sunday on
  expect(december2024).toHaveLength(6);
  expect(december2024[0]).toEqual([...blank, '2024-12-01']);
  expect(december2024[5]).toEqual(['2024-12-30', '2024-12-31', null, null, null, null, null]);
});

describe('selection', () => {
  const pick = (range: boolean, ...days: string[]) =>
    days.reduce<DateSelection>((selection, day) => selectDay(selection, day, range), {
      startDate: null,
      endDate: null,
    });

  test.each([
    [false, ['2024-05-10', '2024-05-12'], '2024-05-12', null],
    [true, ['2024-05-10'], '2024-05-10', null],
    [true, ['2024-05-10', '2024-05-12'], '2024-05-10', '2024-05-12'],
    [true, ['2024-05-12', '2024-05-10'], '2024-05-10', '2024-05-12'],
    [true, ['2024-05-10', '2024-05-10'], '2024-05-10', null],
    [true, ['2024-05-10', '2024-05-12', '2024-05-08'], '2024-05-08', null],
  ])('range %s, taps on %j', (range, days, startDate, endDate) => {
    expect(pick(range, ...days)).toEqual({ startDate, endDate });
  });
});

test('days are compared as the user sees them on his calendar', () => {
  vi.stubEnv('TZ', 'America/Los_Angeles');
  expect(toDayKey('2024-05-03')).toBe('2024-05-03');
  expect(toDayKey('2024-05-03T05:00:00Z')).toBe('2024-05-02');
  expect(toDayKey('2024-05-03T05:00:00')).toBe('2024-05-02'); // the server's moments may come without their "Z"
  expect(toDayKey('2024-05-03T05:00:00+09:00')).toBe('2024-05-02');
  expect(isSameDay(new Date(2024, 4, 2, 23, 59), '2024-05-02')).toBe(true);
  // A farm created in the afternoon, and a range of that one day.
  expect(isRangeInOrder('2024-05-02T22:15:00Z', '2024-05-02')).toBe(true);
  expect(isRangeInOrder('2024-05-02T22:15:00Z', '2024-05-01')).toBe(false);
});
