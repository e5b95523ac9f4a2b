import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AppSwitch } from './AppSwitch';

test('a finger that lands beside the low switch turns it once', () => {
  const onValueChange = vi.fn();
  render(<AppSwitch accessibilityLabel="Lunch" value={false} onValueChange={onValueChange} />);
  fireEvent.click(screen.getByRole('switch', { name: 'Lunch' }).closest('label')!);
  expect(onValueChange.mock.calls).toEqual([[true]]);
});
