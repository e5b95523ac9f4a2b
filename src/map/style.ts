import type { LayerSpecification, StyleSpecification } from '@maplibre/maplibre-gl-style-spec';
import { FONT_MAIN_BOLD } from '@/ui/theme';

/** Darker than any field, so that each stands out, and quiet under white labels */
export const GROUND_COLOR = '#2f3b36';
const MAX_Z_INDEX = 20;

/** How far a line may leave its true course, in pixels: with the library's own measure circles have corners. */
export const LINE_TOLERANCE = 0.1;

/**
 * How far the map's tiles reach over each other, in pixels: enough for the broadest line. By the library's own measure
 * more than half of all fields on a large farm are drawn twice.
 */
export const TILE_OVERLAP = 16;

/** Points that a piece of a picture takes at its own zoom */
export const TILE_SIZE = 256;

/** Its pieces are there at once: to fade each in would draw the whole map anew for a third of a second. */
export const PICTURE_LOOK = { type: 'raster', paint: { 'raster-fade-duration': 0 } } as const;

/** Empty layers that keep places in the order: what belongs to a slot is put right under its layer. */
const makeSlot = (id: string): LayerSpecification => ({ id, type: 'background', layout: { visibility: 'none' } });

export const GROUND_SLOT = 'ground';
export const PICTURE_SLOT = 'pictures';
export const LABEL_SLOT = 'labels';
export const getSlot = (zIndex = 0) => `z${Math.min(Math.max(Math.round(zIndex), 0), MAX_Z_INDEX)}`;

/**
 * The same style on every platform. Pictures lie over our own ground, which shows wherever there is none.
 * Phones have to be told where the font of the labels lies; browsers take the one that the app has loaded.
 */
export function makeMapStyle(fontUri?: string): StyleSpecification {
  return {
    version: 8,
    ...(fontUri && { 'font-faces': { [FONT_MAIN_BOLD]: fontUri } }),
    sources: {},
    layers: [
      { id: 'color', type: 'background', paint: { 'background-color': GROUND_COLOR } },
      makeSlot(GROUND_SLOT),
      makeSlot(PICTURE_SLOT),
      ...Array.from({ length: MAX_Z_INDEX + 1 }, (_, zIndex) => makeSlot(getSlot(zIndex))),
      makeSlot(LABEL_SLOT),
    ],
  };
}
