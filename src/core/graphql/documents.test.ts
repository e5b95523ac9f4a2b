import { print, type DocumentNode } from 'graphql';
import { expect, test } from 'vitest';
import { parseSmall } from '../../../backend/http/limits';

test('the server takes every request of the app', () => {
  const files = import.meta.glob<Record<string, DocumentNode>>('/src/**/*ocuments.ts', { eager: true });
  const requests = Object.values(files)
    .flatMap((file) => Object.values(file))
    .filter(({ definitions }) => definitions?.some(({ kind }) => kind === 'OperationDefinition'));
  expect(requests).not.toEqual([]);
  for (const request of requests) expect(() => parseSmall(print(request))).not.toThrow();
});
