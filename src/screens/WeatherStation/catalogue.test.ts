import { expect, test } from 'vitest';
import { t } from '@/i18n';
import { getSencropOrderLink, getWeatherProducts } from './order/catalogue';
import { emailRegex, findMissing, makeFirstOrder } from './order/logic';
import { makeProviderSections } from './settings/logic';

const { WEATHER_LINK, SENCROP, METOS } = { WEATHER_LINK: 'WEATHER_LINK', SENCROP: 'SENCROP', METOS: 'METOS' } as const;

test.each([
  ['DE', [], [], ['WEATHER_LINK order connect', 'SENCROP order connect', 'METOS connect']],
  ['ES', [SENCROP], [SENCROP], ['WEATHER_LINK connect', 'SENCROP order', 'METOS connect']],
  ['AU', [METOS], [METOS], ['WEATHER_LINK order connect', 'SENCROP connect']],
  [null, [WEATHER_LINK, SENCROP, METOS], [WEATHER_LINK, SENCROP, METOS], []],
])('a farm in %s that is connected to %j', (country, providers, connected, available) => {
  const sections = makeProviderSections(providers, country);
  expect(sections.connected.map(({ type }) => type)).toEqual(connected);
  const offers = sections.available.map(({ type, canOrder, connect }) =>
    [type, canOrder && 'order', connect && 'connect'].filter(Boolean).join(' '),
  );
  expect(offers).toEqual(available);
});

test('prices of the order list', () => {
  const prices = (...args: Parameters<typeof getWeatherProducts>) =>
    getWeatherProducts(...args).map(({ price, currency }) => [price, currency && t(currency)]);
  expect(prices(WEATHER_LINK, 'DE')).toEqual([
    ['760,41', '€'],
    ['1069,81', '€'],
  ]);
  expect(prices(WEATHER_LINK, 'AU')).toEqual([
    ['$845', undefined],
    ['$1195', undefined],
  ]);
  expect(prices(SENCROP, 'FR')).toEqual([
    ['226,8', '€/year'],
    ['449,99', '€'],
    ['899,99', '€'],
    ['1099,99', '€'],
  ]);
  expect(prices(METOS, 'DE')).toEqual([]);
  expect(getSencropOrderLink('AT')).toBe(getSencropOrderLink('DE'));
  expect(getSencropOrderLink('NL')).toBe(getSencropOrderLink(undefined));
});

test('an order can be sent once everything is filled in', () => {
  const buyer = { firstName: 'Ingrid', lastName: 'Solberg', email: 'ingrid@solberg.example' };
  const form = makeFirstOrder(buyer, { businessName: 'Solberg', address: 'Vegen 1', zip: '2350', city: 'Nes' });
  const getMissing = (changes: object) =>
    Object.entries(findMissing({ ...form, ...changes })).flatMap(([name, is]) => (is ? name : []));
  expect(getMissing({})).toEqual(['vatNumber']);
  expect(getMissing({ vatNumber: 'NO 1' })).toEqual([]);
  expect(getMissing({ vatNumber: 'NO 1', email: 'ingrid@solberg' })).toEqual(['email']);
  expect(getMissing(makeFirstOrder({}, undefined))).toContain('fullName');
});

test.each([
  ['Ingrid.Solberg+farm@mail.example.COM', true],
  ['ingrid@solberg.n', false],
  [' ingrid@solberg.no', false],
  ['ingrid@solberg.no, jonas@solberg.no', false],
])('"%s" is an address: %s', (text, isAddress) => {
  expect(emailRegex.test(text)).toBe(isAddress);
});
