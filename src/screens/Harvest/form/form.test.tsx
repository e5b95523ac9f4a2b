import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openFarm } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { GET_HARVEST_ITEM } from '@/farm/harvests/documents';
import { getFieldCenter } from '@/lib/geometry';
import { isGrey } from '@/lib/testing/press';
import { locationPermission } from '@/platform/permissions';
import { type Place, position } from '@/platform/position';
import { addDays, dayAt } from '../../../../backend/days';
import { FARMS } from '../../../../backend/features/farms';
import { FIELDS } from '../../../../backend/features/fields/fields';
import { BOXES } from '../../../../backend/features/harvests/boxes';
import { HARVEST_BATCHES, HARVESTS } from '../../../../backend/features/harvests/records';
import { TEAMS } from '../../../../backend/features/hours/records';
import { EditHarvestScreen } from './EditHarvestScreen';
import { RegisterHarvestScreen } from './RegisterHarvestScreen';

const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

/** Two orchards that both grow Discovery, as the farm has them */
function getOrchards() {
  const { store } = openFarm();
  return ['Eplehagen vest', 'Eplehagen øst'].map((name) => {
    const { id, varieties } = store.first(FIELDS, { name })!;
    return {
      id,
      name,
      varieties: varieties.map((one) => ({ name: one.name, varietyCategory: { id: one.categoryId } })),
    };
  });
}

test('a harvest that is saved twice on a slow line is one harvest, in storage once for each field', async () => {
  const onDone = vi.fn();
  const { store, line } = openScreen(RegisterHarvestScreen, { fieldsPreselected: getOrchards(), onDone });
  const [known, stored] = [store.find(HARVESTS).length, store.find(HARVEST_BATCHES).length];
  await screen.findByText('Crate (12 kg)');
  screen.getByText('Discovery'); // the only one that both of them grow
  const save = screen.getByText('Save');
  fireEvent.click(save); // nothing was counted yet
  type('Amount', '7,5');
  fireEvent.click(screen.getByRole('radio', { name: '4' }));
  line.delay = 50;
  fireEvent.click(save);
  fireEvent.click(save);
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(store.find(HARVESTS).slice(known)).toMatchObject([
    { variety: 'Discovery', quality: 4, boxData: { count: 7.5, name: 'Crate', size: 12, unit: 'KILOGRAM' } },
  ]);
  expect(store.find(HARVEST_BATCHES)).toHaveLength(stored + 2);
});

test('what is counted in the morning, in a form that was left open overnight, was picked on the new day', async () => {
  onTestFinished(() => void vi.useRealTimers());
  vi.setSystemTime('2031-05-05T18:00:00Z');
  const { store } = openScreen(RegisterHarvestScreen, { fieldsPreselected: getOrchards() });
  await screen.findByText('Crate (12 kg)');
  vi.setSystemTime('2031-05-06T06:00:00Z');
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  type('Amount', '7');
  fireEvent.click(screen.getByRole('radio', { name: '4' }));
  fireEvent.click(screen.getByText('Save'));
  await waitFor(() => expect(store.find(HARVESTS).at(-1)).toMatchObject({ boxData: { count: 7 }, date: '2031-05-06' }));
});

test('who picks today where it was sprayed lately reads from when on he may, and is not stopped', async () => {
  const fieldsPreselected = getOrchards();
  const { store } = openScreen(RegisterHarvestScreen, { fieldsPreselected });
  const [near, far] = [3, 9].map((days) => addDays(dayAt(undefined), days));
  for (const [index, { id }] of fieldsPreselected.entries())
    store.change(FIELDS, id, { harvestAllowedDate: index ? near : far });
  await screen.findByText('Earliest harvest is', { exact: false });
  screen.getByText(far.split('-').reverse().join('/'));
  await screen.findByText('Crate (12 kg)');
  expect(isGrey(screen.getByText('Save'))).toBe(true); // nothing was counted yet
  type('Amount', '7');
  fireEvent.click(screen.getByRole('radio', { name: '4' }));
  expect(isGrey(screen.getByText('Save'))).toBe(false);
});

