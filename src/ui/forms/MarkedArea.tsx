import { useRef } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLOR_YELLOW_WARNING, COLOR_YELLOW_WARNING_8 } from '../theme';
import { useMarkedInput } from './inputs/markedInputs';

type MarkedAreaProps = ViewProps & {
  /** What is to be chosen, in the words of the screen */
  name: string;
  isMissing: boolean;
};

/** Frames a part of a form in which something still has to be chosen, as inputs show it that are still empty. */
export function MarkedArea({ name, isMissing, style, ...rest }: MarkedAreaProps) {
  const area = useRef<View>(null);
  useMarkedInput(area, name, isMissing);
  return <View ref={area} {...rest} style={[isMissing && styles.missing, style]} />;
}

const styles = StyleSheet.create({
  // Its content stays where it is.
  missing: {
    margin: -9,
    padding: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_YELLOW_WARNING,
    backgroundColor: COLOR_YELLOW_WARNING_8,
  },
});
