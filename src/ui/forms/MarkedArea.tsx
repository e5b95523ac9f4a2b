import { useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useMarkedInput } from './inputs/markedInputs';
import { ChoiceIsMissing, missingLook } from './missingChoice';

type MarkedAreaProps = ViewProps & {
  /** What is to be chosen, in the words of the screen */
  name: string;
  isMissing: boolean;
  /**
   * For texts, and lists to tick: what has no frame of its own gets one around all of it. `tight` where it has neighbours
   * right beside it: that frame stays inside.
   */
  frame?: 'loose' | 'tight';
};

/**
 * A part of a form in which something still has to be chosen. Its buttons, chips and inputs show it as inputs do that are
 * still empty. Where it has a frame, the gaps around it belong into its own style: those of its last child would lie inside.
 */
export function MarkedArea({ name, isMissing, frame, style, ...rest }: MarkedAreaProps) {
  const area = useRef<View>(null);
  useMarkedInput(area, name, isMissing);
  return (
    <ChoiceIsMissing value={isMissing && !frame}>
      <View
        ref={area}
        {...rest}
        style={[style, isMissing && frame && styles.frame, isMissing && frame === 'loose' && widen(style)]}
      />
    </ChoiceIsMissing>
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
  frame: { borderWidth: BORDER, borderRadius: 8, ...StyleSheet.flatten(missingLook) },
});
