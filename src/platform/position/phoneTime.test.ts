import { beforeEach, expect, test, vi } from 'vitest';

const NOW = Date.parse('2026-05-01T10:00:00Z');
const HOUR = 3_600_000;

beforeEach(() => {
  vi.resetModules();
  vi.useFakeTimers({ now: NOW });
});

test.each([
  ['the clock is right: a position from before stays old', [-HOUR, 0, -2000], [0, 0, -2000]],
  ['the clock is three hours ahead', [-3 * HOUR, -3 * HOUR], [0, 0]],
  ['the clock is five minutes behind', [300_000, 300_000], [0, 0]],
])('%s', async (_, ages, expected) => {
  const { toPhoneTime } = await import('./phoneTime');
  const times = ages.map((age) => toPhoneTime([{ timestamp: NOW + age }])[0].timestamp - NOW);
  expect(times).toEqual(expected); // the first one may be taken for a new one: nothing is recorded of it yet
});

test.each([
  ['a satellite', 0],
  ['the phone', 3 * HOUR],
])(
  'a way goes on without a jump when a clock that is hours ahead is set right; times come from %s',
  async (_, ahead) => {
    vi.setSystemTime(NOW + 3 * HOUR);
    const { toPhoneTime } = await import('./phoneTime');
    const [before] = toPhoneTime([{ timestamp: NOW + ahead }]);
    vi.setSystemTime(NOW);
    const [after] = toPhoneTime([{ timestamp: NOW }]);
    expect([before.timestamp, after.timestamp]).toEqual([NOW + 3 * HOUR, NOW + 3 * HOUR]);
  },
);
