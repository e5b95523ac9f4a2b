import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { IrrigationJobDurationScreen } from './IrrigationJobDurationScreen';

test('minutes are entered, and seconds handed back', async () => {
  const onDone = vi.fn();
  openScreen(IrrigationJobDurationScreen, { value: 600, onDone });
  const duration = await screen.findByLabelText<HTMLInputElement>('Duration');
  expect(duration.value).toBe('10');
  fireEvent.change(duration, { target: { value: '7,5' } });
  await press('Save');
  expect(onDone).toHaveBeenCalledExactlyOnceWith(450);
});
