import type { ComponentProps, Ref } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { LONGEST_LINE } from '@/lib/text';
import { COLOR_BLACK_87, FONT_MAIN_BOLD } from '../../theme';
import { growingInput, plainInput } from '../plainInput';

export const largeText = { fontFamily: FONT_MAIN_BOLD, fontSize: 24 };

/** The one value of a screen: as wide as its text, so that its unit stands right after it. */
export const LargeInput = ({ style, ...rest }: ComponentProps<typeof TextInput> & { ref?: Ref<TextInput> }) => (
  <TextInput autoFocus maxLength={LONGEST_LINE} {...rest} style={[plainInput, styles.input, style]} />
);

const styles = StyleSheet.create({
  input: {
    ...growingInput,
    ...largeText,
    flexShrink: 1,
    minWidth: 40,
    padding: 8,
    textAlign: 'center',
    color: COLOR_BLACK_87,
  },
});
