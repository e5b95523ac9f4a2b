const lower = (text: string) => text.toLocaleLowerCase();
const strip = (text: string) =>
  lower(text)
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '');

/** Without accents the query also finds accented letters; with accents it finds only the same ones. */
export function matchesQuery(text: unknown, query: string): boolean {
  if (typeof text !== 'string') return false;
  const plainQuery = strip(query);
  return plainQuery === lower(query) ? strip(text).includes(plainQuery) : lower(text).includes(lower(query));
}
