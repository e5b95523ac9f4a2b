import { expect, test } from 'vitest';
import { makeFreeEntry, makeSearchableList, sortByValue } from './items';

const items = makeSearchableList(['Zug', 'Äpfel', 'Birnen'].map((value) => ({ key: value, value })));

test('entries are sorted as people sort them', () => {
  expect(sortByValue(items).map(({ value }) => value)).toEqual(['Äpfel', 'Birnen', 'Zug']);
});

test.each([
  ['', null],
  ['zug', null],
  ['apfel', { key: 'apfel', value: 'apfel', searchableValue: 'apfel' }],
])('typed text %o as an entry of its own', (query, entry) => {
  expect(makeFreeEntry(items, query)).toEqual(entry);
});
