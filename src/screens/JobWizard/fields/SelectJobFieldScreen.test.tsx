import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { useJobStore } from '@/farm/jobDraft/store';
import { isGrey } from '@/lib/testing/press';
import { SelectJobFieldScreen } from './SelectJobFieldScreen';

vi.mock('@/map', async (load) => ({ ...(await load<object>()), MapView: () => null })); // needs a real browser

test('a field to sow is listed once it is known whether it can be: it would move under the finger', async () => {
  useJobStore.getState().setJobType('SOW_PLANT');
  const { client, line, sent } = openScreen<'SelectJobField'>(SelectJobFieldScreen, {});
  Object.defineProperty(line, 'delayBack', { get: () => (sent.at(-1) === 'GetActiveSowPlantJobs' ? 2000 : 0) });
  fireEvent.click(await screen.findByRole('button', { name: 'View list' }));
  expect(isGrey(await screen.findByRole('checkbox', { name: /Utsikten/ }, { timeout: 5000 }))).toBe(true);
  await act(async () => void client.refetchQueries({ include: 'active' })); // as after a driver's press has gone up
  expect(screen.getByRole('checkbox', { name: /Utsikten/ })).toBeTruthy();
});
