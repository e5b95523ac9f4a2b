import { expect, test } from 'vitest';
import { calculateDropdownWidth } from './calculateDropdownWidth';
import type { DropdownOption } from './state';

const row = (label: string, more = {}): DropdownOption => ({ label, pressHandler: () => {}, ...more });
const text = 'Show finished jobs'; // 134 wide
const icon = <i />;

test.each([
  ['short labels leave the ordinary width', [row('Profile')], 124],
  ['as do dividers alone', [{ divider: true }], 124],
  ['the longest label counts', [row('Profile'), { divider: true }, row(text)], 182],
  ['and all that stands beside it', [row(text, { icon, selectable: true, withBadge: true })], 182 + 36 + 34 + 12],
])('%s', (_, options, expected) => {
  expect(calculateDropdownWidth(options)).toBe(expected);
});
