/** Lets go of the thread before the next piece of work that nobody waits for. */
export const quietMoment = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 50));
