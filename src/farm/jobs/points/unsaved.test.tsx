import { act, cleanup, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openHook } from '@/core/testing/openFarm';
import { storage } from '@/platform/storage';
import { readKept, useAreUnsavedPointsRead, useFindUnsavedJob, useUnsavedPoints } from './unsaved';

const useBoth = () => ({
  ofJob: useUnsavedPoints('7'),
  ofNewJob: useUnsavedPoints('new', 'Traps'),
  find: useFindUnsavedJob(),
  isRead: useAreUnsavedPointsRead(),
});
const point = { key: 'a', input: { point: { x: 11, y: 60 }, completed: false } };

test('two people mark places of one job on the same tablet: each finds his own, and takes away nothing of the other', async () => {
  const { result: first } = await openHook(useBoth, 'manager');
  await waitFor(() => expect(first.current.isRead).toBe(true));
  act(() => first.current.ofJob.change(() => [point]));
  act(() => first.current.ofNewJob.change(() => [point]));

  cleanup(); // signed out
  const { result: second } = await openHook(useBoth, 'crew');
  expect(second.current.ofJob.points).toEqual([]);
  expect(second.current.find()).toBeUndefined();
  act(() => second.current.ofJob.change((points) => points.filter(({ savedId }) => !savedId))); // as after each look at the server
  act(() => second.current.ofJob.change(() => [{ ...point, key: 'b' }]));

  cleanup();
  const { result: again } = await openHook(useBoth, 'manager');
  expect(again.current.ofJob.points).toEqual([point]);
  expect(again.current.find()).toEqual({ recordKey: 'new', name: 'Traps' });
  expect(Object.keys(JSON.parse((await storage.get('unsavedPlaces'))!))).toHaveLength(3);
});

test('what an earlier version has kept by the job alone is still there', () => {
  const places = { owner: 'me', points: [point] };
  const read = readKept({ 7: places });
  expect(read).toEqual({ 'me 7': { ...places, job: '7' } });
  expect(readKept(read)).toEqual(read);
});
