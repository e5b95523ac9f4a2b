import { expect, test } from 'vitest';
import { versionCompare } from './versionCompare';

test.each([
  ['2.10.0', '2.9.0', 1],
  ['3.0.0', '2.9.9', 1],
  ['2.9.9', '3.0.0', -1],
  ['2.4.0', '2.4.0.7', 0],
  ['3.1', '3.0.5', 1],
  ['3.0', '3.0.5', -1],
  ['2.4', '2.4', -1],
  ['2.4.0', '2.4', -1],
])('%s against %s gives %i', (first, second, result) => expect(versionCompare(first, second)).toBe(result));
