import { beforeEach, expect, test, vi } from 'vitest';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** A phone whose clock is ahead of the true time, and can be set. `performance.now()` counts while it is awake. */
const phone = { time: Date.parse('2026-05-01T10:00:00Z'), aheadMs: 0, awakeMs: 0 };
function pass(hours: number, isAsleep = false) {
  phone.time += hours * HOUR;
  if (!isAsleep) phone.awakeMs += hours * HOUR;
}

beforeEach(() => {
  vi.resetModules();
  vi.spyOn(Date, 'now').mockImplementation(() => phone.time + phone.aheadMs);
  vi.spyOn(performance, 'now').mockImplementation(() => phone.awakeMs);
});

async function startApp(aheadMs: number, isKnown: boolean) {
  phone.aheadMs = aheadMs;
  const clock = await import('./steadyClock');
  if (isKnown) clock.setClockError(aheadMs);
  return clock;
}

test.each([
  ['is right', 0, 0, true],
  ['is right, as far as anybody knows,', 0, 0, false],
  ['is set back', 3 * HOUR, 0, true],
  ['is set back before the server has ever answered', 3 * HOUR, 0, false],
  ['is set forward, and is right then,', -3 * HOUR, 0, true],
  ['begins years ago until there is a signal', -9000 * DAY, 0, false],
  ['is set to another wrong time', 3 * HOUR, HOUR, true],
])('what was pressed keeps its moment where the clock %s', async (_, before, after, isKnown) => {
  const { lookAtClock, getSteadyTime, getClockError, toServerTime } = await startApp(before, isKnown);
  const looks = [{ ...lookAtClock(), time: phone.time }];
  pass(1);
  pass(2, true);
  getSteadyTime();
  phone.aheadMs = after;
  pass(0.5);
  looks.push({ ...lookAtClock(), time: phone.time });
  pass(5, true);
  for (const { at, moment, time } of looks) {
    if (isKnown) expect(moment).toBe(time);
    expect(getSteadyTime() - at).toBe(phone.time - time);
    if (getClockError() !== undefined) expect(toServerTime(at)).toBe(time);
  }
  expect(getClockError() ?? 0).toBe(after);
});

test.each([
  ['is right', 0, true],
  ['is hours behind, which nobody knows', -3 * HOUR, false],
])('a clock that only drifts was not set right: it %s', async (_, before, isKnown) => {
  const { lookAtClock, getClockError } = await startApp(before, isKnown);
  const { at } = lookAtClock();
  const { time } = phone;
  for (let hour = 0; hour < 20; hour++) {
    pass(1);
    phone.aheadMs -= 100;
    lookAtClock();
  }
  expect(Math.abs(lookAtClock().at - at - (phone.time - time))).toBeLessThan(2000);
  expect(getClockError() !== undefined).toBe(isKnown);
});
