import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { isGrey, press } from '@/lib/testing/press';
import { openScreen } from '@/core/testing/openScreen';
import { FIELDS } from '../../../backend/features/fields/fields';
import { NewFieldScreen } from './NewFieldScreen';

vi.mock('@/map', async (load) => ({ ...(await load<object>()), MapView: () => null })); // needs a real browser

test('a circle becomes a field as soon as somebody has said what grows there', async () => {
  const onDone = vi.fn();
  const circle = { center: { latitude: 60, longitude: 10 }, radius: 100 };
  const { store } = openScreen<'FieldMeta'>(NewFieldScreen, { polygon: null, circle, onDone });
  const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });
  await screen.findByText('31.42 daa');
  type('Field name', 'Rundt');
  fireEvent.click(screen.getByTestId('multipleCategoryPicker'));
  await press('Plum (PRNDO)');
  fireEvent.click(screen.getAllByRole('button', { name: 'Save' }).at(-1)!);
  await screen.findByLabelText('Variety');
  const save = screen.getByRole('button', { name: 'Save' });
  expect(isGrey(save)).toBe(true);
  type('Variety', 'Opal');
  fireEvent.click(screen.getByRole('button', { name: 'Add one more' }));
  fireEvent.change(screen.getAllByLabelText('Variety')[1], { target: { value: 'Victoria' } });
  fireEvent.change(screen.getAllByLabelText('Amount')[1], { target: { value: '30' } });
  fireEvent.click(save);
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(store.find(FIELDS, { name: 'Rundt' })).toMatchObject([
    {
      geometryHint: { circleRadius: 100 },
      varieties: [
        { name: 'Opal', percentage: 70 },
        { name: 'Victoria', percentage: 30 },
      ],
    },
  ]);
});
