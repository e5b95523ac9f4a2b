/** How a photo lies in its frame: moved from the middle, in points, and enlarged. */
export type Zoom = { x: number; y: number; scale: number };
type Size = { width: number; height: number };

export const MAX_ZOOM = 4;
export const UNZOOMED: Zoom = { x: 0, y: 0, scale: 1 };

/** The largest size with these proportions that the frame holds. */
export function fitInto(frame: Size, aspectRatio: number): Size {
  const width = Math.min(frame.width, frame.height * aspectRatio);
  return { width, height: width / aspectRatio };
}

/** No further than its own edges: no black comes in where there is still photo to see. */
export function keepInFrame({ x, y, scale }: Zoom, photo: Size, frame: Size): Zoom {
  'worklet';
  const reachX = Math.max(0, (photo.width * scale - frame.width) / 2);
  const reachY = Math.max(0, (photo.height * scale - frame.height) / 2);
  return { scale, x: Math.min(reachX, Math.max(-reachX, x)), y: Math.min(reachY, Math.max(-reachY, y)) };
}

/** Enlarges around a point of the frame, which stays where it is under the fingers. */
export function zoomAround(from: Zoom, factor: number, point: { x: number; y: number }, frame: Size): Zoom {
  'worklet';
  const scale = Math.min(MAX_ZOOM, Math.max(1, from.scale * factor));
  const grown = scale / from.scale;
  const fromMiddle = { x: point.x - frame.width / 2, y: point.y - frame.height / 2 };
  return {
    scale,
    x: fromMiddle.x - (fromMiddle.x - from.x) * grown,
    y: fromMiddle.y - (fromMiddle.y - from.y) * grown,
  };
}
