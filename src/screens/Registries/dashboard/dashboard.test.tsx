import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { storage } from '@/platform/storage';
import { FARMS } from '../../../../backend/features/farms';
import { HARVESTS } from '../../../../backend/features/harvests/records';
import { openBackend } from '../../../../backend/testing/openBackend';
import { CuadernoDashboardScreen } from './CuadernoDashboardScreen';
import { formatVolume, getDateRangeForMonth } from './months';

const { id: farmId } = openBackend().store.first(FARMS, { name: 'Viña Solberg' })!;

beforeEach(() => {
  vi.stubEnv('TZ', 'Europe/Madrid');
  return storage.set('@currentLocationId', farmId);
});

test('a month lasts from midnight to midnight, also when the clocks change in it', () => {
  expect(getDateRangeForMonth(new Date(2024, 2, 1))).toEqual({
    dateFrom: '2024-02-29T23:00:00.000Z',
    dateTo: '2024-03-31T21:59:59.999Z',
  });
});

test.each([
  [0, '0'],
  [1.234, '1,234'],
  [1234, '1.234'],
  [1234.5, '1.234,5'],
  [1234567.8912, '1.234.567,891'],
])('%s kg read "%s kg"', (kilograms, text) => expect(formatVolume(kilograms)).toBe(text));

test('the book opens with this month, never shows a lost signal as no work, and leads to what it has counted', async () => {
  const { store, line, went } = openScreen(CuadernoDashboardScreen as never);
  line.meanwhile = { GetgetSiexCuadernoDashboard: () => (line.isCut = true) };
  await screen.findByText('Could not load data');
  expect(screen.queryByText('Spray jobs')).toBeNull();

  const now = new Date();
  const lastMonth = new Date(now.getFullYear(), now.getMonth() - 1, 15);
  const harvest = { farmId, fieldIds: [], weightData: { weight: 1250.5, unit: 'KILOGRAM' } };
  store.add(HARVESTS, { ...harvest, date: lastMonth.toISOString().slice(0, 10) } as never);
  line.isCut = false;
  await press('Retry');
  await screen.findByText('0 kg');
  const tabs = screen.getAllByRole('tab');
  expect(tabs).toHaveLength(12);
  expect(tabs.at(-1)!.textContent).toBe('This month');
  fireEvent.click(tabs.at(-2)!);
  await press('1.250,5 kg');
  await press('Fertilizer');
  const { dateFrom, dateTo } = getDateRangeForMonth(lastMonth);
  const jobs = { completedDateFrom: dateFrom, completedDateTo: dateTo, jobStatuses: ['COMPLETED'] };
  await waitFor(() =>
    expect(went).toEqual([
      ['Harvest', { filters: { dateFrom, dateTo } }],
      ['Jobs', { filters: { ...jobs, jobType: 'predefined-FERTILIZER' } }],
    ]),
  );
});
