import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import type { MapViewProps } from '@/map';
import { AddValveOnIrrigationZoneScreen } from './AddValveOnIrrigationZoneScreen';

let map: MapViewProps;
vi.mock('@/map', async (load) => ({ ...(await load<object>()), MapView: (props: MapViewProps) => void (map = props) }));

test('a valve stands under the cross, also where the map still glides', async () => {
  const { went } = openScreen<'AddValveOnIrrigationZone'>(AddValveOnIrrigationZoneScreen, {});
  const add = await screen.findByRole('button', { name: 'Add valve' });
  const see = (latitude: number) => ({ latitude, longitude: 11, latitudeDelta: 0.01, longitudeDelta: 0.01 });
  act(() => map.onRegionChangeComplete!(see(60)));
  act(() => map.onRegionChange!(see(60.002)));
  fireEvent.click(add);
  fireEvent.click(screen.getByText('Save'));
  expect(went).toEqual([['CreateValve', { valvePosition: { x: 11, y: 60.002 } }]]);
});
