type CleanUp = () => unknown;
const cleanUps = new Set<CleanUp>();

/**
 * For what the app holds of a user in memory or in its database, beside the farm's data: the next user must not meet it.
 * Call it once, where the thing is made: `atSignOut(useDraftStore.getState().reset)`.
 */
export const atSignOut = (cleanUp: CleanUp): void => void cleanUps.add(cleanUp);

export const getCleanUps = (): CleanUp[] => [...cleanUps];

type Question = () => Promise<boolean>;
const questions: Question[] = [];

/**
 * For what would be lost with the user. He is asked before he leaves; false keeps him signed in. `isLast` is for a question
 * whose answer itself discards something: whoever stays after another one still has that.
 */
export const beforeSignOut = (ask: Question, { isLast = false } = {}): void =>
  void (isLast ? questions.push(ask) : questions.unshift(ask));

export async function mayLeave(): Promise<boolean> {
  for (const ask of questions) if (!(await ask())) return false;
  return true;
}
