import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { BOXES } from '../../../../backend/features/harvests/boxes';
import { CreateBoxScreen } from './CreateBoxScreen';

test('a box that is saved twice on a slow line is one box, and is handed over', async () => {
  const onCreated = vi.fn();
  const { store, line, went } = openScreen(CreateBoxScreen, { onCreated });
  const known = store.find(BOXES).length;
  fireEvent.change(await screen.findByLabelText('Name'), { target: { value: ' Bucket ' } });
  const save = screen.getByText('Save');
  fireEvent.click(save); // it holds nothing yet
  fireEvent.change(screen.getByLabelText('Size'), { target: { value: '7,5' } });
  line.delay = 50;
  fireEvent.click(save);
  fireEvent.click(save);
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.find(BOXES).slice(known)).toMatchObject([{ name: 'Bucket', size: 7.5, unit: 'kg' }]);
  expect(onCreated).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ name: 'Bucket' }));
});
