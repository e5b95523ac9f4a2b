import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { FeatureLayersProps } from '@/map/types';
import type { Field } from '../fields/types';
import { MonitoringMarkers } from './markers';

const drawn = vi.hoisted(() => [] as FeatureLayersProps[]);
vi.mock('@/map/adapter', () => ({ FeatureLayers: (props: FeatureLayersProps) => void drawn.push(props) }));
vi.mock('@/ui/navigation', () => ({ useAppNavigation: () => undefined }));
vi.mock('../notes/data', () => ({
  useMonitoringNotes: () => [{ id: 'trap', field: { id: 'orchard' }, point: { x: 9.9, y: 5 } }],
}));

const square = (id: string, west: number, size: number) => {
  const [east, north] = [west + size, size];
  return { id, geometry: [[0, 1, 2, 3, 0].map((n) => ({ x: n % 3 ? east : west, y: n > 1 ? north : 0 }))] };
};

test('where fields are chosen, a press on a mark means the field beneath the finger, whosever mark it is', () => {
  const fields = [square('orchard', 0, 10), square('meadow', 10, 10), square('corner of the meadow', 10, 2)];
  const onFieldPress = vi.fn();
  render(
    <MonitoringMarkers
      fields={fields as unknown as Field[]}
      isNamed={() => true}
      canPress={false}
      onFieldPress={onFieldPress}
    />,
  );
  const press = (longitude: number, latitude: number) =>
    drawn[0]!.onPress!('trap', { coordinate: { longitude, latitude }, position: { x: 0, y: 0 }, action: 'press' });
  press(9.8, 5);
  press(10.1, 5);
  press(10.1, 1);
  press(10.1, 10.1);
  expect(onFieldPress.mock.calls.map(([{ id }]) => id)).toEqual(['orchard', 'meadow', 'corner of the meadow']);
});
