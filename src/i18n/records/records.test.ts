import { expect, test } from 'vitest';
import { COUNTRY_CODES, flatCountries } from '../countries';
import { SUPPORTED_APP_LOCALES } from '../locales';
import { loadRecord } from '.';

test.each(SUPPORTED_APP_LOCALES.filter((locale) => locale !== 'nn'))('%s names each country once', async (locale) => {
  const { texts, dateLocale } = await loadRecord(locale);
  const countries = texts.countries as Record<string, string>;
  expect(Object.keys(countries)).toEqual(COUNTRY_CODES);
  expect(COUNTRY_CODES).toHaveLength(250);
  expect(Object.values(countries).every((name) => name && typeof name === 'string')).toBe(true);
  expect(dateLocale?.code.slice(0, 2)).toBe(locale === 'en' ? undefined : locale);
});

test('country names are in the language of the record', async () => {
  const names = async (locale: 'es' | 'nb' | 'ru' | 'bg' | 'nl' | 'pl' | 'vi', ...codes: string[]) => {
    const { texts } = await loadRecord(locale);
    return codes.map((code) => (texts.countries as Record<string, string>)[code]);
  };
  expect(await names('es', 'ES', 'NO', 'XK')).toEqual(['España', 'Noruega', 'Kosovo']);
  expect(await names('nb', 'NO', 'US')).toEqual(['Norge', 'USA']);
  expect(await names('ru', 'DE')).toEqual(['Германия']);
  expect(await names('bg', 'GB')).toEqual(['Обединеното кралство']);
  expect(await names('nl', 'CH')).toEqual(['Zwitserland']);
  expect(await names('vi', 'DE', 'VN')).toEqual(['Germany', 'Vietnam']);
});

test('countries stand in the order of their English names', () => {
  const order = ['AF', 'AX', 'BE', 'ME', 'RS', 'ES', 'ZW'];
  expect(COUNTRY_CODES.filter((code) => order.includes(code))).toEqual(order);
});

test('the first of several names is taken', () => {
  const names = Object.fromEntries(COUNTRY_CODES.map((code) => [code, [code, 'another name']]));
  expect(flatCountries({ ...names, GB: 'Britain', QQ: 'Nowhere' })).toMatchObject({ DE: 'DE', GB: 'Britain' });
  expect(flatCountries({ ...names, QQ: 'Nowhere' })).not.toHaveProperty('QQ');
});