test('who counts while a colleague sprays there reads it as well', async () => {
  const fieldsPreselected = getOrchards();
  const { store, sent } = openScreen(RegisterHarvestScreen, { fieldsPreselected });
  await waitFor(() => expect(sent).toEqual(expect.arrayContaining(['GetFields', 'GetWaitingDays'])));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50))); // both are answered
  store.change(FIELDS, fieldsPreselected[0].id, { harvestAllowedDate: addDays(dayAt(undefined), 3) });
  act(readAgainInFront);
  await screen.findByText('Earliest harvest is', { exact: false });
});

test.each([
  ['begins with the field in which somebody stands', 20, 1],
  ['has no field yet where the position may be kilometres off', 3000, 0],
])('a harvest %s', async (_, accuracy, count) => {
  const field = openFarm().store.first(FIELDS, { name: 'Eplehagen øst' })!;
  onTestFinished(() => void vi.restoreAllMocks());
  vi.spyOn(locationPermission, 'getForeground').mockResolvedValue('granted');
  vi.spyOn(locationPermission, 'isAvailable').mockResolvedValue(true);
  vi.spyOn(position, 'getLastKnown').mockResolvedValue({ ...getFieldCenter(field), accuracy } as Place);
  const { sent } = openScreen(RegisterHarvestScreen, {});
  await waitFor(() => expect(sent).toContain('GetFields'));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50))); // it is answered
  await waitFor(() => expect(screen.queryAllByText(field.name)).toHaveLength(count));
});

test('barley can still be written down once wheat is sown', async () => {
  const onDone = vi.fn();
  const { store: demo } = openFarm();
  const { id, name, varieties } = demo.first(FIELDS, { name: 'Bekkeåkeren' })!;
  const sowDate = new Date(Date.now() + 2 * 86_400_000).toISOString(); // the form begins with today
  const wheat = { name: 'Kuban', varietyCategory: { id: 'global-wheat' }, sowDate };
  const { store, line } = openScreen(RegisterHarvestScreen, {
    fieldsPreselected: [{ id, name, varieties: [wheat] }],
    onDone,
  });
  const lose = () => {
    line.isCut = true;
    queueMicrotask(() => (line.isCut = false));
  };
  line.meanwhile = { GetField: lose };
  const known = store.find(HARVESTS).length;
  await screen.findByText('Crate (12 kg)');
  expect(screen.queryByText(varieties[0].name)).toBeNull(); // on a weak signal he counts first
  type('Amount', '7');
  act(readAgainInFront);
  await screen.findByText(varieties[0].name);
  screen.getByText('Kuban'); // the day of its sowing may be wrong
  fireEvent.click(screen.getByRole('radio', { name: '4' }));
  fireEvent.click(screen.getByText('Save'));
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(store.find(HARVESTS).slice(known)).toMatchObject([
    { variety: varieties[0].name, categoryId: varieties[0].categoryId },
  ]);
});

test('a corrected comment leaves the rest of an old harvest alone, though box, variety and team are gone', async () => {
  const { client, store: demo } = openFarm();
  const old = demo.find(HARVESTS).find(({ variety, boxData }) => variety === 'Discovery' && boxData)!;
  const variables = { locationId: demo.first(FARMS, { country: 'NO' })!.id, id: old.id };
  const { data } = await client.query({ query: GET_HARVEST_ITEM, variables });
  const onDone = vi.fn();
  const { store } = openScreen(EditHarvestScreen, { harvest: data!.harvestById!, onDone });
  for (const { id } of store.find(BOXES)) store.change(BOXES, id, { name: 'Big bag', size: 800 });
  for (const id of old.fieldIds) store.change(FIELDS, id, { varieties: [] });
  for (const id of old.teamIds!) store.change(TEAMS, id, { deleted: true, memberIds: [] });

  await screen.findByText('Crate (12 kg)');
  screen.getByText('Discovery');
  type('Comment', 'Sold to the school');
  fireEvent.click(screen.getByText('Save'));
  await waitFor(() => expect(onDone).toHaveBeenCalledOnce());
  expect(store.get(HARVESTS, old.id)).toEqual({
    ...old,
    weightData: null,
    pieceData: null,
    pointInput: null,
    comment: 'Sold to the school',
  });
});
