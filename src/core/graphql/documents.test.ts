import { print, type DocumentNode } from 'graphql';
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

test('what is kept for dead spots still has its name', () => {
  const names = requests.flatMap(({ definitions }) =>
    definitions.map((definition) => ('name' in definition ? definition.name?.value : undefined)),
  );
  expect(names).toEqual(expect.arrayContaining(KEPT));
});
