import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { press } from '@/lib/testing/press';
import { openScreen } from '@/core/testing/openScreen';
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
