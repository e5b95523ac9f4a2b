import { afterEach, describe, expect, test, vi } from 'vitest';
import * as dates from './dates';

afterEach(() => vi.unstubAllEnvs());

describe.each(['America/Los_Angeles', 'UTC', 'Europe/Oslo', 'Pacific/Auckland'])('on a device in %s', (zone) => {
  test('a plain day stays that day, read and written', () => {
    vi.stubEnv('TZ', zone);
    const day = dates.dayFromApiFormat('2024-05-03');
    expect([day.getDate(), day.getHours(), dates.dayToApiFormat(day)]).toEqual([3, 0, '2024-05-03']);
  });

  test('a moment is UTC, with or without its "Z"', () => {
    vi.stubEnv('TZ', zone);
    const moment = Date.UTC(2024, 2, 5, 14, 7, 9);
    expect(dates.dateFromApiFormat('2024-03-05T14:07:09').getTime()).toBe(moment);
    expect(dates.dateFromApiFormat('2024-03-05T14:07:09Z').getTime()).toBe(moment);
    expect(dates.dateFromApiFormat('2024-03-05T15:07:09+01:00').getTime()).toBe(moment);
    expect(dates.dateToApiFormat(new Date(moment + 999))).toBe('2024-03-05T14:07:09');
  });
});

test.each([
  ['America/Los_Angeles', '-08:00'],
  ['Europe/Oslo', '+01:00'],
])("a filter's bounds in %s are whole local days with the device's offset", (zone, offset) => {
  vi.stubEnv('TZ', zone);
  expect(dates.startOfDayHelper('2024-03-05')).toBe(`2024-03-05T00:00:00${offset}`);
  expect(dates.endOfDayHelper('2024-03-05T12:00:00')).toBe(`2024-03-05T23:59:59${offset}`); // noon UTC
});

test('a moment late in the evening belongs to the day that begins', () => {
  vi.stubEnv('TZ', 'Europe/Oslo');
  const evening = new Date('2024-03-05T22:30:00Z');
  expect(dates.startOfDayHelper(evening)).toBe('2024-03-05T00:00:00+01:00');
  expect(dates.endOfDayHelper(evening)).toBe('2024-03-05T23:59:59+01:00');
  expect(dates.startOfDayHelper('')).toBeUndefined();
});

test('the hour that a night in autumn has twice keeps its minutes', () => {
  vi.stubEnv('TZ', 'Europe/Oslo');
  const [first, second] = ['2024-10-27T00:30:20Z', '2024-10-27T01:30:40Z'].map((moment) => new Date(moment)); // 02:30
  expect(dates.resetToMinutes(second!).toISOString()).toBe('2024-10-27T01:30:00.000Z');
  expect(dates.differenceInMinutesOnly(second!, first!)).toBe(60);
});

test('date arithmetic', () => {
  const [january, february, march] = [0, 1, 2].map((month) => new Date(2024, month, 1));
  expect([january, march, february].sort(dates.compareDates)).toEqual([march, february, january]);
  expect(dates.getMonthsBetween(new Date(2023, 10, 15), new Date(2024, 1, 2))).toBe(3);
  expect(dates.getMonthsBetween(new Date(2024, 1, 1), new Date(2024, 0, 31))).toBe(1);
  expect([135, 59, -90].map(dates.getDurationFromMinutes)).toEqual([
    { hours: 2, minutes: 15 },
    { hours: 0, minutes: 59 },
    { hours: -1, minutes: -30 },
  ]);
  const at = (minute: number, second: number) => new Date(2024, 0, 1, 10, minute, second);
  expect(dates.differenceInMinutesOnly(at(5, 59), at(4, 1))).toBe(1);
  expect(dates.differenceInMinutesOnly(at(4, 0), at(5, 0))).toBe(0);
  expect(dates.formatDateAsDayMonthYearTime(new Date(2024, 2, 5, 0, 30))).toBe('05.03.24 - 12:30 AM');
});

test.each([
  [0, '00:00'],
  [59, '00:00'],
  [114, '00:01'],
  [5400, '01:30'],
  [6600, '01:50'],
  [360_000, '100:00'],
])('%i seconds of water read %s', (seconds, text) => expect(dates.formatHours(seconds)).toBe(text));
