import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

const EXPORT = /^export (?:async )?(?:const|function|class|type|interface) (\w+)/gm;

test('what nothing uses says to whom it is offered, or is not there', () => {
  const names = readdirSync('src', { recursive: true, encoding: 'utf8' });
  const files = names.filter(
    (name) => /\.tsx?$/.test(name) && !/\.(test|gallery)\.|testing|TestRoom|api\.ts$/.test(name),
  );
  const texts = files.map((name) => readFileSync(join('src', name), 'utf8'));
  const uses = new Map<string, number>();
  for (const text of texts) for (const [word] of text.matchAll(/\w+/g)) uses.set(word, (uses.get(word) ?? 0) + 1);
  const unused = texts
    .filter((text) => !text.startsWith('// Offered as a whole'))
    .flatMap((text) => text.split('\n\n').filter((paragraph) => !paragraph.includes('Offered')))
    .flatMap((paragraph) => [...paragraph.matchAll(EXPORT)].map(([, name]) => name!))
    .filter((name) => uses.get(name) === 1);
  expect(unused).toEqual([]);
});
