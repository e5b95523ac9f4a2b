import { expect, test } from 'vitest';
import { makeCategory, makeField, makeVariety } from '../fields/testing/makeField';
import { makeStepAside } from './stepAside';
import { countCategories, filterFields } from './filter';
import { makeFieldLabels } from './labels';
import { getNotePerPoint, getNotesAtPoint } from './notesAtPoint';

const apple = makeCategory('1', { localizedName: 'Apple', eppoCode: 'MABSD' });
const cherry = makeCategory('2', { localizedName: 'Cherry' });
const otherCherry = makeCategory('3', { localizedName: 'Cherry' });
const grow = (id: string, ...varieties: [string, typeof apple][]) =>
  makeField({
    id,
    name: `Field ${id}`,
    varieties: varieties.map(([name, varietyCategory]) => makeVariety(name, { varietyCategory })),
  });
const fields = [
  grow('a', ['Gala', apple], ['Elstar', apple]),
  grow('b', ['Kordia', cherry], ['Regina', otherCherry]),
  grow('c', ['Lapins', cherry], ['Topaz', apple]),
  grow('d'),
];

test('crops are counted by the name that is shown, once for each field and crop', () => {
  expect(countCategories(fields)).toEqual([
    { id: '1', name: 'Apple (MABSD)', count: 2 },
    { id: '2', name: 'Cherry', count: 3 },
  ]);
});

test.each([
  ['', [], 'abcd'],
  ['field b', [], 'b'],
  ['star', [], 'a'],
  ['mabsd', [], 'ac'],
  ['', ['2'], 'bc'],
  ['', ['2', '1'], 'abc'],
  ['topaz', ['2'], 'c'],
  ['gala', ['2'], ''],
])('"%s" and crops %j leave fields %s', (searchText, categoryIds, left) => {
  const ids = filterFields(fields, { searchText, categoryIds }).map(({ id }) => id);
  expect(ids.join('')).toBe(left);
});

test('labels: a hazard and a missing crop always, large fields first', () => {
  const small = makeField({ id: 'small', areaSize: 900 });
  const large = makeField({ id: 'large', areaSize: 2_000_000 });
  const unnamed = grow('new', ['?', makeCategory('0', { localizedName: 'Sonstiges' })]);
  const label = (zoom: number) =>
    makeFieldLabels([small, large, unnamed], { zoom, isHazardous: ({ id }) => id !== 'new' }).map(
      ({ id, title, isHazardous, notModified }) =>
        `${id}${title && ' named'}${isHazardous ? ' !' : ''}${notModified ? ' ?' : ''}`,
    );
  expect(label(10)).toEqual(['large named !', 'new ?', 'small !']);
  expect(label(17)).toEqual(['large named !', 'new named ?', 'small named !']);
});

test('a marker steps aside for the sign on a field that may not be entered, and waits where there is no room', () => {
  const at = (x: number, y = 0) => ({ latitude: -y / 1000, longitude: x / 1000 }); // on a map with a point a thousandth
  const map = { ...at(0), latitudeDelta: 0.4, longitudeDelta: 0.4 };
  const getPlace = (signs: number[][], x: number) =>
    makeStepAside(
      signs.map(([left, down]) => at(left, down)),
      map,
      400,
    )(at(x), 'right');
  expect(getPlace([[0, 0]], 40)).toEqual({ x: 0, y: 0 });
  expect(getPlace([[0, 0]], 20)).toEqual({ x: 12, y: 0 });
  expect(getPlace([[0, 0]], 0)).toEqual({ x: 36, y: 0 }); // a note has its field's middle, unless it names a place
  const everywhere = [-60, -30, 0, 30, 60].flatMap((left) => [-60, -30, 0, 30, 60].map((down) => [left, down]));
  expect(getPlace(everywhere, 0)).toBeNull();
});

test('notes made at one place share a marker', () => {
  const [here, there] = [
    { x: 1, y: 2 },
    { x: 1, y: 3 },
  ];
  const notes = [
    { id: 'new', point: here },
    { id: 'none', point: null },
    { id: 'there', point: there },
    { id: 'old', point: { ...here } },
  ];
  expect(getNotePerPoint(notes).map(({ id }) => id)).toEqual(['new', 'there']);
  expect(getNotesAtPoint(notes, notes[0]).map(({ id }) => id)).toEqual(['new', 'old']);
});
