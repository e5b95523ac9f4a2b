import { useEffect, useState } from 'react';
import { useCircleFieldStore, useShapeFieldStore } from '@/farm/fieldDrawing';
import type { Coords } from '@/lib/geometry';
import { Ring } from '@/map';

const RING_MS = 600;

/** Answers the finger: for a moment, each new corner or centre has a ring. The point itself may lie under the cross-hair. */
export function PlacedRing() {
  const [place, setPlace] = useState<Coords | null>(null);
  useEffect(() => {
    const leaveShape = useShapeFieldStore.subscribe(({ points }, { points: before }) => {
      if (points.length === before.length + 1) setPlace(points.find((point) => !before.includes(point)) ?? null);
    });
    const leaveCircle = useCircleFieldStore.subscribe(({ center, isCircleDrawingCompleted }, before) => {
      if (!before.center && !isCircleDrawingCompleted) setPlace(center);
    });
    return () => {
      leaveShape();
      leaveCircle();
    };
  }, []);
  useEffect(() => {
    const timer = setTimeout(() => setPlace(null), RING_MS);
    return () => clearTimeout(timer);
  }, [place]);
  return place && <Ring coordinate={place} />;
}
