import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { EnterFieldNameScreen } from './EnterFieldNameScreen';

test('whoever goes back to the map and on again finds the name that he typed, and the next field has none', async () => {
  const open = async (recordKey: string) => {
    const { unmount } = openScreen(EnterFieldNameScreen, { polygon: null, circle: null, recordKey });
    return { unmount, name: await screen.findByLabelText<HTMLInputElement>('Field name') };
  };
  const first = await open('first');
  fireEvent.change(first.name, { target: { value: 'Old orchard' } });
  first.unmount();
  const again = await open('first');
  expect(again.name.value).toBe('Old orchard');
  again.unmount();
  expect((await open('second')).name.value).toBe('');
});
