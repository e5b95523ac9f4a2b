import { execute as run, getOperationAST, GraphQLError, type ExecutionArgs, type ExecutionResult } from 'graphql';
import type { Context } from './context';
import { unavailable } from './errors';
import { answerWithin, readMember } from './limits';
import { waitForTurn } from './turns';
import { readUploads } from './uploads';

class Failure extends Error {
  constructor(readonly errors: readonly GraphQLError[]) {
    super();
  }
}

/** The disk is full, or can't be reached. */
const isOfDisk = (error: unknown): boolean =>
  /^SQLITE_(FULL|IOERR|BUSY|READONLY|CANTOPEN)/.test((error as { code?: string } | undefined)?.code ?? '');

/**
 * Answers a request. One that changes something has written all or nothing: an answer that fails takes back what the
 * mutation has written. Nothing waits meanwhile, or it would take back with it what others write at that time.
 */
export async function execute(args: ExecutionArgs): Promise<ExecutionResult> {
  const { store, callerId } = args.contextValue as Context;
  // What is made from an answer names its latest write. Which of two answers is older, the latest id says as well: new
  // records have no write. Clocks of phones are wrong: the answer tells the time, too.
  const getExtensions = () => ({ lastWrite: store.lastWrite(), lastId: store.lastId(), now: Date.now() });
  if (getOperationAST(args.document, args.operationName)?.operation !== 'mutation') {
    const extensions = getExtensions(); // what is written meanwhile may be missing
    const answer = () => run({ ...args, fieldResolver: readMember });
    try {
      return { ...(await answerWithin(callerId, answer)), extensions };
    } catch (error) {
      if (error instanceof GraphQLError) return { data: null, errors: [error] };
      throw error;
    }
  }
  try {
    const variableValues = await readUploads(args.variableValues, callerId);
    await waitForTurn(`changes of ${callerId}`); // not behind the long list that he is reading
    const changed = store.atomic(() => {
      const answer = run({ ...args, variableValues });
      if (answer instanceof Promise) throw new Failure([new GraphQLError(WAITS)]);
      if (answer.errors) throw new Failure(answer.errors);
      return answer;
    });
    return { ...changed, extensions: getExtensions() };
  } catch (error) {
    const causes = error instanceof Failure ? error.errors.map(({ originalError }) => originalError) : [error];
    if (causes.some(isOfDisk)) {
      console.error(causes);
      return { data: null, errors: [unavailable()] };
    }
    if (error instanceof Failure) return { data: null, errors: error.errors };
    if (error instanceof GraphQLError) return { data: null, errors: [error] };
    throw error;
  }
}

const WAITS = 'The resolver of a mutation must not wait: it is no `async` function, and files are read before it runs';
