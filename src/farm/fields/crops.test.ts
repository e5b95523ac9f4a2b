import { expect, test } from 'vitest';
import {
  formatFieldDescription,
  getFieldMapTitles,
  getVarietiesSeparatedByCategory,
  isFieldNotModified,
  printFieldVarieties,
  printFieldVarietiesWithPlantDate,
  sortFieldsByName,
} from './crops';
import { makeCategory, makeField, makeVariety } from './testing/makeField';

test('numbers in names count as numbers', () => {
  const names = ['Block 10', 'Block 2', 'Block 1'].map((name) => makeField({ name }));
  expect(sortFieldsByName(names).map(({ name }) => name)).toEqual(['Block 1', 'Block 2', 'Block 10']);
});

test('varieties stand by share, without shares by name and number', () => {
  const shares = [makeVariety('Gala', { percentage: 30 }), makeVariety('Elstar', { percentage: 70 })];
  expect(printFieldVarieties(shares)).toBe('Elstar, Gala');
  const beds = [makeVariety('Bed 10', { sowDate: '2024-03-15T00:00:00' }), makeVariety('Bed 2', { sowDate: 'soon' })];
  expect(printFieldVarietiesWithPlantDate(beds)).toBe('Bed 2\nBed 10 - 15/03/2024');
});

test('a field is described crop by crop', () => {
  const pear = makeCategory('pear', { localizedName: '', name: 'Pear' });
  const apple = makeCategory('apple', { localizedName: 'Apple', eppoCode: 'MABSD' });
  const field = makeField({
    varieties: [
      makeVariety('Gala', { varietyCategory: apple }),
      makeVariety('Conference', { varietyCategory: pear }),
      makeVariety('Elstar', { varietyCategory: apple }),
    ],
  });
  expect(formatFieldDescription(field)).toBe('Apple MABSD - Gala, Elstar • Pear - Conference');
  expect(getVarietiesSeparatedByCategory(field)).toEqual({ 'Apple (MABSD)': ['Gala', 'Elstar'], '': ['Conference'] });
  expect(formatFieldDescription(makeField())).toBe('');
});

test('a field whose crop nobody has named is not modified, in every language', () => {
  const grows = (localizedName: string) =>
    makeField({ varieties: [makeVariety('?', { varietyCategory: makeCategory('1', { localizedName }) })] });
  expect(['Sonstiges', 'Autres', 'Apple'].map((name) => isFieldNotModified(grows(name)))).toEqual([true, true, false]);
});

test.each([
  // square metres, zoom, is the name shown, are the crops
  [999, 16, false, false],
  [999, 17, true, false],
  [50_000, 14, true, false],
  [50_000, 16, true, true],
  [149_999, 12, false, false],
  [150_000, 12, true, false],
  [400_000, 12, true, false],
  [400_000, 14, true, true],
  [1_000_000, 3, true, true],
  [1_000_000, null, false, false],
])('%d m² at zoom %s', (areaSize, zoom, hasTitle, hasSubtitle) => {
  const { title, subtitle } = getFieldMapTitles(makeField({ areaSize, varieties: [makeVariety('Gala')] }), zoom);
  expect([title, subtitle]).toEqual([hasTitle ? 'North orchard' : '', hasSubtitle ? 'Gala' : undefined]);
});
