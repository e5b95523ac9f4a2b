import type { ComponentProps } from 'react';
import { G, Line, Text } from 'react-native-svg';
import { COLOR_BLACK_60, FONT_MAIN_REGULAR } from '../../theme';
import { getLabelWidth, LETTER_SPACING } from '../labels';

const LEGEND_LINE_WIDTH = 9;
const LEGEND_LINE_MARGIN_RIGHT = 6;
const LEGEND_MARGIN_RIGHT = 20; // browsers draw letters a little wider than they are counted

type GroupProps = ComponentProps<typeof G>;

/** One after the other in a row. */
export function Legends({ legends, colors, ...rest }: GroupProps & { legends: string[]; colors: string[] }) {
  const widths = legends.map(
    (label) => getLabelWidth(label) + LEGEND_LINE_WIDTH + LEGEND_LINE_MARGIN_RIGHT + LEGEND_MARGIN_RIGHT,
  );
  const startOf = (k: number) => widths.slice(0, k).reduce((sum, width) => sum + width, 0);
  return (
    <G {...rest}>
      {legends.map((label, k) => (
        <Legend key={k} label={label} color={colors[k]} transform={`translate(${startOf(k)}, 0)`} />
      ))}
    </G>
  );
}

const Legend = ({ label, color, ...rest }: GroupProps & { label: string; color: string }) => (
  <G {...rest}>
    <Line x1={0} y1={0} x2={LEGEND_LINE_WIDTH} y2={0} stroke={color} strokeWidth={3} strokeLinecap="round" />
    <Text
      x={LEGEND_LINE_WIDTH + LEGEND_LINE_MARGIN_RIGHT}
      y={3}
      fontSize={12}
      letterSpacing={LETTER_SPACING}
      fontFamily={FONT_MAIN_REGULAR}
      fill={COLOR_BLACK_60}
    >
      {label}
    </Text>
  </G>
);
