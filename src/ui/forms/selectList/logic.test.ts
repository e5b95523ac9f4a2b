import { expect, test } from 'vitest';
import { flattenSelectData, isEverythingSelected, type Selection, selectListed, toggleSelected } from './logic';

const [apple, pear, plum] = ['apple', 'pear', 'plum'].map((label) => ({ id: label, label })) as [any, any, any];
const choose = (...items: any[]): Selection => new Map(items.map((item) => [item.id, item]));
const idsOf = (selected: Selection) => [...selected.keys()];

test.each([
  ['everything chosen', [apple, pear], [pear, apple], false, true],
  ['everything chosen in sections', [{ title: 'Pome', items: [apple] }], [apple], false, true],
  ['as many chosen as listed, but others', [apple], [plum], false, false],
  ['the only hit of a search chosen', [apple], [apple], true, false],
  ['nothing to choose', [], [], false, false],
  ['a further page has arrived', [apple, pear, plum], [apple, pear], false, false],
])('%s', (_, data, chosen, isSearching, expected) => {
  expect(isEverythingSelected(data, choose(...chosen), isSearching)).toBe(expected);
});

test('selecting all drops nothing that was chosen before', () => {
  expect(idsOf(selectListed([apple, pear], choose(pear), false))).toEqual(['apple', 'pear']);
  expect(idsOf(selectListed([apple], choose(plum, pear), true))).toEqual(['plum', 'pear', 'apple']);
});

test('a press adds at the end and takes away again; a single choice replaces', () => {
  expect(idsOf(toggleSelected(choose(plum), apple, true))).toEqual(['plum', 'apple']);
  expect(idsOf(toggleSelected(choose(plum, apple), plum, true))).toEqual(['apple']);
  expect(idsOf(toggleSelected(choose(plum), apple, false))).toEqual(['apple']);
  expect(idsOf(toggleSelected(choose(apple), apple, false))).toEqual(['apple']);
});

test('titles stand before their items', () => {
  const sections = [
    { title: 'Pome', items: [apple, pear] },
    { title: 'Stone', items: [plum] },
  ];
  expect(flattenSelectData(sections)).toEqual({
    entries: [{ title: 'Pome' }, apple, pear, { title: 'Stone' }, plum],
    titleIndices: [0, 3],
  });
  expect(flattenSelectData([apple, pear])).toEqual({ entries: [apple, pear], titleIndices: [] });
});
