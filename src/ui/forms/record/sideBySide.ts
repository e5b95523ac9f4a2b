import { StyleSheet } from 'react-native';

/** Inputs that belong together. On narrow phones the last one moves below: a unit that is cut off is a wrong dose. */
export const sideBySide = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 24, marginBottom: 24 },
  short: { flexGrow: 1, flexBasis: 96 },
  long: { flexGrow: 1, flexBasis: 140 },
  /** Units have the longest names. */
  unit: { flexGrow: 4, flexBasis: 140 },
});
