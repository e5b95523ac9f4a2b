/** At once: the system may have started the app behind, for a message or a position that needs its handler now. */
export const launch = (start: () => void): void => start();
