/** Phones have a file for each database. */
export const completeFiles = (): Promise<void> => Promise.resolve();
