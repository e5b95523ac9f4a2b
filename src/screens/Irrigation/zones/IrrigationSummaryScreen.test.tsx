import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { FIELDS } from '../../../../backend/features/fields/fields';
import { ZONES } from '../../../../backend/features/irrigation/records';
import { expectFresh } from '@/core/testing/expectFresh';
import { openScreen } from '@/core/testing/openScreen';
import { isGeometriesEqual } from '@/farm/fields/geometry';
import { press } from '@/lib/testing/press';
import { IrrigationScreen } from './IrrigationScreen';
import { IrrigationSummaryScreen } from './IrrigationSummaryScreen';

vi.mock('@/farm/fieldMap', () => ({ FieldMap: () => null, useCameraOnRegion: () => null })); // needs a real browser

/** The page of a zone, as the list opens it; `edit` opens what changes one thing, and gives its parameters. */
async function openZone(name = 'Lake pivot') {
  const list = openScreen(IrrigationScreen);
  await press(name);
  const [[, params]] = list.went as [[string, any]];
  list.unmount();
  const page = openScreen(IrrigationSummaryScreen, params);
  await screen.findByText(/^Irrigated area/);
  await expectFresh(page.client);
  const edit = async (row: string) => {
    await press(row);
    return (page.went.at(-1) as [string, any])[1];
  };
  const getStored = () => page.store.get(ZONES, params.irrigationZone.id);
  return { ...page, edit, getStored };
}
const getTitle = () => screen.getAllByRole('heading')[0].textContent;

test('a change that can’t be saved is taken back, and the next one is sent', async () => {
  const { edit, line, getStored, client } = await openZone();
  const { onDone } = await edit('Name');
  line.isCut = true;
  act(() => void onDone('North'));
  await waitFor(() => expect(getTitle()).toBe('North'));
  await press('OK');
  await waitFor(() => expect(getTitle()).toBe('Lake pivot'));
  line.isCut = false;
  act(() => void onDone('South'));
  await waitFor(() => expect(getStored()).toMatchObject({ name: 'South', type: 'PIVOT' }));
  await expectFresh(client);
});

test('what is changed during a save follows it, over what a colleague has changed', async () => {
  const { edit, line, getStored, store, client } = await openZone();
  const { onDone: rename } = await edit('Name');
  const { onDone: setSource } = await edit('Water source');
  line.delay = 30;
  line.meanwhile.UpdateIrrigationZone = () => store.change(ZONES, getStored()!.id, { type: 'REEL' });
  act(() => {
    void rename('Shore');
    void setSource('Pond');
  });
  await waitFor(() => expect(getStored()).toMatchObject({ name: 'Shore', waterSource: 'Pond', type: 'REEL' }));
  await expectFresh(client);
});

test.each(['Name', 'Zone boundary'])(
  'who changes of a zone what a colleague has changed since hears it, and sees that first: %s',
  async (row) => {
    const { edit, getStored, store, client } = await openZone();
    const { onDone: rename, onGeometrySave: redraw } = await edit(row);
    const [outline] = getStored()!.geometries;
    const { circleCenter } = outline.geometryHint!;
    const theirs = {
      name: 'Onions B',
      geometries: [{ ...outline, geometryHint: { circleCenter, circleRadius: 100 } }],
    };
    store.change(ZONES, getStored()!.id, theirs);
    const circle = { center: { latitude: circleCenter.y, longitude: circleCenter.x }, radius: 90 };
    const change = () => act(() => (rename ? rename('Onions A') : redraw({ polygon: null, circle })));
    await change();
    await screen.findByText(/Somebody has changed this meanwhile/);
    expect(getStored()).toMatchObject(theirs);
    await press('OK');
    await waitFor(() => expect(getTitle()).toBe('Onions B'));
    await change();
    const mine = rename ? { name: 'Onions A' } : { geometries: [{ geometryHint: { circleRadius: 90 } }] };
    expect(getStored()).toMatchObject({ name: 'Onions B', ...mine });
    await expectFresh(client);
  },
);

