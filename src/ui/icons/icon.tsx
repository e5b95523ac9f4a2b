import type { ComponentProps, ComponentRef, ComponentType, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { COLOR_BLACK_87 } from '../theme';

type SvgProps = ComponentProps<typeof Svg>;
export type IconProps = Omit<SvgProps, 'style'> & {
  style?: StyleProp<ViewStyle>;
  /** Of the drawing surface, which gives a picture of itself */
  ref?: Ref<ComponentRef<typeof Svg>>;
};
export type Icon = ComponentType<IconProps>;
/** The library's own type for the browser takes no plain style. */
export const Surface = Svg as Icon;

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
/** The icon's own colour, which only `fill` replaces. */
export const surfaceFill =
  (own: string): ColorRule =>
  ({ fill }) =>
    fill ?? own;

interface Drawing {
  /** Width and height in points; null leaves them to the caller. */
  frame?: [width: number, height: number] | null;
  /** Left out, it is the frame; null draws one unit per point, whatever the frame. */
  viewBox?: string | null;
  color?: ColorRule;
  lineWidth?: number;
  /** A line width of 0 gives the icon's own too. */
  isNeverWithoutLine?: boolean;
  opacity?: number;
  /** Path data of what is drawn with a line, and of what is filled */
  lines?: string;
  fills?: string;
  /** Shapes in colours of their own, drawn last */
  extras?: ComponentProps<typeof Path>[];
}

/** In a browser a drawing would shrink where its row is tight. */
const keepsSize = { flexShrink: 0 };

/** The weight of lines, on a grid of 24 points. */
const LINE_WIDTH = 1.75;

/** Makes the component that draws an icon. What its caller gives goes to the drawing surface and wins. */
export function icon(drawing: Drawing): Icon {
  const { frame = [24, 24], color = ink(COLOR_BLACK_87), opacity, lines, fills, extras } = drawing;
  const [ownWidth, ownHeight] = frame ?? [];
  const ownViewBox = drawing.viewBox === undefined && frame ? `0 0 ${ownWidth} ${ownHeight}` : drawing.viewBox;
  const ownLineWidth = drawing.lineWidth ?? LINE_WIDTH;

  return ({
    width = ownWidth,
    height = ownHeight,
    viewBox = ownViewBox ?? undefined,
    strokeWidth = ownLineWidth,
    style,
    ...given
  }) => {
    const paint = color(given);
    return (
      <Surface width={width} height={height} viewBox={viewBox} {...given} style={[keepsSize, style]}>
        {fills && <Path d={fills} fill={paint} fillRule="evenodd" />}
        {lines && (
          <Path
            d={lines}
            fill="none"
            stroke={paint}
            strokeOpacity={opacity}
            strokeWidth={drawing.isNeverWithoutLine ? strokeWidth || ownLineWidth : strokeWidth}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        )}
        {extras?.map((extra, index) => (
          <Path key={index} fill="none" {...extra} />
        ))}
      </Surface>
    );
  };
}
