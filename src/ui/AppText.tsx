import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { COLOR_BLACK_87, FONT_MAIN_BOLD, FONT_MAIN_REGULAR } from './theme';

export type AppTextProps = ComponentProps<typeof Text> & { weight?: 'regular' | 'bold' };

/**
 * For the texts of headers, footers and other bars: they grow with the texts of the device, but leave room for what
 * stands beside them. What stands in a drawing of fixed size doesn't grow at all: `allowFontScaling={false}`.
 */
export const BAR_TEXT = { maxFontSizeMultiplier: 1.3 } as const;

/** No line ends within a number: "1 500 l" would read as 500 l. */
function keepNumbersWhole(content: ReactNode): ReactNode {
  if (Array.isArray(content)) return content.map(keepNumbersWhole);
  return typeof content === 'string' ? content.replace(/(\d) (?=\d{3}(?!\d))/g, '$1\u00a0') : content;
}

/** Every text of the app. It sets no size: the caller does. */
export const AppText = ({ weight = 'regular', style, children, ...rest }: AppTextProps) => (
  <Text {...rest} style={[styles[weight], style]}>
    {keepNumbersWhole(children)}
  </Text>
);

const styles = StyleSheet.create({
  regular: { color: COLOR_BLACK_87, fontFamily: FONT_MAIN_REGULAR },
  bold: { color: COLOR_BLACK_87, fontFamily: FONT_MAIN_BOLD },
});