test('the map keeps a new boundary until it is saved', async () => {
  const { edit, line, went, getStored } = await openZone();
  const { field, onGeometrySave } = await edit('Zone boundary');
  expect(field.geometryHint.circleRadius).toBe(130);
  const { circleCenter } = field.geometryHint;
  const circle = { center: { latitude: circleCenter.y, longitude: circleCenter.x }, radius: 90 };
  line.isCut = true;
  await act(() => onGeometrySave({ polygon: null, circle }));
  expect(went).toHaveLength(1);
  await press('OK');
  line.isCut = false;
  await act(() => onGeometrySave({ polygon: null, circle }));
  expect(went.at(-1)).toMatchObject(['IrrigationSummary', {}]);
  expect(getStored()!.geometries[0].geometryHint!.circleRadius).toBe(90);
});

test('a zone made of fields is drawn by picking them', async () => {
  const { edit } = await openZone('Orchard');
  expect((await edit('Zone boundary')).selectedFieldsIds).toHaveLength(3);
});

test('a zone made of a field with a pond keeps the pond when its boundary is saved as it is', async () => {
  const { edit, getStored, store, client } = await openZone('Orchard');
  const { geometries } = getStored()!;
  const field = store.find(FIELDS).find(({ geometry }) => isGeometriesEqual(geometry, geometries[0].geometry))!;
  const [outline] = field.geometry;
  const [{ x, y }] = outline;
  const pond = outline.map((corner) => ({ x: (x + corner.x) / 2, y: (y + corner.y) / 2 }));
  const withPond = { ...geometries[0], geometry: [outline, pond] };
  store.change(FIELDS, field.id, { geometry: withPond.geometry });
  store.change(ZONES, getStored()!.id, { geometries: [withPond] });
  await act(() => client.refetchQueries({ include: 'active' }));
  const { selectedFieldsIds, onFieldsSave } = await edit('Zone boundary');
  expect(selectedFieldsIds).toEqual([field.id]); // a drawing would be its outer border alone
  await act(() => onFieldsSave(selectedFieldsIds));
  expect(getStored()!.geometries).toEqual([withPond]);
});

test('a field that was redrawn since stays in its zone, with its new border once that is saved', async () => {
  const { edit, getStored, store, client } = await openZone('Orchard');
  const { geometries } = getStored()!;
  const field = store.find(FIELDS).find(({ geometry }) => isGeometriesEqual(geometry, geometries[1].geometry))!;
  const geometry = field.geometry.map((ring) => ring.map(({ x, y }) => ({ x: x + 0.0001, y })));
  store.change(FIELDS, field.id, { geometry });
  await act(() => client.refetchQueries({ include: 'active' }));
  const { selectedFieldsIds, onFieldsSave } = await edit('Zone boundary');
  await act(() => onFieldsSave(selectedFieldsIds));
  const [first, , last] = geometries;
  expect(getStored()!.geometries).toEqual([first, { ...geometries[1], geometry }, last]);
});

test('where a plot of a zone is gone, the large field around it is not watered in its place', async () => {
  const { edit, getStored, store, client } = await openZone('Orchard');
  const [ring] = getStored()!.geometries[1].geometry;
  const plot = store.find(FIELDS).find(({ geometry }) => isGeometriesEqual(geometry, [ring]))!;
  const around = ring.map(({ x, y }) => ({ x: ring[0].x + (x - ring[0].x) * 4, y: ring[0].y + (y - ring[0].y) * 4 }));
  store.change(FIELDS, plot.id, { geometry: [around] });
  await act(() => client.refetchQueries({ include: 'active' }));
  const { selectedFieldsIds } = await edit('Zone boundary');
  expect(selectedFieldsIds).toHaveLength(2);
});

test('a zone that can’t be deleted stays, and says so', async () => {
  const { line, went, getStored, client } = await openZone();
  const remove = async () => {
    await press('Delete');
    await screen.findByText('Delete Lake pivot?');
    fireEvent.click(document.querySelector('dialog .destructive')!);
  };
  line.isCut = true;
  await remove();
  await press('OK');
  expect(went).toEqual([]);
  line.isCut = false;
  await remove();
  await waitFor(() => expect(went).toEqual([['IrrigationZone']]));
  expect(getStored()).toBeUndefined();
  await expectFresh(client);
});
