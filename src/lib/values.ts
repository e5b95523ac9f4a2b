/** Does nothing: swallows the failure of a promise that nobody waits for, or stands for a callback not given. */
export const noop = (): void => {};

/** One shared empty list, so that a default value stays the same from one drawing to the next. Never changed. */
export const emptyArr: never[] = Object.freeze([]) as unknown as never[];

/** For a moment in which nothing else is held up */
export const wait = (ms: number): Promise<void> => new Promise((resolve) => setTimeout(resolve, ms));

/** Fails when nothing has come by then. A phone waits without end for an answer that was lost on its way. */
export const within = <Result>(ms: number, work: Promise<Result>): Promise<Result> =>
  Promise.race([work, wait(ms).then(() => Promise.reject(new Error('No answer')))]);

export const nonNullable = <T>(value: T): value is NonNullable<T> => value !== null && value !== undefined;

export const isTruthy = <T>(value: T | null | undefined | false | 0 | ''): value is T => Boolean(value);
