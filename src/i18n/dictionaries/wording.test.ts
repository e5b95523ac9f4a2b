import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { SUPPORTED_APP_LOCALES, type AppLocale } from '../locales';
import { loadRecord } from '../records';
import type { TextTree } from '../records/record';
import { unlistedTexts } from '../unlistedTexts';
import { english } from './en';

type Texts = Record<string, string>;

const flatten = (tree: TextTree, prefix = ''): [key: string, text: string][] =>
  Object.entries(tree).flatMap(([name, entry]) =>
    typeof entry === 'string' ? [[prefix + name, entry]] : flatten(entry, `${prefix}${name}.`),
  );

const baseTexts: Texts = { ...Object.fromEntries(flatten(english)), ...unlistedTexts };

async function readTexts(locale: AppLocale): Promise<Texts> {
  const { texts, unlisted } = await loadRecord(locale);
  return { ...Object.fromEntries(flatten(texts)), ...unlisted };
}

const locales = SUPPORTED_APP_LOCALES.filter((locale) => locale !== 'en' && locale !== 'nn');

/** Languages write "1 field" with or without the figure. */
const isCountOfOne = (key: string) => key.endsWith('.one');
const findFigures = (text: string) =>
  text
    .replace(/\{\{\w+\}\}/g, '')
    .replace(/(?<=\d)\u00a0(?=\d{3})/g, '') // French writes 1 000
    .match(/\d+/g)
    ?.sort()
    .join(' ') ?? '';

test.each(locales)('days, litres, times and prices are in "%s" what they are in English', async (locale) => {
  const texts = Object.entries(await readTexts(locale)).filter(([key]) => key in baseTexts && !isCountOfOne(key));
  const changed = texts.filter(([key, text]) => findFigures(text) !== findFigures(baseTexts[key]));
  expect(changed).toEqual([]);
});

test.each(locales)('weather stations are paid in euros in "%s", too', async (locale) => {
  const texts = Object.entries(await readTexts(locale)).filter(([key]) => key.includes('.sencrop.priceEuro'));
  expect(texts.filter(([, text]) => !text.includes('€'))).toEqual([]);
});

/** Old measures whose names sound right and whose size is wrong: a German or French pound weighs 500 g. */
const MISLEADING_MEASURES: Partial<Record<AppLocale, RegExp>> = {
  de: /Morgen|Mg|Pfund/,
  fr: /livre/i,
  nl: /pond|\bons\b/i,
};
const isMeasure = (key: string) => /^units|^equipmentUnits|^apiConstants|areaUnits|sowPlant\.units|cost\.per/.test(key);

test.each(Object.entries(MISLEADING_MEASURES))('"%s" names no measure of another size', async (locale, misleading) => {
  const texts = Object.entries(await readTexts(locale as AppLocale));
  expect(texts.filter(([key, text]) => isMeasure(key) && misleading.test(text))).toEqual([]);
});

test('German speaks to growers in one way, and calls a season no year: it may begin in any month', async () => {
  const texts = Object.entries(await readTexts('de'));
  const isFormal = (text: string) => /[a-zß]en Sie\b|\b(Ihnen|Ihre[mnr]?)\b/.test(text);
  const isYear = (key: string, text: string) => /season/i.test(`${key} ${baseTexts[key]}`) && /\bJahre?\b/.test(text);
  expect(texts.filter(([key, text]) => isFormal(text) || isYear(key, text))).toEqual([]);
});

test('French keeps its marks on the line of the word before them', async () => {
  const texts = Object.entries(await readTexts('fr'));
  expect(texts.filter(([, text]) => / [?!:;»](?!\w)|« /.test(text))).toEqual([]);
});

test.each(locales)('no acre is labelled as a decare in "%s": it is four times as large', async (locale) => {
  const texts = Object.entries(await readTexts(locale)).filter(([key]) => /acre/i.test(key));
  expect(texts.filter(([, text]) => /декар|de[ck]ar/i.test(text))).toEqual([]);
});

const NAMES = `Tillora | Sencrop | Leafcrop | Soilcrop | Weather Pro | METOS | BBCH | REA | REA ID | NIF | OTP
  | Cuaderno Digital | Cuaderno | DGC: {{value}} | ROMA: {{value}} | Meine Agrardatenfreigabe | Delta T | Delta T:
  | Delta T: {{value}} | schema`;
const UNITS = `gal | lbs | gal/ac. | lbs/ac. | lbs/acre | lbs/gal | Gal/h | imp. gal | imperial gallon | US gallon
  | Imperial fl oz | Imp. fl oz | mph | {{value}} mph | daa | ft3/acre | Acres (ac.)`;

