/** The rows of a table as it is written in the code: a line each, with bars between the cells */
export const readTable = (table: string): string[][] =>
  table
    .split('\n')
    .filter((line) => line.trim())
    .map((line) => line.split('|').map((cell) => cell.trim()));

/** Of a text in several languages that of the reader, else the first. Whoever reads Nynorsk gets Bokmål. */
export const inLanguage = (texts: string[], languages: string[], locale: string | null | undefined): string =>
  texts[languages.indexOf(locale === 'nn' ? 'nb' : (locale ?? ''))] ?? texts[0];

const collators = new Map<string, Intl.Collator>();

/** Sorts names as readers of a language look them up: "apple scab" before "Codling moth", and in Norway "Øst" at the end. */
export function namesIn(locale: string | null | undefined): (a: string, b: string) => number {
  const language = /^[a-z]{2}$/.test(locale ?? '') ? locale! : 'en'; // an account holds what its app has sent
  const collator = collators.get(language) ?? new Intl.Collator(language, { numeric: true });
  collators.set(language, collator);
  return collator.compare;
}
