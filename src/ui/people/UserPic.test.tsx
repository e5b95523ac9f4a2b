import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { COLORS_PALETTE, formatUserName, generateColorById, UserPic } from './UserPic';

test.each([
  ['0', COLORS_PALETTE[0]],
  ['17', COLORS_PALETTE[1]],
  [' 32', COLORS_PALETTE[0]],
  ['12A', COLORS_PALETTE[12]],
  ['X1', COLORS_PALETTE[(88 + 49) % 16]], // without leading digits: from its characters
  ['', COLORS_PALETTE[0]],
])('the colour of id "%s"', (id, colour) => {
  expect(generateColorById(id)).toBe(colour);
});

test.each([
  ['Anna', 'Berg', 'a@b.example', 'Anna Berg'],
  ['Anna', null, null, 'Anna'],
  ['  ', undefined, 'a@b.example', 'a@b.example'],
  [null, null, null, ''],
])('the name of %s %s %s', (firstName, lastName, email, name) => {
  expect(formatUserName(firstName, lastName, email)).toBe(name);
});

test('white initials always lie on a colour', () => {
  render(<UserPic user={{ id: 'X1234567', firstName: 'anna', lastName: 'Berg' }} testID="pic" />);
  expect(screen.getByText('AB')).toBeTruthy();
  expect(getComputedStyle(screen.getByTestId('pic')).backgroundColor).toMatch(/^rgb/);
});
