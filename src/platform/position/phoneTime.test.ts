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
