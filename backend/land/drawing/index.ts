import { rmSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import Database from 'better-sqlite3';
import { build } from 'vite';
import { findChromium } from '../../../scripts/chromium.ts';
import { toCoordinate } from '../../seed/land';
import { LAND_FILE } from '../land';
import { ORCHARDS } from './orchards';
import { FIRST_ZOOM, LAST_ZOOM, type Tile } from './paint';
import type { Box, Scene } from './scene';
import { HILLS } from './hills';
import { VALLEY } from './valley';
import { VINEYARDS } from './vineyards';

/** The painting is done by a browser, which has brushes and writes small pictures. */
async function paint(scenes: Scene[]): Promise<Tile[]> {
  const entry = fileURLToPath(new URL('paint.ts', import.meta.url));
  const [{ output }] = (await build({
    configFile: false,
    logLevel: 'warn',
    build: { write: false, copyPublicDir: false, lib: { entry, formats: ['iife'], name: 'painter' } },
  })) as any;
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await browser.newPage();
  await page.addScriptTag({ content: output[0].code });
  const tiles: Tile[] = [];
  for (const scene of scenes)
    tiles.push(...(await page.evaluate<Tile[]>(`painter.paintTiles(${JSON.stringify(scene)})`)));
  await browser.close();
  return tiles;
}

/** What a map needs to know before it asks for tiles: a scene is a wide picture, with a sharper one over its middle. */
function describe({ corner, bounds, focus }: Scene) {
  const toDegrees = ([west, south, east, north]: Box) => {
    const [southWest, northEast] = [toCoordinate([west, south], corner), toCoordinate([east, north], corner)];
    return [southWest.x, southWest.y, northEast.x, northEast.y];
  };
  return [
    [...toDegrees(bounds), FIRST_ZOOM, LAST_ZOOM - 1],
    [...toDegrees(focus), LAST_ZOOM, LAST_ZOOM],
  ];
}

const SCENES = [VALLEY, VINEYARDS, ORCHARDS, HILLS];
const tiles = await paint(SCENES);
rmSync(LAND_FILE, { force: true });
const file = new Database(LAND_FILE);
file.exec(`
  pragma page_size = 1024;
  create table pictures (west real, south real, east real, north real, minzoom integer, maxzoom integer);
  create table tiles (zoom integer, column integer, row integer, content blob, primary key (zoom, column, row));`);
const addPicture = file.prepare('insert into pictures values (?, ?, ?, ?, ?, ?)');
for (const picture of SCENES.flatMap(describe)) addPicture.run(picture);
const addTile = file.prepare('insert into tiles values (?, ?, ?, ?)');
for (const { zoom, column, row, content } of tiles) addTile.run(zoom, column, row, Buffer.from(content, 'base64'));
file.exec('vacuum');
console.table(file.prepare('select zoom, count(*) tiles, sum(length(content)) bytes from tiles group by zoom').all());
file.close();
