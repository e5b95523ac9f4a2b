import { fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { CausePickerByFullItem } from '@/farm/causes/CausePickerByFullItem';
import type { Cause } from '@/farm/causes/data';
import { press } from '@/lib/testing/press';
import { CAUSES } from '../../../backend/features/causes';
import { CauseSettingsScreen } from './CauseSettingsScreen';
import { CreateCauseScreen } from './CreateCauseScreen';

const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

test('a new cause is made once, though the answer was lost, and handed to whoever asked for it', async () => {
  const onCreated = vi.fn();
  const { store, line } = openScreen(CreateCauseScreen, { onCreated });
  await screen.findByText('New cause');
  type('Name', '  Vole ');
  type('Description', 'Gnaws at young stems');
  await press('Pest');
  line.losesAnswers = true;
  await press('Save');
  await press(/^ok$/i);
  line.losesAnswers = false;
  await press('Save');
  await waitFor(() => expect(onCreated).toHaveBeenCalledWith(expect.objectContaining({ name: 'Vole' })));
  expect(store.find(CAUSES, { name: 'Vole' })).toMatchObject([{ type: 'PEST', description: 'Gnaws at young stems' }]);
});

test("an advisor's cause is his own, not the farm's", async () => {
  const { store, context, went } = openScreen(CreateCauseScreen, undefined, { person: 'advisor' });
  await screen.findByText('New cause');
  type('Name', 'Frost rings');
  await press('Other');
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.find(CAUSES, { name: 'Frost rings' })).toMatchObject([{ accountId: context.callerId }]);
});

test('a cause is changed in its row, which keeps what was typed when the line is cut', async () => {
  const { store, line } = openScreen(CauseSettingsScreen);
  fireEvent.click(await screen.findByLabelText('Edit Aphids'));
  type('Name', 'Green aphids');
  line.isCut = true;
  await press('Save');
  await press(/^ok$/i);
  expect(screen.getByLabelText('Name')).toHaveProperty('value', 'Green aphids');

  line.isCut = false;
  await press('Save');
  await screen.findByLabelText('Edit Green aphids');
  expect(store.first(CAUSES, { name: 'Green aphids' })).toMatchObject({ type: 'PEST' });

  fireEvent.click(screen.getByLabelText('Edit Green aphids'));
  await press('Delete');
  expect(screen.getByText('The cause will be removed from your farm')).toBeTruthy();
  fireEvent.click(screen.getAllByText('Delete').at(-1)!);
  await waitFor(() => expect(screen.queryByLabelText(/Green aphids/)).toBeNull());
});

test('what somebody else has changed of a cause meanwhile stays', async () => {
  const { store } = openScreen(CauseSettingsScreen);
  fireEvent.click(await screen.findByLabelText('Edit Aphids'));
  type('Name', 'Green aphids');
  const { id } = store.first(CAUSES, { name: 'Aphids' })!;
  store.change(CAUSES, id, { description: 'Look under the leaves' });
  await press('Save');
  await screen.findByLabelText('Edit Green aphids');
  expect(store.get(CAUSES, id)).toMatchObject({ name: 'Green aphids', description: 'Look under the leaves' });
});

test('crew looks causes up, and changes none', async () => {
  openScreen(CauseSettingsScreen, undefined, { person: 'crew' });
  await screen.findByText('Aphids');
  expect(screen.queryByLabelText('Edit Aphids')).toBeNull();
  expect(screen.queryByText('Add')).toBeNull();
});

function OneCause() {
  const [cause, setCause] = useState<Cause>();
  return (
    <>
      <output>{cause?.name}</output>
      <CausePickerByFullItem optionsVisible hideOptions={() => {}} value={cause} onChange={setCause} />
    </>
  );
}

async function searchForScab() {
  await screen.findByText('Aphids');
  const search = screen.getByRole('textbox');
  fireEvent.change(search, { target: { value: 'scab' } });
  await waitFor(() => expect(screen.queryByText('Aphids')).toBeNull());
  return search;
}

test('the return key chooses the only hit, and none that was found for another text', async () => {
  openScreen(OneCause);
  const search = await searchForScab();
  fireEvent.change(search, { target: { value: 'aphids ' } });
  fireEvent.keyDown(search, { key: 'Enter' });
  expect(screen.getByRole('status').textContent).toBe('');
  await screen.findByText('Aphids');
  fireEvent.keyDown(search, { key: 'Enter' });
  expect(screen.getByRole('status').textContent).toBe('Aphids');
});

const hideOptions = vi.fn();

function ManyCauses() {
  const [causes, setCauses] = useState<Cause[]>([]);
  return (
    <>
      <output>{causes.map(({ name }) => name).join(', ')}</output>
      <CausePickerByFullItem
        optionsVisible
        hideOptions={hideOptions}
        multipleValue={causes}
        onMultipleChange={setCauses}
      />
    </>
  );
}

test('several causes are picked one by one, and a second tap takes one out again', async () => {
  openScreen(ManyCauses);
  await press('Aphids');
  await press('Apple scab');
  await press('Aphids');
  fireEvent.keyDown(await searchForScab(), { key: 'Enter' });
  expect(hideOptions).toHaveBeenCalledOnce();
  expect(screen.getByRole('status').textContent).toBe('Apple scab');
});
