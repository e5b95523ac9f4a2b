import { type ComponentProps, useId } from 'react';
import Animated, { useAnimatedProps } from 'react-native-reanimated';
import { ClipPath, G, Rect } from 'react-native-svg';
import { shapeKey, useGlide } from '../Tick';

const AnimatedRect = Animated.createAnimatedComponent(Rect);

type BarProps = Omit<ComponentProps<typeof G>, 'x' | 'y' | 'height' | 'width' | 'color'> & {
  x: number;
  /** Where the far end lies. */
  y: number;
  width: number;
  /** Where the baseline lies. A far end below it makes a bar that hangs. */
  height: number;
  color: string;
  /** Rounds the far end. */
  rx?: number;
};

/** Grows out of the baseline, and on to each new value. */
export function Bar({ x, y, width, height: baseline, color, rx = 0, ...rest }: BarProps) {
  const clipId = `bar${useId()}`;
  const length = useGlide(y - baseline, 0);
  const animatedProps = useAnimatedProps(() => ({
    y: baseline + Math.min(length.get(), 0),
    height: Math.abs(length.get()),
  }));
  const look = { x, width, fill: color, ...(rx > 0 && { clipPath: `url(#${clipId})` }) };
  // The rounded shape reaches beyond the baseline by its radius, so that this end of the bar stays square.
  const clip = baseline < y ? { y: -rx, height: y + rx } : { y, height: baseline + rx };
  return (
    <G {...rest}>
      {rx > 0 && (
        <ClipPath id={clipId}>
          <Rect x={x} width={width} rx={rx} ry={rx} {...clip} />
        </ClipPath>
      )}
      <AnimatedRect key={shapeKey({ ...look, baseline })} {...look} animatedProps={animatedProps} />
    </G>
  );
}
