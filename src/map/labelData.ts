import type { Feature, FeatureCollection } from 'geojson';
import { coordsToPosition, type Coords } from '@/lib/geometry';
import { COLOR_BLACK, COLOR_MAIN, COLOR_WHITE, FONT_MAIN_BOLD } from '@/ui/theme';
import type { LayerLook } from './types';

export type FieldLabelContent = {
  title: string;
  subtitle?: string;
  /** Takes the subtitle's place */
  warning?: string | null;
  /** Something new on the field that the user has not seen */
  withBadge?: boolean;
  /** Entering or harvesting is not allowed */
  isHazardous?: boolean;
  /** The field still has the crop it was created with. */
  notModified?: boolean;
};
export type FieldLabelData = FieldLabelContent & { id: string; coordinate: Coords };

const TITLE_SIZE = 12;
/** In letters' heights; longer names take two lines */
const MAX_WIDTH = 7;
const SUBTITLE_SCALE = 10 / TITLE_SIZE;

const makeLook = (filter: unknown, layout: object): LayerLook =>
  ({
    type: 'symbol',
    filter,
    layout: {
      'text-font': [FONT_MAIN_BOLD],
      'text-size': TITLE_SIZE,
      'text-max-width': ['get', 'maxWidth'],
      'text-line-height': 1.15,
      'text-padding': 2,
      'text-field': [
        'format',
        ['image', ['get', 'badge']],
        {},
        ['get', 'title'],
        {},
        ['get', 'subtitle'],
        { 'font-scale': SUBTITLE_SCALE },
        ['get', 'warning'],
        { 'text-color': COLOR_MAIN },
        ['get', 'marksLine'],
        {},
        ['image', ['get', 'hazard']],
        {},
        ['image', ['get', 'notModified']],
        {},
      ],
      ...layout,
    },
    paint: {
      'text-color': COLOR_WHITE,
      'text-halo-color': COLOR_BLACK,
      'text-halo-width': 1.2,
      'text-halo-blur': 0.6,
    },
  }) as LayerLook;

/**
 * Where labels are crowded, those of large fields win, until one zooms in. What somebody has to know before he enters
 * a field is always there.
 */
export const LABEL_LAYERS: readonly LayerLook[] = [
  makeLook(['!', ['get', 'isUrgent']], { 'symbol-sort-key': ['get', 'rank'] }),
  makeLook(['get', 'isUrgent'], { 'text-allow-overlap': true }),
];

export function makeLabelData(labels: readonly FieldLabelData[]): FeatureCollection {
  const features = labels.map((label, rank): Feature => {
    const { id, coordinate, title, subtitle, warning, withBadge, isHazardous, notModified } = label;
    const under = (text: string | undefined | null) => (text ? `${title && '\n'}${text}` : '');
    return {
      type: 'Feature',
      geometry: { type: 'Point', coordinates: coordsToPosition(coordinate) },
      properties: {
        id,
        rank,
        title,
        subtitle: warning ? '' : under(subtitle),
        warning: under(warning),
        badge: withBadge ? 'badge' : '',
        // The map may break a line after a picture, and the badge belongs beside the name.
        maxWidth: withBadge ? 2 * MAX_WIDTH : MAX_WIDTH,
        marksLine: (isHazardous || notModified) && (title || subtitle || warning) ? '\n' : '',
        hazard: isHazardous ? 'hazard' : '',
        notModified: notModified ? 'warning' : 'blank',
        // A mark without a text takes no room.
        isUrgent: Boolean(isHazardous || warning || !(title || subtitle)),
      },
    };
  });
  return { type: 'FeatureCollection', features };
}
