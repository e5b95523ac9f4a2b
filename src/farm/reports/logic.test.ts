import { afterEach, expect, test, vi } from 'vitest';
import { setFarmCalendar } from '@/lib/farmCalendar';
import {
  getHarvestedVarieties,
  getNewValues,
  getTemplateValues,
  makeJobFilterForReport,
  makeWorkReportInput,
} from './logic';

afterEach(() => {
  setFarmCalendar(undefined);
  vi.useRealTimers();
});

test.each([
  [
    'picked days, the last one whole',
    '2026-01-01',
    '2026-06-30',
    '2025-12-31T11:00:00.000Z',
    '2026-06-30T11:59:59.999Z',
  ],
  [
    'moments',
    '2026-01-01T00:00:00+13:00',
    '2026-01-02T10:00:00Z',
    '2025-12-31T11:00:00.000Z',
    '2026-01-02T10:00:00.000Z',
  ],
])('a period of %s, by the clock of the farm', (_, dateFrom, dateTo, from, to) => {
  setFarmCalendar({ timeZone: 'Pacific/Auckland', isImperial: false });
  expect(makeWorkReportInput({ dateFrom, dateTo })).toMatchObject({ dateFrom: from, dateTo: to });
});

test('a report covers the jobs that are counted', () => {
  setFarmCalendar({ timeZone: 'Pacific/Auckland', isImperial: false });
  vi.useFakeTimers({ now: new Date('2026-12-31T12:00:00Z') }); // there it is the next year
  expect(getTemplateValues()).toEqual({ dateFrom: '2027-01-01', dateTo: '2027-01-01' });
  const fields = [{ id: '7', name: 'Hill' }];
  expect(makeJobFilterForReport('FERTILIZER', { ...getNewValues(), fields })).toEqual({
    jobStatuses: ['COMPLETED', 'IN_PROGRESS', 'PAUSED'],
    jobTypes: ['IRRIGATE_FERTIGATE', 'FERTILIZER'],
    fieldIds: ['7'],
    workedFrom: '2026-12-31T11:00:00.000Z',
    workedTo: '2027-01-02T10:59:59.000Z',
  });
});

test('varieties are those harvested on the fields that somebody sees', () => {
  const harvests = [
    { variety: 'Aroma', fields: [{ id: '1' }, { id: '9' }] },
    { variety: 'Opal', fields: [{ id: '9' }] },
    { variety: 'Aroma', fields: [{ id: '2' }] },
  ];
  expect(getHarvestedVarieties(harvests, ['1', '2'])).toEqual(new Map([['Aroma', new Set(['1', '2'])]]));
});
