import { addDays } from 'date-fns/addDays';
import { endOfDay } from 'date-fns/endOfDay';
import { format } from 'date-fns/format';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { dateFromApiFormat, dateToApiFormat, dayFromApiFormat, startOfDayHelper, toDayKey } from './dates';
import { getDayFormat, getNow, setFarmCalendar } from './farmCalendar';

beforeEach(() => {
  vi.stubEnv('TZ', 'America/New_York');
  setFarmCalendar({ timeZone: 'America/Los_Angeles', isImperial: true });
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
  setFarmCalendar(undefined);
});

test('an office three hours east of the farm reads and writes its days and times', () => {
  const evening = dateFromApiFormat('2026-12-24T06:30:00');
  expect([format(evening, 'd MMMM, HH:mm'), toDayKey(evening)]).toEqual(['23 December, 22:30', '2026-12-23']);
  expect(dateToApiFormat(evening)).toBe('2026-12-24T06:30:00');
  expect(dateToApiFormat(dayFromApiFormat('2026-12-23'))).toBe('2026-12-23T08:00:00');
  expect(startOfDayHelper('2026-12-23')).toBe('2026-12-23T00:00:00-08:00');
  expect(dateToApiFormat(endOfDay(addDays(evening, 1)))).toBe('2026-12-25T07:59:59');
  vi.useFakeTimers({ now: Date.UTC(2026, 11, 25, 6) });
  expect(toDayKey(getNow())).toBe('2026-12-24');
});

test('days in figures are written as people there read them, and who is there goes by his device', () => {
  expect(getDayFormat('dd/MM/yyyy')).toBe('MM/dd/yyyy');
  setFarmCalendar({ timeZone: 'America/New_York', isImperial: false });
  expect(getDayFormat('dd/MM/yyyy')).toBe('dd/MM/yyyy');
  expect(Object.getPrototypeOf(getNow())).toBe(Date.prototype);
});

test('who comes home with the app open has the times of his farm, though a phone leaves its dates abroad', () => {
  const atHome = { ...Intl.DateTimeFormat().resolvedOptions(), timeZone: 'America/Los_Angeles' };
  vi.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions').mockReturnValue(atHome);
  setFarmCalendar({ timeZone: 'America/Los_Angeles', isImperial: true });
  vi.restoreAllMocks();
  expect(format(dateFromApiFormat('2026-12-24T15:00:00'), 'HH:mm')).toBe('07:00');
});
