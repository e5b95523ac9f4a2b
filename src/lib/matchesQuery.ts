/** What needs no more than small letters. Most names are such, and a farm may have thousands. */
const PLAIN = /^[\n -~]*$/;

/**
 * As lists compare it: some keyboards type an accent as a sign of its own, iPhones and Macs an apostrophe and a blank of
 * theirs, and a Turkish "İ" gets a second dot.
 */
function simplify(text: string): string {
  if (PLAIN.test(text)) return text.toLowerCase();
  return text.normalize().toLowerCase().replaceAll('i\u0307', 'i').replaceAll('’', "'").replaceAll('\u00a0', ' ');
}

/** To Unicode their strokes are no accents. */
const STROKED: Readonly<Record<string, string>> = { ł: 'l', đ: 'd', ø: 'o', ı: 'i' };
const strip = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[łđøı]/g, (letter) => STROKED[letter]!);

/**
 * Without accents the query also finds accented letters; with accents it finds only the same ones. Blanks around it don't
 * count: phones put one behind what they propose.
 */
export function matchesQuery(text: unknown, query: string): boolean {
  if (typeof text !== 'string') return false;
  const [held, wanted] = [text, query.trim()].map(simplify);
  return held.includes(wanted) || (!PLAIN.test(held) && strip(held).includes(wanted));
}
