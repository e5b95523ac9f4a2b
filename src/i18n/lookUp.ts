import { ALL_DIGITS, separateNumber } from '@/lib/numbers';
import {
  SUPPORT_CHAT_NUMBER,
  SUPPORT_EMAIL,
  USUAL_SUPPORT_CHAT_NUMBER,
  USUAL_SUPPORT_EMAIL,
} from '@/platform/settings/contact';
import { en } from './records/en';
import type { LocaleRecord, TextTree } from './records/record';
import { unlistedTexts } from './unlistedTexts';

export type TextValues = {
  readonly [placeholder: string]: string | number | undefined;
  /** Fills `{{count}}` and chooses between "No fields", "1 field" and "2 fields". */
  count?: number;
  /** Shown when the language has no text for the key. */
  defaultValue?: string;
};

const getGroup = (tree: TextTree | undefined, name: string): TextTree | undefined => {
  const entry = tree?.[name];
  return typeof entry === 'object' ? entry : undefined;
};

const getPluralName = (count: number): string => (count === 0 ? 'zero' : count === 1 ? 'one' : 'other');

function findText({ texts }: LocaleRecord, key: string, count?: number): string | undefined {
  const names = key.split('.');
  const name = names.pop()!;
  const group = names.reduce<TextTree | undefined>(getGroup, texts);
  let text = group?.[name];
  if (count !== undefined) {
    if (typeof text === 'object') text = text[getPluralName(count)];
    else text = group?.[`${name}_${count === 1 ? 'one' : 'other'}`] ?? text;
  }
  return typeof text === 'string' ? text : undefined;
}

const translations = new WeakMap<LocaleRecord, Map<string, string>>();

function addTranslations(to: Map<string, string>, english: TextTree, own: TextTree | undefined): void {
  for (const [name, text] of Object.entries(english)) {
    const translated = own?.[name];
    if (typeof text === 'object') addTranslations(to, text, getGroup(own, name));
    else if (typeof translated === 'string' && !to.has(text)) to.set(text, translated);
  }
}

/** Some languages lack texts. Where they have the same words elsewhere, nobody reads "Type" among Russian ones. */
function findEnglish(record: LocaleRecord, key: string, count?: number): string | undefined {
  const english = findText(en, key, count);
  if (english === undefined) return undefined;
  const known = translations.get(record) ?? new Map<string, string>();
  if (!translations.has(record)) {
    addTranslations(known, en.texts, record.texts);
    translations.set(record, known);
  }
  return known.get(english) ?? english;
}

const findUnlisted = ({ unlisted }: LocaleRecord, key: string): string | undefined =>
  Object.hasOwn(unlistedTexts, key) ? (unlisted?.[key] ?? unlistedTexts[key as keyof typeof unlistedTexts]) : undefined;

/** "10,5" where people write so. Whole numbers stay: some are years. */
const write = (value: string | number): string =>
  typeof value === 'number' && !Number.isInteger(value) ? separateNumber(value, ALL_DIGITS.precision) : String(value);

const fillIn = (text: string, values: TextValues): string =>
  text.replace(/\{\{(\w+)\}\}/g, (_, name: string) => write(values[name] ?? ''));

const OF_UNITS = /^(units|apiConstants\.productUnits|equipmentUnits\w*)\./;

/** Lists of units come from different hands: "250 l/ha" would stand beside "4 kg / ha", and "g/kg" beside "g/Kg". */
const writeUnit = (key: string, text: string): string =>
  text.includes('/') && OF_UNITS.test(key)
    ? text.replaceAll(' / ', '/').replace(/\/(Kg|L)$/, (unit) => unit.toLowerCase())
    : text;

/** Translations name the usual address and number, whatever the build has. */
const writeContact = (text: string): string =>
  text.replace(USUAL_SUPPORT_EMAIL, () => SUPPORT_EMAIL).replace(USUAL_SUPPORT_CHAT_NUMBER, () => SUPPORT_CHAT_NUMBER);

/** Always gives a text: in English where the language lacks it, at the very last the key. */
export function lookUp(record: LocaleRecord, key: string, values: TextValues = {}): string {
  const text =
    findText(record, key, values.count) ??
    values.defaultValue ??
    findEnglish(record, key, values.count) ??
    findUnlisted(record, key) ??
    key;
  return fillIn(writeContact(writeUnit(key, text)), values);
}
