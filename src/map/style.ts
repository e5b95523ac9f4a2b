import type { LayerSpecification, StyleSpecification } from '@maplibre/maplibre-gl-style-spec';
import { MAP_TILE_URL } from '@/platform/settings';
import { FONT_MAIN_BOLD } from '@/ui/theme';

/** Quiet enough for white labels and orange outlines, and unlike anything that is still loading. */
export const GROUND_COLOR = '#5d7155';
const MAX_Z_INDEX = 20;

/** How far a line may leave its true course, in pixels: with the library's own measure circles have corners. */
export const LINE_TOLERANCE = 0.1;

/**
 * How far the map's tiles reach over each other, in pixels: enough for the broadest line. By the library's own measure
 * more than half of all fields on a large farm are drawn twice.
 */
export const TILE_OVERLAP = 16;

/** Empty layers that keep places in the order: what belongs to a slot is put right under its layer. */
const makeSlot = (id: string): LayerSpecification => ({ id, type: 'background', layout: { visibility: 'none' } });

export const IMAGERY = 'imagery';
export const GROUND_SLOT = 'ground';
export const LABEL_SLOT = 'labels';
export const getSlot = (zIndex = 0) => `z${Math.min(Math.max(Math.round(zIndex), 0), MAX_Z_INDEX)}`;

/**
 * The same style on every platform. Imagery lies over our own ground, which shows wherever a tile is missing.
 * Phones have to be told where the font of the labels lies; browsers take the one that the app has loaded.
 */
export function makeMapStyle(fontUri?: string): StyleSpecification {
  return {
    version: 8,
    ...(fontUri && { 'font-faces': { [FONT_MAIN_BOLD]: fontUri } }),
    sources: MAP_TILE_URL ? { [IMAGERY]: { type: 'raster', tiles: [MAP_TILE_URL], tileSize: 256, maxzoom: 19 } } : {},
    layers: [
      { id: 'color', type: 'background', paint: { 'background-color': GROUND_COLOR } },
      makeSlot(GROUND_SLOT),
      ...(MAP_TILE_URL ? [{ id: IMAGERY, type: 'raster', source: IMAGERY } as const] : []),
      ...Array.from({ length: MAX_Z_INDEX + 1 }, (_, zIndex) => makeSlot(getSlot(zIndex))),
      makeSlot(LABEL_SLOT),
    ],
  };
}
