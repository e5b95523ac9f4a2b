import { performance } from 'node:perf_hooks';
import { setImmediate, setTimeout } from 'node:timers/promises';
import type { GraphQLFieldResolver } from 'graphql';
import type { Context } from './context';
import { refuseTooMuch } from './limits';

type Resolver = GraphQLFieldResolver<unknown, Context>;

/** For so long one person's questions are answered as they come. */
const TURN_MS = 100;

/** Waits until all is answered that was begun, and then the longer, the longer that took: in this break others are answered. */
async function takeBreak(start: number): Promise<void> {
  await setImmediate();
  await setTimeout((performance.now() - start) / 4);
}

/** When each person's turn ends who has just asked */
const turns = new Map<string, number>();

function isTurnOver(callerId: string): boolean {
  const now = performance.now();
  if (!turns.has(callerId)) {
    turns.set(callerId, now + TURN_MS);
    void takeBreak(now).then(() => turns.delete(callerId));
  }
  return now > turns.get(callerId)!;
}

/** What is still to be answered, by who has asked. Whoever had an answer is the last again. */
const waiting = new Map<string, (() => void)[]>();
let isAnswering = false;

async function answerInTurns(): Promise<void> {
  isAnswering = true;
  await setImmediate();
  while (waiting.size) {
    const start = performance.now();
    const [callerId, [answer, ...others]] = waiting.entries().next().value!;
    waiting.delete(callerId);
    if (others.length) waiting.set(callerId, others);
    answer();
    await takeBreak(start);
  }
  isAnswering = false;
}

export const waitForTurn = (callerId: string) =>
  new Promise<void>((resolve) => {
    waiting.set(callerId, [...(waiting.get(callerId) ?? []), resolve]);
    if (!isAnswering) void answerInTurns();
  });

/** Whoever asks for all jobs with all that belongs to them, thirty times at once, keeps nobody else waiting. */
export const inTurns =
  (resolve: Resolver): Resolver =>
  (source, args, context, info) => {
    const { callerId } = context;
    const answer = () => {
      refuseTooMuch(callerId);
      return resolve(source, args, context, info);
    };
    return waiting.has(callerId) || isTurnOver(callerId) ? waitForTurn(callerId).then(answer) : answer();
  };

/** Records that are answered without a break. A usual page has fewer. */
const SLICE = 100;

/** A list of years with all that belongs to its records comes slice by slice, and others are answered in between. */
export const inSlices =
  (resolve: Resolver): Resolver =>
  (source, args, context, info) => {
    const cut = (list: unknown): unknown => {
      if (!Array.isArray(list) || list.length <= SLICE) return list;
      const slices = Array.from({ length: Math.ceil(list.length / SLICE) }, () => waitForTurn(context.callerId));
      return list.map((record, at) => slices[Math.floor(at / SLICE)].then(() => record));
    };
    const list = resolve(source, args, context, info);
    if (info.operation.operation !== 'query') return list; // a mutation must not wait
    return list instanceof Promise ? list.then(cut) : cut(list);
  };
