import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { english } from '../dictionaries/en';
import type { AppLocale } from '../locales';
import { lookUp } from '../lookUp';
import type { LocaleRecord, TextTree, Translation } from '../records/record';
import { unlistedTexts } from '../unlistedTexts';

async function readTexts(language: AppLocale): Promise<LocaleRecord> {
  if (language === 'en') return { texts: english };
  const file = join(__dirname, `../dictionaries/translations/${language}.json`);
  const { dictionary, unlisted } = JSON.parse(await readFile(file, 'utf8')) as Translation;
  return { texts: dictionary, unlisted };
}

/** Each text with its key, such as "labels.save" */
const listTexts = (tree: TextTree, path = ''): [key: string, text: string][] =>
  Object.entries(tree).flatMap(([name, entry]): [string, string][] =>
    typeof entry === 'string' ? [[path + name, entry]] : listTexts(entry, `${path}${name}.`),
  );

const escape = (text: string) => text.trim().replace(/[.*+?^${}()|[\]\\]/g, String.raw`\$&`);
/** What is filled in may be anything. */
const toPattern = (text: string) =>
  text
    .split(/\{\{\w+\}\}/)
    .map(escape)
    .join('.+');

/**
 * Journeys name buttons in English. This finds them in any language of the app: by all that the dictionary has for
 * places where English says so.
 */
export async function makeWords(language: AppLocale) {
  const texts = [...listTexts(english), ...Object.entries(unlistedTexts)];
  const record = await readTexts(language);
  const find = (text: string): string => {
    const keys = texts.filter((entry) => entry[1].trim() === text).map(([key]) => key);
    if (keys.length === 0) throw new Error(`The dictionary has no "${text}"`);
    return `(${[...new Set(keys.map((key) => toPattern(lookUp(record, key))))].join('|')})`;
  };
  return {
    /** The text, the whole text and nothing but the text */
    exactly: (text: string) => new RegExp(`^\\s*${find(text)}\\s*$`, 'i'),
    last: (text: string) => new RegExp(`(?<![\\p{L}\\d])${find(text)}\\s*$`, 'iu'),
    /** A row is called by all that stands in it. */
    first: (text: string) => new RegExp(`^\\s*${find(text)}(?![\\p{L}\\d])`, 'iu'),
  };
}
