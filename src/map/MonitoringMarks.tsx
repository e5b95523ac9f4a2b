import { coordsToPosition, type Coords } from '@/lib/geometry';
import { FeatureLayers } from './adapter';
import { OFFSET } from './labelData';
import { LABEL_SLOT } from './style';
import type { LayerLook, MapPressEvent, ViewPosition } from './types';

const LAYERS: readonly LayerLook[] = [
  {
    type: 'symbol',
    layout: {
      'icon-image': 'monitoring',
      'icon-offset': OFFSET,
      'icon-padding': 8, // takes presses beside it, too: there may lie a name that reaches over from the next field
      'icon-allow-overlap': true,
      'icon-ignore-placement': true, // the names beneath stay
    },
  },
];

type MonitoringMarksProps = {
  marks: readonly { id: string; coordinate: Coords; offset: ViewPosition }[];
  /** The event has the place of the finger. That of a `FieldMonitoringMarker` has the marker's own. */
  onPress?: (event: MapPressEvent) => void;
};

/** Places of estimates and traps on a map that is there for what lies beneath them */
export function MonitoringMarks({ marks, onPress }: MonitoringMarksProps) {
  const features = marks.map(({ id, coordinate, offset }) => ({
    type: 'Feature' as const,
    geometry: { type: 'Point' as const, coordinates: coordsToPosition(coordinate) },
    properties: { id, offset: [offset.x, offset.y] },
  }));
  return (
    <FeatureLayers
      data={{ type: 'FeatureCollection', features }}
      layers={LAYERS}
      slot={LABEL_SLOT}
      onPress={onPress && ((_id, event) => onPress(event))}
    />
  );
}
