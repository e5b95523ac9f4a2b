import { act, cleanup, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openHook } from '@/core/testing/openFarm';
import { storage } from '@/platform/storage';
import { useAreUnsavedPointsRead, useFindUnsavedJob, useUnsavedPoints } from './unsaved';

const useBoth = () => ({
  ofJob: useUnsavedPoints('7'),
  ofNewJob: useUnsavedPoints('new', 'Traps'),
  find: useFindUnsavedJob(),
  isRead: useAreUnsavedPointsRead(),
});
const input = { point: { x: 11, y: 60 }, completed: false };

test('two people mark places of one job on the same tablet: each finds his own, and takes away nothing of the other', async () => {
  const { result: first } = await openHook(useBoth, 'manager');
  await waitFor(() => expect(first.current.isRead).toBe(true));
  act(() => first.current.ofJob.add(input));
  act(() => first.current.ofNewJob.add(input));
  const [point] = first.current.ofJob.points;

  cleanup(); // signed out
  const { result: second } = await openHook(useBoth, 'crew');
  expect(second.current.ofJob.points).toEqual([]);
  expect(second.current.find()).toBeUndefined();
  act(() => second.current.ofJob.remove(({ savedId }) => !savedId));
  act(() => second.current.ofJob.add(input));

  cleanup();
  const { result: again } = await openHook(useBoth, 'manager');
  expect(again.current.ofJob.points).toEqual([point]);
  expect(again.current.find()).toEqual({ recordKey: 'new', name: 'Traps' });
  expect((await storage.keys()).filter((key) => key.startsWith('unsavedPlaces '))).toHaveLength(3);
});
