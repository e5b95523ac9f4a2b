import { afterEach, expect, test, vi } from 'vitest';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

async function readWith(answer: () => Promise<Response>) {
  const ask = vi.fn(answer);
  vi.stubGlobal('fetch', ask);
  vi.resetModules();
  const { readPictures } = await import('./pictures');
  return { ask, readPictures };
}

test('without satellite pictures the backend is asked for its own, once', async () => {
  const { ask, readPictures } = await readWith(async () =>
    Response.json([{ tiles: '/land/1/{z}/{x}/{y}.webp', maxzoom: 15, bounds: [11, 60, 12, 61] }]),
  );
  const host = 'http://localhost:4000';
  expect(await readPictures()).toMatchObject([{ tiles: `${host}/land/1/{z}/{x}/{y}.webp`, maxzoom: 15 }]);
  await readPictures();
  expect(ask.mock.calls).toEqual([[`${host}/land`]]);
});

test('satellite pictures are taken where their address is set', async () => {
  vi.stubEnv('EXPO_PUBLIC_MAP_TILE_URL', 'https://tiles.example/{z}/{x}/{y}.jpg');
  const { ask, readPictures } = await readWith(async () => Response.json([]));
  expect(await readPictures()).toEqual([{ tiles: 'https://tiles.example/{z}/{x}/{y}.jpg', maxzoom: 19 }]);
  expect(ask).not.toHaveBeenCalled();
});

test.each([
  ['knows nothing of them', async () => new Response('Not found', { status: 404 })],
  ['answers every address with a page', async () => new Response('<!doctype html>')],
  ['answers something else', async () => Response.json({ data: null })],
  ['is out of reach', () => Promise.reject(new TypeError('Failed to fetch'))],
  ['never answers', () => new Promise<Response>(() => {})],
])('a backend that %s leaves the bare ground', async (_, answer) => {
  const { readPictures } = await readWith(answer);
  vi.useFakeTimers();
  const pictures = readPictures();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(await pictures).toEqual([]);
});
