/** The rows of a table as it is written in the code: a line each, with bars between the cells */
export const readTable = (table: string): string[][] =>
  table
    .split('\n')
    .filter((line) => line.trim())
    .map((line) => line.split('|').map((cell) => cell.trim()));

/** Of a text in several languages that of the reader, else the first. Whoever reads Nynorsk gets Bokmål. */
export const inLanguage = (texts: string[], languages: string[], locale: string | null | undefined): string =>
  texts[languages.indexOf(locale === 'nn' ? 'nb' : (locale ?? ''))] ?? texts[0];
