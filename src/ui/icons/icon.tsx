import type { ComponentProps, ComponentType } from 'react';
import { G, Path, Svg } from 'react-native-svg';
import { COLOR_BLACK_87 } from '../theme';

export type IconProps = ComponentProps<typeof Svg>;
export type Icon = ComponentType<IconProps>;

/** An icon's ink, chosen from what its caller gives. */
type ColorRule = (given: IconProps) => IconProps['color'];
/** The colour given, else the icon's own. */
export const ink =
  (own: string): ColorRule =>
  ({ color }) =>
    color || own;
/** The current colour of the drawing, which is the one given. */
export const currentInk: ColorRule = () => 'currentColor';
/** Always the icon's own colour. */
export const fixedInk =
  (own: string): ColorRule =>
  () =>
    own;

interface Drawing {
  /** Width and height in points */
  frame?: [number, number];
  /** Left out, it is the frame; null draws one unit per point, whatever the frame. */
  viewBox?: string | null;
  color?: ColorRule;
  lineWidth?: number;
  /** What is drawn with a line, and what is filled: path data */
  lines?: string;
  fills?: string;
  /** Shapes with colours of their own, drawn last */
  extras?: ComponentProps<typeof Path>[];
}

/** The weight of every line, on a grid of 24 points. */
const LINE_WIDTH = 1.75;

/** Makes the component that draws an icon. What its caller gives goes to the drawing surface and wins. */
export function icon(drawing: Drawing): Icon {
  const { frame = [24, 24], color = ink(COLOR_BLACK_87), lineWidth = LINE_WIDTH, lines, fills, extras } = drawing;
  const [width, height] = frame;
  const viewBox = drawing.viewBox === undefined ? `0 0 ${width} ${height}` : (drawing.viewBox ?? undefined);
  return ({ strokeWidth, ...given }) => {
    const paint = color(given);
    return (
      <Svg width={width} height={height} viewBox={viewBox} fill="none" {...given}>
        {fills && <Path d={fills} fill={paint} fillRule="evenodd" />}
        {lines && (
          <G
            fill="none"
            stroke={paint}
            strokeWidth={strokeWidth ?? lineWidth}
            strokeLinecap="round"
            strokeLinejoin="round"
          >
            <Path d={lines} />
          </G>
        )}
        {extras?.map((extra, index) => (
          <Path key={index} {...extra} />
        ))}
      </Svg>
    );
  };
}
