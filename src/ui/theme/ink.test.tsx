import { expect, test } from 'vitest';
import { COLORS_PALETTE } from '../people/UserPic';
import { getInk } from './ink';

const getLuminance = (colour: string) =>
  (colour === '#000' ? '#000000' : colour === '#fff' ? '#ffffff' : colour)
    .match(/[\da-f]{2}/g)!
    .map((part) => parseInt(part, 16) / 255)
    .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4))
    .reduce((sum, part, index) => sum + part * [0.2126, 0.7152, 0.0722][index], 0);

test('initials can be read on every colour', () => {
  for (const colour of COLORS_PALETTE) {
    const [dark, light] = [colour, getInk(colour)].map(getLuminance).sort((a, b) => a - b);
    expect((light + 0.05) / (dark + 0.05), colour).toBeGreaterThanOrEqual(4.5);
  }
});
