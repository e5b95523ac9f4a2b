import { afterEach, describe, expect, test, vi } from 'vitest';
import { getSeasonBoundaries, getSeasonLabel, getSeasonMonths, getSeasons, injectSeasonLabels } from './seasons';

afterEach(() => vi.unstubAllEnvs());

test.each([
  ['2024-06-30', '07-01', '2023-07-01', '2024-06-30', '2023/2024'],
  ['2024-07-01', '07-01', '2024-07-01', '2025-06-30', '2024/2025'],
  ['2023-05-01', '03-01', '2023-03-01', '2024-02-29', '2023/2024'],
  ['2024-12-31', '01-01', '2024-01-01', '2024-12-31', '2024'],
  ['2023-02-28', '02-29', '2023-02-28', '2024-02-28', '2023/2024'],
  ['2024-02-28', '02-29', '2023-02-28', '2024-02-28', '2023/2024'],
])('%s lies in the season that starts on %s', (date, cutOff, dateFrom, dateTo, label) => {
  for (const zone of ['Pacific/Auckland', 'America/Los_Angeles']) {
    vi.stubEnv('TZ', zone);
    expect(getSeasonBoundaries(date, cutOff)).toEqual({ dateFrom, dateTo });
    expect(getSeasonLabel(date, cutOff)).toBe(label);
  }
});

test('a moment lies in the season of its local day', () => {
  const newYear = '2025-01-01T05:00:00'; // in Los Angeles it is still the evening before
  const labels = ['America/Los_Angeles', 'Europe/Madrid', 'Pacific/Auckland'].map((zone) => {
    vi.stubEnv('TZ', zone);
    return getSeasonLabel(newYear, '01-01');
  });
  expect(labels).toEqual(['2024', '2025', '2025']);
});

test('all seasons since the first record', () => {
  expect(getSeasons('2022-08-01', '2024-06-30', '07-01')).toEqual({
    '2022/2023': { dateFrom: '2022-07-01', dateTo: '2023-06-30' },
    '2023/2024': { dateFrom: '2023-07-01', dateTo: '2024-06-30' },
  });
  expect(getSeasons('2025-01-01', '2024-06-30', '01-01')).toEqual({});
});

describe('months of a season', () => {
  test.each([
    ['2024', '01-01', '2024-01-01', '2024-12-01'],
    ['2023/2024', '07-15', '2023-07-01', '2024-06-01'],
    [undefined, '07-01', '2026-07-01', '2026-06-01'],
    ['2023', '07-01', '2023-07-01', '2026-06-01'],
  ])('%s from %s', (label, cutOff, first, last) => {
    const months = getSeasonMonths(label, cutOff, '2026-05-05');
    expect([months.length, months[0], months[11]]).toEqual([12, first, last]);
  });
});

test('each season but the current one gets a heading', () => {
  const items = ['2024a', '2024b', '2023a', '2023b', '2022a'];
  const withHeadings = injectSeasonLabels(items, (item) => item.slice(0, 4), '2024');
  const names = withHeadings.map((item) => (typeof item === 'string' ? item : `[${item.label}]`));
  expect(names).toEqual(['2024a', '2024b', '[2023]', '2023a', '2023b', '[2022]', '2022a']);
});
