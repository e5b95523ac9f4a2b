import { expect, test } from 'vitest';
import { findAppLocale, isSupportedLocale, normalizeAppLocale } from './locales';

test.each([
  ['nn', 'nb'],
  ['nb', 'nb'],
  ['it', 'it'],
  ['en-GB', 'en'],
  ['DE', 'en'],
  ['pt', 'en'],
  ['', 'en'],
  [null, 'en'],
])('a stored locale %j is shown as %s', (code, locale) => {
  expect(normalizeAppLocale(code)).toBe(locale);
});

test('only whole, lower-case codes are supported', () => {
  expect(['nn', 'de', 'NB', 'en-US'].filter(isSupportedLocale)).toEqual(['nn', 'de']);
});

test.each([
  [['de-AT', 'en-GB'], 'de'],
  [['pt-BR', 'es-419', 'en'], 'es'],
  [['no'], 'nb'],
  [['nn-NO'], 'nb'],
  [['pt', 'ja'], 'en'],
  [[], 'en'],
])('a device that prefers %j starts in %s', (languageTags, locale) => {
  expect(findAppLocale(languageTags)).toBe(locale);
});
