import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { findNewLooks } from '@/map/shapeData';
import type { FeatureLayersProps } from '@/map/types';
import type { Field } from '../fields/types';
import { FieldShapes } from './FieldShapes';

const drawn = vi.hoisted(() => [] as FeatureLayersProps[]);
vi.mock('@/map/adapter', () => ({ FeatureLayers: (props: FeatureLayersProps) => void drawn.push(props) }));

const square = (x: number, size: number) =>
  [0, size, size, 0].map((dx, index) => ({ x: x + dx, y: index < 2 ? x : x + size }));

test('a field with a pond is pressed on it, too, and still only what is picked is painted anew', () => {
  const fields = [
    { id: '1', geometry: [square(0, 9), square(3, 2), square(6, 2)] },
    { id: '2', geometry: [square(20, 9)] },
  ];
  const onPress = vi.fn();
  const show = (pickedId: string) => (
    <FieldShapes
      zoom={10}
      fields={fields as unknown as Field[]}
      labelledFields={[]}
      getState={({ id }) => ({ secondary: id !== pickedId })}
      onPolygonPress={onPress}
    />
  );
  const { rerender } = render(show('1'));
  const [before] = drawn;
  drawn.length = 0;
  rerender(show('2'));
  const [{ data, onPress: press }] = drawn;
  expect(findNewLooks(before!.data, data)?.map(({ id }) => id)).toEqual(['1', '2']);
  for (const { id } of data.features) press!(String(id), {} as never);
  expect(onPress.mock.calls.map(([{ id }]) => id)).toEqual(['1', '1', '1', '2']);
});
