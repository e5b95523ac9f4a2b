import { expect, test } from 'vitest';
import { matchesQuery } from './diacritics';

test.each([
  ['Área de São Paulo', 'sao', true],
  ['Área de São Paulo', 'AREA', true],
  ['Área de São Paulo', 'são', true],
  ['Area de Sao Paulo', 'são', false],
  ['Kern (roh).', '(roh).', true],
  ['Kernroh', '.', false],
  ['', '', true],
  [undefined, '', false],
])('%o is found by %o: %o', (text, query, found) => {
  expect(matchesQuery(text, query)).toBe(found);
});
