import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

const guide = readFileSync('docs/how-things-are-done.md', 'utf8');
const FILE = String.raw`^// ([\w./-]+\.(?:tsx?|graphql))`;
const shown = guide.matchAll(new RegExp(`${FILE}.*\n([^]*?)(?=${FILE}|^\`\`\`)`, 'gm'));
const examples = [...shown].map(([, file, lines]) => ({ file, lines: lines.split('\n').map((line) => line.trim()) }));

test.each(examples)('the guide shows $file as it is', ({ file, lines }) => {
  const code = readFileSync(file, 'utf8');
  expect(lines.filter((line) => line !== '…' && !code.includes(line))).toEqual([]);
});
