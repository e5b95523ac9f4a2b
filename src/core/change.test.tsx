import { expect, test } from 'vitest';
import { openBackend } from '../../backend/testing/openBackend';
import { ROOT_FIELDS } from './change';

test('every name is a root field of the schema', () => {
  const known = Object.keys(openBackend().schema.getQueryType()!.getFields());
  expect(known).toEqual(expect.arrayContaining(Object.values(ROOT_FIELDS).flat()));
});
