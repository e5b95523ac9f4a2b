import type { ViewProps } from 'react-native';

type Press = { currentTarget: HTMLElement };

/**
 * Makes a whole frame part of the text input in it: the browser knows no `hitSlop`.
 * Buttons inside the frame keep their presses for themselves.
 */
export const focusOnPress = {
  onClick: ({ currentTarget }: Press) => currentTarget.querySelector<HTMLElement>('input, textarea')?.focus(),
} as ViewProps;
