import type { CoordinateInput } from '../../schema/types';
import { toCoordinate } from '../../seed/land';
import { makeBrushes } from './brushes';
import { box, type Box, type Scene } from './scene';
import { toPath } from './shapes';

export interface Tile {
  zoom: number;
  column: number;
  row: number;
  /** A picture in WebP, as Base64 */
  content: string;
}

/** Twice as fine as the map counts, for the sharp screens of phones */
const TILE_SIZE = 512;
export const [FIRST_ZOOM, LAST_ZOOM] = [10, 16];
/** Metres over which the picture gives way to the bare map */
const FADE = 130;
/** From 0 to 1. The pictures come with every copy of the code, so they have to be small. */
const QUALITY = 0.28;
/** Another one grows other trees. */
const SEED = 7;

/** Pixels of the deepest zoom, from the north-western corner of the world */
function toPixel({ x, y }: CoordinateInput) {
  const world = TILE_SIZE * 2 ** LAST_ZOOM;
  const latitude = (y * Math.PI) / 180;
  return {
    x: world * (x / 360 + 0.5),
    y: world * (0.5 - Math.log(Math.tan(Math.PI / 4 + latitude / 2)) / (2 * Math.PI)),
  };
}

/** The same for a part of the scene */
function toPixels([west, south, east, north]: Box, corner: CoordinateInput) {
  const southWest = toPixel(toCoordinate([west, south], corner));
  const northEast = toPixel(toCoordinate([east, north], corner));
  const [left, top, right, bottom] = [southWest.x, northEast.y, northEast.x, southWest.y].map(Math.round);
  return { left, top, right, bottom };
}

/** The whole scene at the deepest zoom */
function paintScene({ corner, bounds, ground, things }: Scene): OffscreenCanvas {
  const { left, top, right, bottom } = toPixels(bounds, corner);
  const canvas = new OffscreenCanvas(right - left, bottom - top);
  const pen = canvas.getContext('2d')!;
  const [west, south, east, north] = bounds;
  const [scaleX, scaleY] = [canvas.width / (east - west), canvas.height / (north - south)];
  pen.setTransform(scaleX, 0, 0, scaleY, -west * scaleX, north * scaleY);

  const brushes = makeBrushes(pen, SEED);
  const all = toPath(box(...bounds));
  brushes.fillGround(all, ground);
  for (const thing of things) brushes.draw(thing);
  calm(pen, all);
  fadeEdges(pen, FADE * scaleX);
  return canvas;
}

/** Eyes and labels rest on it: colours that shout less, and a little less light */
function calm(pen: OffscreenCanvasRenderingContext2D, all: Path2D): void {
  pen.save();
  pen.globalCompositeOperation = 'saturation';
  pen.fillStyle = 'rgba(128, 128, 128, 0.12)';
  pen.fill(all);
  pen.globalCompositeOperation = 'multiply';
  pen.fillStyle = '#dcdfdc';
  pen.fill(all);
  pen.restore();
}

function fadeEdges(pen: OffscreenCanvasRenderingContext2D, width: number): void {
  const { canvas } = pen;
  pen.resetTransform();
  pen.globalCompositeOperation = 'destination-in';
  pen.fillStyle = 'black';
  pen.filter = `blur(${width / 3}px)`;
  pen.beginPath();
  pen.roundRect(width, width, canvas.width - 2 * width, canvas.height - 2 * width, width);
  pen.fill();
}

const toBase64 = async (picture: Blob) => {
  const bytes = new Uint8Array(await picture.arrayBuffer());
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
};

/** Draws the scene and cuts it into the tiles of all zooms. */
export async function paintTiles(scene: Scene): Promise<Tile[]> {
  const canvas = paintScene(scene);
  const { left, top } = toPixels(scene.bounds, scene.corner);
  const tiles: Tile[] = [];
  for (let zoom = FIRST_ZOOM; zoom <= LAST_ZOOM; zoom++) {
    const side = TILE_SIZE * 2 ** (LAST_ZOOM - zoom);
    const shown = toPixels(zoom === LAST_ZOOM ? scene.focus : scene.bounds, scene.corner);
    for (let row = Math.floor(shown.top / side); row * side < shown.bottom; row++)
      for (let column = Math.floor(shown.left / side); column * side < shown.right; column++) {
        const tile = new OffscreenCanvas(TILE_SIZE, TILE_SIZE);
        const pen = tile.getContext('2d')!;
        pen.imageSmoothingQuality = 'high';
        pen.scale(TILE_SIZE / side, TILE_SIZE / side);
        pen.drawImage(canvas, left - column * side, top - row * side);
        const content = await toBase64(await tile.convertToBlob({ type: 'image/webp', quality: QUALITY }));
        tiles.push({ zoom, column, row, content });
      }
  }
  return tiles;
}
