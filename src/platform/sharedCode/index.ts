/** What several screens share and the first one doesn't need. Phones have all code in one piece. */
export const readSharedCode = (): Promise<void> => Promise.resolve();

/** Phones bring their code along: nobody takes it away. */
export const leaveOldBuild = (): Promise<void> => Promise.resolve();
