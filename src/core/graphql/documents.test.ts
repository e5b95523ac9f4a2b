import { print, visit, type DocumentNode } from 'graphql';
import { expect, test } from 'vitest';
import { parseSmall } from '../../../backend/http/limits';
import { KEPT } from './keepAnswers';

const files = import.meta.glob<Record<string, DocumentNode>>('/src/**/*ocuments.ts', { eager: true });
const requests = Object.values(files)
  .flatMap((file) => Object.values(file))
  .filter(({ definitions }) => definitions?.some(({ kind }) => kind === 'OperationDefinition'));

test('the server takes every request of the app', () => {
  expect(requests).not.toEqual([]);
  for (const request of requests) expect(() => parseSmall(print(request))).not.toThrow();
});

test('whoever is asked for by name is asked for by his address, too: some were invited by nothing else', () => {
  for (const request of requests)
    visit(request, {
      SelectionSet({ selections }) {
        const names = selections.flatMap((selection) => ('name' in selection ? selection.name.value : []));
        if (names.includes('firstName')) expect(names).toContain('email');
      },
    });
});

test('what is kept for dead spots still has its name', () => {
  const names = requests.flatMap(({ definitions }) =>
    definitions.map((definition) => ('name' in definition ? definition.name?.value : undefined)),
  );
  expect(names).toEqual(expect.arrayContaining(KEPT));
});
