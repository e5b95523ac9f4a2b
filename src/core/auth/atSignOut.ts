type CleanUp = () => unknown;
const cleanUps = new Set<CleanUp>();

/**
 * For what the app holds of a user in memory or in its database, beside the farm's data: the next user must not meet it.
 * Call it once, where the thing is made: `atSignOut(useDraftStore.getState().reset)`.
 */
export const atSignOut = (cleanUp: CleanUp): void => void cleanUps.add(cleanUp);

export const getCleanUps = (): CleanUp[] => [...cleanUps];
