import { expect, test } from 'vitest';
import { getIsValueExist, getItemSize, itemLayoutGetter, toggleId, toggleOption } from './options';

test.each([
  [undefined, 48],
  ['', 48],
  ['one line', 60],
  [['one', 'two'], 80],
  [['one', 'two', 'three'], 100],
])('a row with %o under its title', (secondaryText, height) => {
  expect(getItemSize({ secondaryText })).toBe(height);
});

test('a row starts where the rows before it end', () => {
  const options = [{ secondaryText: 'one line' }, {}, { secondaryText: ['one', 'two'] }].map((texts, index) => ({
    id: String(index),
    value: 'title',
    ...texts,
  }));
  expect(itemLayoutGetter(options, 2)).toEqual({ length: 80, offset: 108, index: 2 });
  expect(itemLayoutGetter(options, 3)).toEqual({ length: 0, offset: 188, index: 3 });
  expect(itemLayoutGetter(undefined, 3)).toEqual({ length: 0, offset: 0, index: 3 });
});

test('choices are added at the end and taken out wherever they are', () => {
  expect(toggleId(undefined, 'a')).toEqual(['a']);
  expect(toggleId(['b', 'a', 'c'], 'a')).toEqual(['b', 'c']);
  expect(toggleId(['b', 'c'], 'a')).toEqual(['b', 'c', 'a']);
  const [a, b, again] = ['a', 'b', 'a'].map((id) => ({ id, value: id, ref: {} }));
  expect(toggleOption([a!], b!)).toEqual([a, b]);
  expect(toggleOption([a!, b!], again!)).toEqual([b]);
});

test('what counts as chosen', () => {
  expect(getIsValueExist(true, [], 'marker')).toBe(false);
  expect(getIsValueExist(true, ['a'], '')).toBe(true);
  expect(getIsValueExist(false, ['a'], '')).toBe(false);
  expect(getIsValueExist(false, undefined, 'a')).toBe(true);
});
