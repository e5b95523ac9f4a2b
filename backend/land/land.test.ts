import { expect, test } from 'vitest';
import { FIELDS } from '../features/fields/fields';
import { startServer } from '../server';

interface Picture {
  tiles: string;
  bounds: [west: number, south: number, east: number, north: number];
  maxzoom: number;
}

/** The address of the piece of a picture that shows a place */
function findTile({ tiles, maxzoom }: Picture, { x, y }: { x: number; y: number }): string {
  const mercator = Math.log(Math.tan(Math.PI / 4 + (y * Math.PI) / 360)) / (2 * Math.PI);
  const [column, row] = [x / 360 + 0.5, 0.5 - mercator].map((share) => String(Math.floor(share * 2 ** maxzoom)));
  return tiles.replace('{z}', String(maxzoom)).replace('{x}', column).replace('{y}', row);
}

test('every corner of the demo farms lies on a sharp picture, and where there is none nothing is said to be wrong', async () => {
  const { url, store, close } = await startServer();
  const pictures: Picture[] = await (await fetch(`${url}/land`)).json();
  const corners = store.find(FIELDS).flatMap(({ geometry }) => geometry[0]);
  const addresses = corners.map(({ x, y }) => {
    const shown = pictures.filter(
      ({ bounds: [west, south, east, north] }) => x > west && x < east && y > south && y < north,
    );
    return findTile(
      shown.reduce((sharpest, one) => (one.maxzoom > sharpest.maxzoom ? one : sharpest)),
      { x, y },
    );
  });
  for (const address of new Set(addresses)) {
    expect(address).toContain('/16/');
    const tile = await fetch(url + address);
    expect([tile.status, tile.headers.get('content-type')]).toEqual([200, 'image/webp']);
    expect(Buffer.from(await tile.arrayBuffer()).toString('latin1', 8, 12)).toBe('WEBP');
  }
  const atSea = await fetch(url + findTile(pictures[0], { x: 3, y: 56 }));
  expect(atSea.status).toBe(204);
  await close();
});
