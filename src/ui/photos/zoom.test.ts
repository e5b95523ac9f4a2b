import { expect, test } from 'vitest';
import { fitInto, keepInFrame, MAX_ZOOM, UNZOOMED, zoomAround } from './zoom';

const frame = { width: 400, height: 800 };

test('a photo fills the frame in the direction that is tighter', () => {
  expect(fitInto(frame, 2)).toEqual({ width: 400, height: 200 });
  expect(fitInto(frame, 0.25)).toEqual({ width: 200, height: 800 });
});

test('what lies under the fingers stays there, and the zoom has its limits', () => {
  const zoomed = zoomAround(UNZOOMED, 2, { x: 300, y: 400 }, frame);
  expect(zoomed).toEqual({ scale: 2, x: -100, y: 0 });
  expect(zoomAround(zoomed, 10, { x: 200, y: 400 }, frame).scale).toBe(MAX_ZOOM);
  expect(zoomAround(zoomed, 0.1, { x: 200, y: 400 }, frame).scale).toBe(1);
});

test('a photo moves no further than its own edges', () => {
  const photo = { width: 400, height: 200 };
  expect(keepInFrame({ x: 999, y: 50, scale: 2 }, photo, frame)).toEqual({ x: 200, y: 0, scale: 2 });
  expect(keepInFrame({ x: -10, y: -999, scale: 5 }, photo, frame)).toEqual({ x: -10, y: -100, scale: 5 });
});
