import { act, render, screen, within } from '@testing-library/react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { DateRangePicker } from './DateRangePicker';

const now = '2024-05-15T12:00:00.000Z';

beforeEach(() => {
  vi.stubEnv('TZ', 'UTC');
  vi.useFakeTimers({ now: new Date(now), toFake: ['Date'] });
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllEnvs();
});

const press = (name: string | RegExp) => act(async () => screen.getByRole('button', { name }).click());
/** Opens one end of the range and takes the day at which its wheel starts. */
const useWheel = async (end: string) => {
  await press(new RegExp(`^Date ${end}:`));
  await press('Use');
};

function open(filter: { dateFrom?: string; dateTo?: string; maximumDate?: string }) {
  const onSave = vi.fn();
  const onClose = vi.fn();
  const seasons = { '2024': { dateFrom: '2024-01-01', dateTo: '2024-12-31' } };
  render(
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <DateRangePicker
        {...filter}
        farmCreatedAt="2024-02-10T15:30:00"
        seasons={seasons}
        onSave={onSave}
        onClose={onClose}
      />
    </SafeAreaProvider>,
  );
  return { onSave, onClose };
}

test('saves the end that was picked as a day and the other one as it came', async () => {
  const { onSave, onClose } = open({ dateTo: '2024-05-01T08:00:00Z' });
  await useWheel('to');
  await press('Save');
  expect(onSave).toHaveBeenCalledWith('2024-02-10T15:30:00', '2024-05-01');
  expect(onClose).toHaveBeenCalledOnce();
});

test('a range of the one day on which the farm was created is in order', async () => {
  const { onSave } = open({ dateTo: '2024-02-10' });
  expect(screen.queryByText('Incorrect date range')).toBeNull();
  await press('Save');
  expect(onSave).toHaveBeenCalledWith('2024-02-10T15:30:00', '2024-02-10');
});

test('an end before the start cannot be saved', async () => {
  const { onSave } = open({ dateTo: '2024-02-09' });
  expect(within(screen.getByTestId('dateRangeInput')).getByText('Incorrect date range')).toBeTruthy();
  await press('Save');
  expect(onSave).not.toHaveBeenCalled();
  await press('This Season');
  await press('Save');
  expect(onSave).toHaveBeenCalledWith('2024-01-01', '2024-12-31');
});

test('saving the whole span filters nothing', async () => {
  const { onSave } = open({ maximumDate: now });
  await press('This Season');
  await press('Reset');
  await press('Save');
  expect(onSave).toHaveBeenCalledWith();
});

test('reset brings back the range of the filter, and then takes it off', async () => {
  const { onSave } = open({ dateFrom: '2024-03-01', dateTo: '2024-03-31', maximumDate: now });
  await press('This Season');
  await press('Reset');
  screen.getByRole('button', { name: 'Date to: 31 Mar, 2024' });
  await press('Reset');
  await press('Save');
  expect(onSave).toHaveBeenCalledWith();
});
