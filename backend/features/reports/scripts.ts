import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const FOLDER = fileURLToPath(new URL('../../../assets/fonts/scripts/', import.meta.url));

/** Scripts that the app's own font lacks, as Unicode names them: each has a font of its own. */
export const SCRIPTS = readdirSync(FOLDER).flatMap((name) => (name.endsWith('.ttf') ? name.slice(0, -4) : []));

export const fontOf = (script: string) => `${FOLDER}${script}.ttf`;

/** What the app's own font has: Unicode counts some of its signs among other scripts, too. */
const OWN = '[\\0-\\u036f\\u0400-\\u04ff\\u1e00-\\u1eff\\u2000-\\u2fff]';
const IS_OWN = new RegExp(`^${OWN}*$`);

/** Words of one script stay together: in Arabic, the second one stands to the left of the first. */
const RUNS = new RegExp(
  SCRIPTS.map((script) => {
    const letter = `(?!${OWN})\\p{Script_Extensions=${script}}`;
    const word = `${letter}(?:${letter}|(?!${OWN})\\P{L}|[\\u200c\\u200d])*`;
    return `(?<${script}>${word}(?: +${word})*)`;
  }).join('|'),
  'gu',
);

/** The parts of a text that need a font of their own, with its script, and what lies between them */
export function splitByScript(text: string): { text: string; script?: string }[] {
  if (IS_OWN.test(text)) return [{ text }];
  const parts: { text: string; script?: string }[] = [];
  let end = 0;
  for (const { 0: run, index, groups } of text.matchAll(RUNS)) {
    if (index > end) parts.push({ text: text.slice(end, index) });
    parts.push({ text: run, script: SCRIPTS.find((script) => groups![script]) });
    end = index + run.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}
