import type { ExpressionSpecification } from '@maplibre/maplibre-gl-style-spec';
import type { Feature, FeatureCollection, Point } from 'geojson';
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
  /** Its texts stand under the place and leave that to a pin. */
  isUnderPin?: boolean;
};
export type FieldLabelData = FieldLabelContent & { id: string; coordinate: Coords };

const TITLE_SIZE = 12;
const LINE_HEIGHT = 14;
const SUBTITLE_SCALE = 10 / TITLE_SIZE;
/** In letters' heights; longer names take two lines */
const MAX_WIDTH = 7;

/** Where the browser's map looks up what was pressed, it reads lists as texts, and would warn of each of them. */
export const OFFSET: ExpressionSpecification = [
  'case',
  ['==', ['typeof', ['get', 'offset']], 'string'],
  ['literal', [0, 0]],
  ['get', 'offset'],
];

const NAMES: LayerLook = {
  type: 'symbol',
  filter: ['has', 'title'],
  layout: {
    'symbol-sort-key': ['get', 'rank'],
    'text-font': [FONT_MAIN_BOLD],
    'text-size': TITLE_SIZE,
    'text-max-width': ['get', 'maxWidth'],
    'text-line-height': LINE_HEIGHT / TITLE_SIZE,
    'text-padding': 2,
    'text-anchor': ['get', 'anchor'],
    'text-offset': OFFSET,
    'text-field': [
      'format',
      ['get', 'title'],
      {},
      ['get', 'subtitle'],
      { 'font-scale': SUBTITLE_SCALE },
      ['get', 'warning'],
      { 'text-color': COLOR_MAIN },
    ],
  },
  paint: {
    'text-color': COLOR_WHITE,
    'text-halo-color': COLOR_BLACK,
    'text-halo-width': 1.2,
    'text-halo-blur': 0.6,
  },
};

const MARKS: LayerLook = {
  type: 'symbol',
  filter: ['has', 'mark'],
  layout: {
    'symbol-sort-key': ['match', ['get', 'mark'], 'hazard', 1, 0], // the highest lies on top
    'icon-image': ['get', 'mark'],
    'icon-offset': OFFSET,
    'icon-padding': 0,
    'icon-allow-overlap': true,
  },
};

/**
 * The map finds places for the upper layer first. What somebody has to know before he enters a field is always there:
 * where labels are crowded only names give way, to marks and to the names of larger fields, until one zooms in.
 */
export const LABEL_LAYERS: readonly LayerLook[] = [NAMES, MARKS];

/** From the middle of a field with a sign up to its texts, in layout points like all that follow */
const ABOVE_SIGN = 20;
/** From the first sign, in the middle, to the one below */
const SIGN_STEP = 37;
/** From the middle, where the name begins then, to the badge: any farther it would lie in the field beside. */
const BADGE_LEFT = 8;
/** From the tip of a pin down to the name, in letters' heights */
const BELOW_PIN = 0.4;

function makeLabelFeatures(label: FieldLabelData, rank: number): Feature[] {
  const { id, coordinate, title, subtitle, warning, withBadge, isHazardous, notModified, isUnderPin } = label;
  const geometry: Point = { type: 'Point', coordinates: coordsToPosition(coordinate) };
  const makeFeature = (properties: object): Feature => ({
    type: 'Feature',
    geometry,
    properties: { id, ...properties },
  });

  const signs = [isHazardous && 'hazard', notModified && 'warning'].filter(Boolean);
  const hasSigns = signs.length > 0;
  const features = signs.map((mark, place) => makeFeature({ mark, offset: [0, place * SIGN_STEP] }));
  const lines = [title, warning || subtitle].filter(Boolean).length;
  if (withBadge) {
    const firstLine = hasSigns ? -ABOVE_SIGN - (lines - 0.5) * LINE_HEIGHT : ((1 - lines) * LINE_HEIGHT) / 2;
    const alone = [0, hasSigns ? -ABOVE_SIGN : 0];
    features.push(makeFeature({ mark: 'badge', offset: lines > 0 ? [-BADGE_LEFT, firstLine] : alone }));
  }
  if (lines > 0) {
    const under = (text: string | undefined | null) => (text ? `${title && '\n'}${text}` : '');
    features.push(
      makeFeature({
        rank,
        title,
        subtitle: warning ? '' : under(subtitle),
        warning: under(warning),
        anchor: [hasSigns ? 'bottom' : isUnderPin && 'top', withBadge && 'left'].filter(Boolean).join('-') || 'center',
        offset: [0, hasSigns ? -ABOVE_SIGN / TITLE_SIZE : isUnderPin ? BELOW_PIN : 0],
        maxWidth: withBadge ? 2 * MAX_WIDTH : MAX_WIDTH, // a badge belongs to a single line
      }),
    );
  }
  return features;
}

export const makeLabelData = (labels: readonly FieldLabelData[]): FeatureCollection => ({
  type: 'FeatureCollection',
  features: labels.flatMap(makeLabelFeatures),
});
