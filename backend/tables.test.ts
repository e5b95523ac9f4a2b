import { expect, test } from 'vitest';
import { namesIn } from './tables';

test.each([
  ['nb', ['Apple', 'Zebra', 'Øst']],
  ['de', ['Apple', 'Øst', 'Zebra']],
  ['en_GB', ['Apple', 'Øst', 'Zebra']], // no language's name: a list must not fail for it
  [null, ['Apple', 'Øst', 'Zebra']],
])('names in the order of "%s"', (locale, sorted) => {
  expect(['Øst', 'Zebra', 'Apple'].toSorted(namesIn(locale))).toEqual(sorted);
});
