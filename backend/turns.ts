import { setImmediate } from 'node:timers';
import type { GraphQLFieldResolver } from 'graphql';
import type { Context } from './context';

type Resolver = GraphQLFieldResolver<unknown, Context>;

/** For so long one answer after another may keep everybody else waiting. */
const TURN_MS = 50;

let endOfTurn: number | undefined;

function isTurnOver(): boolean {
  if (endOfTurn === undefined) {
    endOfTurn = performance.now() + TURN_MS;
    setImmediate(() => (endOfTurn = undefined));
  }
  return performance.now() > endOfTurn;
}

/** What is left of long answers, by who has asked. Whoever had his turn is the last again. */
const waiting = new Map<string, (() => void)[]>();

function goOn(): void {
  const [callerId, parts] = waiting.entries().next().value!;
  const goOnWithPart = parts.pop()!; // what was begun last is finished first, and needs the memory no longer
  waiting.delete(callerId);
  if (parts.length) waiting.set(callerId, parts);
  if (waiting.size) setImmediate(goOn);
  goOnWithPart();
}

const waitForTurn = (callerId: string) =>
  new Promise<void>((resolve) => {
    if (!waiting.size) setImmediate(goOn);
    const parts = waiting.get(callerId);
    if (parts) parts.push(resolve);
    else waiting.set(callerId, [resolve]);
  });

/**
 * Lets others have their answers in between where one takes long: somebody may ask for all jobs with all that belongs to
 * them, thirty times at once. A mutation is never interrupted.
 */
export const inTurns =
  (resolve: Resolver): Resolver =>
  (source, args, context, info) =>
    info.operation.operation === 'query' && isTurnOver()
      ? waitForTurn(context.callerId).then(() => resolve(source, args, context, info))
      : resolve(source, args, context, info);
