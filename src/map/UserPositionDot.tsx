import { useEffect, useRef, useState } from 'react';
import { coordsToPosition } from '@/lib/geometry';
import { noop } from '@/lib/values';
import { position } from '@/platform/position';
import { FeatureLayers } from './adapter';
import { LABEL_SLOT } from './style';
import type { LayerLook, UserPosition, UserPositionEvent } from './types';

const WATCH_OPTIONS = { intervalMs: 2000, distanceM: 1 };
const DOT_LAYERS: readonly LayerLook[] = [
  {
    type: 'circle',
    paint: {
      'circle-radius': 7,
      'circle-color': '#007aff',
      'circle-stroke-color': '#fff',
      'circle-stroke-width': 2.5,
    },
  },
];

/** Where the device is. A position that can't be had is no reason to disturb anybody: the dot is missing then. */
export function UserPositionDot({ onChange }: { onChange?: (event: UserPositionEvent) => void }) {
  const [place, setPlace] = useState<UserPosition>();
  const latest = useRef(onChange);
  useEffect(() => {
    latest.current = onChange;
  }, [onChange]);
  useEffect(() => {
    const stop = position.watch((coordinate) => {
      setPlace(coordinate);
      latest.current?.({ nativeEvent: { coordinate } });
    }, WATCH_OPTIONS);
    return () => {
      stop.then((end) => end(), noop);
    };
  }, []);
  if (!place) return null;
  const geometry = { type: 'Point' as const, coordinates: coordsToPosition(place) };
  const data = {
    type: 'FeatureCollection' as const,
    features: [{ type: 'Feature' as const, geometry, properties: {} }],
  };
  return <FeatureLayers data={data} layers={DOT_LAYERS} slot={LABEL_SLOT} />;
}
