/** A clock that is right may drift by as much between two answers of the server. */
const LEAST_JUMP_MS = 1000;
/** A clock that differs by less counts as right. */
const TOLERANCE_MS = 3 * 60_000;
/** No app is left open for longer. Tablets whose battery was empty begin years ago, until they have a signal. */
const LONGEST_SLEEP_MS = 30 * 86_400_000;

const readStart = () => Date.now() - performance.now();
let startedAt = readStart();
let setMs = 0;
let errorMs: number | undefined;

export const isClockWrong = (milliseconds: number): boolean => Math.abs(milliseconds) > TOLERANCE_MS;

/**
 * By how much the clock of this device was set since the app has started. `performance.now()` never jumps, but it stands
 * still while the device sleeps: a clock that has fallen behind it was set back. One that has run ahead was set, too, where
 * that has put it right; else the device has slept.
 */
export function getSetMs(): number {
  const jump = Math.round(readStart() - startedAt);
  if (Math.abs(jump) < LEAST_JUMP_MS) return setMs;
  startedAt += jump;
  const isPutRight = errorMs !== undefined && isClockWrong(errorMs) && !isClockWrong(errorMs + jump);
  if (jump > 0 && jump < LONGEST_SLEEP_MS && !isPutRight) return setMs;
  if (errorMs !== undefined) errorMs += jump;
  else if (isClockWrong(jump)) errorMs = 0; // nobody sets a clock to a wrong time
  return (setMs += jump);
}

/**
 * Milliseconds since 1970 by the clock of this device, as it would go on if nobody had set it since the app has started. For
 * whatever takes two looks at it: the length of a run, the age of a press.
 */
export const getSteadyTime = (): number => -getSetMs() + Date.now();

/** How far `Date.now()` is ahead of the server's clock; undefined before the first answer since the app has started */
export function getClockError(): number | undefined {
  getSetMs();
  return errorMs;
}

export function setClockError(milliseconds: number): void {
  getSetMs(); // what was noticed only now is part of it
  errorMs = milliseconds;
}

/** The moment of a steady time by the server's clock, as far as that is known */
export function toServerTime(steadyMs: number): number | undefined {
  const error = getClockError();
  return error === undefined ? undefined : steadyMs + setMs - error;
}

/** When something was done that the server hears of later, perhaps after a restart of the app */
export type DoneAt = {
  /** By the clock of this device */
  at: number;
  /** By the server's clock, where that was known */
  moment?: number;
};

export function lookAtClock(): DoneAt {
  const at = getSteadyTime();
  return { at, moment: toServerTime(at) };
}
