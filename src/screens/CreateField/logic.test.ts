import { expect, test } from 'vitest';
import { makeCategory } from '@/farm/fields/testing/makeField';
import { makeCategorySections } from './logic';

test('suggests what grows on the farm, but nothing that its catalogue lacks and nobody could go on with', () => {
  const [apple, pear, vine] = ['Apple', 'Pear', 'Vine'].map((id) => makeCategory(id));
  const getIds = (search: string) =>
    makeCategorySections([pear, vine], [apple, pear], search).map(({ key, items }) => [key, items.map(({ id }) => id)]);
  expect(getIds('')).toEqual([
    ['suggestedCategories', ['Pear']],
    ['allCategories', ['Apple']],
  ]);
  expect(getIds('app')).toEqual([['allCategories', ['Apple']]]);
});
