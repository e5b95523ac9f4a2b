import { afterEach, expect, test, vi } from 'vitest';
import { calendarDayFromApi, dayToApiFormat } from '@/lib/dates';
import { formatSowDate, sowDateToApi } from './sowDates';

afterEach(() => vi.unstubAllEnvs());

test.each(['America/Los_Angeles', 'Europe/Madrid', 'Pacific/Auckland', 'UTC'])(
  'a plant day stays that day in %s',
  (zone) => {
    vi.stubEnv('TZ', zone);
    for (const stored of [
      '2024-03-15T00:00:00Z',
      '2024-03-15T00:00:00',
      '2024-03-15T00:00:00.000+00:00',
      '2024-03-15',
    ]) {
      expect(formatSowDate(stored)).toBe('15/03/2024');
      expect(sowDateToApi(stored)).toBe('2024-03-15T00:00:00Z');
      expect(dayToApiFormat(calendarDayFromApi(stored)!)).toBe('2024-03-15'); // out of the date picker again
    }
  },
);

test('a moment has its day where the reader is, and is sent back unchanged', () => {
  vi.stubEnv('TZ', 'America/Los_Angeles');
  expect(formatSowDate('2024-03-15T03:30:00')).toBe('14/03/2024');
  expect(sowDateToApi('2024-03-15T03:30:00')).toBe('2024-03-15T03:30:00Z');
  expect([null, '', 'spring'].map(formatSowDate)).toEqual(['', '', '']);
});
