import type { TextTree } from '../records/record';

/** What a language does otherwise on purpose. */
export type Deviations = {
  /** Texts whose marks, line breaks or outer blanks differ, because the language builds the sentence otherwise. */
  builtOtherwise?: string[];
  /** Texts of its own, which the base doesn't have. */
  ownTexts?: string[];
  /** Its names stand in alphabetical order, not in that of the base. */
  isAlphabetical?: boolean;
};

type Entry = [key: string, text: string | null];

/** All groups (without a text) and texts, in their order. */
const list = (tree: TextTree, prefix = ''): Entry[] =>
  Object.entries(tree).flatMap(([name, entry]): Entry[] =>
    typeof entry === 'string' ? [[prefix + name, entry]] : [[prefix + name, null], ...list(entry, `${prefix}${name}.`)],
  );

/** Ranks "_" before digits and letters, and does not tell "a" from "A". */
const byName = (a: string, b: string) => a.localeCompare(b, 'en', { sensitivity: 'base' });

/** What screens cut a text at, fill in or join to another text. */
const marks: Record<string, (text: string) => unknown> = {
  placeholders: (text) => text.match(/\{\{\w+\}\}/g)?.sort(),
  'line breaks': (text) => text.match(/\n/g)?.length,
  'bold spans': (text) => text.match(/<bold>.+?<\/bold>/gs)?.length,
  'places for a value': (text) => text.match(/:value:/g)?.length,
  'list marks': (text) => text.includes(':list_item:'),
  'outer blanks': (text) => [/^\s*/.exec(text)?.[0], /\s*$/.exec(text)?.[0]],
};

/** Marks that no screen would find: half a placeholder, a lone tag, a misspelt list mark. */
const findBrokenMark = (text: string) =>
  text
    .replace(/\{\{\w+\}\}|<bold>.+?<\/bold>|:list_item:|:value:/gs, '')
    .match(/[{}]|<\/?\s*bold\s*>|:\s*(list|value)[\s_\w]*:/i)?.[0];

const sortNames = (tree: TextTree): TextTree =>
  Object.fromEntries(
    Object.entries(tree)
      .sort(([a], [b]) => byName(a, b))
      .map(([name, entry]) => [name, typeof entry === 'string' ? entry : sortNames(entry)]),
  );

/** Compares a dictionary with the English one: gives a line for each fault, none when all is well. */
export function findFaults(base: TextTree, dictionary: TextTree, deviations: Deviations = {}): string[] {
  const { builtOtherwise = [], ownTexts = [], isAlphabetical = false } = deviations;
  const baseEntries = new Map(list(isAlphabetical ? sortNames(base) : base));
  const entries = new Map(list(dictionary));
  const faults: string[] = [];

  for (const key of baseEntries.keys()) if (!entries.has(key)) faults.push(`${key}: missing`);

  const shared = [...entries.keys()].filter((key) => baseEntries.has(key));
  const inOrder = [...baseEntries.keys()].filter((key) => entries.has(key));
  const misplaced = shared.find((key, index) => key !== inOrder[index]);
  if (misplaced) faults.push(`${misplaced}: in another place than in the base`);

  for (const [key, text] of entries) {
    const baseText = baseEntries.get(key);
    if (baseText === undefined && !ownTexts.includes(key)) faults.push(`${key}: not in the base`);
    if (baseText !== undefined && (text === null) !== (baseText === null))
      faults.push(`${key}: a text for a group, or a group for a text`);
    if (text === null) continue;
    if (!text.trim()) faults.push(`${key}: empty`);
    const brokenMark = findBrokenMark(text);
    if (brokenMark) faults.push(`${key}: broken mark "${brokenMark}"`);
    if (!baseText || builtOtherwise.includes(key)) continue;
    for (const [name, find] of Object.entries(marks))
      if (JSON.stringify(find(text)) !== JSON.stringify(find(baseText))) faults.push(`${key}: other ${name}`);
  }
  return faults;
}
