import { COLOR_BLACK, COLOR_WHITE } from './colors';

/** Of a colour such as "#f44237": 0 for black, 1 for white */
function getLuminance(colour: string): number {
  const [red, green, blue] = [1, 3, 5].map((at) => {
    const part = parseInt(colour.slice(at, at + 2), 16) / 255;
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** For small bold letters */
const LEAST_CONTRAST = 4.5;

/** White where it can be read on this colour, else black: one of the two always can. */
export const getInk = (background: string): string =>
  1.05 / (getLuminance(background) + 0.05) >= LEAST_CONTRAST ? COLOR_WHITE : COLOR_BLACK;
