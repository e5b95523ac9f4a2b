import { onAppStateChange } from '../appState';

/** Phones don't tell: it may have changed whenever the user comes back, from the system's settings for instance. */
export const onPermissionChange = (receive: () => void): (() => void) =>
  onAppStateChange((state) => {
    if (state === 'active') receive();
  });
