import {
  Children,
  type ComponentProps,
  Fragment,
  isValidElement,
  type PropsWithChildren,
  type ReactNode,
  type Ref,
} from 'react';
import { StyleSheet, Text } from 'react-native';
import { COLOR_BLACK_87, FONT_MAIN_BOLD, FONT_MAIN_REGULAR } from './theme';
import { useFittedText } from './useFittedText';
import { useIsCramped, useIsNarrow } from './windowSize';

export type AppTextProps = ComponentProps<typeof Text> & { weight?: 'regular' | 'bold' };

/**
 * For the texts of headers, footers and other bars: they grow with the texts of the device, but leave room for what
 * stands beside them. What stands in a drawing of fixed size doesn't grow at all: `allowFontScaling={false}`.
 */
export const BAR_TEXT = { maxFontSizeMultiplier: 1.3 } as const;

/**
 * Where a line may end: not within a number, "1 500 l" would read as 500 l, nor before its unit, but after the stroke
 * of "Irrigate/Fertigate".
 */
const setLineEnds = (text: string): string =>
  text
    .replace(/(\d) (?=\d{3}(?!\d)|[\p{L}²³%°]{1,3}(?!\p{L}))/gu, '$1\u00a0')
    .replace(/(\p{L}{4}\/)(?=\p{L}{4})/gu, '$1\u200b');

const isWritten = (part: ReactNode) => typeof part === 'string' || typeof part === 'number';

/**
 * Each element has one text, or none. A browser that translates the page replaces all texts, and of several in one element React
 * goes on changing those that are gone: the dose of before stood there. So no component in a text gives a bare string either.
 */
function write(content: ReactNode): ReactNode {
  if (typeof content === 'string') return setLineEnds(content);
  const parts = Children.toArray(content);
  return parts.every(isWritten) ? setLineEnds(parts.join('')) : separate(content);
}

const separate = (content: ReactNode): ReactNode =>
  Children.map(content, (part) => {
    if (isWritten(part)) return <Text style={styles.part}>{setLineEnds(`${part}`)}</Text>;
    return isValidElement<PropsWithChildren>(part) && part.type === Fragment ? separate(part.props.children) : part;
  });

/** One that may be longer than a line between a picture and a button */
const LONG_WORD = /\p{L}{9}/u;
const hasLongWord = (content: ReactNode): boolean =>
  Array.isArray(content) ? content.some(hasLongWord) : typeof content === 'string' && LONG_WORD.test(content);

/** Every text of the app. It sets no size: the caller does. */
export function AppText(props: AppTextProps) {
  if (props.adjustsFontSizeToFit) return <FittedText {...props} />;
  if (props.numberOfLines !== 1 && hasLongWord(props.children)) return <TextOfLongWords {...props} />;
  // Bars have no room for another line.
  return props.numberOfLines && !props.maxFontSizeMultiplier ? <ShortText {...props} /> : <PlainText {...props} />;
}

const PlainText = ({ weight = 'regular', style, children, ...rest }: AppTextProps & { ref?: Ref<Text> }) => (
  <Text {...rest} style={[styles[weight], style]}>
    {write(children)}
  </Text>
);

/** Large letters need one line more than is meant to be read. */
const ShortText = ({ numberOfLines = 1, ...rest }: AppTextProps & { ref?: Ref<Text> }) => (
  <PlainText {...rest} numberOfLines={useIsCramped() ? numberOfLines + 1 : numberOfLines} />
);

/** On a small phone it gets smaller before a word breaks in its middle. */
function TextOfLongWords(props: AppTextProps) {
  const isNarrow = useIsNarrow();
  const ref = useFittedText(isNarrow ? StyleSheet.flatten(props.style)?.fontSize : undefined);
  const Lines = props.numberOfLines && !props.maxFontSizeMultiplier ? ShortText : PlainText;
  return <Lines ref={ref} {...props} style={[isNarrow && styles.fitted, props.style]} />;
}

function FittedText(props: AppTextProps) {
  const { numberOfLines: lines = 0, maxFontSizeMultiplier } = props;
  const needsLine = useIsCramped() && lines > 1 && !maxFontSizeMultiplier;
  const ref = useFittedText(StyleSheet.flatten(props.style)?.fontSize ?? 14, props.minimumFontScale);
  return (
    <PlainText
      ref={ref}
      {...props}
      {...(needsLine && { numberOfLines: lines + 1 })}
      style={[props.style, styles.fitted]}
    />
  );
}

const styles = StyleSheet.create({
  regular: { color: COLOR_BLACK_87, fontFamily: FONT_MAIN_REGULAR },
  bold: { color: COLOR_BLACK_87, fontFamily: FONT_MAIN_BOLD },
  fitted: { maxWidth: '100%' },
  // In a browser, a text that has no room would break within a word of this part, and not get smaller.
  part: { wordWrap: 'inherit' } as object,
});
