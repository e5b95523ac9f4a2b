/**
 * When the bundle's own run has ended. Errors that libraries catch while they start would otherwise make the browser
 * read the whole bundle once more, to know the line of everything that is running.
 */
export const launch = (start: () => void): void => queueMicrotask(start);
