import { useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLOR_YELLOW_WARNING, COLOR_YELLOW_WARNING_8 } from '../theme';
import { useMarkedInput } from './inputs/markedInputs';

type MarkedAreaProps = ViewProps & {
  /** What is to be chosen, in the words of the screen */
  name: string;
  isMissing: boolean;
  /** The area has neighbours right beside it: its frame stays inside. */
  isTight?: boolean;
};

/**
 * Frames a part of a form in which something still has to be chosen, as inputs show it that are still empty. The gaps
 * around it belong into its own style: those of its last child would lie inside the frame.
 */
export function MarkedArea({ name, isMissing, isTight = false, style, ...rest }: MarkedAreaProps) {
  const area = useRef<View>(null);
  useMarkedInput(area, name, isMissing);
  return (
    <View ref={area} {...rest} style={[style, isMissing && styles.missing, isMissing && !isTight && widen(style)]} />
  );
}

const PADDING = 8;
const BORDER = 1;

/** Room for the frame, taken from the gaps around it: its content stays where it is. */
function widen(style: ViewProps['style']) {
  const { margin = 0, marginVertical = margin, marginHorizontal = margin, ...own } = StyleSheet.flatten(style) ?? {};
  const { marginTop = marginVertical, marginBottom = marginVertical } = own;
  const cut = (gap: unknown) => Number(gap) - PADDING - BORDER;
  return {
    padding: PADDING,
    marginTop: cut(marginTop),
    marginBottom: cut(marginBottom),
    marginHorizontal: cut(marginHorizontal),
  };
}

const styles = StyleSheet.create({
  missing: {
    borderWidth: BORDER,
    borderRadius: 8,
    borderColor: COLOR_YELLOW_WARNING,
    backgroundColor: COLOR_YELLOW_WARNING_8,
  },
});
