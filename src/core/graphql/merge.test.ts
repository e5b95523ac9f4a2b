import { expect, test } from 'vitest';
import { isContested, merge } from './merge';

const clay = (amount: string) => ({ name: 'Clay', amount });

test('what the server made of an edit is the same, however it answers it', () => {
  const typed = {
    expires: '2027-05-01T00:00:00.000Z',
    point: { x: 1, y: 2 },
    ingredients: [{ name: 'Clay ', active: true, amount: '0,50', unit: 'g' }],
  };
  const answered = {
    expires: '2027-05-01T00:00:00Z',
    point: { __typename: 'Point', x: 1, y: 2 },
    ingredients: [{ unit: 'g', active: true, groupName: null, name: 'Clay', amount: '0.5' }],
  };
  const edits = {
    expires: { opened: undefined, edited: typed.expires },
    point: { opened: { x: 0, y: 0 }, edited: typed.point },
    ingredients: { opened: [], edited: typed.ingredients },
  };
  expect(isContested<object>(edits, answered, [])).toBe(false);
  expect(isContested<object>(edits, { ...answered, point: { x: 1, y: 3 } }, [])).toBe(true);
});

test('two ingredients of one name stay two', () => {
  const ingredients = { opened: [clay('1')], edited: [clay('1'), clay('2')] };
  expect(merge({ ingredients }, { ingredients: [clay('1'), clay('2')] })).toEqual({ ingredients: ingredients.edited });
});
