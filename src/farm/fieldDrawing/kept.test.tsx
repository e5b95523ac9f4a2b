/*
 * Checks that a drawing is written down as it changes, is found again by its owner and can be
 * resumed, and when a stored field counts as changed.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { Coords } from '@/lib/geometry';
import { makeField } from '../fields/testing/makeField';
import { findDrawing, isAnythingDrawn, keepDrawing, resumeDrawing, useDrawFieldStore, useShapeFieldStore } from '.';

const owner = { userId: '1', farmId: '2' };
const corner = (longitude: number): Coords => ({ longitude, latitude: longitude ** 2 });
const shape = useShapeFieldStore.getState;

beforeEach(() => {
  sessionStorage.clear();
  useDrawFieldStore.getState().resetStore();
  shape().resetStore();
});

test('an outline outlives the app until it is given up, for whoever drew it on that farm', async () => {
  const stop = keepDrawing(owner);
  for (const place of [1, 2, 3]) shape().addPointToPolygon(corner(place));
  const drawn = shape().points;
  expect(await findDrawing({ ...owner, farmId: '3' })).toBeUndefined();

  const kept = (await findDrawing(owner))!;
  // The subscription is still running, so emptying the store also forgets the record. That is why
  // it was read before.
  useShapeFieldStore.setState({ points: [], polygon: null }); // the page is read anew
  resumeDrawing(kept);
  expect(shape().points).toEqual(drawn);
  shape().onUndo();
  expect(shape().points).toHaveLength(2);

  vi.useFakeTimers({ now: Date.now() + 13 * 3_600_000 });
  expect(await findDrawing(owner)).toBeUndefined();
  // The record was withheld for its age, not removed. By the real clock it is young enough again,
  // so it takes stop() to clear it.
  vi.useRealTimers();
  stop();
  expect(await findDrawing(owner)).toBeUndefined();
});

test('a stored field is no drawing before it was changed', () => {
  useDrawFieldStore.getState().setExistingField(makeField());
  expect(isAnythingDrawn()).toBe(false);
  // Opens the outline again, and one that is no longer complete counts as changed.
  shape().onUndo();
  expect(isAnythingDrawn()).toBe(true);
});
