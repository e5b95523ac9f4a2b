import { G, Path } from 'react-native-svg';

export type Point = [x: number, y: number];
/** Four corners in turn */
export type Plot = [Point, Point, Point, Point];

const between = ([ax, ay]: Point, [bx, by]: Point, part: number): Point => [
  ax + (bx - ax) * part,
  ay + (by - ay) * part,
];
const toText = ([x, y]: Point) => `${x.toFixed(1)} ${y.toFixed(1)}`;

export const outline = (plot: Plot) => `M${plot.map(toText).join('L')}Z`;

/** Lines from the plot's first side to the opposite one, evenly spread. */
function rows([a, b, c, d]: Plot, count: number) {
  const parts = Array.from({ length: count }, (_, index) => (index + 0.5) / count);
  return parts.map((part) => `M${toText(between(a, b, part))}L${toText(between(d, c, part))}`).join('');
}

interface FieldProps {
  plot: Plot;
  color: string;
  rowColor?: string;
  count?: number;
  /** Rows of bushes instead of furrows */
  isPlanted?: boolean;
}

/** A tilled or planted field. */
export const Field = ({ plot, color, rowColor, count = 8, isPlanted }: FieldProps) => (
  <G>
    <Path d={outline(plot)} fill={color} stroke={color} strokeWidth={10} strokeLinejoin="round" />
    {rowColor && (
      <Path
        d={rows(plot, count)}
        stroke={rowColor}
        strokeWidth={isPlanted ? 13 : 5}
        strokeLinecap="round"
        strokeDasharray={isPlanted ? [0.1, 19] : undefined}
      />
    )}
  </G>
);
