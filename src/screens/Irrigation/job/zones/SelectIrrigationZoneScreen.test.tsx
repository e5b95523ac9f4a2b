import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { SelectIrrigationZoneScreen } from './SelectIrrigationZoneScreen';

vi.mock('@/map', async (load) => ({ ...(await load<object>()), MapView: () => null })); // needs a real browser

test('a zone that is chosen right after typing stays chosen', async () => {
  openScreen<'SelectIrrigationZone'>(SelectIrrigationZoneScreen, {});
  fireEvent.click(await screen.findByRole('button', { name: 'Irrigation zones' }));
  fireEvent.click(screen.getByRole('button', { name: 'Search fields' }));
  fireEvent.change(await screen.findByPlaceholderText('Search fields'), { target: { value: 'berr' } });
  expect(screen.queryByText('Greenhouse')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Strawberries' }));
  await act(() => new Promise((resolve) => setTimeout(resolve, 1000))); // typing has paused
  expect(screen.getByRole('button', { name: 'Strawberries' }).getAttribute('aria-pressed')).toBe('true');
});
