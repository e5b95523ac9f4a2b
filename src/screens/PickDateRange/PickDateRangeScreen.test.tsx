import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { press } from '@/lib/testing/press';
import { openScreen } from '@/core/testing/openScreen';
import { toMoment } from '../../../backend/days';
import { FARMS } from '../../../backend/features/farms';
import { HARVESTS } from '../../../backend/features/harvests/records';
import { JOBS } from '../../../backend/features/jobs/records';
import { PickDateRangeScreen } from './PickDateRangeScreen';

test('offers the seasons of the farm, hands the chosen one back and leaves', async () => {
  const onSave = vi.fn();
  const { went } = openScreen<'PickDateRange'>(PickDateRangeScreen, { onSave });
  await press('This Season');
  fireEvent.click(screen.getByRole('button', { name: 'Save' }));
  const day = expect.stringMatching(/^\d{4}-\d\d-\d\d$/);
  expect(onSave.mock.calls).toEqual([[day, day]]);
  expect(went).toEqual(['back']);
});

test.each([
  ['sprayed', HARVESTS],
  ['harvested', JOBS],
])('a new farm is offered the season before it, too, once it has entered what was %s then', async (_, others) => {
  const { store } = openScreen<'PickDateRange'>(PickDateRangeScreen, { onSave: vi.fn() });
  for (const farm of store.find(FARMS)) store.replace(FARMS, farm.id, { ...farm, createdAt: toMoment() });
  for (const { id } of store.find<object>(others)) store.remove(others, id);
  await screen.findByText('Last Season');
});

test('an advisor is offered the seasons without a question that the farm refuses him', async () => {
  const { sent } = openScreen<'PickDateRange'>(PickDateRangeScreen, { onSave: vi.fn() }, { person: 'advisor' });
  await screen.findByText('Last Season');
  expect(sent).toContain('GetJobsPaginated');
  expect(sent).not.toContain('GetHarvestPaginated');
});
