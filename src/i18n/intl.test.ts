import { describe, expect, test, vi } from 'vitest';
import { getCountedNoun } from './getCountedNoun';
import { makeIntl } from './intl';
import { loadRecord } from './records';
import { en } from './records/en';
import type { TextTree } from './records/record';
import type { TextKey } from './textKeys';

const { t, format, formatDistance, toNumber } = makeIntl('en', en);
const inLanguage = (dictionary: TextTree) =>
  makeIntl('pl', { texts: { countries: { NO: 'Norwegia' }, ...dictionary } }).t;

describe('t', () => {
  test.each([
    [0, 'No fields'],
    [1, '1 field'],
    [2, '2 fields'],
    [2.5, '2.5 fields'],
    [10.1 + 10.2, '20.3 fields'], // and a little more, as computers count
  ])('counts %s fields', (count, text) => {
    expect(t('countables.fields', { count })).toBe(text);
  });

  test('takes the form for one from a sibling of the text', () => {
    expect(t('jobs.sowPlant.activeJobsModal.title', { count: 1 })).toBe('1 Active Job on Field');
    expect(t('jobs.sowPlant.activeJobsModal.title', { count: 3 })).toBe('3 Active Jobs on Field');
  });

  test('fills in each place of a value, takes it as it is, and leaves marks to the screen', () => {
    const values = { companyName: "O'Neill $& Sons", farmName: '{{companyName}}', unused: 1 };
    const text = t('onboarding.partnershipInvitation.description', values);
    expect(text).toContain("<bold>O'Neill $& Sons</bold> would like to view data from <bold>{{companyName}}</bold>.");
    expect(t('errors.authenticationError.message', { email: '' })).toContain('signing in as  using a , which');
  });

  test('writes all units alike, whichever list they are from, and leaves other strokes', () => {
    const keys: TextKey[] = ['apiConstants.productUnits.KILOGRAM_PER_HECTARE', 'units.g/Kg', 'jobs.types.SOW_PLANT'];
    expect(keys.map((key) => t(key))).toEqual(['kg/ha', 'g/kg', 'Sow / plant']);
  });

  test('shows the name of an ingredient that is no known element', () => {
    const name = (id: string) => t(`products.fertilizerElements.${id}`, { defaultValue: id });
    expect(['NITROGEN', 'Fe. EDTA 13.0', 'constructor'].map(name)).toEqual([
      'Nitrogen (N)',
      'Fe. EDTA 13.0',
      'constructor',
    ]);
  });

  test('asks the language, then the default, then English, then the unlisted texts, then gives the key', () => {
    const polish = inLanguage({ labels: { save: 'Zapisz' }, countables: { fields: { one: '1 pole' } } });
    expect(polish('labels.save', { defaultValue: 'default' })).toBe('Zapisz');
    expect(polish('labels.cancel', { defaultValue: 'default' })).toBe('default');
    expect(polish('labels.cancel')).toBe('Cancel');
    expect(polish('countables.fields', { count: 5 })).toBe('5 fields');
    expect(polish('labels.unnamed')).toBe('Unnamed');
    expect(polish('countries.NO')).toBe('Norwegia');
    expect(polish('countries.QQ')).toBe('countries.QQ');
  });

  test('a language that lacks a text has the same words elsewhere', () => {
    const russian = inLanguage({ labels: { type: 'Тип' } });
    expect(russian('filters.jobType.placeholder')).toBe('Тип');
    expect(russian('filters.date.placeholder')).toBe('Date');
  });

  test.each(['en', 'de', 'ru'] as const)('"%s" names the address and number that the build has', async (locale) => {
    vi.stubEnv('EXPO_PUBLIC_SUPPORT_EMAIL', 'help@farm.example');
    vi.stubEnv('EXPO_PUBLIC_SUPPORT_CHAT_NUMBER', '+34 600 123 456');
    vi.resetModules();
    const [records, { lookUp }] = await Promise.all([import('./records'), import('./lookUp')]);
    const record = await records.loadRecord(locale);
    expect(lookUp(record, 'weatherStation.orderConfirm.anyQuestions')).toMatch(/ help@farm\.example$/);
    expect(lookUp(record, 'spain.somethingWrong.tel')).toMatch(/: \+34 600 123 456$/);
  });

  test('gives a text for a key that names a group, or goes on behind a text', () => {
    for (const key of ['labels', 'countables.fields', 'labels.save.length', 'labels.save.0', 'toString', ''])
      expect(t(key as 'schema')).toBe(key);
  });
});

test('a key that does not exist does not compile, one built from known values does', () => {
  const type = 'SPRAYING' as 'SPRAYING' | 'HARVEST';
  expect(t(`jobs.types.${type}`)).toBe('Spray');
  // @ts-expect-error
  t('labels.savee');
  // @ts-expect-error
  t(`jobs.types.${type}_JOB`);
  // @ts-expect-error: any ingredient may come, so it needs a default
  t(`products.fertilizerElements.${'NITROGEN' as string}`);
});

test('a figure is labelled with the noun alone', () => {
  const boxes = { one: '1 pudełko', other: 'pudełka: {{count}}', zero: 'Brak pudełek' };
  const polish = inLanguage({ countables: { boxes } });
  const vietnamese = inLanguage({
    countables: { boxes: { one: '1 đơn vị', other: '{{count}} đơn vị', zero: 'Không có đơn vị' } },
  });
  const spanish = inLanguage({
    countables: { boxes: { one: '1 unidad', other: '{{count}} unidades', zero: 'Ninguna unidad' } },
  });
  const nouns = [t, polish, vietnamese, spanish].map((t) =>
    [0, 1, 2.5].map((count) => getCountedNoun(t, 'boxes', count)),
  );
  expect(nouns).toEqual([
    ['units', 'unit', 'units'],
    ['pudełek', 'pudełko', 'pudełka'],
    ['đơn vị', 'đơn vị', 'đơn vị'],
    ['unidades', 'unidad', 'unidades'],
  ]);
});

test('dates are written in the language', async () => {
  const norwegian = makeIntl('nb', await loadRecord('nb'));
  const day = new Date(2024, 4, 3, 14, 5);
  expect(format(day, 'cccc, d MMMM yyyy, HH:mm')).toBe('Friday, 3 May 2024, 14:05');
  expect(norwegian.format(day, 'cccc, d MMMM yyyy, HH:mm')).toBe('fredag, 3 mai 2024, 14:05');
  expect(format(new Date('no date'), 'd MMMM')).toBe('');
  const later = new Date(2024, 4, 6, 14, 5);
  expect(formatDistance(day, later, { addSuffix: true })).toBe('3 days ago');
  expect(norwegian.formatDistance(later, day, { addSuffix: true })).toBe('om 3 dager');
});

test.each([
  [12.5, { precision: 2 }, '12.50'],
  [12.5, { precision: 2, strip_insignificant_zeros: true }, '12.5'],
  [12, { precision: 2, strip_insignificant_zeros: true }, '12'],
  [100, { precision: 0, strip_insignificant_zeros: true }, '100'],
  [1234567, { precision: 0 }, '1 234 567'],
  [1234567.12345, { precision: 5 }, '1 234 567.12345'],
  [-1234.5, { precision: 2 }, '-1 234.50'],
  [-0.001, { precision: 2 }, '0.00'],
])('toNumber(%s, %j) gives %s', (value, options, text) => {
  expect(toNumber(value, options)).toBe(text);
});