/** What a language writes as English does, read one by one. Whatever else is the same was forgotten. */
const SAME_WORDS: Partial<Record<AppLocale, string>> = {
  de: `Loading... | Total | Beta | Details | Send as | Radius | Draw zone | Status | Team | Teams | Monitoring | Label
    | Labels | Graph | Fertigation | (optional) | Tank | Start | Pause | Wind: | Wind ({{dir}}) | Compliance | Links
    | Manager | Name | Cadmium (Cd) | Calcium (Ca) | Magnesium (Mg) | Nickel (Ni) | Org.nr. | Sprinkler | Zone | Sync`,
  es: `Total | Beta | Error | GDD | Marginal | Zinc (Zn) | Material | Pack Sencrop+ | Admin`,
  fr: `Photo | Photos | Type | Total | gallons | gallons / acre | miles | Nutrition | Date | Notes | Note | Images
    | 30 minutes | 60 minutes | Justification | Plants | m3/hectare | Distance ({{unit}}) | Pause
    | Notes ({{count}}) | Minutes | Description | Volume | Options | Contact | FAQ | Hectares (ha) | E-mail
    | Adjuvant | Herbicide | Insecticide | Cadmium (Cd) | Calcium (Ca) | Cobalt (Co) | Nickel (Ni) | Phosphate (P)
    | Potassium (K) | Zinc (Zn) | Irrigation | Notifications | Stock | Pack Sencrop+ | Composition | Pivot | Admin
    | pcs`,
  it: `Beta | Volume | In {{unit}} | Privacy | FAQ | Account | Password | In {{sizeUnit}} | E-mail | Manganese (Mn)
    | Pack Sencrop+ | Pivot`,
  nb: `Send | Email | E-mail | Type | Beta | This month | Send as | Radius | Draw zone | gallons | liter | miles
    | milliliter | gram | Per acre | Error | Network Error | Server Error | Could not load data | Authentication Error
    | Upload Error | Unable to create irrigation zone | 1 batch | Batch | Status | Team | Tank | Start | Pause | Send PDF
    | Temp | Pheno | Crew | Manager | Adjuvant | Magnesium (Mg) | Nitrogen (N) | For {{category}} | Org.nr. | Pivot
    | Sprinkler | Fertilizer | Department of Agriculture, Livestock and Rural Development | Admin | Data`,
  nl: `Camera | Update | Week | week | Type | Radius | gallons | kilogram | liter | inches | Per hectare | Per acre | 1 log
    | {{count}} logs | {{count}} batches | Status | Team | Teams | Label | Labels | Tank | Water | Start | Wind:
    | Wind ({{dir}}) | Contact | Links | Privacy | Account | Timesheet | Timesheets | Manager | E-mail | Fungicide
    | Herbicide | Insecticide | Nematicide | Cadmium (Cd) | Calcium (Ca) | Magnesium (Mg) | Pivot | Zone | Sync | Later`,
  pl: `Beta | Monitoring | Monitoring ({{count}}) | Start | E-mail | kilogram | gram`,
  ru: `Zip`,
  bg: `IPM/IFM`,
  ro: `gal / ac. | lbs / ac. | Profit | Total | Active | Beta | Cobalt (Co) | Zinc (Zn) | Adjuvant | E-mail | Contact
    | gram | kilogram | Pivot`,
  vi: `gal / ac. | lbs / ac. | Beta | Email`,
};

const split = (words: string) => words.split('|').map((word) => word.trim());
const hasWords = (text: string) =>
  /\p{L}{3}/u.test(text.replace(/\{\{\w+\}\}/g, '')) && !/^(https?:|\S+\.com$|dd\Wmm)/.test(text);

test.each(locales)('no text was forgotten in "%s"', async (locale) => {
  const known = new Set([NAMES, UNITS, SAME_WORDS[locale] ?? ''].flatMap(split));
  const same = Object.entries(await readTexts(locale)).filter(([key, text]) => text === baseTexts[key]);
  const forgotten = same.map(([, text]) => text).filter((text) => hasWords(text) && !known.has(text));
  expect([...new Set(forgotten)].join(' | ')).toBe('');
});

/** The characters that a font file can draw: its "cmap" lists them in ranges, all ends before all beginnings. */
function readCharacters(path: string): (character: string) => boolean {
  const font = readFileSync(path);
  const record =
    12 +
    16 *
      Array.from({ length: font.readUInt16BE(4) }).findIndex(
        (_, index) => font.toString('latin1', 12 + 16 * index, 16 + 16 * index) === 'cmap',
      );
  const cmap = font.readUInt32BE(record + 8);
  const table = cmap + font.readUInt32BE(cmap + 8);
  expect(font.readUInt16BE(table)).toBe(4); // the format of fonts whose characters are below 65,536
  const size = font.readUInt16BE(table + 6);
  const ranges = Array.from({ length: size / 2 }, (_, index) => {
    const last = table + 14 + 2 * index;
    return [font.readUInt16BE(last + size + 2), font.readUInt16BE(last)];
  });
  return (character) =>
    ranges.some(([first, last]) => first <= character.codePointAt(0)! && character.codePointAt(0)! <= last);
}

test.each(['regular', 'bold'])('the font "%s" has each letter of each language', async (face) => {
  const has = readCharacters(`assets/fonts/${face}.ttf`);
  expect([...'aЯệ'].map(has)).toEqual([true, true, true]);
  expect(has('あ')).toBe(false);
  for (const locale of locales) {
    const letters = new Set(
      Object.values(await readTexts(locale))
        .join('')
        .match(/[\p{L}\p{M}]/gu),
    );
    expect(
      [...letters].filter((letter) => !has(letter)),
      locale,
    ).toEqual([]);
  }
});
