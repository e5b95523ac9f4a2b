import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { isGrey, press } from '@/lib/testing/press';
import { LABELS } from '../../../../backend/features/notes/labels';
import { LabelsSettingsScreen } from './LabelsSettingsScreen';
import { PickLabelsScreen } from './PickLabelsScreen';

const type = (placeholder: string, text: string) =>
  fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value: text } });

test('chosen labels go back to the note, with one that was added on the way and one that the list has lost', async () => {
  const onChange = vi.fn();
  const { store } = openScreen(PickLabelsScreen, { selected: ['Hail'], extra: ['Hail'], onChange });
  await press('Pruning');
  type('Add a new label', ' Pruning ');
  await screen.findByText('Name has already been taken');
  type('Add a new label', ' Frost ');
  fireEvent.click(screen.getByTestId('submitButton'));
  await waitFor(() => expect(screen.getByText('Frost').closest('[aria-checked="true"]')).toBeTruthy());
  await press('Hail');
  expect(onChange).toHaveBeenLastCalledWith(['Pruning', 'Frost']);
  expect(store.find(LABELS, { name: 'Hail' })).toEqual([]);
});

test('a list that could not be read is not an empty one, and a new label does not hide the others', async () => {
  const { line } = openScreen(LabelsSettingsScreen);
  line.meanwhile.GetLocationLabels = () => (line.isCut = true);
  await screen.findByText('Could not load data');
  expect(screen.queryByText('Start typing to create a new label.')).toBeNull();
  line.isCut = false;
  type('Add a new label', 'Frost');
  fireEvent.click(screen.getByTestId('submitButton'));
  await screen.findByText('Frost');
  await screen.findByText('Pruning');
});

test('a label gets another name, never none, and is deleted once that was confirmed', async () => {
  const { store } = openScreen(LabelsSettingsScreen, undefined, { person: 'crew' });
  fireEvent.click(await screen.findByRole('button', { name: 'Edit Pruning' }));
  const save = () => screen.getByRole('button', { name: 'Save' });
  for (const name of ['  ', ' a ', 'Scouting']) {
    type('Enter label', name);
    expect(isGrey(save())).toBe(true);
  }
  type('Enter label', ' Cutting ');
  fireEvent.click(save());
  fireEvent.click(await screen.findByRole('button', { name: 'Edit Cutting' }));
  fireEvent.click(screen.getByRole('button', { name: 'Delete Cutting' }));
  await screen.findByText('The label will be removed');
  fireEvent.click(document.querySelector('dialog .destructive')!);
  await waitFor(() => expect(store.find(LABELS).map(({ name }) => name)).toEqual(['Scouting', 'To be repaired']));
  await waitFor(() => expect(screen.queryByText('Cutting')).toBeNull());
});
