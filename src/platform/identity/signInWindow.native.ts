let isOpen = false;

/** On phones the system lays it over the app, a moment after the press: whoever presses again meanwhile will see it. */
export const signInWindow = {
  name: undefined,
  open: () => void (isOpen = true),
  show: () => isOpen,
  close: () => void (isOpen = false),
};
