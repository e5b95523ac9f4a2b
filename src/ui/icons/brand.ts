import { EMBLEM, WORDMARK } from '../brand/shapes';
import { fixedInk, icon } from './icon';

const INK = 'rgba(0, 0, 0, 0.87)';
/** Emblem and name in one line, for printed labels: a reference to it exports the drawing. */
export const TilloraLogoTextIcon = icon({
  frame: [90, 24],
  viewBox: null,
  color: fixedInk(INK),
  extras: [
    { d: EMBLEM, fill: INK, transform: 'translate(1 4) scale(0.6667)' },
    {
      d: WORDMARK,
      stroke: INK,
      strokeWidth: 3,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
      transform: 'translate(23 3.5) scale(0.9)',
    },
  ],
});
