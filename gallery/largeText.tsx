/**
 * What components get for `react-native` in the gallery. With `?text=2` texts are drawn twice as large, as phones do it
 * for those who have asked their system for it, within the limits that a text sets. Browsers know nothing of the kind.
 */
import type { ComponentProps, ComponentType } from 'react';
import * as native from 'react-native';

type TextProps = ComponentProps<typeof native.Text>;

const scale = Number(new URLSearchParams(location.search).get('text') ?? 1);

function enlarge<Props extends TextProps>(Original: ComponentType<Props>) {
  if (scale === 1) return Original;
  return function Enlarged({ allowFontScaling = true, maxFontSizeMultiplier, style, ...rest }: Props) {
    const { fontSize = 14, lineHeight } = native.StyleSheet.flatten(style) ?? {};
    const factor = allowFontScaling ? Math.min(scale, maxFontSizeMultiplier || scale) : 1;
    const size = { fontSize: fontSize * factor, ...(lineHeight && { lineHeight: lineHeight * factor }) };
    return <Original {...(rest as unknown as Props)} style={[style, size]} />;
  };
}

export * from 'react-native';
export const Text = enlarge(native.Text);
export const TextInput = enlarge(native.TextInput);
export const useWindowDimensions = () => ({ ...native.useWindowDimensions(), fontScale: scale });
