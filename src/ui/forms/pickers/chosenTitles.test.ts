import { expect, test } from 'vitest';
import { getChosenTitle, getChosenTitles } from './chosenTitles';

const options = ['beta', 'Alpha', ''].map((value, index) => ({ id: String(index), value }));

test('several choices are named in one order, whatever order they were made in', () => {
  expect(getChosenTitles(options, ['0', '1'])).toBe('Alpha, beta');
  expect(getChosenTitles(options, ['1', 'not loaded', '2'])).toBe('2, Alpha, not loaded');
  expect(getChosenTitles(options, [])).toBe('');
});

test('one choice', () => {
  expect(getChosenTitle([{ id: '', value: 'All fields' }], '')).toBe('All fields');
  expect(getChosenTitle(options, undefined)).toBeUndefined();
  expect(getChosenTitle(options, 'not loaded')).toBe('not loaded');
});
