/** What needs no more than small letters. Most names are such, and a farm may have thousands. */
const PLAIN = /^[\n -~]*$/;

/**
 * As lists compare it. Accents are signs of their own here, as some keyboards type them; iPhones and Macs have apostrophes
 * and a blank of theirs, and Turkish has two kinds of "i".
 */
function simplify(text: string): string {
  if (PLAIN.test(text)) return text.toLowerCase();
  return text
    .normalize('NFD')
    .toLowerCase()
    .replace(/i\u0307|ı/g, 'i')
    .replace(/[‘’]/g, "'")
    .replaceAll('\u00a0', ' ');
}

/** To Unicode their strokes are no accents. */
const STROKED: Readonly<Record<string, string>> = { ł: 'l', đ: 'd', ø: 'o' };

/**
 * Without accents the query also finds accented letters; with accents it finds only the same ones. Strokes may stay where
 * accents are left out: "jabłon" is Jabłoń, too. Blanks around the query don't count: phones put one behind what they
 * propose.
 */
export function matchesQuery(text: unknown, query: string): boolean {
  if (typeof text !== 'string') return false;
  const [held, wanted] = [text, query.trim()].map(simplify);
  if (PLAIN.test(held)) return held.includes(wanted);
  const bare = held.replace(/[\u0300-\u036f]/g, '');
  const plain = bare.replace(/[łđø]/g, (letter) => STROKED[letter]!);
  return [held, bare, plain].some((form) => form.includes(wanted));
}
