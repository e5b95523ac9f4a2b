import { act, renderHook, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { parcelsOfTile } from '../../../backend/parcels';
import { useDrawFieldStore } from '@/farm/fieldDrawing';
import { useParcels } from './useParcels';

afterEach(() => vi.unstubAllGlobals());

/** So many tiles east of Madrid, close enough to see parcels */
const at = (tiles: number) => ({
  latitude: 40,
  longitude: -3.7 + (tiles * 360) / 2 ** 15,
  latitudeDelta: 0.01,
  longitudeDelta: 0.01,
});

test('the parcels are those of the tile asked for last, and stay when the next answer fails', async () => {
  const answers: ((body: unknown) => void)[] = [];
  const ask = vi.fn(() => new Promise((resolve) => answers.push((body) => resolve({ json: async () => body }))));
  vi.stubGlobal('fetch', ask);
  const { result } = renderHook(() => useParcels(true, at(0)));
  const move = (tiles: number) =>
    act(() => {
      useDrawFieldStore.getState().setMapCenter(at(tiles));
      result.current.followMap(at(tiles));
    });
  move(1);
  expect(answers).toHaveLength(2);
  const [first, second] = [16047, 16048].map((x) => parcelsOfTile(x, 20362)!);
  answers[1](second);
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  await act(async () => answers[0](first));
  const ids = second.features.map(({ id }) => String(id));
  expect(result.current.parcels.map(({ id }) => id)).toEqual(ids);

  move(2);
  await act(async () => answers[2]('no parcels'));
  expect(result.current).toMatchObject({ isLoading: false, parcels: { length: ids.length } });
  act(result.current.retry!);
  expect(result.current).toMatchObject({ isLoading: true, retry: undefined });
  await act(async () => answers[3](first));
  expect(result.current.parcels[0].id).toBe(String(first.features[0].id));
});
