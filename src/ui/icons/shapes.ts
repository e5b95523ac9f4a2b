/** Path data of a circle. */
export const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;

/** Path data of a box with round corners. */
export const box = (x: number, y: number, width: number, height: number, r = 1.5) => {
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx * r} ${dy * r}`;
  const [w, h] = [width - 2 * r, height - 2 * r];
  return `M${x + r} ${y}h${w}${corner(1, 1)}v${h}${corner(-1, 1)}h${-w}${corner(-1, -1)}v${-h}${corner(1, -1)}Z`;
};

/** Path data of a drop of water that hangs from its tip. It is a good twice as high as `size`. */
export const drop = (x: number, top: number, size: number) =>
  `M${x} ${top}c${-0.55 * size} ${0.65 * size} ${-0.75 * size} ${1 * size} ${-0.75 * size} ${1.35 * size}a${0.75 * size} ${0.75 * size} 0 0 0 ${1.5 * size} 0c0 ${-0.35 * size} ${-0.2 * size} ${-0.7 * size} ${-0.75 * size} ${-1.35 * size}Z`;

/** The part of the grid that drawings keep to: an icon that shows only this part looks bigger in the same frame. */
export const LIVE_AREA = '3 3 18 18';
