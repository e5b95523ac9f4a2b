import { expect, test } from 'vitest';
import { formatElapsedTime } from './elapsedTime';

test.each([
  [3725.4, false, '01:02:05'],
  [59.9, false, '00:00:59'],
  [360_000, false, '100:00:00'],
  [-3, false, '00:00:00'],
  [3725, true, '01:02'],
])('%s seconds, without seconds: %s', (seconds, withoutSeconds, expected) => {
  expect(formatElapsedTime(seconds, withoutSeconds)).toBe(expected);
});
