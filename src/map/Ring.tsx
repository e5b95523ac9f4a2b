import type { FeatureCollection, Point } from 'geojson';
import { coordsToPosition, type Coords } from '@/lib/geometry';
import { COLOR_BLACK, COLOR_WHITE } from '@/ui/theme';
import { FeatureLayers } from './adapter';
import { LABEL_SLOT } from './style';
import type { LayerLook } from './types';

/** Clear of the cross-hair */
const RADIUS = 32;
const makeCircle = (color: string, width: number): LayerLook => ({
  type: 'circle',
  paint: {
    'circle-radius': RADIUS - width / 2,
    'circle-opacity': 0,
    'circle-stroke-color': color,
    'circle-stroke-width': width,
  },
});
/** With a dark rim, to stand out from any ground */
const LAYERS = [makeCircle(COLOR_BLACK, 6), makeCircle(COLOR_WHITE, 3)];

/** Points to a place, as large at every zoom. It takes no touches. */
export function Ring({ coordinate }: { coordinate: Coords }) {
  const geometry: Point = { type: 'Point', coordinates: coordsToPosition(coordinate) };
  const data: FeatureCollection = {
    type: 'FeatureCollection',
    features: [{ type: 'Feature', properties: {}, geometry }],
  };
  return <FeatureLayers data={data} layers={LAYERS} slot={LABEL_SLOT} />;
}
