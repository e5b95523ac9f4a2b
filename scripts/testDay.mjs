/**
 * Tests run on one day, whenever that is: what the demo farm has done by then and what its season allows follow from it.
 * Another one, not before today, for browsers drop cookies that have run out: `TEST_DAY=2031-07-10T09:00 npm test`
 */
export const ahead = Number(
  // What a test starts goes by the same clock, however late it is started.
  (process.env.CLOCK_AHEAD ??= `${new Date(process.env.TEST_DAY || '2030-12-17T10:00Z').getTime() - Date.now()}`),
);

/** Also runs in the browser, and must stand alone. */
export function shiftClock(ahead) {
  const Clock = Date;
  const { now } = Clock;
  Clock.now = () => now() + ahead;
  globalThis.Date = new Proxy(Clock, {
    construct: (_, parts, made) => Reflect.construct(Clock, parts.length ? parts : [Clock.now()], made),
  });
}
shiftClock(ahead);
