import { expect, test } from 'vitest';
import { getOfferedNames, isTaken, readNewName, toggleName } from './logic';

test('each name is offered once, by the alphabet', () => {
  expect(getOfferedNames(['Weeds'], undefined, ['Éclair', 'Weeds', 'Frost'])).toEqual(['Éclair', 'Frost', 'Weeds']);
});

test('a name is chosen last, and given up by the next press', () => {
  expect(toggleName(['b'], 'a')).toEqual(['b', 'a']);
  expect(toggleName(['b', 'a'], 'b')).toEqual(['a']);
});

test.each([
  [' Weeds ', true, null],
  ['weeds', false, 'weeds'],
  ['  ', false, null],
  [' a ', false, null],
  [' ab ', false, 'ab'],
])('typed beside "Weeds", %j', (typed, taken, name) => {
  expect([isTaken(typed, ['Weeds']), readNewName(typed, ['Weeds'])]).toEqual([taken, name]);
});
