import { expect, test } from 'vitest';
import { matchesQuery } from './matchesQuery';

test.each([
  ['Área de São Paulo', 'sao', true],
  ['Área de São Paulo', 'AREA', true],
  ['Área de São Paulo', 'são', true],
  ['Area de Sao Paulo', 'são', false],
  ['Phố Huế', 'Phố'.normalize('NFD'), true],
  ['İbrahim Yılmaz', 'ibrahim', true],
  ['Insegar', 'İnsegar', true],
  ["Pré de l'Étang", 'l’étang', true],
  ['Cox’s Orange\u00a0Pippin', "cox's orange pippin", true],
  ['Isparta', 'ısparta', true],
  ['’t Hof', '‘t hof', true],
  ['Jabłoń', 'jablon', true],
  ['Jabłoń', 'jabłon', true],
  ['Đà Lạt', 'da lat', true],
  ['Jablon', 'jabłoń', false],
  ['Apple', 'Apple ', true],
  ['Kern (roh).', '(roh).', true],
  ['Kernroh', '.', false],
  ['', '', true],
  [undefined, '', false],
])('%o is found by %o: %o', (text, query, found) => {
  expect(matchesQuery(text, query)).toBe(found);
});
