import { icon } from '@/ui/icons/icon';
import { circle } from '@/ui/icons/shapes';
import { COLOR_WHITE } from '@/ui/theme';

/** The blue disc of signs that tell what has to be worn */
const sign = (lines: string) =>
  icon({
    frame: [48, 48],
    extras: [
      { d: circle(24, 24, 24), fill: '#0054A5' },
      { d: lines, stroke: COLOR_WHITE, strokeWidth: 2, strokeLinecap: 'round', strokeLinejoin: 'round' },
    ],
  });

export const MaskIcon = sign(
  `M15 20C15 13 19 9.5 24 9.5S33 13 33 20V26C33 31 29.5 36.5 24 36.5S15 31 15 26ZM15 20L10 17M33 20L38 17M15 27L10.5 30M33 27L37.5 30M18.5 17.5H29.5${circle(24, 27.5, 4.5)}M21.5 26H26.5M21.5 29H26.5`,
);
export const GlovesIcon = sign(
  'M17.5 38V31.5L12.9 25.6a2.1 2.1 0 0 1 3.2-2.7L18.5 25.2V13.5a2 2 0 0 1 4 0V21.5M22.5 21V11a2 2 0 0 1 4 0V21M26.5 21V12.5a2 2 0 0 1 4 0V22M30.5 22V16a2 2 0 0 1 4 0V27C34.5 29.5 32.5 31 32.5 33.5V38ZM17.5 34H32.5',
);
export const GlassesIcon = sign(
  'M10.5 20.5H37.5V24.5C37.5 28 35 30 31.5 30C28 30 26.5 27.5 24 27.5S20 30 16.5 30C13 30 10.5 28 10.5 24.5ZM10.5 21.5L8 18.5M37.5 21.5L40 18.5M15 24.5L17.5 22.5M29.5 24.5L32 22.5',
);
