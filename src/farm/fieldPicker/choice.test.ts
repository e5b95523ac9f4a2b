import { expect, test } from 'vitest';
import { makeCategory, makeField, makeVariety } from '@/farm/fields/testing/makeField';
import { findGone, getCompatibility, isExactly, toggleField, withHidden } from './choice';

const grow = (id: string, crop: string, ...names: string[]) =>
  makeField({ id, varieties: names.map((name) => makeVariety(name, { varietyCategory: makeCategory(crop) })) });

test('the selection keeps the order of picking, and a single field takes the place of the last', () => {
  const [a, b] = [grow('a', 'Apple', 'Gala'), grow('b', 'Apple', 'Gala')];
  const both = toggleField(toggleField([], b, true), a, true);
  expect(both).toEqual([b, a]);
  expect(toggleField(both, { ...b }, true)).toEqual([a]);
  expect([toggleField([a], b, false), toggleField([a], a, false)]).toEqual([[b], [a]]);
});

test('only fields that grow the same go together', () => {
  const first = grow('first', 'Apple', 'Gala', 'Elstar');
  const elstar = grow('second', 'Apple', 'Elstar');
  const gala = grow('third', 'Apple', 'Gala');
  const pear = grow('fourth', 'Pear', 'Gala');
  const bare = grow('fifth', 'Apple');
  const all = [first, elstar, gala, pear, bare];
  const findWith = (...selected: typeof all) => all.filter(getCompatibility(selected)).map(({ id }) => id);
  expect(findWith()).toHaveLength(5);
  expect(findWith(bare)).toHaveLength(5);
  expect(findWith(first)).toEqual(['first', 'second', 'third']);
  expect(findWith(first, elstar)).toEqual(['first', 'second']);
  expect(findWith(elstar)).toEqual(['first', 'second']);
});

test('all counts as selected when exactly the shown fields are', () => {
  const [a, b, c] = ['a', 'b', 'c'].map((id) => grow(id, 'Apple', 'Gala'));
  expect(isExactly([b, a], [a, b])).toBe(true);
  expect(isExactly([a, c], [a, b])).toBe(false);
  expect(isExactly([], [])).toBe(false);
});

test('a field that the picker does not know stays with its record; something new is not made on one that is gone', () => {
  const [a, b, deleted] = ['a', 'b', 'deleted'].map((id) => grow(id, 'Apple', 'Gala'));
  const hidden = { ...grow('hidden', 'Apple'), geometry: [] };
  expect(findGone([a, deleted, hidden], [a, b])).toEqual([deleted]);
  expect(withHidden([b], [deleted, a], [a, b])).toEqual([deleted, b]);
  expect(withHidden([deleted, a], [deleted, a], [a, b])).toEqual([deleted, a]);
});
