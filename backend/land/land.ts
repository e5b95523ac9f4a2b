import { statSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { fileURLToPath } from 'node:url';
import Database from 'better-sqlite3';
import { sendJson } from '../http/pages';

/** The demo farms from the air, drawn by `npx tsx backend/land/drawing/index.ts` */
export const LAND_FILE = fileURLToPath(new URL('land.db', import.meta.url));

const [HOUR, YEAR] = [3600, 31_536_000];

interface PictureRow {
  west: number;
  south: number;
  east: number;
  north: number;
  minzoom: number;
  maxzoom: number;
}

function openLand() {
  const file = new Database(LAND_FILE, { readonly: true });
  // Under one address a tile never changes, so that nobody fetches it twice.
  const version = Math.round(statSync(LAND_FILE).mtimeMs).toString(36);
  const rows = file.prepare<[], PictureRow>('select * from pictures').all();
  return {
    pictures: rows.map(({ west, south, east, north, ...zooms }) => ({
      tiles: `/land/${version}/{z}/{x}/{y}.webp`,
      bounds: [west, south, east, north],
      ...zooms,
    })),
    tiles: file
      .prepare<string[], Buffer>('select content from tiles where zoom = ? and column = ? and row = ?')
      .pluck(),
  };
}

let land: ReturnType<typeof openLand> | undefined;

/** /land tells of which places there are pictures, /land/VERSION/ZOOM/COLUMN/ROW.webp is a piece of one. */
export function serveLand(response: ServerResponse, path: string[]): void {
  land ??= openLand();
  if (path.length === 0) {
    // Without a signal the last answer does.
    response.setHeader('cache-control', `max-age=${HOUR}, stale-while-revalidate=${YEAR}`);
    return sendJson(response, land.pictures);
  }
  const [, ...place] = /^\w+\/(\d+)\/(\d+)\/(\d+)\.webp$/.exec(path.join('/')) ?? [];
  if (place.length === 0) return void response.writeHead(404).end();
  const tile = land.tiles.get(...place);
  const headers = { 'content-type': 'image/webp', 'cache-control': `max-age=${YEAR}, immutable` };
  response.writeHead(tile ? 200 : 204, headers).end(tile);
}
