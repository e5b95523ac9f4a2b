import { act, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { expectFresh } from '@/core/testing/expectFresh';
import { openHook } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { BOXES } from '../../../../backend/features/harvests/boxes';
import { useBoxes, useCreateBox } from '@/farm/harvests/boxes/data';
import { HarvestBoxPicker } from '@/farm/harvests/boxes/HarvestBoxPicker';
import { BoxSettingsScreen } from './BoxSettingsScreen';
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

test('a box whose answer was lost is in the list once, although the list was read again before the next try', async () => {
  const { result, client, line } = await openHook(() => ({ query: useBoxes(), create: useCreateBox() }));
  const getNames = () => result.current.query.data?.boxes.map(({ name }) => name) ?? [];
  await waitFor(() => expect(getNames()).toContain('Crate'));
  const create = () => result.current.create({ boxInput: { name: 'Bucket', size: 7.5, unit: 'kg' } }, 'a');
  line.losesAnswers = true;
  await act(() => expect(create()).rejects.toThrow());
  line.losesAnswers = false;
  await act(() => result.current.query.refetch());
  expect(getNames()).toContain('Bucket');
  await act(create);
  await expectFresh(client);
  expect(getNames().filter((name) => name === 'Bucket')).toHaveLength(1);
});

test('the next form shows what a box holds since somebody has corrected it', async () => {
  const Form = () => (
    <p>
      {useBoxes()
        .data?.boxes.map(({ name, size }) => `${name} ${size}`)
        .join()}
    </p>
  );
  function Forms() {
    const [number, setNumber] = useState(1);
    return (
      <>
        <button onClick={() => setNumber(number + 1)}>Next</button>
        <Form key={number} />
      </>
    );
  }
  const { store } = openScreen(Forms);
  await screen.findByText(/Crate 12\b/);
  store.change(BOXES, store.first(BOXES, { name: 'Crate' })!.id, { size: 10 });
  fireEvent.click(screen.getByText('Next'));
  await screen.findByText(/Crate 10\b/);
});

test('a box keeps crop and unit when it is renamed, and goes without being put right first', async () => {
  const { store } = openScreen(BoxSettingsScreen);
  const [tray] = store.find(BOXES, { name: 'Export tray' });
  const held = store.change(BOXES, tray.id, { categoryId: 'global-apple' });
  fireEvent.click(await screen.findByLabelText('Edit Export tray'));
  await screen.findByText(/^pounds/);
  fireEvent.change(screen.getByLabelText('Name'), { target: { value: 'Apple tray' } });
  fireEvent.click(screen.getByText('Save'));
  await screen.findByLabelText('Edit Apple tray');
  expect(store.get(BOXES, tray.id)).toEqual({ ...held, name: 'Apple tray' });

  fireEvent.click(screen.getByLabelText('Edit Apple tray'));
  fireEvent.change(screen.getByLabelText('Box size'), { target: { value: '' } });
  fireEvent.click(screen.getByText('Delete'));
  fireEvent.click(within(await screen.findByRole('alertdialog')).getByText('Delete'));
  await waitFor(() => expect(store.get(BOXES, tray.id)).toBeUndefined());
  await waitFor(() => expect(screen.queryByText('Apple tray')).toBeNull());
});

test('without a signal no farm is taken for one without boxes: a press reads them again', async () => {
  const { line, sent, went } = openScreen(() => <HarvestBoxPicker label="Box" value={undefined} onChange={vi.fn()} />);
  line.meanwhile = { boxes: () => (line.isCut = true) };
  const press = async () => fireEvent.click(await screen.findByText('Box'));
  await screen.findByText('Box');
  await waitFor(() => expect(line.isCut).toBe(true));
  await press();
  fireEvent.click(within(await screen.findByRole('alertdialog')).getByRole('button')); // it could not be read again
  line.isCut = false;
  await press();
  await waitFor(() => expect(sent.filter((name) => name === 'boxes')).toHaveLength(3));
  await press();
  await screen.findByText('Pallet box');
  expect(went).toEqual([]);
});
