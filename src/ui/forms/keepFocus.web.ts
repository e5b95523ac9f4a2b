import type { ViewProps } from 'react-native';

/** A press here leaves the focus where it is, as on phones: in a browser the text input would lose it first. */
export const keepFocus = {
  onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault(),
} as ViewProps;
