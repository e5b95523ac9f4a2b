import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { VALVES, ZONES } from '../../../../backend/features/irrigation/records';
import { expectFresh } from '@/core/testing/expectFresh';
import { openScreen } from '@/core/testing/openScreen';
import { isGrey, press } from '@/lib/testing/press';
import { CreateValveScreen } from '../valves/CreateValveScreen';
import { IrrigationScreen } from './IrrigationScreen';
import { ValvesListScreen } from './ValvesListScreen';

// The map needs a real browser.
vi.mock('@/farm/fieldMap', () => ({ FieldMap: () => null, useCameraOnRegion: () => null }));

const corner = (latitude: number, longitude: number) => ({ latitude, longitude });
const ring = [corner(60.107, 11.245), corner(60.108, 11.245), corner(60.108, 11.248), corner(60.107, 11.245)];
const newZone = { type: 'REEL', irrigationZoneName: 'Wheat', geometryInput: { polygon: ring, circle: null } } as const;
const isDisabled = (name: string) => isGrey(screen.getByRole('button', { name }));

test('without a signal a farm with zones is not asked for its first one', async () => {
  const farm = openScreen(IrrigationScreen);
  farm.line.meanwhile.GetIrrigationZones = () => (farm.line.isCut = true);
  const retry = await screen.findByTestId('retryButton');
  expect(screen.queryByText('Create first zone')).toBeNull();
  farm.line.isCut = false;
  fireEvent.click(retry);
  await press('Lake pivot');
  expect(farm.went).toMatchObject([['IrrigationSummary', { irrigationZone: { name: 'Lake pivot' } }]]);
});

test('the first zone begins with its system, drawn as such systems water', async () => {
  const onFirstZoneCreated = () => {};
  const { store, went } = openScreen(IrrigationScreen, { onFirstZoneCreated });
  for (const { id } of store.find(ZONES)) store.remove(ZONES, id);
  await press('Pivot');
  await screen.findByText('Create first zone');
  const [name, params] = went[0] as [string, any];
  expect([name, params.title, params.polygonType]).toEqual(['DrawField', 'Pivot irrigation', 'CIRCLE']);
  const geometryInput = { polygon: null, circle: { center: ring[0], radius: 50 } };
  await act(() => params.onGeometrySave(geometryInput));
  expect(went[1]).toEqual([
    'IrrigationName',
    { type: 'PIVOT', geometryInput, onFirstZoneCreated, recordKey: expect.any(String) },
  ]);
});

test('who may not make a zone is not led to draw the first one', async () => {
  const { store } = openScreen(IrrigationScreen, undefined, { person: 'advisor' });
  for (const { id } of store.find(ZONES)) store.remove(ZONES, id);
  await screen.findByText('The farm has no irrigation zones yet.');
  expect(screen.queryByText('Pivot')).toBeNull();
});

test('a new zone is made once, and stays on the screen when that fails', async () => {
  const created = vi.fn();
  const { store, line, client } = openScreen(ValvesListScreen, { ...newZone, onFirstZoneCreated: created });
  const known = store.find(ZONES).length;
  await press('Stream pump');
  line.isCut = true;
  await press('Save');
  await press('OK');
  expect(isDisabled('Save')).toBe(false);
  Object.assign(line, { isCut: false, delay: 50 });
  const save = screen.getByText('Save');
  fireEvent.click(save);
  fireEvent.click(save);
  await waitFor(() => expect(created).toHaveBeenCalledOnce());
  const [zone, ...others] = store.find(ZONES).slice(known);
  expect(others).toEqual([]);
  expect(zone).toMatchObject({
    name: 'Wheat',
    type: 'REEL',
    valveId: store.first(VALVES, { name: 'Stream pump' })!.id,
  });
  expect(zone.geometries[0].geometry[0][0]).toEqual({ x: 11.245, y: 60.107 });
  expect(created).toHaveBeenCalledWith(expect.objectContaining({ id: zone.id }));
  await expectFresh(client);
});

test('a zone without a boundary is not made', async () => {
  openScreen(ValvesListScreen, { type: 'DRIP', irrigationZoneName: 'Nowhere', selectedFieldsIds: ['999999'] });
  await press('Stream pump');
  expect(isDisabled('Save')).toBe(true);
});

test('a new valve comes back chosen, and the new zone has kept all that was known of it', async () => {
  const list = openScreen(ValvesListScreen, newZone);
  await press('Add valve');
  const [[route, params]] = list.went as [string, any][];
  expect([route, params.geometryInput]).toEqual(['AddValveOnIrrigationZone', newZone.geometryInput]);
  const valve = list.store.first(VALVES, { name: 'Orchard valve' })!;
  void act(() => params.onDone(valve));
  expect(list.went[1]).toEqual(['ValvesList', newZone]);
  await waitFor(() => expect(isDisabled('Save')).toBe(false));
});

test('a valve in litres stays one, also where the farm counts in gallons by now', async () => {
  const farm = openScreen(IrrigationScreen);
  await screen.findByText('Onions');
  const currentValve = farm.client.cache.extract() as Record<string, any>;
  const valve = Object.values(currentValve).find((entry) => entry?.name === 'Stream pump');
  farm.unmount();
  const { store, went } = openScreen(CreateValveScreen, { currentValve: valve, valvePosition: valve.position });
  const flowRate = (await screen.findByLabelText('Flow rate (L/hr)')) as HTMLInputElement;
  fireEvent.change(flowRate, { target: { value: '12,5' } });
  await press('Save');
  await waitFor(() => expect(went).toEqual([['ValvesSettingsList']]));
  expect(store.first(VALVES, { name: 'Stream pump' })).toMatchObject({
    flowRate: 12.5,
    flowRateUnit: 'LITER_PER_HOUR',
  });
});
