import { View } from 'react-native';
import type { Point } from '@/lib/geometry';
import { COLOR_BLUE, COLOR_MAIN, COLOR_MAIN_16 } from '@/ui/theme';
import { Circle, FieldLabels, getFieldLook, MapView, Marker, Polyline, Shapes, type Shape } from '.';

const [west, south, width, height] = [5.2, 51.5, 0.006, 0.003];
const makeRing = (column: number, row: number): Point[] =>
  [
    [0, 0],
    [1, 0],
    [1, 1],
    [0, 1],
  ].map(([x, y]) => ({
    x: west + (column + x * 0.97 + row * 0.1) * width,
    y: south + (row + y * 0.95 + (column + x) * 0.2) * height,
  }));
const cells = Array.from({ length: 12 }, (_, index) => ({ column: index % 3, row: Math.floor(index / 3) }));
const states = [{}, { secondary: true }, { unselectable: true }, { secondary: true, contrasted: true }];
const shapes: Shape[] = cells.map(({ column, row }, index) => ({
  id: String(index),
  rings: [makeRing(column, row)],
  ...getFieldLook(states[index % 4]),
}));
const labels = cells.map(({ column, row }, index) => {
  const [a, , c] = makeRing(column, row);
  return {
    id: String(index),
    coordinate: { longitude: (a.x + c.x) / 2, latitude: (a.y + c.y) / 2 },
    title: ['North orchard', 'Långåker 2', 'Поле 7'][index % 3],
    subtitle: index % 2 ? 'Gala, Elstar' : undefined,
    warning: index === 4 ? 'Too large' : undefined,
    withBadge: index === 3,
    isHazardous: index === 5 || index === 7,
    notModified: index === 7 || index === 10,
  };
});
const region = { latitude: 51.507, longitude: 5.21, latitudeDelta: 0.02, longitudeDelta: 0.02 };
const center = { latitude: 51.51, longitude: 5.225 };

export default {
  everything: () => (
    <View style={{ flex: 1 }}>
      <MapView
        initialRegion={region}
        onPress={(event) => console.log('press', event)}
        onLongPress={(event) => console.log('long', event)}
      >
        <Shapes shapes={shapes} onPress={(id) => console.log('shape', id)} />
        <FieldLabels labels={labels} />
        <Circle center={center} radius={150} fillColor={COLOR_MAIN_16} strokeColor={COLOR_MAIN} strokeWidth={4} />
        <Polyline coordinates={[center, { latitude: 51.5, longitude: 5.2 }]} strokeColor={COLOR_BLUE} strokeWidth={3} />
        <Marker coordinate={center} draggable onDragEnd={(event) => console.log('dropped', event)}>
          <View style={{ width: 16, height: 16, borderRadius: 8, backgroundColor: COLOR_MAIN, borderWidth: 1 }} />
        </Marker>
      </MapView>
    </View>
  ),
};
