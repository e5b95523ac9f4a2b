const SIXTEEN_POINTS = 'N N-NE NE E-NE E E-SE SE S-SE S S-SW SW W-SW W W-NW NW N-NW N'.split(' ');
const EIGHT_POINTS = SIXTEEN_POINTS.filter((name) => name.length <= 2);

/** Where on the compass the degrees lie; nothing for what is no number. */
export function getCompassDirection(degrees: number, isPrecise = false): string | undefined {
  const names = isPrecise ? SIXTEEN_POINTS : EIGHT_POINTS;
  return names[Math.round(((degrees % 360) / 360) * (names.length - 1))];
}
